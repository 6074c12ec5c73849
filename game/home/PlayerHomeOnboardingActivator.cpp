/*
 * Shows the onboarding until it has once been closed, and hides the home's other objects
 * meanwhile. OnStart switches the object off if the event is already recorded. Otherwise OnFrame
 * waits for the home's canvas, adds it to the objects to hide and calls TryActivate.
 */
#include "game/home/PlayerHomeOnboardingActivator.h"

#include "engine/framework/utils/OneTimeEventManager.h"
#include "game/home/PlayerHomeCanvasController.h"
#include "game/manager/GameManager.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/Scenes.h"

namespace Game {

REGISTER_COMPONENT(PlayerHomeOnboardingActivator)

void PlayerHomeOnboardingActivator::OnStart() {
    if (IsSeen()) Owner().SetActive(false);
}

// The home's canvas comes after the scene.
void PlayerHomeOnboardingActivator::OnFrame() {
    const auto* home = Platform::Scenes::Get().FindFirst<PlayerHomeCanvasElements>();
    if (!home) return;
    // Ends the search with the first find; otherwise each frame would add the canvas again.
    SetEnabled(false);
    toDeactivate.emplace_back(&home->Owner());
    TryActivate();
}

void PlayerHomeOnboardingActivator::TryActivate() {
    if (IsSeen()) return;
    ShowOthers(false);
    // Subscribed before Display, so that no closing can be missed.
    onboardingCanvas->OnClose += Platform::Bind<&PlayerHomeOnboardingActivator::HandleClose>(this);
    onboardingCanvas->Display(onboardingType, *onboardingAnchor);
}

void PlayerHomeOnboardingActivator::HandleClose() {
    ShowOthers(true);
    // Recorded at closing and not at display, so a player who leaves before that sees it again.
    GameManager::Current().OneTimeEventManager->RecordEvent(oneTimeEventId);
}

bool PlayerHomeOnboardingActivator::IsSeen() const {
    return GameManager::Current().OneTimeEventManager->HasEventBeenRecorded(oneTimeEventId);
}

void PlayerHomeOnboardingActivator::ShowOthers(bool shown) const {
    for (const auto& other : toDeactivate)
        if (other) other->SetActive(shown);
}

}  // namespace Game
