#pragma once

#include "engine/framework/game/AbstractGameComponent.h"

namespace Game {

// Signs in who plays whenever the web service's session is wanted and isn't there: because the first sign-in got no answer, say. What
// follows a sign-in also follows a registration.
class SessionKeeper : public Engine::AbstractGameComponent {
public:
    void OnStart() override;

    COMPONENT(SessionKeeper, AbstractGameComponent)

private:
    void SignIn();
};

}  // namespace Game
