#include "game/home/wardrobe/CharacterCustomizationElements.h"

#include "platform/scene/Object.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(CharacterCustomizationCanvasElements)
REGISTER_COMPONENT(ColourButtonElements)

void ColourButtonElements::Highlight(bool chosen) {
    constexpr float CHOSEN_SIZE = 1.1f;
    Owner().Transform.SetLocalScale(Platform::Vector3(chosen ? CHOSEN_SIZE : 1));
    Chosen->SetActive(chosen);
}

}  // namespace Game
