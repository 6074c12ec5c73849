#pragma once

#include "engine/framework/game/AbstractLoadingController.h"
#include "engine/ui/widgets/LocalisedText.h"

namespace Platform {
class Image;
}

namespace Game {

// The screen between states: a hint to read, a turning light, and at the start of the game how far it has come.
class LoadingController : public Engine::AbstractLoadingController {
public:
    static constexpr float FADE_IN_TIME = 0.15f;      // seconds
    static constexpr float ANIM_FIXED_DT = 0.1f;      // longer frames turn the light no further
    static constexpr float LOADER_ANIM_SPEED = -180;  // degrees a second

    using AbstractLoadingController::AbstractLoadingController;

    void UpdateProgress(float progress) override;
    void ForceToTop() override { RootTransform->Owner().SetAsFirstSibling(); }
    void FadeOut(float delay, float fadeTime, Callback onFadeStarted, Callback onComplete) override;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;  // LoadingArgs, or none
    void Deactivate() override;

private:
    Platform::Object& MakePlainCanvas();
    void InitialiseUI();
    void ActivateUI(bool isIntro);
    void SetupFactoid();
    void Show();
    void UpdateAnimation(float dt);

    Platform::Ref<Platform::Object> defaultContainer, introContainer, loaderIcon, loaderIconFade;
    Platform::Ref<Engine::LocalisedText> loaderHint;
    Platform::Ref<Platform::Image> progressBar;
    float loaderAnimTimer = 0;  // degrees
};

}  // namespace Game
