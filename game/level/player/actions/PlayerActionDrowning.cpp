/*
 * Asks for the drowning clips and, once the fall into the water starts, switches gravity and
 * collision off so that neither holds up the clip.
 */
#include "game/level/player/actions/PlayerActionDrowning.h"

#include "game/level/player/PlayerAudio.h"
#include "platform/animation/Animator.h"

namespace Game {

void PlayerActionDrowning::Initialise() {
    AbstractPlayerAction::Initialise();
    RegisterAnimationStartCallback(AnimNodes::FallIntoWater, [this] { HandleSplash(); });
}

void PlayerActionDrowning::Start(const PlayerActionArgs& args) {
    AbstractPlayerAction::Start(args);
    // A tween begun by an earlier action would go on moving the player.
    Player.CancelTweens();
    Animator().SetTrigger(AnimParameters::DrowningTrigger);
}

// The clip takes it down, through the bottom if need be.
void PlayerActionDrowning::HandleSplash() {
    Player.IsGravityIgnored = Player.IsCollisionIgnored = true;
    Sounds().DrowningSplash.PlayAsSFX();
}

}  // namespace Game
