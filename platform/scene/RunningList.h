#pragma once

#include <algorithm>
#include <cstdint>
#include <vector>

namespace Platform {

// The running components of one kind, in the order in which they were made, however often they are hidden and shown again.
template <class T>
class RunningList {
public:
    // Its component's number; every component of the kind has one of these as a member.
    struct Number {
        Number() : Value(++last) {}
        Number(const Number&) : Number() {}
        Number& operator=(const Number&) { return *this; }
        std::uint32_t Value;

    private:
        inline static std::uint32_t last = 0;
    };

    void Set(T& component, const Number& number, bool running) {
        const auto place = std::lower_bound(entries.begin(), entries.end(), number.Value,
                                            [](const Entry& entry, std::uint32_t value) { return entry.Number < value; });
        const bool known = place != entries.end() && place->Number == number.Value;
        holes = holes || !running;
        if (known)
            place->Component = running ? &component : nullptr;
        else if (running)
            entries.insert(place, {number.Value, &component});
    }

    // Not while the list is walked.
    void Compact() {
        if (holes) std::erase_if(entries, [](const Entry& entry) { return !entry.Component; });
        holes = false;
    }
    // Walks what runs at the moment; `visit` may hide and destroy components, and make new ones, which it then meets or not.
    template <class Visit>
    void ForEach(Visit&& visit) const {
        for (std::size_t i = 0; i < entries.size();) {
            const std::uint32_t number = entries[i].Number;
            if (T* component = entries[i].Component) visit(*component);
            while (i < entries.size() && entries[i].Number <= number) ++i;  // one that was shown again may have moved the others on
        }
    }

private:
    struct Entry {
        std::uint32_t Number;
        T* Component;
    };
    std::vector<Entry> entries;
    bool holes = false;
};

}  // namespace Platform
