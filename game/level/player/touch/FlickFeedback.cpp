/*
 * Blends a renderer's main colour to a target and back, driven by one timer that runs from 0 to 2
 * and rests at 2.
 */
#include "game/level/player/touch/FlickFeedback.h"

#include "platform/render/Renderer.h"
#include "platform/scene/Loop.h"

using namespace Platform;

namespace Game {

FlickFeedback::FlickFeedback(Renderer& target) : target(&target), originalColor(target.Look.Own().MainColor) {}

void FlickFeedback::FlickRed() {
    Flick({0.933f, 0.082f, 0.082f, 1});
}
void FlickFeedback::FlickGreen() {
    Flick({0.149f, 0.956f, 0.227f, 1});
}
void FlickFeedback::Flick(const Color& colour) {
    if (timer < 2) return;
    timer = 0;
    targetColor = colour;
}

void FlickFeedback::Update() {
    if (timer >= 2 || !target) return;
    // Each half has its own speed: after 0.1 s the timer is 0.5. The clamp to 2 makes the last
    // blend exactly the original colour.
    timer = std::min(timer + Time::Delta() / (timer < 1 ? GLOW_DURATION : OFF_DURATION), 2.0f);
    target->Look.Own().MainColor = Maths::Lerp(originalColor, targetColor, timer < 1 ? timer : 2 - timer);
}

}  // namespace Game
