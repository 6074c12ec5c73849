#pragma once

#include "engine/services/commerce/Wallet.h"
#include "engine/ui/widgets/LocalisedText.h"
#include "platform/screen/Button.h"

namespace Game {

class InventoryProductDefinition;

// Buys so many at once.
class ShopButton : public Platform::Component {
public:
    Platform::Ref<Platform::Button> button;
    int quantity = 1;
    Platform::Ref<Platform::Text> priceTextComponent, quantityTextComponent;
    Platform::Ref<Platform::Object> price, owned;  // one of the two is shown
    COMPONENT(ShopButton, Platform::Component, button, quantity, priceTextComponent, quantityTextComponent, price, owned)
};

// The shopkeeper tells of a good, which turns to be looked at, and sells it. The dialog stays open for more.
class PurchaseDialogController : public Platform::Component {
public:
    using Item = InventoryProductDefinition;
    using PurchaseAction = Platform::Callback<void(const Item&, int quantity)>;
    using MostOfUse = Platform::Callback<int(const Item&)>;  // how many more the player can use: nobody pays for what is no help

    Platform::Ref<Platform::Object> canvas;
    std::vector<Platform::Ref<ShopButton>> shopButtons;
    Platform::Ref<Platform::Button> closeButton;
    Platform::Ref<Engine::LocalisedText> speechBubbleText, shopNameText;
    Platform::Ref<Platform::Object> modelPlace;

    Platform::Event<> OnClose;

    void Display(const Item& definition, PurchaseAction purchaseMethod, Engine::Wallet& userWallet, MostOfUse most);
    void Close(bool shouldFireEvent);
    bool IsOpen() const { return isOpen; }

    void OnCreated() override;
    COMPONENT(PurchaseDialogController, Platform::Component, canvas, shopButtons, closeButton, speechBubbleText, shopNameText, modelPlace)

private:
    void SetupButtons();
    void CheckButtonInteractivity(ShopButton& shopButton) const;
    void PurchaseClickHandler(int quantity);

    const Item* currentItem = nullptr;  // definitions last as long as the game
    Platform::Ref<Engine::Wallet> wallet;
    PurchaseAction purchaseAction;
    MostOfUse mostOfUse;
    bool isOpen = false;
};

}  // namespace Game
