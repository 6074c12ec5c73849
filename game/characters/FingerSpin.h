#pragma once

#include <deque>

namespace Game {

// How fast a finger turns a person: the mean of its latest frames, which goes on and runs out when the finger has left.
class FingerSpin {
public:
    static constexpr int VELOCITY_FRAMES = 15;

    float Velocity = 0;  // pixels a frame to the left

    void PointerDown();
    void PointerUp();
    void Stop();
    void OnFrame(float inertia);  // what is left of the speed after a frame without a finger

private:
    float FingerX() const;
    float AverageVelocity() const;

    bool pointerDown = false;
    int finger = 0;  // the newest one when the person was touched
    float lastX = 0;
    std::deque<float> recentVelocities;  // the newest first
};

}  // namespace Game
