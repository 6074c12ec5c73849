#include "game/dezod/launcher/FirebugFirework.h"

#include "platform/resources/Resources.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game::Dezod {

REGISTER_COMPONENT(FirebugFirework)

void FirebugFirework::OnCreated() {
    loadedFirework = Resources::Get().Load<Template>(FIREWORK_EFFECT);
}

void FirebugFirework::OnStep() {
    timer += Loop::STEP;
    if (exploded || timer / duration < 1) return;
    exploded = true;
    loadedFirework->Instantiate(&Owner());
    Owner().SetParent(nullptr);
    if (firebug) firebug->SelfDestruct();
}

}  // namespace Game::Dezod
