/*
 * Registers the component with the mixer as a listener while it runs, and removes it when it
 * stops.
 */
#include "platform/sound/SoundListener.h"

#include "platform/scene/RegisterComponent.h"
#include "platform/sound/Sound.h"

namespace Platform {

REGISTER_COMPONENT(SoundListener)

void SoundListener::OnRunningChanged() {
    if (Running())
        Sound::Get().AddListener(*this);
    else
        Sound::Get().RemoveListener(*this);
}

}  // namespace Platform
