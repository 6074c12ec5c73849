#include "game/home/wardrobe/WardrobeRoom.h"

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(WardrobeRoom)
REGISTER_COMPONENT(WardrobeRoomBridge)

void WardrobeRoom::HandleEnteringRoom() {
    MoveCameraTo(*wardrobeZoomPoint, Platform::Bind<&WardrobeRoom::FinishEntering>(this));
}

void WardrobeRoom::HandleExitingRoom() {
    MoveCameraTo(*roomCameraPosition, Platform::Bind<&WardrobeRoom::FinishExiting>(this));
}

}  // namespace Game
