#include "game/home/wardrobe/WardrobeRoom.h"

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(WardrobeRoom)
REGISTER_COMPONENT(WardrobeRoomBridge)

void WardrobeRoom::HandleEnteringRoom() {
    MoveCameraTo(*wardrobeZoomPoint, [this] { FinishEntering(); });
}

void WardrobeRoom::HandleExitingRoom() {
    MoveCameraTo(*roomCameraPosition, [this] { FinishExiting(); });
}

}  // namespace Game
