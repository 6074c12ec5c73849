/*
 * Turns one object about its y axis by a given number of degrees, as a tween made in Animate and
 * stepped in OnFrame.
 */
#include "game/hall/ring/CarouselAnimator.h"

#include <cmath>

#include "engine/ui/tween/AnimationSequence.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(CarouselAnimator)

void CarouselAnimator::Animate(float amount, Platform::Callback<void()> onComplete, float duration) {
    const float angle = std::fmod(carouselTransform->Transform.LocalEuler().y, 360.0f);
    currentAnimation = Engine::Tween::RotateAxis(carouselTransform.Get(), 1, duration < 0 ? turnDuration : duration, angle, angle + amount,
                                                 Engine::Ease::SineIn);
    currentAnimation->Play(std::move(onComplete));
}

void CarouselAnimator::OnFrame() {
    // The local copy keeps this tween alive if its completion callback calls Animate and replaces
    // currentAnimation during the update.
    if (const auto animation = currentAnimation) animation->GameUpdate(Platform::Time::Delta());
}

}  // namespace Game
