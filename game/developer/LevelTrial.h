#pragma once

#include <string>

namespace Game {

class GameManager;

// For those who make levels: the game begins in one chapter or district, as a new player who has seen the tutorial.
class LevelTrial {
public:
    static std::string Chapter;  // its scene; none: the game begins as always

    static void Begin(GameManager& gameManager);  // nothing without a chapter
};

}  // namespace Game
