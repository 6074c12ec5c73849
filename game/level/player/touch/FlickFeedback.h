#pragma once

#include "platform/core/Maths.h"
#include "platform/core/Ref.h"

namespace Platform {
class Renderer;
}

namespace Game {

// Lets a thing flash red or green for a moment. Whoever owns it calls Update in every frame.
class FlickFeedback {
public:
    static constexpr float GLOW_DURATION = 0.2f, OFF_DURATION = 0.5f;  // seconds

    explicit FlickFeedback(Platform::Renderer& target);

    void FlickRed();
    void FlickGreen();
    void Update();

private:
    void Flick(const Platform::Color& colour);

    Platform::Ref<Platform::Renderer> target;
    Platform::Color originalColor, targetColor;
    float timer = 2;  // up to 1 it lights up, up to 2 it goes out
};

}  // namespace Game
