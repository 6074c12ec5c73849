/*
 * Hands its lines to the level's NarrativeManager on the first contact. The last contact to end,
 * or the component ceasing to run, takes them back through LeavePlace. A place number from the
 * manager ties the lines to this spot; EVERYWHERE means that there is nothing to end.
 */
#include "game/level/telling/StoryNarrative.h"

#include "game/level/runtime/VUVManager.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(AbstractNarrative)
REGISTER_COMPONENT(StoryNarrative)

void AbstractNarrative::OnCreated() {
    if (!triggerCollider) triggerCollider = Owner().Get<Platform::BoxCollider>();
}

void StoryNarrative::OnStart() {
    ReplaceIdWithTranslation();
}

void StoryNarrative::ReplaceIdWithTranslation() {
    Translate(linearNarrative);
    Translate(idleNarrative);
}
std::vector<std::string*> StoryNarrative::Texts() {
    return TextsOf({&linearNarrative, &idleNarrative});
}

void StoryNarrative::OnTriggerEnter(Platform::Collider&) {
    ++contacts;
    if (!std::exchange(triggered, true)) QueueNarrative();
}

void StoryNarrative::OnTriggerExit(Platform::Collider&) {
    if (--contacts == 0) LeavePlace();
}

void StoryNarrative::OnRunningChanged() {
    contacts = 0;
    // LeavePlace needs the manager, so it is left out while the object goes or when there is no
    // level.
    if (!Running() && !IsGone() && VUVManager::Instance()) LeavePlace();  // what it helps with is done
}

void StoryNarrative::LeavePlace() {
    if (place == NarrativeManager::EVERYWHERE) return;
    // The answer becomes the new triggered: false lets the next contact queue the lines again.
    // Resetting place makes a second call do nothing.
    triggered = VUVManager::Instance()->NarrativeManager->EndNarrative(std::exchange(place, NarrativeManager::EVERYWHERE));
}

void StoryNarrative::QueueNarrative() {
    ReplaceIdWithTranslation();  // it may come before the start
    NarrativeManager& manager = *VUVManager::Instance()->NarrativeManager;
    if (endsWithPlace) place = manager.NewPlace();
    manager.AddNarrative(linearNarrative, place);
    if (endsWithPlace && idleNarrative.empty()) return;  // what helps everywhere goes on helping
    manager.ClearIdleNarrative();
    manager.IdleNarrative(idleNarrative);
}

}  // namespace Game
