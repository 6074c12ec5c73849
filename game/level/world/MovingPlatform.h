#pragma once

#include <functional>
#include <vector>

#include "core/Maths.h"
#include "level/world/AbstractResetableObject.h"

namespace Platform {
class Collider;
}

namespace Game {

class PlayerController;

struct MovingPlatformData {
    Platform::Vector3 RelativeMove = {0, 0, 0};
    float Speed = 1;  // units a second
    float Delay = 0;  // seconds before it

    BOOST_DESCRIBE_CLASS(MovingPlatformData, (), (RelativeMove, Speed, Delay), (), ())
};

// Carries its dynamic tile, and the player on it, from place to place: by itself, or when a console says so.
class MovingPlatform : public AbstractResetableObject {
public:
    using Finished = std::function<void()>;

    bool SmoothMovement = true;  // starts and stops gently
    bool ApplyRestrictions = false;
    Platform::Vector3 RestrictionMin = {0, 0, 0}, RestrictionMax = {0, 0, 0};  // the box of the world that it stays in
    std::vector<MovingPlatformData> SelfMoves;                                 // again and again
    bool isClimbableWhenStill = false;

    bool IsPlayerStandsOn = false;
    float MovementTimeMultiplier = 1;  // 0.5: half as fast

    void Move(Platform::Vector3 relPos, float movingSpeed, Finished onFinished);
    // Called again with the way back while it moves, it turns on the spot.
    void PingPongMove(Platform::Vector3 relPos, float movingSpeed, Finished onFinished);
    void Wedge(Platform::Vector3 openRelPos, float speed, Finished onWedgeComplete);  // moves there from its first place, to stay for good
    bool IsFinished() const { return movingState >= 1; }
    bool IsClimbable() const { return isClimbableWhenStill && (SelfMoves.empty() || IsFinished()); }
    void Reset() override;

    void OnCreated() override;
    void OnStart() override;
    void OnStep() override;
    void OnFrame() override;

    COMPONENT(MovingPlatform, AbstractResetableObject, SmoothMovement, ApplyRestrictions, RestrictionMin, RestrictionMax, SelfMoves,
              isClimbableWhenStill)

private:
    void Begin(Platform::Vector3 from, Platform::Vector3 relPos, float movingSpeed, Finished onFinished);
    void CarryPlayer(Platform::Vector3 way);
    void SetPlayerStandsOn(Platform::Collider& collider, bool stands);

    Platform::Vector3 initPos = {0, 0, 0}, startPos = {0, 0, 0}, endPos = {0, 0, 0};
    float movingState = 1;  // of the present move, 0 to 1
    float duration = 0;     // seconds
    Finished onFinishedCallback;
    std::size_t currentSelfMove = 0;
    float selfMoveTimer = 0;  // seconds until the next one
    bool isWedged = false;
    Platform::Ref<PlayerController> player;
    Platform::Ref<Platform::Collider> dynamicCollider;
};

}  // namespace Game
