#pragma once

#include "platform/screen/ScreenPart.h"

namespace Platform {

// Lets a canvas take touches.
class InputReceiver : public ScreenPart {
public:
    COMPONENT(InputReceiver, ScreenPart)
};

}  // namespace Platform
