#pragma once

#include <deque>

#include "platform/core/Maths.h"
#include "platform/scene/ComponentType.h"

namespace Game {

class NPCController;
class PlayerController;

// A friend, or a lamb, who comes along once something has been found: wherever the player went, with all jumps, behind those who came
// before. Who has a home runs there when the player comes near it.
class Companion : public Platform::Component {
public:
    float lane = 0.95f;  // z, behind the player
    float apart = 1.2f;  // units on the way, from one to the next
    float rests = 0;     // seconds until it sets off: who was asleep has to get up

    Platform::Ref<Platform::Object> home;  // none: it stays with the player
    float homeReach = 5;                   // units from there to the player

    void Join();  // for what is found or called
    bool Joined() const { return place > 0; }

    void OnStart() override;
    void OnFrame() override;

    COMPONENT(Companion, Platform::Component, lane, apart, rests, home, homeReach, Join)

private:
    struct Step {
        Platform::Vector3 place;
        bool firm;  // one can stand there
    };

    void StandUp();
    void TurnHome(const PlayerController& player);
    void Remember(const PlayerController& player);
    float ToGo() const;
    bool HasRoomBehindGap(float toGo) const;
    void Walk(float units);
    void Show(float newSpeed);

    int place = 0;           // in the row of friends; 0: hasn't joined yet
    std::deque<Step> steps;  // the player's, from here on
    bool inTheAir = false, atHome = false;
    float speed = 0;
    Platform::Ref<NPCController> npc;
};

}  // namespace Game
