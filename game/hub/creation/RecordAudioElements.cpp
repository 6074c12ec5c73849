#include "game/hub/creation/RecordAudioElements.h"

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(RecordAudioElements)

}  // namespace Game
