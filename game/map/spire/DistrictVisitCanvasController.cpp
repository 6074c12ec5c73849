#include "game/map/spire/DistrictVisitCanvasController.h"

#include "game/manager/WaysOut.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(DistrictVisitElements)

void DistrictVisitCanvasController::ActivateUI() {
    AddButtonListener(elements->BackButton, [this] { WaysOut::ToOlvane(gameManager); });
}

}  // namespace Game
