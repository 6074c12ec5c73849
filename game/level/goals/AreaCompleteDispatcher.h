#pragma once

#include <string>

#include "platform/core/Event.h"
#include "platform/scene/ComponentType.h"

namespace Game {

// Tells that the player has come to the end of an area.
class AreaCompleteDispatcher : public Platform::Component {
public:
    Platform::Event<const std::string&> AreaComplete;  // the next scene; empty: the chapter is over

    void HandleAreaComplete(const std::string& nextScene) { AreaComplete(nextScene); }

    COMPONENT(AreaCompleteDispatcher, Platform::Component)
};

}  // namespace Game
