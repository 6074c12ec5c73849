#pragma once

#include "engine/framework/game/Screen.h"
#include "game/hub/VaZuridIVETutorialCanvasElements.h"
#include "game/ui/UICanvasNames.h"

namespace Game {

// Says at the first post how one is made; a tap closes it.
class HUBPostCreationTutorialCanvasController : public Engine::Screen<VaZuridIVETutorialCanvasElements> {
public:
    HUBPostCreationTutorialCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : Screen(gameManager, parent, UICanvasNames::HUBPostCreationTutorialCanvas) {}

private:
    void ActivateUI() override {
        AddButtonListener(elements->button, [this] { Deactivate(); });
    }
};

}  // namespace Game
