#pragma once

#include <stdexcept>
#include <string>
#include <typeinfo>
#include <utility>

namespace Platform {

// A module of which a running game has exactly one, reached with T::Get(). Whoever runs the game makes it and ends it. One made later
// stands in for the earlier while it lives: so a test puts a double in a module's place.
template <class T>
class Single {
public:
    Single(const Single&) = delete;
    Single& operator=(const Single&) = delete;

    static T& Get() {
        if (!current) throw std::logic_error(std::string("No running ") + typeid(T).name());
        return *static_cast<T*>(current);
    }
    static bool Exists() { return current != nullptr; }

protected:
    Single() : earlier(std::exchange(current, this)) {}
    ~Single() {
        for (Single** link = &current; *link; link = &(*link)->earlier)
            if (*link == this) {
                *link = earlier;
                return;
            }
    }

private:
    inline static Single* current = nullptr;
    Single* earlier;
};

}  // namespace Platform
