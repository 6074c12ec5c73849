#pragma once

#include "game/hub/VaZuridIVETutorialController.h"

namespace Game {

// Says at the first post how one is made.
class HUBPostCreationTutorialCanvasController : public VaZuridIVETutorialController {
public:
    HUBPostCreationTutorialCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : VaZuridIVETutorialController(gameManager, parent, UICanvasNames::HUBPostCreationTutorialCanvas) {}
};

}  // namespace Game
