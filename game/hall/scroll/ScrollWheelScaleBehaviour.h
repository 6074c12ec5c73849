#pragma once

#include <vector>

#include "platform/core/Maths.h"
#include "platform/scene/ComponentType.h"

namespace Game {

// Shows how far a story has been read: paper goes from one roll to the other, and lies a little askew between a thick and a thin one.
class ScrollWheelScaleBehaviour : public Platform::Component {
public:
    Platform::Ref<Platform::Object> leftScrollWheel, rightScrollWheel;  // they end with each other's size
    std::vector<Platform::Ref<Platform::Object>> parchmentTransforms;
    float minAngle = -4, maxAngle = 4;  // degrees
    Platform::Ref<Platform::Object> gradientContainer;
    float gradientPushDistance = 0;

    void ScaleScrolls(float coefficient);  // 0 to 1

    void OnCreated() override;

    COMPONENT(ScrollWheelScaleBehaviour, Platform::Component, leftScrollWheel, rightScrollWheel, parchmentTransforms, minAngle, maxAngle,
              gradientContainer, gradientPushDistance)

private:
    Platform::Vector3 initialScaleLeft = {1, 1, 1}, initialScaleRight = {1, 1, 1};
    Platform::Vector3 initialGradientPosition = {0, 0, 0}, destGradientPosition = {0, 0, 0};
};

}  // namespace Game
