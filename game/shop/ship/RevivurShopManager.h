#pragma once

#include "game/shop/PurchaseDialogController.h"
#include "game/shop/ShopItemDisplay.h"
#include "game/shop/ship/PositionTweenCommand.h"

namespace Game {

// What the shopkeeper does.
class RevivurAnimationsManager {
public:
    explicit RevivurAnimationsManager(Platform::Ref<Platform::Animator> revivurAnimator) : revivurAnimator(std::move(revivurAnimator)) {}

    void Gesture() { SetTrigger("Gesture"); }  // thanks
    void SetTrigger(const std::string& trigger) { revivurAnimator->SetTrigger(trigger); }

private:
    Platform::Ref<Platform::Animator> revivurAnimator;
};

// The shop's scene for its screen. It opens by itself: animations, then the camera's way to the ship; until then no tap counts.
class RevivurShopManager : public Platform::Component {
public:
    static constexpr const char* DISPLAY_ITEM_LAYER = "ShopDisplays";
    static constexpr const char* CHEST_LAYER = "Chest";

    Platform::Ref<Platform::Animator> revivurAnimator;
    Platform::Ref<PositionTweenCommand> cameraTweener;
    Platform::Ref<Game::ActivatableLayerManager> activatableLayerManager;
    Platform::Ref<ActivatableObject> donationChest;
    std::vector<Platform::Ref<ShopItemDisplay>> shopItemDisplays;  // in the order of the goods
    Platform::Ref<Game::PurchaseDialogController> purchaseDialogController;
    Platform::Ref<Platform::Text> firebugAmountText;

    std::unique_ptr<Game::RevivurAnimationsManager> RevivurAnimationsManager;

    void OnCreated() override;
    COMPONENT(RevivurShopManager, Platform::Component, revivurAnimator, cameraTweener, activatableLayerManager, donationChest,
              shopItemDisplays, purchaseDialogController, firebugAmountText)

private:
    void FadeOutFinished() { cameraTweener->StartTween(); }
    void OpenShop();
};

}  // namespace Game
