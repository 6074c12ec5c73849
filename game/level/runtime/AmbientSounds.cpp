/*
 * Shows one named child and hides another; a name for which no child is found is passed over.
 */
#include "game/level/runtime/AmbientSounds.h"

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(AmbientSounds)

void AmbientSounds::Show(const char* shown, const char* hidden) {
    if (Platform::Object* child = Owner().Child(shown)) child->SetActive(true);
    if (Platform::Object* child = Owner().Child(hidden)) child->SetActive(false);
}

}  // namespace Game
