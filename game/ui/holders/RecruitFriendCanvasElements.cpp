/*
 * Registers RecruitFriendCanvasElements as a component and holds no other logic.
 */
#include "ui/holders/RecruitFriendCanvasElements.h"

#include "scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(RecruitFriendCanvasElements)

}  // namespace Game
