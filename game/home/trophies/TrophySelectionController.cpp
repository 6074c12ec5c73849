/*
 * Finds out which trophy the player taps. A finger going down picks the trophy under it, moving
 * sideways drops that choice, and lifting raises onObjectSelected if it still stands. Selection
 * then stays off until EnableTrophySelection(true) is called.
 */
#include "game/home/trophies/TrophySelectionController.h"

#include "game/data/definitions/GameDefines.h"
#include "game/home/TouchedObject.h"

using Engine::GameTouchState;

namespace Game {

std::shared_ptr<Engine::TaskChain> TrophySelectionController::GetActivationTasks(Engine::Data activationData) {
    trophyRoomCamera = &activationData.As<Engine::TrophyRoomCamera>();
    return AbstractController::GetActivationTasks(std::move(activationData));
}

void TrophySelectionController::EnableTrophySelection(bool state) {
    trophySelectionAvailable = state;
    // Forgotten on every switch, so a finger that was already down can't choose a trophy when it
    // is lifted afterwards.
    selectedTrophy = nullptr;
}

void TrophySelectionController::ProcessInput(Engine::InputState& input) {
    if (!trophySelectionAvailable) return;
    AbstractController::ProcessInput(input);
    // The newest finger chooses. A quick tap begins and ends within one step.
    for (const Engine::GameTouch* touch : input.GameTouches) {
        if (touch->TouchState == GameTouchState::Began) finger = touch->FingerID;
        // Asked again for each touch, since HandleTouch may have switched selection off within
        // this loop.
        if (!trophySelectionAvailable || touch->FingerID != finger) continue;
        HandleTouch(*touch);
        // Only after HandleTouch, which compares the touch with the step before.
        previous = touch->TouchPosition.x;
    }
}

void TrophySelectionController::HandleTouch(const Engine::GameTouch& touch) {
    const float x = touch.TouchPosition.x;
    if (touch.TouchState == GameTouchState::Began) {
        const auto* touched = TouchedObject(*trophyRoomCamera->CameraComponent, touch.TouchPosition, GameDefines::TrophyLayerMask());
        selectedTrophy = touched ? touched->Get<TrophyObject>() : nullptr;
        begin = x;
    } else if (touch.TouchState == GameTouchState::Moved &&
               (std::abs(x - previous) >= DRAG_THRESHOLD || std::abs(x - begin) >= Platform::Pointer::SAME_PLACE)) {
        selectedTrophy = nullptr;
    } else if (!touch.IsDown() && selectedTrophy) {
        // Taken before EnableTrophySelection clears selectedTrophy.
        TrophyObject& trophy = *selectedTrophy;
        EnableTrophySelection(false);
        onObjectSelected.Raise(trophy);
    }
}

}  // namespace Game
