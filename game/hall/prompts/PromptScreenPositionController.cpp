#include "game/hall/prompts/PromptScreenPositionController.h"

#include "game/hall/prompts/PromptsScrollButtonsController.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(PromptScreenPositionController)

void PromptScreenPositionController::SetScreenPosition(float y) {
    Platform::Transform& panel = Owner().Transform;
    panel.SetLocalPosition({panel.LocalPosition().x, y, panel.LocalPosition().z});
}

void PromptScreenPositionController::SetScreenState(ScreenState newState, Callback callback) {
    if (newState == ScreenState::Lowered || newState == ScreenState::Raised) {
        state = newState;
        return;
    }
    const bool raise = newState == ScreenState::Raise;
    if (state == newState || state == (raise ? ScreenState::Raised : ScreenState::Lowered)) return callback();
    coeficient = IsAnimating() ? 1 - coeficient : 0;
    timePassed = coeficient * (raise ? raiseDuration : lowerDuration);
    moveCompleteCallback = std::move(callback);
    state = newState;
}

void PromptScreenPositionController::OnFrame() {
    if (!IsAnimating()) return;
    const bool raise = state == ScreenState::Raise;
    timePassed += Platform::Time::Delta();
    coeficient = timePassed / (raise ? raiseDuration : lowerDuration);
    SetScreenPosition(raise ? Platform::Maths::Lerp(loweredY, raisedY, coeficient) : Platform::Maths::Lerp(raisedY, loweredY, coeficient));
    if (coeficient < 1) return;
    state = raise ? ScreenState::Raised : ScreenState::Lowered;
    std::exchange(moveCompleteCallback, {})();
    if (!raise && promptsScrollButtonsController) promptsScrollButtonsController->ResetPromptsPositions();
}

}  // namespace Game
