#pragma once

#include "engine/ui/tween/Tweeners.h"
#include "game/home/trophies/TrophyRotater.h"
#include "platform/scene/Object.h"

namespace Game {

// A thing in a room that can be taken to a place near the camera, where a finger turns it, and back. It needs a TrophyRotater beside it.
class ThingToLookAt : public Platform::Component {
public:
    static constexpr float ANIMATION_SPEED = 1;  // seconds of each way

    Platform::Event<> OnZoomIn, OnZoomOut;

    TrophyRotater& Rotator() const { return *Owner().Get<TrophyRotater>(); }

    void OnFrame() override;

    COMPONENT(ThingToLookAt, Platform::Component)

protected:
    void TakeTo(const Platform::Object& place);
    void TakeBack(Platform::Callback<void()> finishCallback);

private:
    Engine::PositionTweener positionTweener;
    Engine::RotationTweener rotationTweener;
    Platform::Vector3 beginAnimationPosition = {0, 0, 0};
    Platform::Quaternion originalRotation = {1, 0, 0, 0};
};

}  // namespace Game
