#pragma once

#include "platform/core/Maths.h"
#include "platform/scene/ComponentType.h"
#include "platform/scene/Object.h"

// Keeps a target in the picture, softly.
class SideCamera : public Platform::Component {
public:
    Platform::Ref<Platform::Object> target;
    Platform::Vector3 distance = {1.5f, 2.6f, -13};
    float pace = 3;             // the part of the way that it makes up in a second
    float left = 0, right = 0;  // how far it goes

    void OnStep() override;

    COMPONENT(SideCamera, Platform::Component, target, distance, pace, left, right)
};
