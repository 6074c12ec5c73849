#pragma once

#include <deque>

#include "platform/core/Maths.h"
#include "platform/scene/ComponentType.h"

namespace Game {

class Pickup;

// A lamb that was lost: once the player has found it, it comes along on the player's own way, behind those that were found before. It never
// stops in the air, and runs to its home as soon as the player is near that.
class Follower : public Platform::Component {
public:
    static constexpr float NEXT = 1.15f;  // units from one to the next

    Platform::Ref<Pickup> pickup;          // finds it
    Platform::Ref<Platform::Object> home;  // none: it stays with the player
    float homeReach = 5;                   // units from home to the player
    float speed = 5.4f;                    // units a second: a bit more than the player's

    bool Follows() const { return stage == Stage::Follows; }

    void OnStart() override;
    void OnStep() override;

    COMPONENT(Follower, Platform::Component, pickup, home, homeReach, speed)

private:
    enum class Stage { Waits, Follows, GoesHome };
    struct Print {  // where the player was
        Platform::Vector3 Place;
        bool OnGround;
    };

    void Follow();
    void Remember();
    std::size_t Goal() const;  // the print that it goes to
    bool StepTo(Platform::Vector3 goal, float way);
    void Hop(bool moves);

    Stage stage = Stage::Waits;
    std::deque<Print> trail;     // from its own place to the player's
    float behind = 0, lane = 0;  // units from the player, along its way and to the back
    float hop = 0;               // of the present one, 0 to 1
};

}  // namespace Game
