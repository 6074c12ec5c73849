#pragma once

#include <string>

#include "platform/core/Event.h"
#include "platform/scene/ComponentType.h"

namespace Game {

// An orb: the pickup on its object counts for the chapter.
class Collectable : public Platform::Component {
public:
    Platform::Event<const std::string&> Collected;  // its id
    std::string id;                                 // as the chapter's definition names it

    void Collect();

    void OnStart() override;

    COMPONENT(Collectable, Platform::Component, id)
};

}  // namespace Game
