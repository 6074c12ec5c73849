#pragma once

#include "game/hub/VaZuridIVETutorialController.h"

namespace Game::UICanvasNames {
inline const Engine::AssetID HUBPostCreationTutorialCanvas = "Prefabs/UI/Canvas/HUBPostCreationTutorialCanvas";
}

namespace Game {

// Says at the first post how one is made.
class HUBPostCreationTutorialCanvasController : public VaZuridIVETutorialController {
public:
    HUBPostCreationTutorialCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : VaZuridIVETutorialController(gameManager, parent, UICanvasNames::HUBPostCreationTutorialCanvas) {}
};

}  // namespace Game
