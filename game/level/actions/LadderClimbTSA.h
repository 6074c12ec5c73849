#pragma once

#include "game/level/actions/TileSpecialAction.h"
#include "game/level/fixtures/ways/Ladder.h"

namespace Game {

// Up or down a ladder, from the tile at one of its ends.
class LadderClimbTSA : public TileSpecialAction {
public:
    Platform::Ref<Platform::Object> TargetTile;  // the tile at its other end, or anything within that cell
    Platform::Ref<Ladder> TargetLadder;

    bool CheckAvailability() const override;
    void PerformAction(Platform::Object& parent) override;

    void OnStart() override;

    COMPONENT(LadderClimbTSA, TileSpecialAction, TargetTile, TargetLadder)
};

}  // namespace Game
