#pragma once

#include "game/hub/AbstractMainHUBController.h"

namespace Game {

// Asks whether the new post is for everybody or for oneself.
class NewPrayerController : public AbstractMainHUBController {
public:
    NewPrayerController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : AbstractMainHUBController(gameManager, parent, false) {}

protected:
    std::string ScreenElementName() const override { return "NewPostCanvas"; }
};

}  // namespace Game
