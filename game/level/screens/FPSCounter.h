#pragma once

#include "platform/scene/ComponentType.h"

namespace Game {

// Tells how many frames a second are drawn, in the first label below it.
class FPSCounter : public Platform::Component {
public:
    static constexpr float REFRESH_RATE = 0.5f;  // seconds

    void OnFrame() override;

    COMPONENT(FPSCounter, Platform::Component)

private:
    int frames = 0;
    float timer = 0;
};

}  // namespace Game
