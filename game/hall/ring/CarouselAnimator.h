#pragma once

#include "engine/ui/tween/TweenedAnimation.h"
#include "platform/scene/ComponentType.h"

namespace Game {

// Turns the ring of stories.
class CarouselAnimator : public Platform::Component {
public:
    Platform::Ref<Platform::Object> carouselTransform;
    float turnDuration = 0.1f;  // seconds

    // By so many degrees from where it stands; a duration of -1 is the usual one. Takes the place of a turn under way.
    void Animate(float amount, Platform::Callback<void()> onComplete, float duration = -1);

    void OnFrame() override;

    COMPONENT(CarouselAnimator, Platform::Component, carouselTransform, turnDuration)

private:
    Engine::AnimationPointer currentAnimation;
};

}  // namespace Game
