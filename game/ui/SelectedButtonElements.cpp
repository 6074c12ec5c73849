#include "game/ui/SelectedButtonElements.h"

#include "platform/scene/Object.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(SelectedButtonElements)

void SelectedButtonElements::Show(bool selected) {
    tickImage->Owner().SetActive(selected);
    bgImage->material = selected ? selectedMaterial : deselectedMaterial;
}

}  // namespace Game
