#pragma once

#include "engine/framework/game/AbstractController.h"
#include "platform/video/VideoPlayer.h"

namespace Game::Theatre {

struct VideoPlayerArgs : Engine::Args {
    std::string VideoId, VideoFilename;  // the second one is a path of the web service
    Platform::VideoControls ControlMode = Platform::VideoControls::Full;
    Platform::VideoScaling ScaleMode = Platform::VideoScaling::AspectFit;
    Platform::Callback<void()> OnVideoComplete, OnVideoFailed;  // one of them, once
};

// Shows a film over the whole screen.
class HandheldVideoController : public Engine::AbstractController {
public:
    using AbstractController::AbstractController;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData) override;  // VideoPlayerArgs
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

    // Counts as watched in any case. Before the activation the film fails.
    void Play();

private:
    void ApplicationPauseListener(bool paused);

    std::shared_ptr<VideoPlayerArgs> args;
    std::string videoPath;
};

// One film, from the wish to its end. The web service is told of it first; it has time until PlayVideo to answer.
class PlayVideoController : public Engine::AbstractController {
public:
    using AbstractController::AbstractController;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData) override;  // VideoPlayerArgs
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

    void PlayVideo() { videoController->Play(); }

private:
    Platform::Ref<HandheldVideoController> videoController;
};

}  // namespace Game::Theatre
