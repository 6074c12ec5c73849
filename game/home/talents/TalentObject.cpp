/*
 * Shows either the tool or its placeholder, and takes the tool to a display position and back.
 * ActivateTalent stays true from SelectTalent until FinishTalentSelection begins the way back.
 */
#include "game/home/talents/TalentObject.h"

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(TalentObject)

void TalentObject::SetItemIsOwned(bool isOwned) {
    talentObject->SetActive(isOwned);
    placeholderObject->SetActive(!isOwned);
}

void TalentObject::SelectTalent(const Platform::Object& modelDisplayPosition) {
    ActivateTalent = true;
    TakeTo(modelDisplayPosition);
}

void TalentObject::FinishTalentSelection(Platform::Callback<void()> finishCallback) {
    ActivateTalent = false;
    TakeBack(std::move(finishCallback));
}

}  // namespace Game
