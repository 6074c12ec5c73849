/*
 * Declares the shop's screen: a component with the close button, and the controller behind it. The
 * controller holds the player's inventory and the product definitions by reference, a handle to
 * the scene's manager, and a donation handler of its own.
 */
#pragma once

#include "game/data/inventory/InventoryManager.h"
#include "game/shop/FirebugDonationHandler.h"

namespace Game {

class RevivurShopManager;
class ShopItemDisplay;

class RevivurShopCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> closeButton;
    COMPONENT(RevivurShopCanvasElements, Platform::Component, closeButton)
};

// Sells the goods that the ship shows, and takes donations. Its scene must be there before it is initialised.
class RevivurShopCanvasController : public Engine::Screen<RevivurShopCanvasElements> {
public:
    RevivurShopCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    void RefreshUI();

private:
    using Product = InventoryProductDefinition;

    void SetupUI() override;
    void ActivateUI() override;
    void SetupFirebugDonationHandler();
    void SetupItemDisplays();
    // Hands out pointers, not copies, so they are good only as long as the definitions they point
    // to.
    std::vector<const Product*> ShopProductDefinitions() const;
    void InstantiateShopItem(const Product& definition, ShopItemDisplay& display);
    void DisplayItemPurchaseDialog(const Product& definition);
    int MostOfUse(const Product& product) const;
    void PurchaseItem(const Product& product, int quantity);
    int BonusFor(int quantity) const;
    void Thank();

    // The references are bound in the constructor and cannot be changed later, so what they name
    // has to outlive this screen.
    InventoryManager& playerInventoryManager;
    const InventoryProductDefinitionManager& inventoryProductDefinitionManager;
    Engine::ModalDialogController& modalDialogController;
    FirebugDonationHandler::Message& characterDisplayMessageCanvasController;
    Platform::Ref<RevivurShopManager> shopManager;
    // Owned by this screen alone, and destroyed with it.
    std::unique_ptr<FirebugDonationHandler> donationHandler;
};

}  // namespace Game
