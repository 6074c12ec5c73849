#pragma once

#include <compare>
#include <cstdint>
#include <functional>
#include <type_traits>

namespace Platform {

// Base of everything that a Ref can point at. It is gone from MarkGone() on, at the latest from its destructor.
class Referable {
public:
    Referable();
    Referable(const Referable&) : Referable() {}
    Referable& operator=(const Referable&) { return *this; }
    virtual ~Referable();

    bool IsGone() const;

protected:
    // From this call on every Ref to this object reads as none. Its memory may live on.
    void MarkGone();

private:
    template <class T>
    friend class Ref;
    std::uint32_t slot;
};

namespace Detail {

struct RefSlot {
    std::uint32_t Generation = 0;
    bool Gone = false;
};

const RefSlot& SlotAt(std::uint32_t index);
[[noreturn]] void ThrowFreedReference();

}  // namespace Detail

// A reference that does not own. It reads as none once its target is gone; until the target's memory is freed at the frame's
// removal, calls through it still work, afterwards they throw. It can be compared and hashed for ever.
template <class T>
class Ref {
public:
    Ref() = default;
    Ref(std::nullptr_t) {}
    Ref(T* object) {
        if (!object) return;
        const Referable* referable = object;
        target = object;
        slot = referable->slot;
        generation = Detail::SlotAt(slot).Generation;
    }
    template <class U>
    requires(std::is_convertible_v<U*, T*> && !std::is_same_v<U, T>) Ref(const Ref<U>& other)
        : target(other.target), slot(other.slot), generation(other.generation) {}

    // The target, or none when it is gone.
    T* Get() const { return *this ? target : nullptr; }
    explicit operator bool() const { return InMemory() && !Detail::SlotAt(slot).Gone; }

    T* operator->() const { return Checked(); }
    T& operator*() const { return *Checked(); }

    template <class U>
    bool operator==(const Ref<U>& other) const {
        return slot == other.slot && generation == other.generation;
    }
    bool operator==(const T* other) const { return *this == Ref(const_cast<T*>(other)); }
    bool operator==(std::nullptr_t) const { return !*this; }
    // An order for keys; it says nothing about the targets.
    template <class U>
    std::strong_ordering operator<=>(const Ref<U>& other) const {
        return slot == other.slot ? generation <=> other.generation : slot <=> other.slot;
    }
    std::size_t Hash() const { return (std::size_t{generation} << 32) ^ slot; }

private:
    template <class U>
    friend class Ref;

    bool InMemory() const { return target && Detail::SlotAt(slot).Generation == generation; }
    T* Checked() const {
        if (!InMemory()) Detail::ThrowFreedReference();
        return target;
    }

    T* target = nullptr;
    std::uint32_t slot = 0;
    std::uint32_t generation = 0;
};

}  // namespace Platform

template <class T>
struct std::hash<Platform::Ref<T>> {
    std::size_t operator()(const Platform::Ref<T>& ref) const noexcept { return ref.Hash(); }
};
