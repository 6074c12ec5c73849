#pragma once

#include "platform/render/Camera.h"
#include "platform/scene/Object.h"

namespace Game {

// How the ship rolls about one axis.
struct WaveGroup {
    float offset = 0;     // seconds
    float period = 1;     // a full swing takes 2 pi times as many seconds
    float amplitude = 2;  // degrees to both sides

    float At(double time) const;
    BOOST_DESCRIBE_CLASS(WaveGroup, (), (offset, period, amplitude), (), ())
};

// On what rocks with the ship, a little later or earlier: a lantern on its hook.
class ShipRockingCompensator : public Platform::Component {
public:
    float xOffset = 0, zOffset = 0;  // seconds

    void ApplyWaves(float xWave, float zWave);
    COMPONENT(ShipRockingCompensator, Platform::Component, xOffset, zOffset)
};

// The ship lies on the waves, and the camera stays on it.
class ShipRockingEffect : public Platform::Component {
public:
    WaveGroup x, z;  // the axes
    Platform::Ref<Platform::Camera> shipCamera;
    float cameraYOffset = 0;  // above the ship's place: what the camera looks at
    std::vector<Platform::Ref<ShipRockingCompensator>> compensators;

    void OnFrame() override;
    COMPONENT(ShipRockingEffect, Platform::Component, x, z, shipCamera, cameraYOffset, compensators)
};

}  // namespace Game
