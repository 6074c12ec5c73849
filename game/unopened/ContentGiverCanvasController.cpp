/*
 * Lets the player claim the content of one ContentPoint. Activation remembers the point, the
 * screen shows its giver and a reward that opens a popup, and claiming requests what the inventory
 * lacks, raises the event and hides the screen.
 */
#include "game/unopened/ContentGiverCanvasController.h"

#include "engine/services/commerce/CommerceManager.h"
#include "engine/ui/layout/LayoutGroupExtensions.h"
#include "game/data/tasks/ContentTasks.h"
#include "game/data/tasks/NotificationTasks.h"
#include "game/manager/GameManager.h"
#include "platform/scene/RegisterComponent.h"

namespace Game::UICanvasNames {
const Engine::AssetID ContentGiverCanvas = "Prefabs/UI/Canvas/ContentGiverCanvas";
}

namespace Game {

using Platform::Bind;

REGISTER_COMPONENT(ContentGiverCanvasElements)

ContentGiverCanvasController::ContentGiverCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
    : Screen(gameManager, parent, UICanvasNames::ContentGiverCanvas) {}

std::shared_ptr<Engine::TaskChain> ContentGiverCanvasController::GetActivationTasks(Engine::Data activationData) {
    contentPoint = &activationData.As<ContentPoint>();
    return Screen::GetActivationTasks(std::move(activationData));
}

void ContentGiverCanvasController::ActivateUI() {
    // ClaimRewards switches the accept button off, so it has to be switched on again for each
    // showing.
    elements->CloseButton->interactable = elements->AcceptContentButton->interactable = true;
    elements->NPC->Sprite = contentPoint->NPC;
    // Without a sprite the image is turned off rather than drawn empty.
    elements->CanvasBgImage->SetEnabled(elements->CanvasBgImage->Sprite != nullptr);
    Platform::Object& reward = elements->Reward->Owner();
    Engine::LayoutGroupExtensions::AddChildElement(*elements->RewardsScrollableContent, reward, 1, false);
    // Set after the reward has its new parent, so that its local scale is 1 there.
    reward.Transform.SetLocalScale({1, 1, 1});
    AddButtonListener(elements->Reward, [this] { elements->PopupContainer->SetActive(true); });
    AddButtonListener(elements->ClosePopupButton, [this] { elements->PopupContainer->SetActive(false); });
    AddButtonListener(elements->CloseButton, [this] { Deactivate(); });
    AddButtonListener(elements->AcceptContentButton, [this] { ClaimRewards(); });
}

void ContentGiverCanvasController::ClaimRewards() {
    // Stops a second tap from starting the purchase again.
    elements->AcceptContentButton->interactable = false;
    std::vector<ProductPointer> lacking;
    // Ids without a product and products already owned are left out: of three ids, one unknown and
    // one owned, a single product remains.
    for (const std::string& id : contentPoint->ContentIds)
        if (const auto product = gameManager.CommerceManager->GetProductByID(id); product && !gameManager.User->Inventory.GetItemByID(id))
            lacking.push_back(product);
    // Notifications are made from the products handed to the callback, not from the lacking list.
    std::make_shared<BuyProductsTask>(lacking)->Execute([](const std::vector<ProductPointer>& products) {
        for (const ProductPointer& product : products) std::make_shared<AddNotificationTask>(Notification(*product))->Execute();
    });
    UpdateWorldContentPoints.Raise();
    Deactivate();
}

}  // namespace Game
