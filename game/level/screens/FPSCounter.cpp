/*
 * Counts frames over at least half a second of unscaled time, then writes the rate and starts
 * anew.
 */
#include "game/level/screens/FPSCounter.h"

#include "platform/core/Numbers.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/Text.h"

namespace Game {

REGISTER_COMPONENT(FPSCounter)

void FPSCounter::OnFrame() {
    timer += Platform::Time::UnscaledDelta();
    ++frames;
    if (timer < REFRESH_RATE) return;
    // 31 frames in 0.51 seconds show as 60.8.
    Owner().GetBelow<Platform::Text>()->text = "FPS: " + Platform::NumberText(std::round(10 * static_cast<float>(frames) / timer) / 10);
    timer = 0;
    frames = 0;
}

}  // namespace Game
