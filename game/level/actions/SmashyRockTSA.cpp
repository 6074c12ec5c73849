/*
 * Puts a bubble on a winch and, when it is pressed, hands the player, the bubble and the rock to a
 * WinchHold, which is updated every frame from then on. With a Key set, a press before the pickup
 * only queues CantMove; the first press after it mounts the handle and begins the hold at once.
 */
#include "game/level/actions/SmashyRockTSA.h"

#include "game/level/fixtures/winch/SmashyRock.h"
#include "game/level/fixtures/winch/SmashyRockWinch.h"
#include "game/level/pickups/PickupIcon.h"
#include "game/level/pickups/SmashyRockKey.h"
#include "game/level/player/PlayerController.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(SmashyRockTSA)

void SmashyRockTSA::OnStart() {
    TileSpecialAction::OnStart();
    TSAType = SpecialActions::SmashyRock;
    if (!TargetSmashyRock || !Winch) return;
    // Without a rock or a winch no Button is made, and PerformAction then stops at ButtonEnabled.
    TargetSmashyRock->SmashyRockWinch = Winch;
    CreateContextSensitiveButton(Owner(), "SmashyRockBubble");  // on the handle it would turn
}

void SmashyRockTSA::CreateContextSensitiveButton(Object& parent, const std::string& bubbleName) {
    TileSpecialAction::CreateContextSensitiveButton(parent, bubbleName);
    needsKey = bool(Key);
    if (!Key || !Button) return;
    // Taken before the hint replaces it, so that the pickup can put the bubble's own icon back.
    const auto icon = Button->IconSprite();
    Button->SetIconSprite(HintSprite);
    Winch->ShowHandle(false);
    Key->ShowIconAt(Winch->Owner());
    Key->OnPickUpEvent += Bind(this, [this, icon] { Button->SetIconSprite(icon); });
}

void SmashyRockTSA::UpdateAvailability() {
    // Worked out anew every frame, so a value from SetButtonInUse lasts only until the next one.
    buttonInUse = TargetSmashyRock && (TargetSmashyRock->IsFinished() || TargetSmashyRock->IsSmashing());
}

void SmashyRockTSA::PerformAction(Object&) {
    if (!ButtonEnabled()) return;
    if (needsKey && Key && !Key->HasPickedUp()) return Player->QueueNewAction(PlayerController::PlayerActions::CantMove);
    // The exchange clears the flag, so the handle is mounted once and later presses go straight to
    // the hold.
    if (std::exchange(needsKey, false)) {
        Winch->ShowHandle(true);
        if (Key && Key->PickupIcon) Key->PickupIcon->FadeOut();
    }
    hold.Begin(*Player, *Button, *TargetSmashyRock);
}

void SmashyRockTSA::OnFrame() {
    TileSpecialAction::OnFrame();
    hold.Update();
}

}  // namespace Game
