#pragma once

#include <string>

#include "platform/core/Event.h"
#include "platform/scene/ComponentType.h"

namespace Game {

// The end of the tutorial's level: the player comes to rest, and a little later the next scene begins.
class EndTutorialArea : public Platform::Component {
public:
    Platform::Event<const std::string&> TutorialComplete;  // the next scene
    Platform::Event<> OnTutorialEndStarted;

    float endDuration = 4;  // seconds
    std::string nextScene;

    void GoNextLevel();

    void OnCreated() override;

    COMPONENT(EndTutorialArea, Platform::Component, endDuration, nextScene)

private:
    Platform::Routine End();
};

}  // namespace Game
