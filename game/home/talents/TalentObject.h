#pragma once

#include "game/data/definitions/ContentDefines.h"
#include "game/home/ThingToLookAt.h"

namespace Game {

// A tool of the stories, on its shelf in the talents room.
class TalentObject : public ThingToLookAt {
public:
    ContentDefines::PlayerInventoryItemTypes EnhancementType{};
    Platform::Ref<Platform::Object> talentObject;       // the tool
    Platform::Ref<Platform::Object> placeholderObject;  // what stands there until the player owns one

    bool ActivateTalent = false;  // it is away from its shelf, or leaves it

    void SetItemIsOwned(bool isOwned);
    bool IsOwned() const { return talentObject->Active(); }
    void SelectTalent(const Platform::Object& modelDisplayPosition);
    void FinishTalentSelection(Platform::Callback<void()> finishCallback);

    COMPONENT(TalentObject, ThingToLookAt, EnhancementType, talentObject, placeholderObject)
};

}  // namespace Game
