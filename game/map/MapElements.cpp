#include "game/map/MapElements.h"

#include "game/data/profile/ActivityData.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(ActionElements)
REGISTER_COMPONENT(ActionMenuCanvasElements)
REGISTER_COMPONENT(OlvaneMapDistrictButtonElements)

void OlvaneMapDistrictButtonElements::Setup(DistrictInfo& district, int /*userCurrency*/) {
    info = &district;
    districtButtonUnlocked->Owner().SetActive(district.IsUnlocked);
    districtLocked->SetActive(!district.IsUnlocked);
}

}  // namespace Game
