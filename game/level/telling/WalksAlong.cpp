#include "game/level/telling/WalksAlong.h"

#include "game/level/player/PlayerController.h"
#include "game/level/runtime/VUVManager.h"
#include "game/level/sensors/StaticSensor.h"
#include "game/level/telling/NPCController.h"
#include "platform/animation/Animator.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(WalksAlong)

void WalksAlong::OnCreated() {
    if (light) StaticSensor::Below(*light->Parent()).OnPlayerEnterEvent += Bind<&WalksAlong::SetOff>(this);
}

void WalksAlong::OnStart() {
    for (NPCController* walker : Owner().GetAllBelow<NPCController>()) walkers.emplace_back(walker);
}

void WalksAlong::SetOff() {
    if (light->Active()) return;
    light->SetActive(true);
    for (const auto& walker : walkers) walker->SetMood(0);
}

void WalksAlong::OnFrame() {
    constexpr float STROLL = 1.4f, QUICKEST_STEPS = 2.4f;  // units a second that a step makes; more of them would be a flurry
    constexpr float SEEN = 14, UNSEEN_SPEED = 5;           // units to the player; units a second
    const VUVManager* level = VUVManager::Instance();
    if (!level || !level->Player || (light && !light->Active())) return;
    Vector3 place = Owner().Transform.Position();
    const float player = level->Player->Owner().Transform.Position().x;
    const float left = std::max(std::min(player + beside, until) - place.x, 0.0f);
    const float fastest = player - place.x > SEEN ? std::max(hurry, UNSEEN_SPEED) : hurry;
    speed = Maths::Lerp(speed, std::min(2 * left, fastest), std::min(6 * Time::Delta(), 1.0f));
    if (speed < 0.1f) speed = 0;
    place.x += std::min(speed * Time::Delta(), left);
    Owner().Transform.SetPosition(place);
    for (const auto& walker : walkers) {
        if (!walker || !walker->Animator) continue;
        walker->Animator->Set("Velocity", speed);
        walker->Animator->speed = std::clamp(speed / STROLL, 1.0f, QUICKEST_STEPS);
        if (speed == 0) continue;
        Platform::Transform& body = walker->Owner().Transform;
        body.SetRotation(Maths::Slerp(body.Rotation(), Maths::LookRotation({1, 0, 0}), std::min(6 * Time::Delta(), 1.0f)));
    }
}

}  // namespace Game
