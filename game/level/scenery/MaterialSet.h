#pragma once

#include <string>

#include "platform/scene/ComponentType.h"

namespace Game {

// Can give the renderer on its object another material of a set. A clip or a button's event may call it; the game itself never does.
class MaterialSet : public Platform::Component {
public:
    std::string TargetMaterialSetData;  // the set's path

    void RefreshRandomMaterial();

    COMPONENT(MaterialSet, Platform::Component, TargetMaterialSetData, RefreshRandomMaterial)
};

}  // namespace Game
