/*
 * Keeps the character buttons exclusive and dresses their models. A tap leads to Select, which
 * marks the button, clears its siblings and then tells the screen; the screen calls DressCharacter
 * in return.
 */
#include "game/players/creation/CreateAvatarElements.h"

#include "game/characters/CharacterDefines.h"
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
    // A second tap on the chosen button raises no event, so the avatar is not reset.
    if (selected) return;
    selected = true;
    picture->alpha = 1;
    tick->SetActive(true);
    // Finds the others by their common parent, so buttons under different parents would not clear
    // each other.
    for (Platform::Object* sibling : Owner().Parent()->Children())
        if (auto* other = sibling->Get<CharacterButton>(); other && other != this) other->Deselect();
    // Comes last, so that listeners already find a single button selected.
    OnSelected.Raise(this);
}

void CharacterButton::Deselect() {
    selected = false;
    picture->alpha = 0.5f;
    tick->SetActive(false);
}

// Needs the character set by the screen. Only clothes and hair take a colour from their
// configuration.
void CharacterButton::DressCharacter() const {
    using namespace CharacterDefines::AvatarBodyPartsNames;
    character->SetBodyPart(BODY, bodyConfig.ClothingItemID);
    character->SetBodyPart(CLOTHES, clothesConfig.ClothingItemID);
    character->SetBodyPartColor(CLOTHES, clothesConfig.ClothingColor);
    character->SetBodyPart(HEAD, headConfig.ClothingItemID);
    character->SetBodyPart(HAIR, hairConfig.ClothingItemID);
    character->SetBodyPartColor(HAIR, hairConfig.ClothingColor);
}

}  // namespace Game
