/*
 * Hands two narratives to the level's NarrativeManager when the cutscene on the same object
 * finishes. OnStart subscribes and translates them beforehand, so that they are ready by then.
 */
#include "game/level/telling/FinishedCutsceneNarrative.h"

#include "game/level/runtime/VUVManager.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/timeline/CutsceneTimeline.h"

namespace Game {

REGISTER_COMPONENT(FinishedCutsceneNarrative)

void FinishedCutsceneNarrative::OnStart() {
    Owner().Get<Platform::CutsceneTimeline>()->Finished += Platform::Bind<&FinishedCutsceneNarrative::OnCutsceneFinished>(this);
    ReplaceIdWithTranslation();
}

// Replaces the inherited way, which goes through the single strings of Texts.
// ReplaceTextWithLocalisationId still uses those.
void FinishedCutsceneNarrative::ReplaceIdWithTranslation() {
    Translate(storyNarrative);
    Translate(idleNarrative);
}
std::vector<std::string*> FinishedCutsceneNarrative::Texts() {
    return TextsOf({&storyNarrative, &idleNarrative});
}

void FinishedCutsceneNarrative::OnCutsceneFinished() {
    NarrativeManager& narrators = *VUVManager::Instance()->NarrativeManager;
    narrators.AddNarrative(storyNarrative);
    narrators.IdleNarrative(idleNarrative);
}

}  // namespace Game
