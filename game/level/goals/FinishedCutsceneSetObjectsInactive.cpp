/*
 * Switches off the listed objects when the cutscene's transition out is complete. Empty entries
 * are skipped, and the others stay inactive as far as this component goes.
 */
#include "game/level/goals/FinishedCutsceneSetObjectsInactive.h"

#include "game/level/telling/CutsceneTrigger.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(FinishedCutsceneSetObjectsInactive)

void FinishedCutsceneSetObjectsInactive::OnStart() {
    Owner().Get<CutsceneTrigger>()->CutsceneTransitionOutComplete += Platform::Bind(this, [this] {
        for (const auto& object : gameObjects)
            if (object) object->SetActive(false);
    });
}

}  // namespace Game
