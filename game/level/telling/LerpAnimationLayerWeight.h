/*
 * Leads the weight of an animation layer evenly from its value at construction to a target; the
 * owner calls FixedUpdate and drops the object once it is Complete.
 */
#pragma once

#include "platform/animation/Animator.h"

namespace Game {

// A layer of somebody's movements that comes or goes gradually.
class LerpAnimationLayerWeight {
public:
    LerpAnimationLayerWeight(Platform::Animator& anim, int layerIndex, float target, float duration)
        : anim(&anim), layerIndex(layerIndex), start(anim.LayerWeight(layerIndex)), target(target), duration(duration) {}

    bool Complete() const { return currentTime >= duration; }
    void FixedUpdate(float dt) {
        currentTime += dt;
        // At the end the factor is exactly 1, so no remainder is left, and a duration of 0 is
        // never divided by.
        if (anim) anim->SetLayerWeight(layerIndex, Platform::Maths::Lerp(start, target, Complete() ? 1 : currentTime / duration));
    }

private:
    Platform::Ref<Platform::Animator> anim;
    int layerIndex;
    float start, target, duration, currentTime = 0;  // seconds
};

}  // namespace Game
