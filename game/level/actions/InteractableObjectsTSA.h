#pragma once

#include "game/level/actions/TileSpecialAction.h"

namespace Game {

class InteractableObject;

// Hands something to who stands there: once, unless they want more.
class InteractableObjectsTSA : public TileSpecialAction {
public:
    Platform::Ref<InteractableObject> interactableObject;

    void PerformAction(Platform::Object& parent) override;
    void UpdateAvailability() override;

    void OnStart() override;

    COMPONENT(InteractableObjectsTSA, TileSpecialAction, interactableObject)

private:
    bool buttonUsed = false;
};

}  // namespace Game
