/*
 * Moves the whole group by moving their common parent, and wraps that parent around the camera.
 * The walking animation gets its speed once, at the start.
 */
#include "game/level/telling/Wayfarers.h"

#include "game/level/runtime/VUVMainCamera.h"
#include "game/level/telling/NPCController.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(Wayfarers)

void Wayfarers::OnStart() {
    for (NPCController* person : Owner().GetAllBelow<NPCController>()) person->ShowSpeed(speed);
}

void Wayfarers::OnFrame() {
    Vector3 place = Owner().Transform.Position() + Vector3(speed * Time::Delta(), 0, 0);
    if (const VUVMainCamera* camera = VUVMainCamera::Instance()) {
        const float middle = camera->Owner().Transform.Position().x;
        // With the camera at 100 and a reach of 22, 122.1 becomes 78, while 77.9 becomes 119.8
        // below.
        if (place.x > middle + reach) place.x = middle - reach;
        if (place.x < middle - reach) place.x = middle + 0.9f * reach;  // with some time for the player to catch up
    }
    Owner().Transform.SetPosition(place);
}

}  // namespace Game
