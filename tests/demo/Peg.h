#pragma once

#include "platform/physics2d/Collision2D.h"
#include "platform/scene/ComponentType.h"
#include "platform/scene/Object.h"
#include "platform/sound/SoundClip.h"

// Swells and rings when the ball hits it.
class Peg : public Platform::Component {
public:
    Platform::Ref<Platform::Object> look;
    std::shared_ptr<Platform::SoundClip> sound;

    void OnCollisionEnter2D(const Platform::Collision2D&) override;
    void OnFrame() override;

    COMPONENT(Peg, Platform::Component, look, sound)

private:
    float swelling = 0;  // 1 at the hit
};
