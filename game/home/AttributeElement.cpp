/*
 * Shows one attribute's name and points, with a button for adding a point. A click only passes the
 * element to the callback; after the data has changed, RefreshUI has to be called to show it.
 */
#include "game/home/AttributeElement.h"

#include <boost/describe/enum_to_string.hpp>

#include "platform/scene/Object.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(AttributeElement)

void AttributeElement::Setup(Game::AttributeType elementType, const AttributePointData& data, Selected selectedCallback) {
    AttributeType = elementType;
    // Only the address is kept, so the data must outlive the element's use of it.
    attributeData = &data;
    onSelected = std::move(selectedCallback);
    attributeTitle->text = boost::describe::enum_to_string(elementType, "");
    addPointButton->Clicked += Platform::Bind(this, [this] { onSelected(*this); });
    RefreshUI();
}

void AttributeElement::RefreshUI() {
    pointAmount->text = std::to_string(attributeData->GetCurrentAttributePoints(AttributeType));
    addPointButton->Owner().SetActive(attributeData->UnspentAttributePoints > 0);
}

}  // namespace Game
