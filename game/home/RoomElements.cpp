#include "game/home/RoomElements.h"

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(AttributeDistributionCanvasElements)
REGISTER_COMPONENT(TalentsRoomCanvasElements)
REGISTER_COMPONENT(TrophyRoomCanvasElements)
REGISTER_COMPONENT(WardrobeRoomCanvasElements)

}  // namespace Game
