#pragma once

#include "game/level/actions/TileSpecialAction.h"
#include "game/level/fixtures/ways/Zipline.h"
#include "game/level/player/PlayerController.h"

namespace Game {

// Along a rope to another tile.
class ZiplineSwingTSA : public TileSpecialAction {
public:
    Platform::Ref<Game::Zipline> Zipline;                                                  // the pole where the rope begins
    Platform::Ref<Platform::Object> TargetTile;                                            // as in TentJumpTSA
    float SlidingSpeed = 3.5f;                                                             // units a second
    PlayerController::Directions FinishDirection = PlayerController::Directions::Default;  // where one looks then

    Game::Tile* LandingTile() const { return TargetTile ? TileAt(*TargetTile) : nullptr; }
    bool CheckAvailability() const override;
    void PerformAction(Platform::Object& parent) override;

    void OnStart() override;
    void OnFrame() override;

    COMPONENT(ZiplineSwingTSA, TileSpecialAction, Zipline, TargetTile, SlidingSpeed, FinishDirection)

private:
    bool IsPlayerAside(int cells) const;  // in the cell so far to the right of the rope's
    bool IsPlayerOnFeet() const;
};

}  // namespace Game
