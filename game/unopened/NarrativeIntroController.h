#pragma once

#include "engine/framework/game/Screen.h"
#include "engine/ui/widgets/AnimatedNarrativeTextController.h"

namespace Game::UICanvasNames {
inline const Engine::AssetID NarrativeIntroScreen = "Prefabs/UI/Canvas/NarrativeIntroScreen";
}

namespace Game {

// Tells how it all began, line by line, as soon as the loading screen has gone. Then it closes.
class NarrativeIntroController : public Engine::Screen<Engine::AnimatedNarrativeTextController> {
public:
    static constexpr Engine::NamedEvent LOADING_SCREEN_COMPLETE{"LoadingScreenComplete"};  // of the current state

    NarrativeIntroController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : Screen(gameManager, parent, UICanvasNames::NarrativeIntroScreen) {}

private:
    void ActivateUI() override;
    void Tell();
};

}  // namespace Game
