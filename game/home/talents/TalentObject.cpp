#include "game/home/talents/TalentObject.h"

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(TalentObject)

void TalentObject::SetItemIsOwned(bool isOwned) {
    talentObject->SetActive(isOwned);
    placeholderObject->SetActive(!isOwned);
}

}  // namespace Game
