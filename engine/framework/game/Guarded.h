#pragma once

#include "engine/framework/game/AbstractController.h"
#include "platform/core/Guard.h"

namespace Engine {

// Does `work`, which is this controller's own: an exception that leaves it is logged, and costs nobody else their turn.
template <class Work>
void Guarded(const AbstractController& controller, Work&& work) {
    struct Name {  // made only for the log
        const AbstractController& Controller;
        operator std::string() const { return Controller.Name(); }
    };
    Platform::Guard(Name{controller}, std::forward<Work>(work));
}

}  // namespace Engine
