#include "game/players/AuthorizationCanvasController.h"

#include "platform/scene/Object.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(AuthorizationCanvasElements)

void AuthorizationCanvasController::HandleContactingServerOver() {
    elements->Owner().Find("Backdrop")->SetActive(false);
    HandleContactingServer();
}

}  // namespace Game
