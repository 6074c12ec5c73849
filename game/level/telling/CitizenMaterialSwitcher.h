#pragma once

#include <vector>

#include "platform/render/Material.h"
#include "platform/scene/ComponentType.h"

namespace Game {

// Gives its renderer one of several looks by chance, so that a crowd isn't all alike.
class CitizenMaterialSwitcher : public Platform::Component {
public:
    std::vector<std::shared_ptr<Platform::Material>> variations;

    void OnStart() override;

    COMPONENT(CitizenMaterialSwitcher, Platform::Component, variations)
};

}  // namespace Game
