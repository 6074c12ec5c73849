#pragma once

#include <any>
#include <memory>
#include <string>
#include <type_traits>
#include <typeinfo>

#include "platform/core/Ref.h"

namespace Engine {

// Base of the records that are handed to states, screens and phases. They are shared, and a derived one is found by its base.
struct Args {
    virtual ~Args() = default;
};

// Any value, or none: what events, tasks and controllers carry for each other. It holds a plain value (found only by its exact type), a
// shared Args record, or a reference to an object (controller, component, scene object), which reads as none once that is gone.
class Data {
public:
    Data() = default;
    Data(std::nullptr_t) {}
    Data(const char* text) : value(std::string(text)) {}

    // clang-format off
    template <class T>
        requires(std::is_base_of_v<Platform::Referable, std::remove_const_t<T>>)
    Data(T* object) : object(const_cast<std::remove_const_t<T>*>(object)) {}

    template <class T>
        requires(std::is_base_of_v<Args, T>)
    Data(std::shared_ptr<T> args) : args(std::move(args)) {}

    template <class T>
        requires(!std::is_base_of_v<Data, std::remove_cvref_t<T>> && std::is_copy_constructible_v<std::remove_cvref_t<T>> &&
                 !std::is_pointer_v<std::remove_cvref_t<T>> && !std::is_array_v<std::remove_reference_t<T>> &&
                 !std::is_base_of_v<Platform::Referable, std::remove_cvref_t<T>> &&
                 !requires { typename std::remove_cvref_t<T>::IsNoData; })
    Data(T&& plain) : value(std::forward<T>(plain)) {}
    // clang-format on

    // The thing as T, or none when it is something else.
    template <class T>
    T* TryAs() const {
        if constexpr (std::is_base_of_v<Platform::Referable, T>)
            return dynamic_cast<T*>(object.Get());
        else if constexpr (std::is_base_of_v<Args, T>)
            return dynamic_cast<T*>(args.get());
        else
            return const_cast<T*>(std::any_cast<T>(&value));
    }
    // The same, when anything else is a fault of the caller.
    template <class T>
    T& As() const {
        if (T* found = TryAs<T>()) return *found;
        throw std::bad_cast();
    }
    template <class T>
    std::shared_ptr<T> Shared() const {
        return std::dynamic_pointer_cast<T>(args);
    }
    template <class T>
    bool Is() const {
        return TryAs<T>() != nullptr;
    }
    explicit operator bool() const { return value.has_value() || args || object; }

private:
    std::any value;
    std::shared_ptr<Args> args;
    Platform::Ref<Platform::Referable> object;
};

// "AuthorizationState", or with its namespaces.
std::string TypeName(const std::type_info& type);
std::string FullTypeName(const std::type_info& type);

}  // namespace Engine
