#pragma once

#include <utility>

namespace Engine::ActionExtensions {

// Calls what may be none.
template <class Action, class... A>
void SafeInvoke(const Action& action, A&&... arguments) {
    if (action) action(std::forward<A>(arguments)...);
}

}  // namespace Engine::ActionExtensions
