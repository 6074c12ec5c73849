#include "game/home/talents/AttributeElement.h"

#include <boost/describe/enum_to_string.hpp>

#include "engine/services/localisation/Localisation.h"
#include "platform/resources/Resources.h"
#include "platform/scene/Object.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(AttributeElement)

void AttributeElement::Setup(Game::AttributeType elementType, const AttributePointData& data, Selected selectedCallback) {
    AttributeType = elementType;
    attributeData = &data;
    onSelected = std::move(selectedCallback);
    const std::string name = boost::describe::enum_to_string(elementType, "");
    sign->Sprite = Platform::Resources::Get().Load<Platform::Sprite>("Textures/UI/Talents:" + name);
    attributeTitle->text = Engine::Localisation::Get().GetTranslation("interface.Attribute_DisplayName_" + name);
    addPointButton->Clicked += Platform::Bind(this, [this] { onSelected(*this); });
    RefreshUI();
}

void AttributeElement::RefreshUI() {
    pointAmount->text = std::to_string(attributeData->GetCurrentAttributePoints(AttributeType));
    addPointButton->Owner().SetActive(attributeData->UnspentAttributePoints > 0);
}

}  // namespace Game
