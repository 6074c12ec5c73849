#pragma once

#include "engine/ui/tween/AnimationSequence.h"

// Movements that several screens share.
namespace Engine::AnimationTypes {

constexpr float TOOLTIP_FADE_TIME = 1;  // seconds, each way

// A hint that comes and goes. It can be played again.
inline std::shared_ptr<AnimationSequence> GetTooltipAnimation(Platform::Object& element) {
    auto sequence = std::make_shared<AnimationSequence>(false);
    sequence->Activate(&element, true).Fade(&element, TOOLTIP_FADE_TIME, 0, 1).Fade(&element, TOOLTIP_FADE_TIME, 1, 0);
    return sequence;
}

}  // namespace Engine::AnimationTypes
