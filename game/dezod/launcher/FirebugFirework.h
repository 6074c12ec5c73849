#pragma once

#include "game/dezod/launcher/FirebugBehaviour.h"

namespace Game::Dezod {

// Hangs below a firebug, and ends its flight with a firework.
class FirebugFirework : public Platform::Component {
public:
    static constexpr const char* FIREWORK_EFFECT = "Dezod/Effects/Firework/Fireworks";

    Platform::Ref<FirebugBehaviour> firebug;

    void Light(float seconds) { duration = seconds; }
    void OnCreated() override;
    void OnStep() override;
    COMPONENT(FirebugFirework, Platform::Component)

private:
    float timer = 0, duration = 1;  // seconds
    bool exploded = false;
    std::shared_ptr<Platform::Template> loadedFirework;
};

}  // namespace Game::Dezod
