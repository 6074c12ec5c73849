/*
 * Shows the texts for one trophy and reports when the player closes them. GetActivationTasks keeps
 * the TrophyObject that arrives as activation data, and ActivateUI fills the texts from its
 * TrophyInfo. The close button only raises OnCloseInformation; whoever listens must deactivate the
 * screen.
 */
#include "game/home/trophies/TrophyInformationCanvasController.h"

#include "engine/services/localisation/Localisation.h"
#include "platform/scene/RegisterComponent.h"

namespace Game::UICanvasNames {
const Engine::AssetID TrophyInformationCanvas = "Prefabs/UI/Canvas/TrophyInformationCanvas";
}

namespace Game {

REGISTER_COMPONENT(TrophyInformationCanvasElements)

TrophyInformationCanvasController::TrophyInformationCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
    : Screen(gameManager, parent, UICanvasNames::TrophyInformationCanvas) {}

std::shared_ptr<Engine::TaskChain> TrophyInformationCanvasController::GetActivationTasks(Engine::Data activationData) {
    // Must come before the return, which moves activationData away.
    selectedTrophyObject = &activationData.As<TrophyObject>();
    return Screen::GetActivationTasks(std::move(activationData));
}

void TrophyInformationCanvasController::ActivateUI() {
    const TrophyInfo& info = selectedTrophyObject->TrophyInformation;
    const bool won = info.TrophyUnlocked;
    // A locked trophy keeps its name secret: the title is the same for all of them, and only the
    // description differs.
    elements->titleText->text =
        Engine::Localisation::Get().GetTranslation(won ? info.DisplayNameLocalisationID : "interface.Trophy_Locked");
    elements->descriptionText->text =
        Engine::Localisation::Get().GetTranslation(won ? info.UnlockedLocalisationID : info.LockedLocalisationID);
    AddButtonListener(elements->closeButton, [this] { OnCloseInformation.Raise(*selectedTrophyObject); });
}

}  // namespace Game
