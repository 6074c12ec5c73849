/*
 * Once its pickup is taken, a follower records the player's way as prints and walks them from the
 * front of the trail, keeping its distance from the newest. Each step adds to the trail, picks a
 * goal print and moves towards it. Near its home it leaves the trail for good and goes there in a
 * straight line.
 */
#include "game/level/pickups/Follower.h"

#include <algorithm>

#include "game/level/pickups/Pickup.h"
#include "game/level/player/PlayerController.h"
#include "game/level/runtime/VUVManager.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/Scenes.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(Follower)

static constexpr float PRINT = 0.15f;   // units from print to print
static constexpr float CARRIED = 2.5f;  // units in one step: the player came back to a checkpoint
static constexpr float HOPS = 3.2f;     // a second
static constexpr float HIGH = 0.16f;    // units

void Follower::OnStart() {
    pickup->OnPickUpEvent += Bind(this, [this] {
        const auto others = Scenes::Get().FindAll<Follower>();
        // Counted before its own stage changes, so it doesn't count itself. The first gets behind
        // = 1.15 * 1.3 = 1.495 units, the second 2.645.
        const auto before = static_cast<float>(std::count_if(others.begin(), others.end(), [](const auto* one) { return one->Follows(); }));
        behind = NEXT * (1.3f + before);
        lane = 0.35f + 0.2f * before;  // so that one sees them all where they wait for the player
        stage = Stage::Follows;
        trail = {{Owner().Transform.Position(), true}};
    });
}

void Follower::OnStep() {
    if (stage == Stage::Waits) return;
    if (stage == Stage::Follows) return Follow();
    Hop(!StepTo(home->Transform.Position(), speed * Time::Delta()));
}

void Follower::Follow() {
    Remember();
    const Vector3 player = VUVManager::Instance()->Player->Owner().Transform.Position();
    // This step still follows the trail; the straight run begins with the next.
    if (home && glm::distance(player, home->Transform.Position()) < homeReach) stage = Stage::GoesHome;
    float way = speed * Time::Delta();
    bool moves = false;
    // One step may pass several prints. The front print is the last one reached, so trail[1] is
    // the next, and at least one print remains.
    for (std::size_t left = Goal(); left > 0 && way > 0; --left) {
        const Vector3 next = trail[1].Place;
        const float distance = glm::distance(next, Owner().Transform.Position());
        moves = true;
        if (!StepTo(next, way)) break;
        way -= distance;
        trail.pop_front();
    }
    Hop(moves);
}

void Follower::Remember() {
    const PlayerController& player = *VUVManager::Instance()->Player;
    const Vector3 place = player.Owner().Transform.Position() + Vector3(0, 0, lane);
    const float way = glm::distance(place, trail.back().Place);
    const bool onGround = !player.IsFloating && !player.IsDead() && player.CurrentFloorTile && std::abs(player.SpeedY()) < 0.1f;
    // A lone print is the follower's own place, so a long way from it is no jump.
    if (way > CARRIED && trail.size() > 1) {
        trail = {{place, true}};
        // The goal would otherwise lie back along the old way.
        Owner().Transform.SetPosition(place);
    } else if (way >= PRINT || (onGround && !trail.back().OnGround)) {
        trail.push_back({place, onGround});
    }
}

// Far enough behind the player; but where there is ground, be it a bit further on, or a bit before.
std::size_t Follower::Goal() const {
    std::size_t goal = trail.size() - 1;
    // Walks back from the newest print until the summed way reaches behind, or the trail ends.
    for (float way = 0; goal > 0 && way < behind; --goal) way += glm::distance(trail[goal].Place, trail[goal - 1].Place);
    const auto ground = [](const Print& print) { return print.OnGround; };
    const auto onward = std::find_if(trail.begin() + static_cast<std::ptrdiff_t>(goal), trail.end(), ground);
    if (onward != trail.end()) return static_cast<std::size_t>(onward - trail.begin());
    while (goal > 0 && !trail[goal].OnGround) --goal;
    return goal;
}

// Whether it is there.
bool Follower::StepTo(Vector3 goal, float way) {
    const Vector3 left = goal - Owner().Transform.Position();
    const float distance = glm::length(left);
    // Hardly any sideways movement keeps the old facing.
    if (std::abs(left.x) > 0.02f) Owner().Transform.SetRotation(glm::angleAxis(left.x > 0 ? glm::pi<float>() : 0.0f, Vector3(0, 1, 0)));
    // The first case also covers a distance of zero, which would be a division by zero.
    Owner().Transform.SetPosition(distance <= way ? goal : Owner().Transform.Position() + left * (way / distance));
    return distance <= way;
}

void Follower::Hop(bool moves) {
    if (!moves && hop == 0) return;
    hop += HOPS * Time::Delta();
    // While moving, the surplus carries over, 1.03 to 0.03; otherwise the hop begun is finished
    // and ends on the ground.
    if (hop >= 1) hop = moves ? hop - 1 : 0;
    for (Object* body : Owner().Children()) body->Transform.SetLocalPosition({0, HIGH * std::sin(hop * glm::pi<float>()), 0});
}

}  // namespace Game
