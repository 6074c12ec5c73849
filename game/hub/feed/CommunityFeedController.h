#pragma once

#include "game/hub/AbstractMainHUBController.h"

namespace Game {

// What everybody has made, with questions and news.
class CommunityFeedController : public AbstractMainHUBController {
public:
    CommunityFeedController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : AbstractMainHUBController(gameManager, parent, false) {}

protected:
    std::string ScreenElementName() const override { return "CommunityFeedCanvas"; }
};

}  // namespace Game
