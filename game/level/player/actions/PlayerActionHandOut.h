#pragma once

#include "game/level/player/AbstractPlayerAction.h"

namespace Game {

// Steps up to somebody, hands something out, and steps back.
class PlayerActionHandOut : public AbstractPlayerAction {
public:
    static constexpr float DISTANCE = 1.5f;  // units from who gets it

    explicit PlayerActionHandOut(PlayerController& player) : AbstractPlayerAction(player, PlayerActions::HandOut) {}

    void Initialise() override;
    void Start(const PlayerActionArgs& args) override;
    void Stop() override;
    void Update(float dt) override;
    float GetAcceleration(float) const override { return Player.BrakeDeceleration; }
    bool IsFor(const InteractableObject& other) const { return target.Get() == &other; }

private:
    void HandOutComplete();

    Platform::Ref<InteractableObject> target;
    Vector3 startPosition = {0, 0, 0}, startDirection = {0, 0, 1};
    bool inProgress = false;
    float standing = 0;  // seconds that it only stands about
};

}  // namespace Game
