#pragma once

#include "game/level/actions/TileSpecialAction.h"
#include "game/level/actions/WinchHold.h"

namespace Game {

class SmashyRock;
class SmashyRockKey;
class SmashyRockWinch;

// Turns a winch, whose handle may have to be found first.
class SmashyRockTSA : public TileSpecialAction {
public:
    Platform::Ref<SmashyRock> TargetSmashyRock;
    Platform::Ref<SmashyRockWinch> Winch;
    Platform::Ref<SmashyRockKey> Key;              // the missing handle; none: it is there
    std::shared_ptr<Platform::Sprite> HintSprite;  // in the bubble until that is found

    void PerformAction(Platform::Object& parent) override;
    void UpdateAvailability() override;

    void OnStart() override;
    void OnFrame() override;

    COMPONENT(SmashyRockTSA, TileSpecialAction, TargetSmashyRock, Winch, Key, HintSprite)

protected:
    void CreateContextSensitiveButton(Platform::Object& parent, const std::string& bubbleName) override;

private:
    WinchHold hold;
    bool needsKey = false;  // it isn't found yet, or not yet mounted
};

}  // namespace Game
