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
    unlockTimer = UnlockPlayerDelay;
}

void VUVStartupObject::OnStep() {
    const float dt = Time::Delta();
    if (!fadeInFinished) return FadeVeil(dt);
    if (!isPlayed) return;
    if (!std::exchange(hasLeft, true)) Glide();
    if ((unlockTimer -= dt) > 0) return;
    Player->StartGame();
    Owner().Destroy();
}

void VUVStartupObject::FadeVeil(float dt) {
    if (!fadeInStarted) return;
    fadeTimer -= dt;
    if (fadeTimer <= FadeDuration && pureColorOverlay)
        pureColorOverlay->color = {1, 1, 1, FadeDuration > 0 ? std::clamp(fadeTimer / FadeDuration, 0.0f, 1.0f) : 0};
    fadeInFinished = fadeTimer <= 0;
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
    MainCamera->Fusion(*FusionToCamera, arrived, FusionDelay > 0 ? FusionDuration : 0);
}

}  // namespace Game
