#include "game/level/actions/InteractableObjectsTSA.h"

#include "game/level/fixtures/gifts/InteractableObject.h"
#include "game/level/player/PlayerController.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(InteractableObjectsTSA)

void InteractableObjectsTSA::OnStart() {
    TileSpecialAction::OnStart();
    TSAType = SpecialActions::InteractableObject;
    if (interactableObject) CreateContextSensitiveButton(interactableObject->Owner(), "LadderBubble");
}

void InteractableObjectsTSA::UpdateAvailability() {
    buttonInUse = buttonUsed && !(interactableObject && interactableObject->WantsMore());
}

void InteractableObjectsTSA::PerformAction(Platform::Object&) {
    Player->Interact(interactableObject);
    buttonUsed = true;
}

}  // namespace Game
