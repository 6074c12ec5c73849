#pragma once

#include "engine/framework/game/AbstractGameComponent.h"
#include "platform/sound/SoundClip.h"

namespace Game {

// What buttons sound like, on every screen. Those with a sound of their own stay out of it.
class ClickSounds : public Engine::AbstractGameComponent {
public:
    std::shared_ptr<Platform::SoundClip> button, toggle;
    std::shared_ptr<Platform::SoundClip> back;  // of what closes, and leads back

    void OnStart() override;

    COMPONENT(ClickSounds, AbstractGameComponent, button, toggle, back)

private:
    void Play(Platform::Object& element);
};

}  // namespace Game
