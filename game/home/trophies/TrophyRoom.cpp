/*
 * Moves the camera into the trophy room and out again, with the vignette animation, and tells
 * listeners about it.
 */
#include "game/home/trophies/TrophyRoom.h"

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(TrophyRoom)
REGISTER_COMPONENT(CrystalElements)
REGISTER_COMPONENT(TrophyRoomBridge)

void TrophyRoom::OnStart() {
    vignetteAnimator->speed = zoomDuration / vignetteAnimation->Length;
}

void TrophyRoom::HandleEnteringRoom() {
    vignetteAnimator->SetTrigger("zoomIn");
    MoveCameraTo(*trophyCameraTweenPoint, Platform::Bind(this, [this] {
        OnEnter.Raise();
        FinishEntering();
    }));
}

void TrophyRoom::HandleExitingRoom() {
    vignetteAnimator->SetTrigger("zoomOut");
    MoveCameraTo(*roomCameraPosition, Platform::Bind<&TrophyRoom::FinishExiting>(this));
    // Raised while the camera still moves, unlike OnEnter, which waits for its arrival: listeners
    // can stop input at once.
    OnExit.Raise();
}

}  // namespace Game
