#include "game/map/spire/DistrictVisitCanvasController.h"

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(DistrictVisitElements)

void DistrictVisitCanvasController::ActivateUI() {
    AddButtonListener(elements->BackButton, [this] { OnClose.Raise(); });
}

}  // namespace Game
