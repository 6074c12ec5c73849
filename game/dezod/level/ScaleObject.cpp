/*
 * Scales an object up from nothing or down towards it, counting fixed steps from the component's
 * creation until 0.15 seconds are over.
 */
#include "game/dezod/level/ScaleObject.h"

#include "platform/scene/Loop.h"
#include "platform/scene/Object.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game::Dezod {

REGISTER_COMPONENT(ScaleObjectIn)
REGISTER_COMPONENT(ScaleObjectOut)

void ScaleObjectIn::OnCreated() {
    // The full size can't be read back after this, so it has to come through SetTargetScale;
    // without that the target stays zero.
    Owner().Transform.SetLocalScale({0, 0, 0});
}

void ScaleObjectIn::OnStep() {
    timer += Loop::STEP;
    const float progress = timer / ANIMATION_DURATION;
    Owner().Transform.SetLocalScale(Maths::Lerp(Vector3(0), targetScale, progress));
    if (progress > 1) Destroy();
}

void ScaleObjectOut::OnCreated() {
    // Taken as it is now, so an object that is only half grown shrinks from there without a jump.
    originalScale = Owner().Transform.LocalScale();
}

void ScaleObjectOut::OnStep() {
    timer += Loop::STEP;
    const float progress = timer / ANIMATION_DURATION;
    if (progress >= 1) return Destroy();
    Owner().Transform.SetLocalScale(Maths::Lerp(originalScale, Vector3(0), progress));
}

}  // namespace Game::Dezod
