/*
 * Links the steps of the opening: the end of the animation sequence starts the camera, the
 * camera's triggers go to the shopkeeper's animator, and its arrival unlocks the chest and the
 * goods.
 */
#include "game/shop/ship/RevivurShopManager.h"

#include "game/shop/ship/SimpleAnimationSequence.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

using Platform::Bind;

REGISTER_COMPONENT(RevivurShopManager)

void RevivurShopManager::OnCreated() {
    // Made before the camera's events are bound, because the trigger handler uses it.
    RevivurAnimationsManager = std::make_unique<Game::RevivurAnimationsManager>(revivurAnimator);
    cameraTweener->OnComplete += Bind<&RevivurShopManager::OpenShop>(this);
    cameraTweener->OnCoefficientTriggerChange +=
        Bind(this, [this](const std::string& trigger) { RevivurAnimationsManager->SetTrigger(trigger); });
    Owner().Get<SimpleAnimationSequence>()->OnSequenceFinished += Bind<&RevivurShopManager::FadeOutFinished>(this);
}

void RevivurShopManager::OpenShop() {
    activatableLayerManager->UnlockLayer(CHEST_LAYER);
    activatableLayerManager->UnlockLayer(DISPLAY_ITEM_LAYER);
}

}  // namespace Game
