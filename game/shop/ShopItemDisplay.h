#pragma once

#include "game/shop/ship/ActivatableObject.h"
#include "platform/screen/Text.h"

namespace Game {

class InventoryProductDefinition;

// A place in the shop for one good, with its price below. Without one it stays empty, and a tap does nothing.
class ShopItemDisplay : public Platform::Component {
public:
    using OnClick = Platform::Callback<void(const InventoryProductDefinition&)>;

    Platform::Ref<Platform::Text> priceDisplay;
    Platform::Ref<ActivatableObject> activator;
    Platform::Ref<Platform::Object> owned, modelDisplayPivot;

    Platform::Event<const InventoryProductDefinition&> OnShopItemDisplayClicked;

    void Setup(const InventoryProductDefinition& definition, Platform::Object& displayObject, OnClick onClicked);
    void SetOwned(bool isOwned);  // shows the price, or that it is the player's

    void OnCreated() override;
    COMPONENT(ShopItemDisplay, Platform::Component, priceDisplay, owned, activator, modelDisplayPivot)
};

}  // namespace Game
