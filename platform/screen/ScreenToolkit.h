#pragma once

#include "platform/screen/Pointer.h"

namespace Platform {

// Makes screens live: brings them touches, lays them out and draws them.
class ScreenToolkit {
public:
    ScreenToolkit();

private:
    Platform::Pointer pointer;
};

}  // namespace Platform
