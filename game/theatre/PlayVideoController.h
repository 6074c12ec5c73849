#pragma once

#include "engine/framework/game/AbstractController.h"
#include "platform/video/VideoPlayer.h"

namespace Game::Theatre {

using VideoControlMode = Platform::VideoControls;
using VideoScaleMode = Platform::VideoScaling;

struct VideoPlayerArgs : Engine::Args {
    std::string VideoId, VideoFilename;  // the second one is a path of the web service
    std::string AssetName;               // the film's title
    VideoControlMode ControlMode = VideoControlMode::Full;
    VideoScaleMode ScaleMode = VideoScaleMode::AspectFit;
    Platform::Callback<void()> OnVideoComplete, OnVideoFailed;  // one of them, once
};

// For whoever hosts a film that others have chosen: what comes after it.
struct VideoControllerArgs : Engine::Args {
    explicit VideoControllerArgs(Platform::Callback<void()> onComplete) : OnComplete(std::move(onComplete)) {}
    Platform::Callback<void()> OnComplete;
};

// Shows a film, in the way of its device.
class AbstractVideoController : public Engine::AbstractController {
public:
    using AbstractController::AbstractController;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData) override;         // VideoPlayerArgs
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;  // VideoControllerArgs or none

    virtual void Play();  // counts as watched in any case

protected:
    void OnVideoCompleted() { End(PlayerArgs->OnVideoComplete); }
    virtual void OnVideoFailed() { End(PlayerArgs->OnVideoFailed); }

    std::shared_ptr<VideoPlayerArgs> PlayerArgs;

private:
    void End(Platform::Callback<void()> tell);
    Platform::Callback<void()> afterwards;
};

// Over the whole screen. Before the activation the film fails.
class HandheldVideoController : public AbstractVideoController {
public:
    using AbstractVideoController::AbstractVideoController;

    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void Play() override;

private:
    void ApplicationPauseListener(bool paused);
    std::string videoPath;
};

// One film, from the wish to its end. The web service is told of it first; it has time until PlayVideo to answer.
class PlayVideoController : public Engine::AbstractController {
public:
    using AbstractController::AbstractController;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData) override;         // VideoPlayerArgs
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;  // VideoControllerArgs or none

    void PlayVideo() { videoController->Play(); }

private:
    Platform::Ref<HandheldVideoController> videoController;
};

}  // namespace Game::Theatre
