#include "game/hud/ExperienceRewardCanvasElements.h"

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(ExperienceRewardCanvasElements)

void ExperienceRewardCanvasElements::ResetAnimation() {
    satchelButton->Clicked.Clear();
    rewardItems->SetActive(false);
    ShowRewards(false);
}

void ExperienceRewardCanvasElements::ShowRewards(bool shown) {
    experienceBarContainer->SetActive(!shown);
    for (Platform::Object* part : {alphabackground.Get(), satchelObject.Get(), &satchelButton->Owner()}) part->SetActive(shown);
    for (Platform::Object* part : {satchelImage.Get(), &leftArrowButton->Owner(), &rightArrowButton->Owner()}) part->SetActive(false);
}

}  // namespace Game
