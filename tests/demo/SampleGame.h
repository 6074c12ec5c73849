#pragma once

#include "engine/framework/game/AbstractGameState.h"
#include "engine/framework/game/AbstractLoadingController.h"

// The smallest game on the framework: a loading screen, two states and a way back when one can't be built.
class SampleGameManager : public Engine::AbstractGameManager {
public:
    std::shared_ptr<Engine::TaskChain> GetBootstrapTasks() override;
    void OnGameManagerInitialised() override;
    COMPONENT(SampleGameManager, AbstractGameManager)

protected:
    Engine::ControllerType LoadingControllerType() const override;
    void ShowFault(const std::string& trace) override;
    Engine::ControllerType RecoveryState(const Engine::ControllerType& failed) override;
};

class SampleLoadingController : public Engine::AbstractLoadingController {
public:
    using AbstractLoadingController::AbstractLoadingController;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData) override;
    void UpdateProgress(float progress) override;
    void ForceToTop() override { RootTransform->Owner().SetAsFirstSibling(); }
    void FadeOut(float delay, float fadeTime, Callback onFadeStarted, Callback onComplete) override;
};

// A message that its own button closes.
class SampleMessage : public Platform::Component {
public:
    void Close() { Owner().Destroy(); }
    COMPONENT(SampleMessage, Platform::Component, Close)
};
