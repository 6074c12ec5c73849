#pragma once

#include <map>
#include <string>

#include "core/Maths.h"
#include "scene/ComponentType.h"

namespace Platform {
class Animator;
}

namespace Game {

// One of the people of a level, on the object with their CharacterVisuals: dressed as told, else by chance. Looks at the player who comes
// by, and waves.
class Villager : public Platform::Component {
public:
    std::map<std::string, std::string> wears;  // items by body part: "clothes": "Dusk"
    float sees = 4.5f, forgets = 10;           // units to the player: who was away so far is greeted again

    void OnStart() override;
    void OnFrame() override;

    COMPONENT(Villager, Platform::Component, wears, sees, forgets)

private:
    void LookAt(Platform::Vector3 place);

    Platform::Ref<Platform::Animator> animator;
    bool greeted = false;
};

}  // namespace Game
