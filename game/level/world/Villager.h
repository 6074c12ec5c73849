#pragma once

#include <map>
#include <string>

#include "scene/ComponentType.h"

namespace Game {

// One of the people of a level, on the object with their CharacterVisuals: dressed as told, else by chance.
class Villager : public Platform::Component {
public:
    std::map<std::string, std::string> wears;  // items by body part: "clothes": "Dusk"

    void OnStart() override;

    COMPONENT(Villager, Platform::Component, wears)
};

}  // namespace Game
