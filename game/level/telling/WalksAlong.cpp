#include "game/level/telling/WalksAlong.h"

#include "game/level/player/PlayerController.h"
#include "game/level/runtime/VUVManager.h"
#include "game/level/telling/NPCController.h"
#include "platform/animation/Animator.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(WalksAlong)

void WalksAlong::OnStart() {
    for (NPCController* walker : Owner().GetAllBelow<NPCController>()) walkers.emplace_back(walker);
}

void WalksAlong::OnFrame() {
    constexpr float STROLL = 1.4f, QUICKEST_STEPS = 2.4f;  // units a second that a step makes; more of them would be a flurry
    const VUVManager* level = VUVManager::Instance();
    if (!level || !level->Player) return;
    Vector3 place = Owner().Transform.Position();
    const float goal = std::min(level->Player->Owner().Transform.Position().x + beside, until);
    const float left = std::max(goal - place.x, 0.0f);
    speed = Maths::Lerp(speed, std::min(2 * left, hurry), std::min(6 * Time::Delta(), 1.0f));
    if (speed < 0.1f) speed = 0;
    place.x += std::min(speed * Time::Delta(), left);
    Owner().Transform.SetPosition(place);
    for (const auto& walker : walkers) {
        if (!walker || !walker->Animator) continue;
        walker->Animator->Set("Velocity", speed);
        walker->Animator->speed = std::clamp(speed / STROLL, 1.0f, QUICKEST_STEPS);
    }
}

}  // namespace Game
