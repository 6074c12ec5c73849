#include "game/players/account/RecruitFriendCanvasElements.h"

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(RecruitFriendCanvasElements)

}  // namespace Game
