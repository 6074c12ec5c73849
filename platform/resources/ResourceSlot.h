#pragma once

#include <memory>
#include <utility>

namespace Platform {

// A component's hold on a resource that it may change. Assigning shares the resource; asking to change it gives this holder a copy of
// its own. A copied holder never writes into what another one owns.
template <class T>
class ResourceSlot {
public:
    using Held = T;

    ResourceSlot() = default;
    ResourceSlot(std::shared_ptr<T> resource) : resource(std::move(resource)) {}
    ResourceSlot(const ResourceSlot& other) : resource(other.own ? std::make_shared<T>(*other.resource) : other.resource), own(other.own) {}
    ResourceSlot(ResourceSlot&&) = default;
    ResourceSlot& operator=(ResourceSlot other) {
        std::swap(resource, other.resource);
        std::swap(own, other.own);
        return *this;
    }

    const std::shared_ptr<T>& Shared() const { return resource; }
    T& Own() {
        if (!own) resource = resource ? Copy(*resource) : std::make_shared<T>();
        own = true;
        return *resource;
    }
    explicit operator bool() const { return resource != nullptr; }

private:
    static std::shared_ptr<T> Copy(const T& resource) {
        if constexpr (requires { resource.Whole(); })
            return std::make_shared<T>(resource.Whole());
        else
            return std::make_shared<T>(resource);
    }

    std::shared_ptr<T> resource;
    bool own = false;
};

}  // namespace Platform
