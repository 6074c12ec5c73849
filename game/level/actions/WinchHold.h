#pragma once

#include "platform/core/Ref.h"

namespace Game {

class ContextSensitiveButton;
class PlayerController;
class SmashyRock;

// The player turns a winch for as long as the finger rests on the screen, or the jump is held.
class WinchHold {
public:
    // Nothing while a winch is turned already.
    void Begin(PlayerController& newPlayer, ContextSensitiveButton& newButton, SmashyRock& newRock);
    void Update();  // every frame

private:
    void LetGo();

    Platform::Ref<PlayerController> player;
    Platform::Ref<ContextSensitiveButton> button;
    Platform::Ref<SmashyRock> rock;
    bool operating = false;
    bool hasBegun = false;  // the player is there
    float patience = 0;     // seconds until it counts as refused
};

}  // namespace Game
