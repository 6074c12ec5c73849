#pragma once

#include "engine/framework/game/AbstractGameState.h"
#include "game/theatre/PlayVideoController.h"

namespace Game::Theatre {

// Which film is to be shown.
struct VideoStateChangeArgs : Engine::Args {
    explicit VideoStateChangeArgs(std::shared_ptr<Theatre::VideoPlayerArgs> args) : VideoPlayerArgs(std::move(args)) {}
    std::shared_ptr<Theatre::VideoPlayerArgs> VideoPlayerArgs;
};

// One film and nothing else. It begins when the loading screen has gone.
class VideoState : public Engine::AbstractGameState {
public:
    VideoState(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData) override;  // VideoStateChangeArgs
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void OnLoadingScreenFadeComplete() override { film->PlayVideo(); }

private:
    Platform::Ref<PlayVideoController> film;
};

}  // namespace Game::Theatre
