/*
 * Tilts its object to and fro by a sine of the time, with an offset, speed and width drawn once at
 * random.
 */
#include "game/level/telling/NPCSway.h"

#include <cmath>
#include <numbers>

#include "platform/core/Random.h"
#include "platform/scene/Loop.h"
#include "platform/scene/Object.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(NPCSway)

void NPCSway::OnCreated() {
    sinOffset = Random::Get().Range(0, std::numbers::pi_v<float>);
    rotSpeed = Random::Get().Range(1, 3);
    rotMax = Random::Get().Range(0.5f, 2);
    yRot = Owner().Transform.LocalEuler().y;
}

void NPCSway::OnLate() {
    // Worked out anew from the clock, so no error adds up; with rotMax 2 it stays within 2 degrees
    // either way.
    const float lean = std::sin((static_cast<float>(Time::Now()) + sinOffset) * rotSpeed) * rotMax;
    Owner().Transform.SetLocalEuler({lean, yRot, lean});
}

}  // namespace Game
