#include "game/characters/FingerSpin.h"

#include <numeric>
#include <utility>

#include "platform/input/Input.h"

namespace Game {

void FingerSpin::OnFrame(float inertia) {
    if (!pointerDown) {
        Velocity *= inertia;
        return;
    }
    const float x = Platform::Input::Get().PointerPosition().x;
    recentVelocities.push_front(std::exchange(lastX, x) - x);
    if (recentVelocities.size() > VELOCITY_FRAMES) recentVelocities.pop_back();
    Velocity = AverageVelocity();
}

void FingerSpin::PointerDown() {
    pointerDown = true;
    recentVelocities.clear();
    lastX = Platform::Input::Get().PointerPosition().x;
}

void FingerSpin::PointerUp() {
    pointerDown = false;
    Velocity = AverageVelocity();
}

void FingerSpin::Stop() {
    pointerDown = false;
    recentVelocities.clear();
    Velocity = 0;
}

float FingerSpin::AverageVelocity() const {
    if (recentVelocities.empty()) return 0;
    return std::accumulate(recentVelocities.begin(), recentVelocities.end(), 0.0f) / static_cast<float>(recentVelocities.size());
}

}  // namespace Game
