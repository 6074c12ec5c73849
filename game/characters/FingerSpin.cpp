#include "game/characters/FingerSpin.h"

#include <algorithm>
#include <numeric>
#include <utility>

#include "platform/input/Input.h"

namespace Game {

void FingerSpin::OnFrame(float inertia) {
    if (!pointerDown) {
        Velocity *= inertia;
        return;
    }
    const float x = FingerX();
    recentVelocities.push_front(std::exchange(lastX, x) - x);
    if (recentVelocities.size() > VELOCITY_FRAMES) recentVelocities.pop_back();
    Velocity = AverageVelocity();
}

void FingerSpin::PointerDown() {
    pointerDown = true;
    recentVelocities.clear();
    const auto& touches = Platform::Input::Get().Touches();
    finger = touches.empty() ? Platform::Touch::NO_FINGER : touches.back().Finger;
    lastX = FingerX();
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

// Another finger may choose something meanwhile.
float FingerSpin::FingerX() const {
    const Platform::Input& input = Platform::Input::Get();
    const auto holding = std::ranges::find(input.Touches(), finger, &Platform::Touch::Finger);
    if (holding != input.Touches().end()) return holding->Position.x;
    return finger == Platform::Touch::NO_FINGER ? input.PointerPosition().x : lastX;
}

float FingerSpin::AverageVelocity() const {
    if (recentVelocities.empty()) return 0;
    return std::accumulate(recentVelocities.begin(), recentVelocities.end(), 0.0f) / static_cast<float>(recentVelocities.size());
}

}  // namespace Game
