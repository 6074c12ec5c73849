#pragma once

#include <vector>

#include "platform/scene/ComponentType.h"

namespace Game {

// Things that are gone after the cutscene of the trigger on its object, when the camera is back.
class FinishedCutsceneSetObjectsInactive : public Platform::Component {
public:
    std::vector<Platform::Ref<Platform::Object>> gameObjects;

    void OnStart() override;

    COMPONENT(FinishedCutsceneSetObjectsInactive, Platform::Component, gameObjects)
};

}  // namespace Game
