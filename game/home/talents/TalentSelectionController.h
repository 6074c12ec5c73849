#pragma once

#include "engine/framework/game/AbstractController.h"
#include "game/home/talents/TalentObject.h"

namespace Game {

// Taps on the tools of the talents room.
class TalentSelectionController : public Engine::AbstractController {
public:
    using AbstractController::AbstractController;

    Platform::Event<TalentObject&> OnEnhancementSelected;

    void EnableTalentSelection(bool state);
    void ProcessInput(Engine::InputState& input) override;

private:
    bool talentSelectionAvailable = false;
    int finger = Platform::Touch::NO_FINGER;     // that chooses
    Platform::Ref<TalentObject> selectedTalent;  // on which it went down
};

}  // namespace Game
