#include "sound/SoundListener.h"

#include "scene/RegisterComponent.h"
#include "sound/Sound.h"

namespace Platform {

REGISTER_COMPONENT(SoundListener)

void SoundListener::OnRunningChanged() {
    if (Running())
        Sound::Get().AddListener(*this);
    else
        Sound::Get().RemoveListener(*this);
}

}  // namespace Platform
