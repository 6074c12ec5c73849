/*
 * Turns one coefficient into the look of a partly read scroll: the rolls trade sizes, the
 * parchment tilts and the gradient slides along x. OnCreated captures the start values once, and
 * each later call interpolates from them and not from the present pose. So calls don't add up, and
 * the coefficient may go back as well as forth.
 */
#include "game/hall/scroll/ScrollWheelScaleBehaviour.h"

#include "platform/scene/Object.h"
#include "platform/scene/RegisterComponent.h"

using Platform::Maths::Lerp;

namespace Game {

REGISTER_COMPONENT(ScrollWheelScaleBehaviour)

void ScrollWheelScaleBehaviour::OnCreated() {
    initialScaleLeft = leftScrollWheel->Transform.LocalScale();
    initialScaleRight = rightScrollWheel->Transform.LocalScale();
    initialGradientPosition = gradientContainer->Transform.LocalPosition();
    destGradientPosition = initialGradientPosition + Platform::Vector3(gradientPushDistance, 0, 0);
}

void ScrollWheelScaleBehaviour::ScaleScrolls(float coefficient) {
    leftScrollWheel->Transform.SetLocalScale(Lerp(initialScaleLeft, initialScaleRight, coefficient));
    rightScrollWheel->Transform.SetLocalScale(Lerp(initialScaleRight, initialScaleLeft, coefficient));
    for (const auto& parchment : parchmentTransforms) {
        const Platform::Vector3 angles = parchment->Transform.LocalEuler();
        // Only y is replaced. With the default angles, 0 gives -4 degrees, 0.5 gives 0 and 1 gives
        // 4.
        parchment->Transform.SetLocalEuler({angles.x, Lerp(minAngle, maxAngle, coefficient), angles.z});
    }
    gradientContainer->Transform.SetLocalPosition(Lerp(initialGradientPosition, destGradientPosition, coefficient));
}

}  // namespace Game
