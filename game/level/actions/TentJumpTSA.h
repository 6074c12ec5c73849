#pragma once

#include "game/level/actions/TileSpecialAction.h"
#include "game/level/fixtures/ways/BouncyTent.h"

namespace Game {

// Onto the roof of a tent, and from there up to another tile.
class TentJumpTSA : public TileSpecialAction {
public:
    Platform::Ref<BouncyTent> Tent;
    Platform::Ref<Platform::Object> TargetTile;  // where one lands: a tile, or anything within that cell
    float BounceHeight = 2.5f;                   // units above the tent's locator, and never below the landing
    PlayerController::Directions FinishDirection = PlayerController::Directions::Default;  // where one looks then

    bool CheckAvailability() const override;
    void PerformAction(Platform::Object& parent) override;

    void OnStart() override;

    COMPONENT(TentJumpTSA, TileSpecialAction, Tent, TargetTile, BounceHeight, FinishDirection)
};

}  // namespace Game
