/*
 * Lifts the object's children in half sine waves while the object itself moves, judged by its
 * place now and in the last call.
 */
#include "game/level/telling/Hopping.h"

#include <glm/gtc/constants.hpp>

#include "platform/scene/Loop.h"
#include "platform/scene/Object.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(Hopping)

void Hopping::OnStart() {
    last = Owner().Transform.Position();
}

void Hopping::OnLate() {
    const Vector3 place = Owner().Transform.Position();
    const bool moves = glm::distance(std::exchange(last, place), place) > 0.3f * Time::Delta();  // slower is no way to get about
    if (!moves && part == 0) return;
    part += pace * Time::Delta();
    // While moving, the excess goes into the next hop: 1.05 becomes 0.05. After a stop the hop is
    // finished first, then 0 puts the children down.
    if (part >= 1) part = moves ? part - 1 : 0;
    for (Object* body : Owner().Children()) {
        Vector3 at = body->Transform.LocalPosition();
        at.y = height * std::sin(part * glm::pi<float>());
        body->Transform.SetLocalPosition(at);
    }
}

}  // namespace Game
