#pragma once

#include "engine/framework/game/Screen.h"
#include "game/hub/VaZuridIVETutorialCanvasElements.h"

namespace Game::UICanvasNames {
inline const Engine::AssetID VaZuridIVETutorialCanvas = "Prefabs/UI/Canvas/VaZuridIVETutorialCanvas";
}

namespace Game {

// Says hello over the community's screens; a tap closes it.
class VaZuridIVETutorialController : public Engine::Screen<VaZuridIVETutorialCanvasElements> {
public:
    VaZuridIVETutorialController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : VaZuridIVETutorialController(gameManager, parent, UICanvasNames::VaZuridIVETutorialCanvas) {}

protected:
    VaZuridIVETutorialController(Engine::AbstractGameManager& gameManager, AbstractController* parent, const Engine::AssetID& canvas)
        : Screen(gameManager, parent, canvas) {}

private:
    void ActivateUI() override {
        AddButtonListener(elements->button, [this] { HandleScreenTapped(); });
    }
    void HandleScreenTapped() { Deactivate(); }
};

}  // namespace Game
