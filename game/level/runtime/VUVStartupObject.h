#pragma once

#include "platform/scene/ComponentType.h"

namespace Platform {
class Image;
}

namespace Game {

class CutsceneTrigger;
class PlayerController;
class StoryNarrative;
class VUVCamera;
class VUVMainCamera;

// Stages the beginning of a level: a white veil lifts, the camera glides to the player, and then the player may run.
class VUVStartupObject : public Platform::Component {
public:
    float FadeDelay = 0.5f, FadeDuration = 2;  // seconds, of the veil
    float UnlockPlayerDelay = 1.5f;            // seconds from the start of the game
    float FusionDelay = 1.5f;                  // above 0: the camera glides; else it is there at once
    float FusionDuration = -1;                 // below 0: as long as the camera says
    Platform::Ref<VUVMainCamera> MainCamera;
    Platform::Ref<VUVCamera> FusionFromCamera, FusionToCamera;
    Platform::Ref<Game::StoryNarrative> StartupNarrative;  // optional
    Platform::Ref<CutsceneTrigger> StartupCutscene;        // optional: it plays in place of the glide
    Platform::Ref<PlayerController> Player;

    void StartFadeInAnimation();  // the loading screen begins to fade
    void StartCameraAnimation();  // the player wants to begin

    void OnCreated() override;
    void OnStep() override;

    COMPONENT(VUVStartupObject, Platform::Component, FadeDelay, FadeDuration, UnlockPlayerDelay, FusionDelay, FusionDuration, MainCamera,
              FusionFromCamera, FusionToCamera, StartupNarrative, StartupCutscene, Player)

private:
    void HoldCamera();
    void FadeVeil(float dt);
    void Glide();

    Platform::Ref<Platform::Image> pureColorOverlay;
    float fadeTimer = 0, unlockTimer = 0;
    bool fadeInStarted = false, fadeInFinished = false;
    bool isPlayed = false;  // the player wants to begin
    bool hasLeft = false;   // the camera has left its first place
};

}  // namespace Game
