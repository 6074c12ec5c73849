#include "level/world/Villager.h"

#include "home/CharacterVisuals.h"
#include "scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(Villager)

void Villager::OnStart() {
    auto& visuals = *Owner().Get<Home::CharacterVisuals>();
    visuals.RandomizeBodyParts();
    for (const auto& [part, item] : wears) visuals.SetBodyPart(part, item);
}

}  // namespace Game
