#pragma once

#include "game/level/actions/items/InventoryKeyedTSA.h"
#include "platform/animation/Animator.h"
#include "platform/physics/Collider.h"

namespace Game {

// Opens a gate for good as soon as the player stands there with the tool in the hand. Until then the gate's own cell is closed, too.
class InventoryKeyedGateTSA : public InventoryKeyedTSA {
public:
    Platform::Ref<Platform::Animator> targetGateAnimator;
    Platform::Ref<Platform::Collider> targetGateCollider;  // in the way; none: the gate's clip moves it

    bool isClosed = true;

    bool TryRun() override { return false; }  // it opens by itself: a jump is a jump

    void OnStart() override;

    COMPONENT(InventoryKeyedGateTSA, InventoryKeyedTSA, targetGateAnimator, targetGateCollider)

protected:
    virtual const char* Opening() const = 0;  // what the animator is told

    void Show(States newState) override;

private:
    void Open();
    void Close(bool closed);

    Platform::Ref<Game::Tile> gateTile;
};

}  // namespace Game
