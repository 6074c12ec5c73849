/*
 * Fills a place with its good and passes taps on: the activator's event raises
 * OnShopItemDisplayClicked with the definition, which reaches the callback given to Setup.
 */
#include "game/shop/ShopItemDisplay.h"

#include "game/data/definitions/SmallDefinitions.h"
#include "platform/scene/Object.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(ShopItemDisplay)

void ShopItemDisplay::OnCreated() {
    priceDisplay->Owner().SetActive(false);
}

void ShopItemDisplay::Setup(const InventoryProductDefinition& definition, Platform::Object& displayObject, OnClick onClicked) {
    displayObject.Transform.SetPosition(modelDisplayPivot->Transform.Position());
    displayObject.SetParent(modelDisplayPivot.Get());
    priceDisplay->text = std::to_string(definition.Price);
    OnShopItemDisplayClicked += std::move(onClicked);
    // Keeps a reference to the definition, which must outlive the display. Each Setup adds
    // handlers, so call it once.
    activator->OnActivation += Platform::Bind(this, [this, &definition] { OnShopItemDisplayClicked.Raise(definition); });
}

void ShopItemDisplay::SetOwned(bool isOwned) {
    priceDisplay->Owner().SetActive(!isOwned);
    owned->SetActive(isOwned);
}

}  // namespace Game
