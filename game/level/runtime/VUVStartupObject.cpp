#include "game/level/runtime/VUVStartupObject.h"

#include "game/level/player/PlayerController.h"
#include "game/level/runtime/VUVMainCamera.h"
#include "game/level/telling/CutsceneTrigger.h"
#include "game/level/telling/StoryNarrative.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/Image.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(VUVStartupObject)

void VUVStartupObject::OnCreated() {
    pureColorOverlay = Owner().GetBelow<Image>();
    isPlayed = FadeDelay + FadeDuration + FusionDelay <= 0;
}

void VUVStartupObject::HoldCamera() {
    FusionFromCamera->SetEnabled(true);
    MainCamera->SetStartCamera(*FusionFromCamera);
    MainCamera->EnableUpdate = false;
}

void VUVStartupObject::StartFadeInAnimation() {
    fadeInStarted = true;
    fadeTimer = FadeDelay + FadeDuration;
    HoldCamera();
}

void VUVStartupObject::StartCameraAnimation() {
    HoldCamera();
    isPlayed = true;
    fusionTimer = FusionDelay;
    unlockTimer = UnlockPlayerDelay;
}

void VUVStartupObject::OnStep() {
    const float dt = Time::Delta();
    if (fadeInFinished) {
        if (std::exchange(fusionTimer, 0.0f) > 0) Glide();
        if (unlockTimer > 0 && (unlockTimer -= dt) <= 0) Player->StartGame();
        if (isPlayed && unlockTimer <= 0) return Owner().Destroy();
    }
    FadeVeil(dt);
}

void VUVStartupObject::FadeVeil(float dt) {
    if (fadeTimer > 0) {
        fadeTimer -= dt;
        if (fadeTimer <= FadeDuration && pureColorOverlay)
            pureColorOverlay->color = {1, 1, 1, FadeDuration > 0 ? std::clamp(fadeTimer / FadeDuration, 0.0f, 1.0f) : 0};
    }
    if (fadeTimer <= 0 && fadeInStarted) fadeInFinished = true;
}

void VUVStartupObject::Glide() {
    MainCamera->EnableUpdate = true;
    FusionToCamera->SetEnabled(true);
    if (StartupNarrative) StartupNarrative->QueueNarrative();
    if (StartupCutscene) {
        StartupCutscene->TriggerCutsceneToStart();
        return MainCamera->EnterCameraArea(*FusionToCamera);
    }
    const auto arrived = [from = FusionFromCamera, to = FusionToCamera, main = MainCamera] {
        if (from) from->SetEnabled(false);
        if (main && to) main->EnterCameraArea(*to);
    };
    MainCamera->Fusion(*FusionToCamera, arrived, FusionDuration);
}

}  // namespace Game
