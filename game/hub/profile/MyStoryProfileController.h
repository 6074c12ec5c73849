#pragma once

#include "game/hub/AbstractMainHUBController.h"

namespace Game {

// A player, and what they have made, whom they follow, and who follows them.
class MyStoryProfileController : public AbstractMainHUBController {
public:
    MyStoryProfileController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : AbstractMainHUBController(gameManager, parent, false) {}

protected:
    std::string ScreenElementName() const override { return "MyStoryProfileCanvas"; }
};

}  // namespace Game
