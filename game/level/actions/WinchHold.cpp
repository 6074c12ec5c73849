/*
 * Carries one turn of a winch from the press to the release. Begin stores who takes part and
 * starts the player; Update, needed every frame, first waits until the player has taken hold and
 * then watches that the pointer or the jump stays held. LetGo ends it in every case, also when one
 * of the three references is gone.
 */
#include "game/level/actions/WinchHold.h"

#include "game/level/actions/ContextSensitiveButton.h"
#include "game/level/fixtures/winch/SmashyRock.h"
#include "game/level/fixtures/winch/SmashyRockWinch.h"
#include "game/level/player/PlayerController.h"
#include "game/level/player/UserInput.h"
#include "platform/input/Input.h"
#include "platform/scene/Loop.h"

namespace Game {

// Counts down only until the player has begun: with frames of 0.06 s it goes 0.14, 0.08, 0.02,
// -0.04, so the fourth Update gives up.
static constexpr float PATIENCE = 0.2f;  // seconds

void WinchHold::Begin(PlayerController& newPlayer, ContextSensitiveButton& newButton, SmashyRock& newRock) {
    if (operating || newPlayer.IsOperatingWinch()) return;
    player = &newPlayer;
    button = &newButton;
    rock = &newRock;
    player->OperateWinch(rock);
    button->UserHoldingIcon();
    operating = true;
    hasBegun = false;
    patience = PATIENCE;
}

void WinchHold::Update() {
    if (!operating) return;
    if (!player || !button || !rock) return LetGo();
    // Stays set once true, so that a player who stops later ends the turn instead of being waited
    // for again.
    hasBegun |= player->IsOperatingWinch();
    if (rock->AtTop) button->MaxHoldIcon();
    const bool held = Platform::Input::Get().PointerHeld() || player->UserInput->GetUserRequest(UserInput::AutoMoves::LandingRoll);
    // A short tap is over before the player has even begun; something else may have called the player away.
    if (hasBegun ? !held || !player->IsOperatingWinch() : (patience -= Platform::Time::Delta()) < 0) LetGo();
}

void WinchHold::LetGo() {
    operating = false;
    // A player who never began, or was called away, has nothing to stop, so the rock and the
    // handle are released directly.
    if (player && player->IsOperatingWinch()) {
        player->StopOperatingWinch();
    } else if (rock) {
        rock->Release();
        if (rock->SmashyRockWinch) rock->SmashyRockWinch->ReleaseHandle();
    }
    if (button) button->UserReleasingIcon();
}

}  // namespace Game
