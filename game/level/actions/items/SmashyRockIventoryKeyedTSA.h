#pragma once

#include "game/level/actions/WinchHold.h"
#include "game/level/actions/items/InventoryKeyedTSA.h"

namespace Game {

class SmashyRock;
class SmashyRockWinch;

// Turns a winch that lacks its handle. The one from the player's bag stays on it.
class SmashyRockIventoryKeyedTSA : public InventoryKeyedTSA {
public:
    Platform::Ref<SmashyRock> TargetSmashyRock;
    Platform::Ref<SmashyRockWinch> Winch;

    bool TryRun() override;
    void PerformAction(Platform::Object& parent) override;
    void UpdateAvailability() override;

    void OnStart() override;
    void OnFrame() override;

    COMPONENT(SmashyRockIventoryKeyedTSA, InventoryKeyedTSA, TargetSmashyRock, Winch)

protected:
    void Show(States newState) override;

private:
    WinchHold hold;
    bool isWinchActive = false;  // the handle is on it
};

}  // namespace Game
