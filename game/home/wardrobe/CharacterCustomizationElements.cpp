#include "game/home/wardrobe/CharacterCustomizationElements.h"

#include "platform/scene/Object.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(CharacterCustomizationCanvasElements)
REGISTER_COMPONENT(ColourButtonElements)

bool CharacterCustomizationCanvasElements::IsTryingOn() const {
    return LockedHairSelected->Active() || lockedClothingSelected->Active() || lockedOutfitSelected->Active();
}

}  // namespace Game
