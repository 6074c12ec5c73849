#pragma once

#include <boost/describe/enum.hpp>

#include "engine/ui/widgets/LocalisedText.h"
#include "engine/ui/widgets/Sway.h"
#include "platform/screen/Button.h"
#include "platform/screen/Image.h"
#include "platform/screen/LayoutGroup.h"
#include "platform/screen/ScrollView.h"

namespace Game {

// The player's rank on the map, and the satchel of rewards that opens over it.
class ExperienceRewardCanvasElements : public Platform::Component {
public:
    enum class ExtraRewardType {
        Firebugs = 0,
        Extra_Experience = 1,
        Sticker = 2,
        Colour = 3,
        HairColour = 4,
        Prompt = 5,
        ProfilingQuiz = 6,
        AnimalFeed = 7,
        Counterweight = 8,
        Cement = 9,
        Costume = 10  // where no friends can bring them
    };
    BOOST_DESCRIBE_NESTED_ENUM(ExtraRewardType, Firebugs, Extra_Experience, Sticker, Colour, HairColour, Prompt, ProfilingQuiz, AnimalFeed,
                               Counterweight, Cement, Costume)

    Platform::Ref<Platform::Object> experienceBarContainer, satchelObject, satchelImage, alphabackground, rewardItems;
    Platform::Ref<Platform::Object> extraRewardTempObject;  // the template of one reward
    Platform::Ref<Platform::Image> filledExperienceBar;
    Platform::Ref<Platform::Text> experienceBarFirebugAmount, firebugAmount, experienceAmount, playerLevel;
    Platform::Ref<Engine::LocalisedText> bonusRewardTitle;
    Platform::Ref<Platform::Button> satchelButton, claimButton, leftArrowButton, rightArrowButton;
    Platform::Ref<Platform::HorizontalGroup> extraRewardContainer;
    Platform::Ref<Platform::ScrollView> extraRewardView;
    Platform::Ref<Engine::Sway> AnimateBag;  // switched on, the satchel shakes

    void InitializeAnimation() { ShowRewards(true); }  // the satchel opens
    void ResetAnimation();                             // back to the bar

    COMPONENT(ExperienceRewardCanvasElements, Platform::Component, experienceBarContainer, satchelObject, satchelImage, alphabackground,
              rewardItems, extraRewardTempObject, filledExperienceBar, experienceBarFirebugAmount, firebugAmount, playerLevel,
              bonusRewardTitle, satchelButton, claimButton, leftArrowButton, rightArrowButton, extraRewardContainer, experienceAmount,
              extraRewardView, AnimateBag)

private:
    void ShowRewards(bool shown);
};

}  // namespace Game
