/*
 * Fills a panel with the name and description of one talent. The object arrives as activation
 * data, is remembered before the base class takes the data over, and is read again when the texts
 * are set and when the close button reports back.
 */
#include "game/unopened/AttributeInformationCanvasController.h"

#include <boost/describe/enum_to_string.hpp>

#include "engine/services/localisation/Localisation.h"
#include "platform/scene/RegisterComponent.h"

namespace Game::UICanvasNames {
const Engine::AssetID AttributeInformationCanvas = "Prefabs/UI/Canvas/AttributeInformationCanvas";
}

namespace Game {

REGISTER_COMPONENT(AttributeInformationCanvasElements)
REGISTER_COMPONENT(AttributePointsCanvasElements)

AttributeInformationCanvasController::AttributeInformationCanvasController(Engine::AbstractGameManager& gameManager,
                                                                           AbstractController* parent)
    : Screen(gameManager, parent, UICanvasNames::AttributeInformationCanvas) {}

std::shared_ptr<Engine::TaskChain> AttributeInformationCanvasController::GetActivationTasks(Engine::Data activationData) {
    // Taken before the move below, since activationData mustn't be read once it has been passed
    // on.
    selectedAttributeObject = &activationData.As<AttributeObject>();
    return Screen::GetActivationTasks(std::move(activationData));
}

void AttributeInformationCanvasController::ActivateUI() {
    // The enumerator's own name ends both translation keys, so renaming one means renaming its
    // texts too; a value without a name gives an empty ending.
    const std::string talent = boost::describe::enum_to_string(selectedAttributeObject->AttributeType, "");
    const Engine::Localisation& texts = Engine::Localisation::Get();
    elements->nameText->text = texts.GetTranslation("interface.Attribute_DisplayName_" + talent);
    elements->descriptionText->text = texts.GetTranslation("interface.Attribute_Description_" + talent);
    AddButtonListener(elements->closeButton, [this] { OnCloseInformation.Raise(*selectedAttributeObject); });
}

}  // namespace Game
