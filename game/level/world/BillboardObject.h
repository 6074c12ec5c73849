#pragma once

#include "scene/ComponentType.h"

namespace Game {

// Always faces the level's camera.
class BillboardObject : public Platform::Component {
public:
    void OnFrame() override;

    COMPONENT(BillboardObject, Platform::Component)
};

}  // namespace Game
