#pragma once

#include "platform/scene/ComponentType.h"

namespace Platform {
class Camera;
}

namespace Game {

class PlayerController;
class VUVMainCamera;

// A place that the level is filmed from. It films nothing itself: the main camera comes here while the player is in one of the trigger
// volumes below this one's parent.
class VUVCamera : public Platform::Component {
public:
    bool LookAtEnabled = false;
    Platform::Ref<Platform::Object> LookAtTarget;
    bool FollowEnabled = false;
    Platform::Ref<Platform::Object> FollowTarget;
    float HeightOffset = 0, FollowDistance = 0;  // above and behind the target
    float LowestHeight = -1000;                  // where it stays when the target falls on
    bool PanWithPlayerDirection = false;
    float PanAngle = 0;     // degrees round the target; with the line above to the side that the player faces
    float PanDampling = 0;  // how fast it gets there
    bool SmoothFollow = false;
    float SmoothFollowLerp = 0.25f;  // part of the way that the main camera makes in a step

    bool IsAreaCamera = false;
    bool OverrideAllCameras = false;  // forgets the areas that the player came from
    float FusionDuration = 0;         // seconds that the main camera takes to come here
    bool ExtraSmoothFusion = false;   // for whoever stages the level: each one is smooth
    bool FadeOnFusion = false;        // through black
    float FadeTransitionDuration = 1, FadeInDelay = 0;
    bool FixedDuration = false;  // holds the main camera for so many seconds
    float FixedLength = 0;
    bool DisablePlayerControl = false;
    bool UseCullingMask = false;  // the main camera sees what this one's camera sees
    bool KeepsWidth = false;      // a narrow screen shows more above and below, so that nobody at the side is cut off

    Platform::Camera& Lens() const;

    void OnPlayerEnter();
    void OnPlayerExit();

    void OnCreated() override;
    void OnStart() override;
    void OnStep() override;

    COMPONENT(VUVCamera, Platform::Component, LookAtEnabled, LookAtTarget, FollowEnabled, FollowTarget, HeightOffset, FollowDistance,
              LowestHeight, PanWithPlayerDirection, PanAngle, PanDampling, SmoothFollow, SmoothFollowLerp, IsAreaCamera, OverrideAllCameras,
              FusionDuration, ExtraSmoothFusion, FadeOnFusion, FadeTransitionDuration, FadeInDelay, FixedDuration, FixedLength,
              DisablePlayerControl, UseCullingMask, KeepsWidth)

private:
    void Follow();
};

}  // namespace Game
