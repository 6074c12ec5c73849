#pragma once

#include <boost/describe/class.hpp>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

#include "platform/core/Json.h"
#include "platform/scene/Component.h"

namespace Platform {

class FieldReader;

// What files, copies and checks know of a component type: its fields, and the operations that bindings and clip events may call.
//
//     class PegBehaviour : public Component {          // PegBehaviour.h
//     public:
//         Ref<SpriteRenderer> spriteRenderer;
//         int lives = 1;
//         void Hit();
//         COMPONENT(PegBehaviour, Component, spriteRenderer, lives, Hit)
//     };
//     REGISTER_COMPONENT(PegBehaviour)                 // PegBehaviour.cpp, outside of namespaces or inside its own
//
// The base named there must be described in the same way (Component is). A type that files never name is registered, too.
class ComponentType {
public:
    struct Field {
        std::string Name;
        std::string Kind;  // "float", "reference to Image", "list of text": for messages and docs
        void (*Read)(Component& component, const Json& value, FieldReader& reader);
        // Of references only: binds the field below `root` when it is still none. True when it is set afterwards.
        bool (*BindByName)(Component& component, Object& root, const std::string& name);
    };
    struct Operation {
        std::string Name;
        void (*Call)(Component& component, const std::string& argument);
    };

    std::string Name;
    const ComponentType* Base = nullptr;  // none: Component itself
    std::vector<Field> Fields;
    std::vector<Operation> Operations;

    // Itself included.
    bool Is(const ComponentType& other) const {
        for (const ComponentType* type = this; type; type = type->Base)
            if (type == &other) return true;
        return false;
    }

    // Names in files match in any case of the first letter: "sprite" is the field Sprite.
    const Field* FindField(std::string_view name) const;
    const Operation* FindOperation(std::string_view name) const;

    template <class T>
    static const ComponentType& Of() {
        static_assert(std::is_same_v<typename T::DescribedComponent, T>, "The class lacks its own COMPONENT line.");
        return T::StaticType();
    }
    static const ComponentType* Find(std::string_view name);
    static const std::vector<const ComponentType*>& All();  // by name

    // From here on for the platform itself.
    enum Hook : unsigned { Start = 1, Step = 2, Frame = 4, Late = 8 };
    unsigned Hooks = 0;
    Component* (*Make)() = nullptr;
    void (*CopyFields)(Component& to, const Component& from) = nullptr;
    void (*Remap)(Component& copy) = nullptr;  // turns references into the source's tree to the copy's

    explicit ComponentType(std::string_view qualifiedName);
    ComponentType(const ComponentType&) = delete;
};

// The component as T, or none. Searches ask this of every component that they pass, hence the short way for registered types.
template <class T>
T* As(Component* component) {
    if constexpr (std::is_same_v<T, Component>)
        return component;
    else if constexpr (requires { requires std::is_same_v<typename T::DescribedComponent, T>; })
        return component && component->Type().Is(ComponentType::Of<T>()) ? static_cast<T*>(component) : nullptr;
    else
        return dynamic_cast<T*>(component);
}

}  // namespace Platform

#define COMPONENT(Class, Base, ...)                       \
    using DescribedComponent = Class;                     \
    static const ::Platform::ComponentType& StaticType(); \
    BOOST_DESCRIBE_CLASS(Class, (Base), (__VA_ARGS__), (), ())
