/*
 * Takes a group of people along to the right once Come has been called, by the sensor or from
 * elsewhere. OnStart keeps each one's offset from this object and first rotation. OnFrame makes a
 * target for each from the player's place, and Walk moves, turns and animates the body towards it.
 */
#include "game/level/telling/Followers.h"

#include "game/level/player/PlayerController.h"
#include "game/level/runtime/VUVManager.h"
#include "game/level/sensors/StaticSensor.h"
#include "game/level/telling/NPCController.h"
#include "platform/animation/Animator.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(Followers)

static constexpr float SPEED = 2.2f, UNSEEN_SPEED = 5;  // units a second; who has been left behind catches up
static constexpr float SEEN = 14;                       // units to both sides of the player
static constexpr float SLACK = 0.9f;                    // they don't mind small steps of the player

void Followers::OnCreated() {
    StaticSensor::Below(Owner()).OnPlayerEnterEvent += Bind<&Followers::Come>(this);
}

void Followers::OnStart() {
    for (NPCController* who : Owner().GetAllBelow<NPCController>()) {
        const Platform::Transform& body = who->Owner().Transform;
        people.push_back({who, body.Position().x - Owner().Transform.Position().x, body.Rotation()});
    }
}

void Followers::Come() {
    // Only the first call counts, however often the player enters the sensor.
    if (std::exchange(coming, true)) return;
    if (light) light->SetActive(true);
    for (const Person& person : people) person.who->SetMood(0);
}

void Followers::OnFrame() {
    if (!coming) return;
    const float player = VUVManager::Instance()->Player->Owner().Transform.Position().x;
    // The goal limits the group before the offset is added, so the gaps between them remain.
    // Player at 90, ahead 5, goal 93 and place -2 give a target of 91.
    for (const Person& person : people)
        if (person.who) Walk(person, std::min(player + ahead, goal) + person.place);
}

void Followers::Walk(const Person& person, float to) const {
    Platform::Transform& body = person.who->Owner().Transform;
    const float left = to - body.Position().x;
    const bool arrives = to >= goal + person.place;
    // Who stands starts only beyond SLACK; who walks already, or has the final target, goes on
    // until 0.05 is left. With 0.5 left one stays and the other walks on. When the player turns
    // back, left becomes negative and nobody follows.
    const bool walks = left > (arrives || person.who->Animator->Get("Velocity") > 0 ? 0.05f : SLACK);
    if (walks) {
        const float player = VUVManager::Instance()->Player->Owner().Transform.Position().x;
        const float speed = body.Position().x < player - SEEN ? UNSEEN_SPEED : SPEED;
        // At most what is left, so that a long frame doesn't carry anybody past the target.
        body.SetPosition(body.Position() + Vector3(std::min(speed * Time::Delta(), left), 0, 0));
    }
    // The next frame reads this value again to tell who is walking.
    person.who->Animator->Set("Velocity", walks ? SPEED : 0);
    const Quaternion look = walks ? Maths::FromEuler({0, 90, 0}) : person.look;
    body.SetRotation(Maths::Slerp(body.Rotation(), look, std::min(6 * Time::Delta(), 1.0f)));
}

}  // namespace Game
