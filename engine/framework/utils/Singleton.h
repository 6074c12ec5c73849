#pragma once

#include <type_traits>

namespace Engine {

// The one T of the program, made when somebody first asks for it. T derives from this, keeps its constructor to itself and has this as a
// friend; see AnalyticsClient.
template <class T>
class Singleton {
public:
    static T& Instance() {
        static_assert(!std::is_default_constructible_v<T>, "anybody could make another one");
        static T instance;
        return instance;
    }

protected:
    Singleton() = default;
};

}  // namespace Engine
