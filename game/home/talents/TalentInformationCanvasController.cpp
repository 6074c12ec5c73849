/*
 * Fills a screen with the name and description of one tool and reports when it is closed.
 * GetActivationTasks stores the tool, ActivateUI reads it for the texts, and the close button
 * hands the same tool back through the event.
 */
#include "game/home/talents/TalentInformationCanvasController.h"

#include "engine/services/localisation/Localisation.h"
#include "platform/scene/RegisterComponent.h"

namespace Game::UICanvasNames {
const Engine::AssetID TalentInformationCanvas = "Prefabs/UI/Canvas/TalentInformationCanvas";
}

namespace Game {

REGISTER_COMPONENT(TalentInformationCanvasElements)

TalentInformationCanvasController::TalentInformationCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
    : Screen(gameManager, parent, UICanvasNames::TalentInformationCanvas) {}

std::shared_ptr<Engine::TaskChain> TalentInformationCanvasController::GetActivationTasks(Engine::Data activationData) {
    // Set before the base class gets the data, since ActivateUI dereferences it.
    selectedTalentObject = &activationData.As<TalentObject>();
    return Screen::GetActivationTasks(std::move(activationData));
}

void TalentInformationCanvasController::ActivateUI() {
    // The enumerator's name ends all three text keys, so renaming one calls for the same change in
    // the translations.
    const std::string tool(ContentDefines::NameOf(selectedTalentObject->EnhancementType));
    const Engine::Localisation& texts = Engine::Localisation::Get();
    elements->titleText->text = texts.GetTranslation("interface.Enhancement_DisplayName_" + tool);
    elements->descriptionText->text = texts.GetTranslation("interface.Enhancement_Description_" + tool);
    // Ownership is read from the active state of the tool's model, so SetItemIsOwned must have run
    // by now.
    if (!selectedTalentObject->IsOwned())
        elements->descriptionText->text += "\n" + texts.GetTranslation("interface.Enhancement_Where_" + tool);
    AddButtonListener(elements->closeButton, [this] { OnCloseInformation.Raise(*selectedTalentObject); });
}

}  // namespace Game
