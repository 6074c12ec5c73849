#include "game/level/telling/StoryNarrative.h"

#include "game/level/runtime/VUVManager.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(StoryNarrative)

void StoryNarrative::OnStart() {
    Translate();
}

void StoryNarrative::Translate() {
    if (std::exchange(translated, true)) return;
    for (Narrative* lines : {&linearNarrative, &idleNarrative})
        for (NarrativeData& line : *lines) line.Translate();
}

void StoryNarrative::OnTriggerEnter(Platform::Collider&) {
    if (!std::exchange(triggered, true)) QueueNarrative();
}

void StoryNarrative::QueueNarrative() {
    Translate();
    NarrativeManager& manager = *VUVManager::Instance()->NarrativeManager;
    manager.AddNarrative(linearNarrative);
    manager.ClearIdleNarrative();
    manager.IdleNarrative(idleNarrative);
}

}  // namespace Game
