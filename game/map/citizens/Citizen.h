#pragma once

#include <string>

#include "engine/framework/world/GameEntity.h"
#include "platform/core/Maths.h"

namespace Platform {
class Animator;
class BoxCollider;
}  // namespace Platform

namespace Game {

class CitizenAvoidanceSensor;
class NavigationNode;

// Walks about in a district, from node to node, and round whoever is in the way. Distances and speeds are those of the object that holds
// all citizens: where people are twice as large, their steps are, too.
class Citizen : public Engine::GameEntity {
public:
    enum class Behaviour { Wander, Congregate, InBuilding, Idle };
    enum class CitizenType { Regular, Avatar };

    CitizenType Type = CitizenType::Regular;
    std::string ID;  // the name of a friend
    Behaviour CurrentBehaviour = Behaviour::Wander;
    Platform::Ref<NavigationNode> CurrentNode, TargetNode;  // between which it walks
    Platform::Ref<CitizenAvoidanceSensor> Sensor;
    Platform::Event<Citizen&> CitizenLeftDistrict;

    void Activate();
    void ChooseNextNode(NavigationNode& previousNode);
    void Greet(Platform::Vector3 direction);  // stands still for a moment, turns that way and waves
    void Talk();                              // with the hands

    void OnGameUpdate(float dt) override;

    COMPONENT(Citizen, GameEntity)

private:
    using Vector3 = Platform::Vector3;

    void UpdateWander();
    void UpdateCongregate(float dt);
    void UpdateInBuilding(float dt);
    void UpdateIdle(float dt);
    void HandleTargetNodeReached();
    void EnterBuilding();
    void Congregate();
    void ChooseNextCongregationTarget();
    void LeaveDistrict() { CitizenLeftDistrict.Raise(*this); }

    void AvoidObjects();
    void Move(float dt);
    void KeepDistance();
    void StayInRoom(Vector3 before);
    void FaceCompany(float dt);
    void TurnTo(Vector3 direction, float dt);
    void SetAnimationMoveSpeed(float speed);
    Vector3 PlaceOf(const Platform::Object& object) const;
    const Platform::Object* Nearest() const;  // who is in range

    float moveSpeed = 0;  // a second
    Vector3 velocity = {0, 0, 0};
    float behaviourTimeRemaining = 0, congregationPauseTimeRemaining = 0, idleTimeRemaining = 0;  // seconds
    Platform::Ref<Platform::BoxCollider> congregationWanderArea;
    Vector3 congregationTarget = {0, 0, 0};
    Behaviour interruptedBehaviour = Behaviour::Wander;
    Vector3 greeted = {0, 0, 1};
    Platform::Ref<Platform::Animator> animator;
    float animationMoveSpeedModifier = 1;
};

}  // namespace Game
