#pragma once

#include "platform/scene/ComponentType.h"

namespace Game {

// For those who draw story levels: shows what nobody sees while playing. Boxes round the player, tiles, sensors, narrators, what people say
// and deadly water, lines along ropes, and where people go who have been fed. Only near the player. In a district, the ways of its people.
class LevelGuideDrawer : public Platform::Component {
public:
    void OnLate() override;
    COMPONENT(LevelGuideDrawer, Platform::Component)
};

}  // namespace Game
