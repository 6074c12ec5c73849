#pragma once

#include "game/data/profile/AttributePointData.h"
#include "platform/screen/Button.h"
#include "platform/screen/Image.h"
#include "platform/screen/Text.h"

namespace Game {

// A row of the list of talents: its sign, what it is called, its points, and a button that adds one while there are any to spend.
class AttributeElement : public Platform::Component {
public:
    using Selected = Platform::Callback<void(AttributeElement&)>;

    Platform::Ref<Platform::Image> sign;
    Platform::Ref<Platform::Text> attributeTitle, pointAmount;
    Platform::Ref<Platform::Button> addPointButton;

    Game::AttributeType AttributeType{};

    // The data stays with the player's profile.
    void Setup(Game::AttributeType elementType, const AttributePointData& data, Selected selectedCallback);
    void RefreshUI();

    COMPONENT(AttributeElement, Platform::Component, sign, attributeTitle, pointAmount, addPointButton)

private:
    const AttributePointData* attributeData = nullptr;
    Selected onSelected;
};

}  // namespace Game
