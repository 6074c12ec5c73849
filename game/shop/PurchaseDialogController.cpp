/*
 * Shows one good with its description, model and a button for each quantity on offer. Display
 * stores the good, the wallet and two callbacks, and the buttons work from these until Close. The
 * caller's callbacks do the buying and say how many are of use, so the dialog itself holds no
 * rules about stock.
 */
#include "game/shop/PurchaseDialogController.h"

#include "engine/services/localisation/Localisation.h"
#include "game/data/definitions/GameDefines.h"
#include "game/data/definitions/SmallDefinitions.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/SceneFile.h"

namespace Game {

using Platform::Bind;

REGISTER_COMPONENT(ShopButton)
REGISTER_COMPONENT(PurchaseDialogController)

void PurchaseDialogController::OnCreated() {
    closeButton->Clicked += Bind(this, [this] { Close(true); });
}

void PurchaseDialogController::Display(const Item& definition, PurchaseAction purchaseMethod, Engine::Wallet& userWallet, MostOfUse most) {
    // Changing from one good to another closes quietly, so listeners to OnClose don't take it for
    // the end of shopping.
    if (isOpen) Close(false);
    currentItem = &definition;
    wallet = &userWallet;
    purchaseAction = std::move(purchaseMethod);
    mostOfUse = std::move(most);
    SetupButtons();
    speechBubbleText->SetLocalisedTextIDAndGroup(definition.LocalisationID, "Description");
    shopNameText->SetLocalisedTextIDAndGroup(definition.LocalisationID, "DisplayName");
    Platform::Template::InstantiateFrom(GameDefines::ShopItemDisplayPath + definition.PrefabID, modelPlace.Get());
    canvas->SetActive(true);
    isOpen = true;
}

void PurchaseDialogController::Close(bool shouldFireEvent) {
    canvas->SetActive(false);
    currentItem = nullptr;
    // SetupButtons adds a handler at every Display; without this, one click would buy once for
    // each time the dialog had been shown.
    for (const auto& shopButton : shopButtons) shopButton->button->Clicked.Clear();
    // Walks a copy of the children, because destroying a model may change the list itself.
    for (Platform::Object* model : std::vector(modelPlace->Children())) model->Destroy();
    isOpen = false;
    if (shouldFireEvent) OnClose.Raise();
}

void PurchaseDialogController::SetupButtons() {
    for (const auto& shopButton : shopButtons) {
        const int quantity = shopButton->quantity;
        shopButton->button->Clicked += Bind(this, [this, quantity] { PurchaseClickHandler(quantity); });
        shopButton->priceTextComponent->text = std::to_string(quantity * currentItem->Price);
        // At least the single-item button stays visible. With a limit of 0 it can still say that
        // the good is owned, while a button for 5 is hidden; with no practical limit the larger
        // ones show too.
        shopButton->Owner().SetActive(quantity <= std::max(1, mostOfUse(*currentItem)));
        CheckButtonInteractivity(*shopButton);
    }
}

void PurchaseDialogController::CheckButtonInteractivity(ShopButton& shopButton) const {
    const Engine::Localisation& texts = Engine::Localisation::Get();
    const int most = mostOfUse(*currentItem);
    shopButton.price->SetActive(most > 0);
    shopButton.owned->SetActive(most == 0);
    shopButton.quantityTextComponent->text =
        most == 0 ? texts.GetTranslation("interface.SHOP.OWNED")
                  : Platform::FormatText("{0} {1}", {texts.GetTranslation("Revivur_Shop_Buy_Button"), shopButton.quantity});
    // At a price of 20, the button for 5 needs 100 in the wallet and a limit of 5 or more.
    shopButton.button->interactable = shopButton.quantity <= most && wallet->CanAfford(shopButton.quantity * currentItem->Price);
}

void PurchaseDialogController::PurchaseClickHandler(int quantity) {
    purchaseAction(*currentItem, quantity);
    // One purchase can change both the wallet and the limit, so the other buttons are checked
    // again too.
    for (const auto& shopButton : shopButtons) CheckButtonInteractivity(*shopButton);
}

}  // namespace Game
