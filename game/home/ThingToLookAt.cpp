#include "game/home/ThingToLookAt.h"

#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(ThingToLookAt)

// Its middle comes to the place, wherever its origin is, and its front to the player.
void ThingToLookAt::TakeTo(const Platform::Object& place) {
    beginAnimationPosition = Owner().Transform.Position();
    originalRotation = Owner().Transform.Rotation();
    const Platform::Vector3 fromItsMiddle = beginAnimationPosition - Rotator().Middle();
    positionTweener.Begin(beginAnimationPosition, place.Transform.Position() + fromItsMiddle, ANIMATION_SPEED,
                          [this] { Rotator().AllowRotation = true; });
    rotationTweener.Begin(originalRotation, {1, 0, 0, 0}, ANIMATION_SPEED);
    OnZoomIn.Raise();
}

void ThingToLookAt::TakeBack(Platform::Callback<void()> finishCallback) {
    Rotator().AllowRotation = false;
    positionTweener.Begin(Owner().Transform.Position(), beginAnimationPosition, ANIMATION_SPEED, finishCallback);
    rotationTweener.Begin(Owner().Transform.Rotation(), originalRotation, ANIMATION_SPEED);
    OnZoomOut.Raise();
}

void ThingToLookAt::OnFrame() {
    const float dt = Platform::Time::Delta();
    if (rotationTweener.Active()) {
        rotationTweener.Update(dt);
        Owner().Transform.SetRotation(rotationTweener.Rotation());
    }
    if (positionTweener.Active()) {
        positionTweener.Update(dt);
        Owner().Transform.SetPosition(positionTweener.Position());
    }
}

}  // namespace Game
