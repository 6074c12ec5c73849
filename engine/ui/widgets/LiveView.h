#pragma once

#include "platform/render/Camera.h"
#include "platform/scene/ComponentType.h"

namespace Engine {

// Shows on the raw image beside it what a camera sees.
class LiveView : public Platform::Component {
public:
    Platform::Ref<Platform::Camera> source;  // for files; code calls Show
    int width = 640, height = 400;           // on the screen

    void Show(Platform::Camera& camera);

    void OnCreated() override;
    COMPONENT(LiveView, Platform::Component, source, width, height)
};

}  // namespace Engine
