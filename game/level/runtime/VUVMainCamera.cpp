#include "game/level/runtime/VUVMainCamera.h"

#include <algorithm>
#include <cmath>

#include "game/level/player/PlayerController.h"
#include "game/level/player/UserInput.h"
#include "game/level/runtime/MathVUV.h"
#include "game/level/runtime/VUVManager.h"
#include "platform/input/Input.h"
#include "platform/render/Camera.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/Image.h"

using namespace Platform;

namespace Game {
namespace {

Ref<VUVMainCamera> instance;

constexpr float NARROWEST_SHAPE = 1.6f;  // width ÷ height that a camera which keeps its width is set up for

float FieldOfView(const VUVCamera& target) {
    const Camera& lens = target.Lens();
    const float wider = target.KeepsWidth ? std::max(1.0f, NARROWEST_SHAPE / lens.Aspect()) : 1;
    return glm::degrees(2 * std::atan(std::tan(glm::radians(lens.fieldOfView) / 2) * wider));
}

}  // namespace

REGISTER_COMPONENT(VUVMainCamera)

VUVMainCamera* VUVMainCamera::Instance() {
    return instance.Get();
}
Platform::Camera& VUVMainCamera::Lens() const {
    return *Owner().Get<Platform::Camera>();
}

void VUVMainCamera::OnCreated() {
    instance = this;
    ResetCullingMask();
    fadeColorOverlay = Owner().GetBelow<Image>();
}

void VUVMainCamera::OnDestroyed() {
    if (instance == this) instance = nullptr;
}

// --- What is seen ---

std::vector<std::string> VUVMainCamera::GetCullingMask(CullingMasks preset) {
    constexpr const char* DEFAULT = "Default";
    static const std::vector<std::string> LAYERS[] = {
        {DEFAULT, LAYER_UI, LAYER_PLAYER, LAYER_CHARACTER, LAYER_INTERACTIVE_OBJ, LAYER_LANDSCAPE, LAYER_NOT_VISIBLE_IN_LANTERN_AREAS},
        {LAYER_UI, LAYER_PLAYER, LAYER_CHARACTER, LAYER_INTERACTIVE_OBJ, LAYER_DEBUG_DRAW_COLLIDERS, LAYER_DEBUG_DRAW_TRIGGERS},
        {DEFAULT, LAYER_PLAYER, LAYER_CHARACTER, LAYER_INTERACTIVE_OBJ, LAYER_LANDSCAPE, LAYER_NOT_VISIBLE_IN_LANTERN_AREAS},
        {DEFAULT, LAYER_UI, LAYER_PLAYER, LAYER_CHARACTER, LAYER_INTERACTIVE_OBJ, LAYER_DEBUG_DRAW_COLLIDERS, LAYER_DEBUG_DRAW_TRIGGERS,
         LAYER_LANDSCAPE, LAYER_NOT_VISIBLE_IN_LANTERN_AREAS}};
    return LAYERS[static_cast<int>(preset)];
}

void VUVMainCamera::ResetCullingMask() {
    currentCullingMask = 0;
    Lens().layers = GetCullingMask(CullingMasks::Default);
}

void VUVMainCamera::RoamingCullingMasks() {
    currentCullingMask = (currentCullingMask + 1) % static_cast<int>(CullingMasks::Count);
    Lens().layers = GetCullingMask(static_cast<CullingMasks>(currentCullingMask));
}

void VUVMainCamera::SetRendering(bool active) {
    Lens().SetEnabled(active);
}

// --- Fusions ---

void VUVMainCamera::SetStartCamera(VUVCamera& camera) {
    camera.SetEnabled(true);
    CurrentCamera = previousCamera = lastCameraStanding = &camera;
    cameras.clear();
}

void VUVMainCamera::Fusion(VUVCamera& target, Done onComplete, float duration) {
    std::exchange(onTransitionComplete, {})();  // it may ask for a fusion of its own
    onTransitionComplete = std::move(onComplete);
    fusionTimer = 0;
    previousCamera = CurrentCamera;
    CurrentCamera = &target;
    fusionDuration = duration >= 0 ? duration : target.FusionDuration;
    fromPosition = Owner().Transform.Position();
    fromRotation = Owner().Transform.Rotation();
    fromFoV = Lens().fieldOfView;
    const VUVCamera* previous = previousCamera.Get();
    shouldLookAtTarget =
        previous && previous->LookAtEnabled && target.LookAtEnabled && target.LookAtTarget && target.LookAtTarget == previous->LookAtTarget;
    if (previous) SwitchControls(*previous, target);
    if (target.UseCullingMask)
        Lens().layers = target.Lens().layers;
    else
        ResetCullingMask();
}

void VUVMainCamera::SwitchControls(const VUVCamera& from, const VUVCamera& to) {
    VUVManager* level = VUVManager::Instance();
    if (!level || !level->Player) return;
    if (from.DisablePlayerControl && !to.DisablePlayerControl) {
        level->Player->LeavingCutscene();
        level->UserInput->UIInput->UIFadeIn();
    }
    if (to.DisablePlayerControl) {
        level->Player->DisableControls();
        level->UserInput->UIInput->UIFadeOut();
    }
}

void VUVMainCamera::OnStep() {
    const float dt = Time::Delta();
    if (fixedDurationTimer > 0 && (fixedDurationTimer -= dt) <= 0 && CurrentCamera) RemoveCamera(*CurrentCamera);
    if (!CurrentCamera) return;
    if (fusionTimer >= 1)
        Follow();
    else if (EnableUpdate)
        Fuse(dt);
}

void VUVMainCamera::Follow() {
    std::exchange(onTransitionComplete, {})();
    if (!CurrentCamera) return;
    const VUVCamera& target = *CurrentCamera;
    const float part = target.SmoothFollow ? target.SmoothFollowLerp : 1;
    Platform::Transform& own = Owner().Transform;
    own.SetPosition(Maths::Lerp(own.Position(), target.Owner().Transform.Position(), part));
    own.SetRotation(Maths::NormalisedLerp(own.Rotation(), target.Owner().Transform.Rotation(), part));
    Lens().fieldOfView = FieldOfView(target);
}

void VUVMainCamera::Fuse(float dt) {
    fusionTimer = fusionDuration > 0 ? fusionTimer + dt / fusionDuration : 1;
    const VUVCamera& target = *CurrentCamera;
    const float progress = MathVUV::SmoothLerpT(fusionTimer);
    Vector3 position = Maths::Lerp(fromPosition, target.Owner().Transform.Position(), progress);
    if (target.SmoothFollow) position = Maths::Lerp(Owner().Transform.Position(), position, target.SmoothFollowLerp);
    Owner().Transform.SetPosition(position);
    Lens().fieldOfView = Maths::Lerp(fromFoV, FieldOfView(target), progress);
    Owner().Transform.SetRotation(FusedRotation(target, progress));
}

Quaternion VUVMainCamera::FusedRotation(const VUVCamera& target, float progress) const {
    if (!shouldLookAtTarget || !target.LookAtTarget)
        return Maths::NormalisedLerp(fromRotation, target.Owner().Transform.Rotation(), progress);
    const Platform::Transform& own = Owner().Transform;
    const Quaternion facing = Maths::LookRotation(target.LookAtTarget->Transform.Position() - own.Position());
    const bool previousIsSmooth = previousCamera && previousCamera->SmoothFollow;
    if (!target.SmoothFollow && !previousIsSmooth) return facing;
    return Maths::NormalisedLerp(own.Rotation(), facing, target.SmoothFollow ? target.SmoothFollowLerp : previousCamera->SmoothFollowLerp);
}

// --- Areas ---

void VUVMainCamera::EnterCameraArea(VUVCamera& camera) {
    if (!EnableUpdate) return;
    if (VUVCamera* last = std::exchange(lastCameraStanding, nullptr).Get(); last && last != &camera) last->SetEnabled(false);
    if (std::find(cameras.begin(), cameras.end(), &camera) == cameras.end()) cameras.push_back(&camera);
    if (HoldsAreas) return;
    if (CurrentCamera != &camera && !(CurrentCamera && CurrentCamera->FixedDuration)) {
        if (camera.FadeOnFusion) FadeOnFusion(camera.FadeInDelay, camera.FadeTransitionDuration);
        Fusion(camera);
        if (previousCamera) previousCamera->SetEnabled(false);
    }
    if (camera.FixedDuration) fixedDurationTimer = camera.FixedLength;
}

void VUVMainCamera::ExitCameraArea(VUVCamera& camera) {
    if (EnableUpdate && !camera.FixedDuration) RemoveCamera(camera);
}

void VUVMainCamera::RemoveCamera(VUVCamera& camera) {
    if (!std::erase(cameras, &camera)) return;
    if (VUVCamera* target = AreaOfPlayer()) {
        if (CurrentCamera != target && !HoldsAreas) ReturnTo(*target, camera);
    } else if (camera.FixedDuration && previousCamera) {
        lastCameraStanding = previousCamera;
        ReturnTo(*previousCamera, camera);
    } else {
        lastCameraStanding = &camera;
    }
}

void VUVMainCamera::ReturnTo(VUVCamera& target, VUVCamera& left) {
    left.SetEnabled(false);
    target.SetEnabled(true);
    Fusion(target);
    previousCamera = &left;
}

// --- The overlay ---

void VUVMainCamera::FadeOnFusion(float delay, float duration) {
    fadeInDelay = delay;
    fadeTransitionDuration = duration;
    fadeTransitionTimer = 2 * duration;
}

void VUVMainCamera::StartDeathTransition(float duration, Done callback) {
    FadeOnFusion(0, duration);
    deathTransitionCallback = std::move(callback);
}

void VUVMainCamera::OnFrame() {
    DebugKeys();
    if (fadeTransitionTimer > 0) FadeOverlay(Time::Delta());
}

void VUVMainCamera::FadeOverlay(float dt) {
    float alpha = 1;
    if (fadeInDelay > 0 && fadeTransitionTimer <= fadeTransitionDuration) {
        fadeInDelay -= dt;
        if (CurrentCamera) Owner().Transform.SetPosition(CurrentCamera->Owner().Transform.Position());
    } else {
        alpha = Maths::PingPong(fadeTransitionTimer, fadeTransitionDuration) / fadeTransitionDuration;
        fadeTransitionTimer -= dt;
    }
    if (fadeColorOverlay) fadeColorOverlay->color.A = fadeTransitionTimer > 0 ? alpha : 0;
    if (fadeTransitionTimer <= fadeTransitionDuration) std::exchange(deathTransitionCallback, {})();
}

void VUVMainCamera::DebugKeys() {
    const VUVManager* level = VUVManager::Instance();
    if (!level || !level->IsDebugMode()) return;
    constexpr std::pair<const char*, CullingMasks> KEYS[] = {{"1", CullingMasks::Default},
                                                             {"2", CullingMasks::TilemapOnly},
                                                             {"3", CullingMasks::HiddenUI},
                                                             {"4", CullingMasks::Everything},
                                                             {"5", CullingMasks::Everything}};
    for (const auto& [key, preset] : KEYS) {
        if (!Input::Get().Released(key)) continue;
        level->UserInput->UIInput->SetEnabled(preset != CullingMasks::HiddenUI);
        Lens().layers = GetCullingMask(preset);
    }
}

}  // namespace Game
