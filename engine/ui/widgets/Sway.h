#pragma once

#include "platform/core/Maths.h"
#include "platform/scene/ComponentType.h"

namespace Engine {

// Moves its object in a gentle way, so that a picture or a screen lives. Whatever else moves it, this only adds.
class Sway : public Platform::Component {
public:
    Platform::Vector3 way = {0, 0, 0};   // to both sides: units of the scene, or of the screen
    Platform::Vector3 turn = {0, 0, 0};  // degrees to both sides
    float swell = 0;                     // of its size: 0.05 makes it a twentieth larger and smaller
    float spin = 0;                      // degrees a second, round and round
    float seconds = 3, shift = 0;        // of a whole swing, and where it begins, as a fraction

    void OnFrame() override;
    COMPONENT(Sway, Platform::Component, way, turn, swell, spin, seconds, shift)

private:
    float swing = 0;  // -1 to 1
};

}  // namespace Engine
