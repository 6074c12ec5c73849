#include "game/home/talents/AttributeAllocationState.h"

#include "game/data/definitions/GameDefines.h"
#include "game/data/profile/VornProfile.h"
#include "game/manager/GameManager.h"
#include "game/manager/WaysOut.h"
#include "platform/scene/SceneFile.h"

namespace Game::UICanvasNames {
const Engine::AssetID AttributeDistributionCanvas = "Prefabs/UI/Canvas/AttributeDistributionCanvas";
}

namespace Game {

REGISTER_GAME_STATE(AttributeAllocationState)

AttributeDistributionCanvasController::AttributeDistributionCanvasController(Engine::AbstractGameManager& gameManager,
                                                                             AbstractController* parent)
    : Screen(gameManager, parent, UICanvasNames::AttributeDistributionCanvas, {GameDefines::AttributeElementPrefab}),
      attributePointData(AsGameManager(gameManager).Profile().AttributeData) {}

void AttributeDistributionCanvasController::SetupUI() {
    const auto row = GetLoadedObject<Platform::Template>(GameDefines::AttributeElementPrefab);
    for (int type = 0; type <= static_cast<int>(AttributeType::QuickQuizzer); ++type) {
        auto* element = row->Instantiate(elements->attributeParent.Get()).Get<AttributeElement>();
        element->Setup(static_cast<AttributeType>(type), attributePointData,
                       Platform::Bind<&AttributeDistributionCanvasController::SelectedAttribute>(this));
        attributeElements.push_back(element);
    }
}

void AttributeDistributionCanvasController::ActivateUI() {
    AddButtonListener(elements->closeButton, [this] { WaysOut::ToOlvane(gameManager); });
    AddButtonListener(elements->resetPoints, [this] {
        attributePointData.ResetAttributePoints();
        RefreshUI();
    });
    RefreshUI();
}

void AttributeDistributionCanvasController::RefreshUI() {
    elements->amountUnspentPoints->text = std::to_string(attributePointData.UnspentAttributePoints);
    for (const auto& element : attributeElements) element->RefreshUI();
}

void AttributeDistributionCanvasController::SelectedAttribute(AttributeElement& element) {
    // A second finger may still be on a button that is gone.
    if (attributePointData.UnspentAttributePoints > 0) attributePointData.AssignAttributePoint(element.AttributeType);
    RefreshUI();
}

}  // namespace Game
