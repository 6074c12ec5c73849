#include "game/players/account/AccountLinkingCanvasElements.h"

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(AccountLinkingCanvasElements)

}  // namespace Game
