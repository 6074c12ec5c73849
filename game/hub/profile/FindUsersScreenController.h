#pragma once

#include "game/hub/AbstractMainHUBController.h"

namespace Game {

// Players whom one might want to follow.
class FindUsersScreenController : public AbstractMainHUBController {
public:
    FindUsersScreenController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : AbstractMainHUBController(gameManager, parent, false) {}

protected:
    std::string ScreenElementName() const override { return "FindUserCanvas"; }
};

}  // namespace Game
