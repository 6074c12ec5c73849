#pragma once

#include "game/hub/AbstractMainHUBController.h"

namespace Game {

// Where a post is made.
class PrayerCreationToolController : public AbstractMainHUBController {
public:
    PrayerCreationToolController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : AbstractMainHUBController(gameManager, parent, false) {}

protected:
    std::string ScreenElementName() const override { return "PrayerCreationToolCanvas"; }
};

}  // namespace Game
