/*
 * Start queues a callback and opens the camera if it is closed; Update copies new pictures into
 * one shared texture and tells the waiting callbacks once there is one. Stop, also reached when
 * Update catches a runtime error, drops both.
 */
#include "platform/devices/CameraDevice.h"

#include <stdexcept>
#include <utility>

#include "platform/core/Log.h"

namespace Platform {

void CameraDevice::Start(Started started) {
    waiting.push_back(std::move(started));
    if (!std::exchange(open, true)) Open();
}

void CameraDevice::Stop() {
    waiting.clear();
    picture = nullptr;
    if (std::exchange(open, false)) Close();
}

void CameraDevice::Update() try {
    if (!open) return;
    if (const std::optional<Pixels> next = Next()) {
        if (!picture) {
            picture = std::make_shared<Texture>(next->Width, next->Height);
            picture->Mipmaps = false;
        }
        picture->SetPixels(0, 0, *next);
    }
    if (!picture) return;
    const std::shared_ptr<Texture> shown = picture;  // whoever is told may stop the camera
    // The list is emptied before the calls, so a callback may itself call Start or Stop without
    // disturbing this loop.
    for (const Started& started : std::exchange(waiting, {})) started(shown);
} catch (const std::runtime_error& fault) {
    Log::Error("The camera " + Name + " stopped: " + fault.what());
    Stop();
}

}  // namespace Platform
