#pragma once

#include "platform/devices/CameraDevice.h"

namespace Platform {

// Stands in for a camera: coloured bars under a blue sky, and a sun that wanders from left to right.
class TestCamera : public CameraDevice {
public:
    using CameraDevice::CameraDevice;

protected:
    void Open() override {}
    void Close() override {}
    std::optional<Pixels> Next() override;
};

}  // namespace Platform
