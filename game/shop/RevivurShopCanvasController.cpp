/*
 * Runs the shop: it puts the goods on display, sells them through the purchase dialog and takes
 * donations at the chest. The screen's canvas holds the way out, while the displays, chest and
 * dialog belong to a RevivurShopManager found in the scene, so SetupUI must run before the methods
 * that use it. Chest and goods lock each other out while one of them is in use. After a purchase
 * or a donation, RefreshUI brings the amount and the owned marks up to date.
 */
#include "game/shop/RevivurShopCanvasController.h"

#include "engine/services/audio/AudioDefines.h"
#include "engine/services/audio/AudioManager.h"
#include "game/data/definitions/GameDefines.h"
#include "game/data/profile/VornProfile.h"
#include "game/manager/GameManager.h"
#include "game/manager/WaysOut.h"
#include "game/shop/ship/RevivurShopManager.h"
#include "platform/core/Random.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/Scenes.h"

namespace Game::UICanvasNames {
const Engine::AssetID RevivurShopCanvas = "Prefabs/UI/Canvas/RevivurShopCanvas";
const Engine::AssetID DonationCanvas = "Prefabs/UI/Canvas/DonationCanvas";
}  // namespace Game::UICanvasNames

namespace Game {

using Engine::LocalisationLookupQuery;
using Engine::AudioDefines::SoundFX::FirebugCollect;
using Platform::Bind;
using Message = FirebugDonationHandler::Message;

REGISTER_COMPONENT(RevivurShopCanvasElements)

// Its picture tells who can't read yet that the firebugs will be somebody else's.
class DonationDialogController : public Engine::ModalDialogController {
public:
    DonationDialogController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : ModalDialogController(gameManager, parent, UICanvasNames::DonationCanvas) {}
};

// The group picks the text; the second key is the same for each message.
static std::shared_ptr<Message::Args> RevivurSays(const char* group) {
    return std::make_shared<Message::Args>(LocalisationLookupQuery(group, "RevivurMessage"));
}

// Both dialogs are created here, so their references are valid when GetInitialisationTasks asks
// them for their chains.
RevivurShopCanvasController::RevivurShopCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
    : Screen(gameManager, parent, UICanvasNames::RevivurShopCanvas, {GameDefines::ShopItemPrefab, FirebugCollect}),
      playerInventoryManager(*AsGameManager(gameManager).InventoryManager),
      inventoryProductDefinitionManager(*AsGameManager(gameManager).InventoryProductDefinitionManager),
      modalDialogController(CreateController<DonationDialogController>()),
      characterDisplayMessageCanvasController(CreateController<Message>()) {}

std::shared_ptr<Engine::TaskChain> RevivurShopCanvasController::GetInitialisationTasks(Engine::Data initData) {
    constexpr const char* CONFIRMATION_LOOKUP_ID = "DonationConfirmationDialog";
    const auto question = [](const char* id) { return LocalisationLookupQuery(CONFIRMATION_LOOKUP_ID, id); };
    // The models are added to the list before the base class builds its chain. The path is put
    // together as in InstantiateShopItem, so both have to change together.
    for (const Product* product : ShopProductDefinitions()) furtherAssets.push_back(GameDefines::ShopItemDisplayPath + product->PrefabID);
    auto chain = Screen::GetInitialisationTasks(std::move(initData));
    chain->Add(modalDialogController.GetInitialisationTasks(std::make_shared<Engine::ModalDialogArgs>(
        question("TopMessage"), question("BottomMessage"), question("YesButton"), question("NoButton"))));
    // This first message is a start value; the donation handler sets the fitting one before each
    // showing.
    chain->Add(characterDisplayMessageCanvasController.GetInitialisationTasks(RevivurSays("DonationMessageDialog")));
    return chain;
}

void RevivurShopCanvasController::SetupUI() {
    // Looked up in the scene and checked at once, because the rest of the setup goes through this
    // reference.
    shopManager = Platform::Scenes::Get().FindFirst<RevivurShopManager>();
    if (!shopManager) throw std::runtime_error("The shop's scene has no RevivurShopManager");
    // Undoes the lock set in DisplayItemPurchaseDialog. Swapping one good for another raises no
    // OnClose, so the chest stays locked then.
    shopManager->purchaseDialogController->OnClose +=
        Bind(this, [this] { shopManager->activatableLayerManager->UnlockLayer(RevivurShopManager::CHEST_LAYER); });
    SetupFirebugDonationHandler();
    SetupItemDisplays();
    // Comes last, since it marks displays that SetupItemDisplays has just filled.
    RefreshUI();
}

void RevivurShopCanvasController::ActivateUI() {
    AddButtonListener(elements->closeButton, [this] { WaysOut::ToOlvane(gameManager); });
}

void RevivurShopCanvasController::RefreshUI() {
    shopManager->firebugAmountText->text = std::to_string(gameManager.User->Wallet.Currency());
    const auto products = ShopProductDefinitions();
    // Product and display share an index, as in SetupItemDisplays, which has already made sure
    // that there are enough displays. A limit of 0 is what counts as owned.
    for (std::size_t i = 0; i < products.size(); ++i) shopManager->shopItemDisplays[i]->SetOwned(MostOfUse(*products[i]) == 0);
}

void RevivurShopCanvasController::Thank() {
    shopManager->RevivurAnimationsManager->Gesture();
    gameManager.AudioManager->PlayOneOffAudio(Engine::AudioChannelType::SFX, GetLoadedObject<Platform::SoundClip>(FirebugCollect));
}

// From the tap on the chest until the player has decided, no good can be opened.
void RevivurShopCanvasController::SetupFirebugDonationHandler() {
    const auto lockGoods = [this] { shopManager->activatableLayerManager->LockLayer(RevivurShopManager::DISPLAY_ITEM_LAYER); };
    const auto unlockGoods = [this] { shopManager->activatableLayerManager->UnlockLayer(RevivurShopManager::DISPLAY_ITEM_LAYER); };

    // Subscribed before the handler is built, as its constructor listens to the same event. With
    // an empty purse the handler fails at once and unlocks the goods; a lock that came after that
    // would stay.
    shopManager->donationChest->OnActivation += Bind(this, lockGoods);
    donationHandler = std::make_unique<FirebugDonationHandler>(
        *shopManager->donationChest, gameManager, Bind<&RevivurShopCanvasController::RefreshUI>(this), modalDialogController,
        characterDisplayMessageCanvasController, RevivurSays("DonationMessageDialog"), RevivurSays("NotEnoughFirebugsToDonate"));
    // Each of the three endings must release the goods, or they would stay locked after it.
    for (auto* ended : {&donationHandler->OnFirebugDonationComplete, &donationHandler->OnFirebugDonationFailed,
                        &donationHandler->OnFirebugDonationCancelled})
        *ended += Bind(this, unlockGoods);
    donationHandler->OnFirebugDonationComplete += Bind<&RevivurShopCanvasController::Thank>(this);
    // A refusal gets the gesture without the collecting sound that Thank plays.
    donationHandler->OnFirebugDonationFailed += Bind(this, [this] { shopManager->RevivurAnimationsManager->Gesture(); });
}

// --- Goods ---

std::vector<const InventoryProductDefinition*> RevivurShopCanvasController::ShopProductDefinitions() const {
    std::vector<const Product*> products;
    for (const auto itemType : AsGameManager(gameManager).GameDefinitions->RevivurShopDefinition.itemsForSale) {
        const std::string name = ContentDefines::NameOf(itemType);
        // The pointer is stored first and checked on the next line. An unknown product throws, so
        // the returned list holds no null and callers dereference its entries freely.
        products.push_back(inventoryProductDefinitionManager.GetItemDefinitionByType(name));
        if (!products.back()) throw std::runtime_error("The shop sells " + name + ", which is no product");
    }
    return products;
}

void RevivurShopCanvasController::SetupItemDisplays() {
    const auto products = ShopProductDefinitions();
    const auto& displays = shopManager->shopItemDisplays;
    // Checked before the loop, which indexes the displays by product. Fewer products than displays
    // is fine: the remaining displays are not set up.
    if (products.size() > displays.size()) throw std::runtime_error("Too many consumable items to display");
    for (std::size_t i = 0; i < products.size(); ++i) InstantiateShopItem(*products[i], *displays[i]);
}

void RevivurShopCanvasController::InstantiateShopItem(const Product& definition, ShopItemDisplay& display) {
    display.Setup(definition, InstantiateObject(GameDefines::ShopItemDisplayPath + definition.PrefabID),
                  Bind<&RevivurShopCanvasController::DisplayItemPurchaseDialog>(this));
}

void RevivurShopCanvasController::DisplayItemPurchaseDialog(const Product& definition) {
    // Keeps the chest from being opened behind the dialog; closing the dialog frees it again.
    shopManager->activatableLayerManager->LockLayer(RevivurShopManager::CHEST_LAYER);
    shopManager->purchaseDialogController->Display(definition, Bind<&RevivurShopCanvasController::PurchaseItem>(this),
                                                   gameManager.User->Wallet, Bind<&RevivurShopCanvasController::MostOfUse>(this));
}

// --- Buying ---

// One slingshot is enough for good.
int RevivurShopCanvasController::MostOfUse(const Product& product) const {
    // The largest int stands for no limit, so a comparison of a quantity with it never fails.
    // Other goods give 1 until the player has one and 0 from then on, which the dialog and the
    // displays show as owned.
    if (product.ConsumableItem) return std::numeric_limits<int>::max();
    return playerInventoryManager.ItemAvailable(product.ID) ? 0 : 1;
}

void RevivurShopCanvasController::PurchaseItem(const Product& product, int quantity) {
    const int price = inventoryProductDefinitionManager.GetPriceByID(product.ID);
    // Limit and price are checked here again, apart from the dialog's disabled buttons, so a call
    // that fails either one changes nothing.
    if (quantity > MostOfUse(product) || !gameManager.User->Wallet.CanAfford(quantity * price)) return;
    // Goods of which one is enough get no bonus. It is added before the purchase, so that the
    // saving there takes it along.
    if (product.ConsumableItem) playerInventoryManager.AddItems(product.ID, BonusFor(quantity), false);
    playerInventoryManager.PurchaseItems(product.Type, quantity);  // saves them all
    Thank();
    // The wallet is lower now and a lasting good may have become owned, so the amount and the
    // marks are drawn anew.
    RefreshUI();
}

// A talent brings some for nothing.
int RevivurShopCanvasController::BonusFor(int quantity) const {
    const float chance = AsGameManager(gameManager).Profile().AttributeData.GetStatIncrease(AttributeType::SpecialShopper);
    int bonus = 0;
    // Each bought item has its own draw and adds 1 when the draw is not above the chance. With a
    // chance of 0.25 and 4 items, draws of 0.1, 0.6, 0.25 and 0.9 bring 2 extra. The bonus can't
    // exceed the quantity.
    for (int i = 0; i < quantity; ++i) bonus += chance >= Platform::Random::Get().Value();
    return bonus;
}

}  // namespace Game
