#pragma once

#include <array>
#include <string>
#include <vector>

#include "game/level/runtime/VUVCamera.h"
#include "platform/core/Event.h"
#include "platform/core/Maths.h"
#include "platform/scene/ComponentType.h"

namespace Platform {
class Camera;
class Image;
}  // namespace Platform

namespace Game {

// The one camera that films a level. It flies ("fuses") from area camera to area camera as the player walks, and remembers the areas that
// the player is in, so that leaving an inner one leads back to the outer one.
class VUVMainCamera : public Platform::Component {
public:
    enum class CullingMasks { Default = 0, TilemapOnly = 1, HiddenUI = 2, Everything = 3, Count };
    using Done = Platform::Callback<void()>;

    static constexpr const char *LAYER_UI = "UI", *LAYER_PLAYER = "Player", *LAYER_CHARACTER = "Character",
                                *LAYER_INTERACTIVE_OBJ = "InteractiveObject", *LAYER_LANDSCAPE = "Landscape",
                                *LAYER_NOT_VISIBLE_IN_LANTERN_AREAS = "NotVisibleInLanternAreas",
                                *LAYER_DEBUG_DRAW_COLLIDERS = "DebugDrawColliders", *LAYER_DEBUG_DRAW_TRIGGERS = "DebugDrawTriggers";

    static VUVMainCamera* Instance();  // none outside of a level

    Platform::Ref<VUVCamera> CurrentCamera;
    bool EnableUpdate = true;  // off: it stays with the camera that it is at
    bool HoldsAreas = false;   // a cutscene films: it only remembers where the player is

    Platform::Camera& Lens() const;

    void SetStartCamera(VUVCamera& camera);
    // Below 0: as long as the target says. What a new fusion cuts short is told as done first.
    void Fusion(VUVCamera& target, Done onComplete = {}, float duration = -1);
    VUVCamera* AreaOfPlayer() const { return cameras.empty() ? nullptr : cameras.back().Get(); }
    void EnterCameraArea(VUVCamera& camera);
    void ExitCameraArea(VUVCamera& camera);
    void RemoveCamera(VUVCamera& camera);

    void SetRendering(bool active);
    // Through black, that stays for `delay` seconds; `duration` for each way there and back.
    void FadeOnFusion(float delay, float duration);
    // To black and back, each in `duration` seconds; the callback comes while all is black.
    void StartDeathTransition(float duration, Done callback);

    static std::vector<std::string> GetCullingMask(CullingMasks preset);  // the layers that are seen
    void ResetCullingMask();
    void RoamingCullingMasks();  // the next preset

    void OnCreated() override;
    void OnStep() override;
    void OnFrame() override;
    void OnDestroyed() override;

    COMPONENT(VUVMainCamera, Platform::Component)

private:
    void Follow();
    void Fuse(float dt);
    Platform::Quaternion FusedRotation(const VUVCamera& target, float progress) const;
    void SwitchControls(const VUVCamera& from, const VUVCamera& to);
    void ReturnTo(VUVCamera& target, VUVCamera& left);
    void FadeOverlay(float dt);
    void DebugKeys();

    Platform::Ref<VUVCamera> previousCamera, lastCameraStanding;
    std::vector<Platform::Ref<VUVCamera>> cameras;  // the areas that the player is in, in the order of entering
    int currentCullingMask = 0;

    float fusionTimer = 1;  // 0 to 1; from 1 on it follows
    float fusionDuration = 0;
    Platform::Vector3 fromPosition = {0, 0, 0};
    Platform::Quaternion fromRotation = {1, 0, 0, 0};
    float fromFoV = 60;
    bool shouldLookAtTarget = false;  // both ends look at the same thing
    Done onTransitionComplete;
    float fixedDurationTimer = 0;

    Platform::Ref<Platform::Image> fadeColorOverlay;
    float fadeTransitionTimer = 0, fadeTransitionDuration = 0, fadeInDelay = 0;
    Done deathTransitionCallback;
};

}  // namespace Game
