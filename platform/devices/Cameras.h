#pragma once

#include <memory>
#include <string>
#include <vector>

#include "platform/core/Event.h"
#include "platform/core/Single.h"
#include "platform/devices/CameraDevice.h"

namespace Platform {

// The cameras of this machine, and the leave to use them.
class Cameras : public Single<Cameras> {
public:
    explicit Cameras(bool devices = false);  // false: none but the test pattern
    virtual ~Cameras();

    // The answer comes with a later frame. Here nobody has to be asked: it is always yes.
    virtual void RequestPermission(Callback<void(bool)> answer);
    // As they are plugged in now. The same camera is the same object.
    virtual std::vector<std::shared_ptr<CameraDevice>> Devices();

    // Adds a camera that needs none, with a picture that moves.
    bool TestPattern = false;

private:
    bool allowed;
    std::vector<std::shared_ptr<CameraDevice>> known;
};

}  // namespace Platform
