#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "platform/core/Ref.h"
#include "platform/scene/Component.h"
#include "platform/scene/ComponentType.h"
#include "platform/scene/Transform.h"

namespace Platform {

class RectTransform;

namespace Detail {
Object* TwinOf(const Object& object);
Component* TwinOf(const Component& component);
}  // namespace Detail

enum class KeepPose { World, Local };

// A thing in a scene: a name, a place, components and children. The scene owns it; everyone else keeps a Ref<Object>.
//
// An object is shown while its own active flag and those of all its ancestors are set. One that was never shown has not been created:
// none of its hooks has run. Objects of a template are never shown.
class Object final : public Referable {
public:
    // A new, empty, active object: the last child of `parent`, or the last root of the current scene.
    static Object& Make(std::string name, Object* parent = nullptr);
    // The same with a rectangle, for screens.
    static Object& MakeElement(std::string name, Object* parent = nullptr);

    std::string Name;
    std::string Tag;
    int Layer = 0;  // see ProjectSettings

    Platform::Transform Transform;
    RectTransform* Rect() const { return rect; }  // none unless it is a screen element

    // --- Shown or hidden ---
    bool Active() const { return active; }
    void SetActive(bool value);
    bool Shown() const { return shown; }

    // --- Tree ---
    Object* Parent() const { return parent; }
    void SetParent(Object* newParent, KeepPose keep = KeepPose::World);
    // In order, hidden ones included, destroyed ones not. Copy the list before a loop that changes it.
    const std::vector<Object*>& Children() const { return children; }
    int SiblingIndex() const;
    void SetSiblingIndex(int index);  // clamped
    void SetAsFirstSibling() { SetSiblingIndex(0); }
    void SetAsLastSibling();
    bool IsBelow(const Object& ancestor) const;  // itself included
    Object& Root();
    bool Permanent() const { return parent ? parent->Permanent() : permanent; }  // survives scene changes

    // --- Components ---
    template <class T>
    T& Add() {
        return static_cast<T&>(Add(ComponentType::Of<T>()));
    }
    Component& Add(const ComponentType& type);
    const std::vector<Component*>& Components() const { return components; }
    // The first component of this type, derived ones included, or none.
    template <class T>
    T* Get() const {
        for (Component* component : components)
            if (T* found = As<T>(component)) return found;
        return nullptr;
    }
    template <class T>
    T& GetOrAdd() {
        T* found = Get<T>();
        return found ? *found : Add<T>();
    }

    // --- Searches below: the object itself, then depth first in child order, hidden ones included ---
    Object* Find(std::string_view name);
    template <class T>
    T* GetBelow() const {
        if (T* found = Get<T>()) return found;
        for (const Object* child : children)
            if (T* found = child->GetBelow<T>()) return found;
        return nullptr;
    }
    enum class Include { All, Shown };
    template <class T>
    std::vector<T*> GetAllBelow(Include include = Include::All) const {
        std::vector<T*> found;
        Collect(found, include);
        return found;
    }

    // --- Other searches ---
    Object* Child(std::string_view name) const;  // a direct child
    Object* At(std::string_view path);           // "Container/Icon", below this object
    std::vector<Object*> ChildrenTagged(std::string_view tag) const;
    template <class T>
    T* GetAbove() const {  // the object itself, then its ancestors
        for (const Object* object = this; object; object = object->parent)
            if (T* found = object->Get<T>()) return found;
        return nullptr;
    }

    // --- Copies and end ---
    // A deep copy named Name + "(Clone)" under `newParent`, or as a root of the current scene. It is created before it is put there,
    // so a hidden parent delays nothing. References inside point into the copy, others stay; listeners added by code are not copied.
    Object& Clone(Object* newParent = nullptr) const;
    Object& CloneAt(Vector3 position) const;  // a root of the scene, unturned

    // Gone at once with all below, freed at the frame's next removal. Twice is harmless.
    void Destroy();
    void DestroyAfter(float scaledSeconds);

    // "Canvas/Panel/Button", for messages.
    std::string Path() const;

    ~Object() override;

private:
    friend class Component;
    friend class Scenes;
    friend class ObjectBuilder;
    friend class Template;
    friend class Platform::Transform;
    friend class RectTransform;
    friend Object* Detail::TwinOf(const Object& object);

    explicit Object(std::string name);

    template <class T>
    void Collect(std::vector<T*>& found, Include include) const {
        if (include == Include::Shown && !shown) return;
        for (Component* component : components)
            if (T* match = As<T>(component)) found.push_back(match);
        for (const Object* child : children) child->Collect(found, include);
    }

    // Sets the shown flags from here down, then runs the created hooks of what is shown for the first time.
    void RefreshShown();
    void SetShownBelow(bool parentShown, std::vector<Component*>& firstShown);
    static void RunCreated(const std::vector<Component*>& firstShown);
    std::vector<Object*>& Siblings();
    void Unlink();
    void MarkGoneBelow();
    void SetInScene();
    Object* Copy() const;  // not yet in the scene
    Object* CopyTree() const;
    void RemapTree() const;
    void ForgetTwins() const;
    static Object& EnterScene(Object* copy, Object* newParent);

    Object* parent = nullptr;
    RectTransform* rect = nullptr;
    std::vector<Object*> children;
    std::vector<Component*> components;
    mutable Object* twin = nullptr;  // its copy, while it is being copied
    bool active = true;
    bool shown = false;
    bool inScene = false;    // of roots: false in templates
    bool permanent = false;  // of roots: survives scene changes
};

}  // namespace Platform
