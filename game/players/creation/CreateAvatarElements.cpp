#include "game/players/creation/CreateAvatarElements.h"

#include "platform/scene/Object.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(CharacterButton)
REGISTER_COMPONENT(CreateAvatarCanvasElements)
REGISTER_COMPONENT(CreateAvatarWorldElements)

void CharacterButton::OnStart() {
    button->Clicked += Platform::Bind<&CharacterButton::Select>(this);
}

void CharacterButton::Select() {
    if (selected) return;
    selected = true;
    picture->alpha = 1;
    tick->SetActive(true);
    for (Platform::Object* sibling : Owner().Parent()->Children())
        if (auto* other = sibling->Get<CharacterButton>(); other && other != this) other->Deselect();
    OnSelected.Raise(this);
}

void CharacterButton::Deselect() {
    selected = false;
    picture->alpha = 0.5f;
    tick->SetActive(false);
}

void CharacterButton::DressCharacter() const {
    character->SetBodyPart("body", bodyConfig.ClothingItemID);
    character->SetBodyPart("clothes", clothesConfig.ClothingItemID);
    character->SetBodyPartColor("clothes", clothesConfig.ClothingColor);
    character->SetBodyPart("head", headConfig.ClothingItemID);
    character->SetBodyPart("hair", hairConfig.ClothingItemID);
    character->SetBodyPartColor("hair", hairConfig.ClothingColor);
}

}  // namespace Game
