#pragma once

#include <filesystem>

#include "platform/core/Device.h"
#include "platform/core/Files.h"

// While one lives, the game runs on another device than before.
struct AnotherDevice : Platform::Device {
    AnotherDevice() {
        std::filesystem::remove(Platform::Files::Get().DataFolder / "DeviceId");
        UniqueId();
    }
};
