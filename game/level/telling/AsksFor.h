#pragma once

#include <vector>

#include "platform/scene/ComponentType.h"

namespace Game {

// On the place of a line that asks for something: nobody says it any more once all of that is done, be it in an earlier play.
class AsksFor : public Platform::Component {
public:
    std::vector<int> objectives = {0};  // of the chapter, by their index

    COMPONENT(AsksFor, Platform::Component, objectives)
};

}  // namespace Game
