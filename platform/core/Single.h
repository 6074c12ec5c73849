#pragma once

#include <stdexcept>
#include <string>
#include <typeinfo>

namespace Platform {

// A module of which a running game has exactly one, reached with T::Get(). Whoever runs the game makes it and ends it.
template <class T>
class Single {
public:
    Single(const Single&) = delete;
    Single& operator=(const Single&) = delete;

    static T& Get() {
        if (!current) throw std::logic_error(std::string("No running ") + typeid(T).name());
        return *current;
    }
    static bool Exists() { return current != nullptr; }

protected:
    Single() { current = static_cast<T*>(this); }
    ~Single() {
        if (current == static_cast<T*>(this)) current = nullptr;
    }

private:
    inline static T* current = nullptr;
};

}  // namespace Platform
