#pragma once

#include <functional>
#include <string>
#include <vector>

namespace Game {

class GameManager;

// Screens that nothing in the game opens. The developers' menu shows each over what is there.
struct ScreenToTry {
    static constexpr int OVER_THE_CITY = 10;  // a canvas's order

    std::string Name;
    std::function<void(GameManager&)> Show;

    static const std::vector<ScreenToTry> ALL;
    static const std::vector<ScreenToTry> OTHERS;  // what is more than a screen, or less: OthersToTry.cpp
};

}  // namespace Game
