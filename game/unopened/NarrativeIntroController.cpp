/*
 * Waits for the current state's loading screen event, plays the narrative text, and passes
 * Deactivate on as what to call when the animation is done.
 */
#include "game/unopened/NarrativeIntroController.h"

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/framework/game/AbstractGameState.h"

using Platform::Bind;

namespace Game {

void NarrativeIntroController::ActivateUI() {
    gameManager.CurrentGameState->AddEventListener(LOADING_SCREEN_COMPLETE, Bind<&NarrativeIntroController::Tell>(this));
}

void NarrativeIntroController::Tell() {
    // Tell takes itself off first, so a later loading screen in the same state cannot start the
    // text again.
    gameManager.CurrentGameState->RemoveEventListener(LOADING_SCREEN_COMPLETE, Bind<&NarrativeIntroController::Tell>(this));
    elements->Animate(Bind<&NarrativeIntroController::Deactivate>(this), gameManager.AudioManager.Get());
}

}  // namespace Game
