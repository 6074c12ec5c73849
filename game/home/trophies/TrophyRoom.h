#pragma once

#include <vector>

#include "engine/framework/world/SceneHelpers.h"
#include "game/home/Room.h"
#include "platform/animation/AnimationClip.h"

namespace Game {

// The room with all trophies. While the camera goes in, the picture darkens towards its edges.
class TrophyRoom : public DollyRoom {
public:
    Platform::Ref<Platform::Object> trophyCameraTweenPoint;  // where the camera stands inside
    Platform::Ref<Platform::Animator> vignetteAnimator;      // with the triggers "zoomIn" and "zoomOut"
    std::shared_ptr<Platform::AnimationClip> vignetteAnimation;

    Platform::Event<> OnEnter, OnExit;  // the camera has come in; it begins to leave

    void OnStart() override;

    COMPONENT(TrophyRoom, DollyRoom, trophyCameraTweenPoint, vignetteAnimator, vignetteAnimation)

protected:
    void HandleEnteringRoom() override;
    void HandleExitingRoom() override;
};

// The ends of a crystal on which trophies are shown.
class CrystalElements : public Platform::Component {
public:
    Platform::Ref<Platform::Object> TrophyDisplayTransformTop, TrophyDisplayTransformBottom;
    COMPONENT(CrystalElements, Platform::Component, TrophyDisplayTransformTop, TrophyDisplayTransformBottom)
};

// What the screens of the trophy room use of its scene.
class TrophyRoomBridge : public Platform::Component {
public:
    Platform::Ref<Engine::TrophyRoomCamera> TrophyCamera;
    Platform::Ref<Platform::Object> ObjectZoomBackground;                // behind the trophy that is looked at
    std::vector<Platform::Ref<Platform::Object>> layerOriginTransforms;  // the middles of the shelves, each with its box collider

    COMPONENT(TrophyRoomBridge, Platform::Component, TrophyCamera, ObjectZoomBackground, layerOriginTransforms)
};

}  // namespace Game
