/*
 * Chooses a tool when the finger that went down on it is lifted, wherever that happens. Each
 * choice switches the selection off, so EnableTalentSelection(true) is needed before the next one.
 */
#include "game/home/talents/TalentSelectionController.h"

#include "game/data/definitions/GameDefines.h"
#include "game/home/TouchedObject.h"

namespace Game {

void TalentSelectionController::EnableTalentSelection(bool state) {
    talentSelectionAvailable = state;
    selectedTalent = nullptr;
}

void TalentSelectionController::ProcessInput(Engine::InputState& input) {
    AbstractController::ProcessInput(input);
    for (const Engine::GameTouch* touch : input.GameTouches) {
        const bool begins = touch->TouchState == Engine::GameTouchState::Began;
        if (begins) finger = touch->FingerID;  // the newest one chooses
        if (!talentSelectionAvailable || touch->FingerID != finger) continue;
        if (begins) {
            const auto* touched = TouchedObject(*Platform::Camera::Main(), touch->TouchPosition, GameDefines::TrophyLayerMask());
            selectedTalent = touched ? touched->Get<TalentObject>() : nullptr;
        } else if (!touch->IsDown() && selectedTalent) {
            // Held in a local because EnableTalentSelection clears selectedTalent. Switching off
            // comes before the event, so a listener that enables the selection again has the last
            // word.
            TalentObject& talent = *selectedTalent;
            EnableTalentSelection(false);
            OnEnhancementSelected.Raise(talent);
        }
    }
}

}  // namespace Game
