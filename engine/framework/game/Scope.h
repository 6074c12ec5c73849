#pragma once

#include <string>
#include <unordered_map>

#include "engine/framework/utils/Data.h"

namespace Engine {

// Named values of a controller. That of a tree's root is the blackboard of the whole game state.
class Scope {
public:
    void Set(const std::string& name, Data value) { scopeData[name] = std::move(value); }
    Data Get(const std::string& name) const {
        const auto found = scopeData.find(name);
        return found == scopeData.end() ? Data() : found->second;
    }
    bool Exists(const std::string& name) const { return scopeData.contains(name); }
    // Reading is Get, writing is Set.
    struct Entry {
        using IsNoData = void;
        operator Data() const { return Of.Get(Name); }
        void operator=(Data value) { Of.Set(Name, std::move(value)); }
        Scope& Of;
        std::string Name;
    };
    Entry operator[](std::string name) { return {*this, std::move(name)}; }

    template <class T>
    bool ExistsAs(const std::string& name) const {
        return Get(name).template Is<T>();
    }
    // A number must be of exactly this type, an object is given as a pointer. Without one: false, and the type's default.
    template <class T>
    bool GetAs(const std::string& name, T& value) const {
        const Data found = Get(name);
        if constexpr (std::is_pointer_v<T>) {
            value = found.template TryAs<std::remove_pointer_t<T>>();
            return value != nullptr;
        } else {
            const T* typed = found.template TryAs<T>();
            value = typed ? *typed : T{};
            return typed != nullptr;
        }
    }

private:
    std::unordered_map<std::string, Data> scopeData;
};

}  // namespace Engine
