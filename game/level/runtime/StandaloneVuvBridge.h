#pragma once

#include "game/level/runtime/AbstractVuvBridge.h"

namespace Game {

// For a level that is tried without the game: somebody runs through it, and nothing is recorded.
class StandaloneVuvBridge : public AbstractVuvBridge {
public:
    StandaloneVuvBridge() : AbstractVuvBridge(false) {}

    void Init() override;
    Platform::Object& CreatePlayerAvatar() override;
};

}  // namespace Game
