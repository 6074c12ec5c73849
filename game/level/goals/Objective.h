#pragma once

#include <string>

#include "platform/core/Event.h"
#include "platform/scene/ComponentType.h"

namespace Game {

// One of the things that a chapter asks for.
class Objective : public Platform::Component {
public:
    Platform::Event<const std::string&, int> Completed;  // its id and index

    std::string objectiveId;  // as the chapter's definition names it
    int objectiveIndex = 0;   // which one, of several

    void Complete() { Completed(objectiveId, objectiveIndex); }

    void OnCreated() override { Init(); }

    COMPONENT(Objective, Platform::Component, objectiveId, objectiveIndex)

protected:
    virtual void Init() = 0;
};

}  // namespace Game
