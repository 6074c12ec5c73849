#pragma once

#include "platform/render/Camera.h"
#include "platform/scene/Object.h"
#include "support/TinyWorld.h"

// A tiny world that is really drawn, without a display: 160 to 90 pixels, 10 a unit, with the origin in the middle.
class DrawnWorld : public TinyWorld {
    Platform::Camera& MakeCamera() {
        settings.Display = Platform::Display::OffScreen;
        settings.Window.Size = {160, 90};
        Runtime();
        auto& made = Platform::Object::Make("camera").Add<Platform::Camera>();
        made.orthographic = true;
        made.halfHeight = 4.5f;
        made.Owner().Transform.SetLocalPosition({0, 0, -10});
        return made;
    }

protected:
    Platform::Camera& camera = MakeCamera();
};
