#include "demo/SideCamera.h"

#include <algorithm>

#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

REGISTER_COMPONENT(SideCamera)

// In steps, like what it follows: then both are drawn at the same moment.
void SideCamera::OnStep() {
    Vector3 goal = target->Transform.Position() + distance;
    goal.x = std::clamp(goal.x, left, right);
    Owner().Transform.SetPosition(Maths::Lerp(Owner().Transform.Position(), goal, pace * Loop::STEP));
}
