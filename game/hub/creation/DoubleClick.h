#pragma once

#include "platform/scene/Loop.h"

namespace Game {

// Made by a click that opens or takes something: who clicks twice means it once, and the second half must not undo the first.
class DoubleClick {
public:
    static constexpr double LONGEST = 0.5;  // seconds

    bool IsOver() const { return Platform::Time::Real() > began + LONGEST; }

private:
    double began = Platform::Time::Real();
};

}  // namespace Game
