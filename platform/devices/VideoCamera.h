#pragma once

#include <thread>

#include "platform/devices/CameraDevice.h"

namespace Platform {

// A camera as Linux knows it, "/dev/video0". Opening and reading take their time: a thread of its own does both.
class VideoCamera : public CameraDevice {
public:
    static std::vector<std::string> Paths();

    explicit VideoCamera(std::string path) : CameraDevice(std::move(path)) {}
    ~VideoCamera() override;

protected:
    void Open() override;
    void Close() override;
    std::optional<Pixels> Next() override;

private:
    struct Feed;
    std::shared_ptr<Feed> feed;
    std::thread thread;
};

}  // namespace Platform
