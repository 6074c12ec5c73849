/*
 * Keeps one object for each camera name and updates them all in the arrivals phase of the loop.
 * Devices lists what is plugged in at the time of the call, hands out the objects it already knows
 * and makes the missing ones. An object stays known after its device has gone, so it is found
 * again when that name returns.
 */
#include "platform/devices/Cameras.h"

#include <algorithm>

#include "platform/core/MainThread.h"
#include "platform/devices/TestCamera.h"
#include "platform/devices/VideoCamera.h"
#include "platform/scene/Loop.h"

namespace Platform {

Cameras::Cameras(bool allowed) : allowed(allowed) {
    Loop::Get().At(Phase::Arrivals, [this] {
        // Walks over a copy, so that a call of Devices during an update can grow the list without
        // breaking this loop.
        for (const auto& camera : std::vector(known)) camera->Update();
    });
}

Cameras::~Cameras() {
    for (const auto& camera : known) camera->Stop();
}

void Cameras::RequestPermission(Callback<void(bool)> answer) {
    MainThread::Get().Post([answer = std::move(answer)] { answer(true); });
}

std::vector<std::shared_ptr<CameraDevice>> Cameras::Devices() {
    std::vector<std::shared_ptr<CameraDevice>> devices;
    const auto add = [&](const std::string& name, const auto& make) {
        const auto same = std::find_if(known.begin(), known.end(), [&](const auto& camera) { return camera->Name == name; });
        devices.push_back(same == known.end() ? known.emplace_back(make()) : *same);
    };
    if (allowed)
        for (const std::string& path : VideoCamera::Paths()) add(path, [&] { return std::make_shared<VideoCamera>(path); });
    if (TestPattern) add("Test pattern", [] { return std::make_shared<TestCamera>("Test pattern"); });
    return devices;
}

}  // namespace Platform
