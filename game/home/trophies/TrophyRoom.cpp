#include "game/home/trophies/TrophyRoom.h"

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(TrophyRoom)
REGISTER_COMPONENT(TrophyRoomBridge)

void TrophyRoom::OnStart() {
    vignetteAnimator->speed = zoomDuration / vignetteAnimation->Length;
}

void TrophyRoom::HandleEnteringRoom() {
    vignetteAnimator->SetTrigger("zoomIn");
    MoveCameraTo(*trophyCameraTweenPoint, Platform::Bind<&TrophyRoom::FinishEntering>(this));
}

void TrophyRoom::HandleExitingRoom() {
    vignetteAnimator->SetTrigger("zoomOut");
    MoveCameraTo(*roomCameraPosition, Platform::Bind<&TrophyRoom::FinishExiting>(this));
}

}  // namespace Game
