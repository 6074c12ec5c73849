#pragma once

#include "engine/framework/game/AbstractGameState.h"
#include "engine/framework/game/Screen.h"
#include "game/theatre/VideoElements.h"

namespace Game::Theatre {

class TheaterController;
class VideoSelectorCanvasController;

// The way out, whatever happens behind it.
class TheaterCanvasController : public Engine::Screen<TheaterCanvasElements> {
public:
    TheaterCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

protected:
    void ActivateUI() override;
};

// The theatre of the saga: a hall, a projector with a wheel of films, and the screen on which they are chosen.
class VideoSelectorState : public Engine::AbstractGameState {
public:
    using AbstractGameState::AbstractGameState;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    Platform::Ref<TheaterController> theaterController;
    Platform::Ref<VideoSelectorCanvasController> videoSelectorCanvasController;
    Platform::Ref<TheaterCanvasController> theaterCanvasController;
};

}  // namespace Game::Theatre
