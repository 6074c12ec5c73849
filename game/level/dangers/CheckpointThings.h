#pragma once

#include <vector>

#include "platform/scene/ComponentType.h"

namespace Game {

class AbstractResetableObject;

// For levels drawn as rows: what the checkpoint in this cell puts back, beside its own list.
class CheckpointThings : public Platform::Component {
public:
    std::vector<Platform::Ref<AbstractResetableObject>> things;

    void OnStart() override;

    COMPONENT(CheckpointThings, Platform::Component, things)
};

}  // namespace Game
