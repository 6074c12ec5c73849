#include "game/players/SessionKeeper.h"

#include "engine/services/web/WebSession.h"
#include "game/manager/GameManager.h"
#include "game/players/SignInTasks.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(SessionKeeper)

void SessionKeeper::OnStart() {
    Engine::WebSession::Get().Wanted += Platform::Bind<&SessionKeeper::SignIn>(this);
    Owner().Get<GameManager>()->UserRegistered += Platform::Bind<&SessionKeeper::SignIn>(this);
}

void SessionKeeper::SignIn() {
    if (const UserPointer player = Owner().Get<GameManager>()->User) std::make_shared<SignInTask>(player)->Execute();
}

}  // namespace Game
