#include "game/level/telling/CitizenMaterialSwitcher.h"

#include "platform/core/Random.h"
#include "platform/render/Renderer.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(CitizenMaterialSwitcher)

void CitizenMaterialSwitcher::OnStart() {
    if (variations.empty()) return;
    Owner().Get<Platform::Renderer>()->Look = variations[Platform::Random::Get().Index(static_cast<int>(variations.size()))];
}

}  // namespace Game
