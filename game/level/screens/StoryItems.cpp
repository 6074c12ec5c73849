#include "game/level/screens/StoryItems.h"

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(VuvModuleStars)
REGISTER_COMPONENT(VuvModuleItemElements)
REGISTER_COMPONENT(VuvChapterItemIconElements)
REGISTER_COMPONENT(VuvChapterItemElements)

void VuvModuleStars::SetStars(bool starLeftOn, bool starTopOn, bool starRightOn) {
    starLeft->Sprite = starLeftOn ? starOn : starOff;
    starTop->Sprite = starTopOn ? starOn : starOff;
    starRight->Sprite = starRightOn ? starOn : starOff;
    if (starLeftOn) banner->material = completedMaterial;
}

void VuvChapterItemElements::SetStars(bool starLeftOn, bool starMiddleOn, bool starRightOn) {
    starLeft->Sprite = starLeftOn ? starOn : starOff;
    starMiddle->Sprite = starMiddleOn ? starOn : starOff;
    starRight->Sprite = starRightOn ? starOn : starOff;
}

}  // namespace Game
