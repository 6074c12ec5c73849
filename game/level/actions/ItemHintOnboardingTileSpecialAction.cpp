#include "game/level/actions/ItemHintOnboardingTileSpecialAction.h"

#include "game/data/inventory/InventoryManager.h"
#include "game/level/screens/PlayerInventoryCanvasController.h"
#include "game/manager/GameManager.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(ItemHintOnboardingTileSpecialAction)

void ItemHintOnboardingTileSpecialAction::OnCreated() {
    itemHintOnboardingCanvas->OnClose += Platform::Bind<&ItemHintOnboardingTileSpecialAction::HandleClose>(this);
}

void ItemHintOnboardingTileSpecialAction::PerformAction(Platform::Object&) {
    if (auto* bar = InventoryBar()) {
        bar->SetInventoryVisible(false, false);
        bar->OnBagClicked += Platform::Bind<&OnboardingCanvas::Close>(itemHintOnboardingCanvas.Get());  // it would cover the feed
    }
    itemHintOnboardingCanvas->Display(onboardingType, textBoxAnchor->Transform.Position());
}

void ItemHintOnboardingTileSpecialAction::HandleClose() {
    gameManager->InventoryManager->AddItems("AnimalFeed");
    Finish();
}

}  // namespace Game
