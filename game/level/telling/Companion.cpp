#include "game/level/telling/Companion.h"

#include "game/level/grid/Tile.h"
#include "game/level/player/PlayerController.h"
#include "game/level/runtime/VUVManager.h"
#include "game/level/telling/NPCController.h"
#include "game/level/telling/Villager.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/Scenes.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(Companion)

static constexpr float STEP = 0.1f;       // units between two remembered places
static constexpr float FASTEST = 5.6f;    // units a second: a little more than the player
static constexpr float LEFT_BEHIND = 12;  // units: who is so far away isn't seen, and hurries

void Companion::OnStart() {
    npc = Owner().Get<NPCController>();
}

void Companion::Join() {
    if (Joined()) return;
    int before = 0;
    for (const Companion* other : Scenes::Get().FindAll<Companion>()) before += other->Joined();
    place = before + 1;
    if (auto* villager = Owner().Get<Villager>()) villager->sees = 0;  // it has other things to do than to greet
    if (npc) npc->SetMood(0);
}

void Companion::OnFrame() {
    const VUVManager* level = VUVManager::Instance();
    if (!Joined() || !level || !level->Player) return;
    if (!inTheAir && !level->Player->ControlsEnabled()) return Show(0);  // in a cutscene it minds its part, once it has landed
    if (!atHome) Remember(*level->Player);
    if (home && !atHome) TurnHome(*level->Player);
    rests -= Time::Delta();
    if (rests > 0) return StandUp();
    const float toGo = ToGo(), fastest = (toGo > LEFT_BEHIND ? 4 : 1) * FASTEST * Time::Delta();
    const bool goes = inTheAir || (toGo > 0 && HasRoomBehindGap(toGo));
    Walk(inTheAir ? fastest : goes ? std::min(fastest, toGo) : 0);
}

// Who sleeps lies with its back on the ground, and so lower than it will stand.
void Companion::StandUp() {
    constexpr float ON_ITS_FEET = 1.7f;  // seconds before it sets off
    if (rests > ON_ITS_FEET || steps.empty() || !steps.front().firm) return;
    Vector3 feet = Owner().Transform.Position();
    feet.y = Maths::Lerp(feet.y, steps.front().place.y, std::min(5 * Time::Delta(), 1.0f));
    Owner().Transform.SetPosition(feet);
}

// Straight there, and nowhere else from then on.
void Companion::TurnHome(const PlayerController& player) {
    const Vector3 there = home->Transform.Position();
    if (inTheAir || glm::distance(player.Owner().Transform.Position(), there) > homeReach) return;
    atHome = true;
    steps = {{there, true}};
}

void Companion::Remember(const PlayerController& player) {
    if (player.IsDead()) {  // a fall is no way to follow
        while (!steps.empty() && !steps.back().firm) steps.pop_back();
        return;
    }
    Vector3 feet = player.Owner().Transform.Position();
    feet.z = lane;
    const Tile* floor = player.IsFloating ? nullptr : player.CurrentFloorTile.Get();
    const bool firm = floor && !floor->MovingPlatform && feet.y < floor->Owner().Transform.Position().y - Grid::TILE_OFFSET_Y + 0.1f;
    if (steps.empty() || glm::distance(feet, steps.back().place) > STEP) steps.push_back({feet, firm});
}

// Units on the way until it is as near as its place in the row allows.
float Companion::ToGo() const {
    float units = atHome ? 0 : -apart * static_cast<float>(place);
    Vector3 from = Owner().Transform.Position();
    for (const Step& step : steps) units += glm::distance(std::exchange(from, step.place), step.place);
    return units;
}

// It never stops over a gap, so it waits before one until the others have moved on.
bool Companion::HasRoomBehindGap(float toGo) const {
    Vector3 from = Owner().Transform.Position();
    for (const Step& step : steps) {
        toGo -= glm::distance(std::exchange(from, step.place), step.place);
        if (step.firm) return toGo >= 0 || &step == &steps.front();
    }
    return false;
}

void Companion::Walk(float units) {
    Platform::Transform& body = Owner().Transform;
    const Vector3 start = body.Position();
    Vector3 at = start;
    for (float left = units; left > 0 && !steps.empty();) {
        const Step next = steps.front();
        const float distance = glm::distance(at, next.place);
        if (distance > left) {
            at += (next.place - at) * (left / distance);
            break;
        }
        at = next.place;
        left -= distance;
        steps.pop_front();
        inTheAir = !next.firm;
        if (!inTheAir && !steps.empty() && !steps.front().firm) break;  // first it looks whether there is room
    }
    body.SetPosition(at);
    const float dt = Time::Delta(), turn = std::min(10 * dt, 1.0f);
    if (dt > 0) Show(Maths::Lerp(speed, glm::distance(start, at) / dt, turn));
    if (const float x = at.x - start.x; std::abs(x) > 0.001f)
        body.SetRotation(Maths::Slerp(body.Rotation(), Maths::LookRotation({x, 0, 0}), turn));
}

void Companion::Show(float newSpeed) {
    newSpeed = newSpeed > 0.3f ? newSpeed : 0;
    if (speed == newSpeed) return;  // a cutscene may let it walk meanwhile
    speed = newSpeed;
    if (npc) npc->ShowSpeed(speed);
}

}  // namespace Game
