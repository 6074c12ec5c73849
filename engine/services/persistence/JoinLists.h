#pragma once

#include <algorithm>
#include <functional>
#include <vector>

namespace Engine {

// For records that join what two devices have done: entries that only `before` had are added. `key` tells which are the same.
template <class T, class Key = std::identity>
void JoinLists(std::vector<T>& list, const std::vector<T>& before, Key key = {}) {
    for (const T& one : before)
        if (std::ranges::find(list, std::invoke(key, one), key) == list.end()) list.push_back(one);
}

}  // namespace Engine
