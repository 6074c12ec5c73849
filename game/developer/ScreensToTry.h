#pragma once

#include <functional>
#include <string>
#include <vector>

namespace Game {

class GameManager;

// Screens that nothing in the game opens. The developers' menu shows each over what is there.
struct ScreenToTry {
    std::string Name;
    std::function<void(GameManager&)> Show;

    static const std::vector<ScreenToTry> ALL;
};

}  // namespace Game
