#pragma once

#include "game/level/actions/TileSpecialAction.h"

namespace Game {

// Over something low, such as a wall, with one hand on it. It shows no bubble: one jumps, and it is a vault.
class VaultTSA : public TileSpecialAction {
public:
    Platform::Ref<Platform::Object> HandTarget;  // 1 above the floor

    bool CheckAvailability() const override;
    void PerformAction(Platform::Object& parent) override;

    void OnStart() override;

    COMPONENT(VaultTSA, TileSpecialAction, HandTarget)
};

}  // namespace Game
