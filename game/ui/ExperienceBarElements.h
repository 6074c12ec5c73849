/*
 * A bar made of two images, one set to the target at once and one that catches up in OnStep, with
 * a number for the level. Setting a target restarts the run; until the first, and after each has
 * been reached, stepping changes nothing. The two canvases build on it, one with texts about the
 * experience, the other with the parts of a celebration.
 */
#pragma once

#include "engine/ui/widgets/LiveView.h"
#include "engine/ui/widgets/LocalisedText.h"
#include "platform/scene/RectTransform.h"
#include "platform/scene/SceneFile.h"
#include "platform/screen/Button.h"
#include "platform/screen/Image.h"
#include "platform/screen/OpacityGroup.h"
#include "platform/sound/SoundClip.h"

namespace Game {

// A bar that shows at once how far the player has come, and fills up to there.
class ExperienceBarElements : public Platform::Component {
public:
    static constexpr float EXP_INDICATOR_LERP_DURATION = 2;  // seconds

    Platform::Ref<Platform::Text> Level;
    // ExperienceIndicator moves over time, ExperienceTrueIndicator is set at once.
    Platform::Ref<Platform::Image> ExperienceIndicator, ExperienceTrueIndicator;

    void SetLevel(int level) { Level->text = std::to_string(level); }
    // Begins from an empty bar, whereas SetExperienceIndicatorTarget goes on from the present
    // fill.
    virtual void SetExperience(int amount, int nextLevelExp);
    void SetExperienceIndicatorTarget(float fill);

    void OnStep() override;

    COMPONENT(ExperienceBarElements, Platform::Component, Level, ExperienceIndicator, ExperienceTrueIndicator)

private:
    // Begins at the full duration, which OnStep takes as finished, so nothing moves before a
    // target is set.
    float expIndicatorLerpTimer = EXP_INDICATOR_LERP_DURATION;
    float startExpFractionThrough = 0, targetFillAmount = 0;
};

// In the wardrobe.
class ProfileSummaryCanvasElements : public ExperienceBarElements {
public:
    static constexpr float LEVEL_PARENT_PADDING = 0.2f;

    Platform::Ref<Platform::Button> CharacterCustomizeButton;
    Platform::Ref<Platform::Text> Experience, userName;
    Platform::Ref<Engine::LocalisedText> nextRankUp;

    void SetExperience(int amount, int nextLevelExp) override;
    void SetNextRankUp(int expToNextLevel) { nextRankUp->SetFormatValues({std::to_string(expToNextLevel)}); }
    // For the highest rank, instead of SetExperience: empties the bar and hides the experience
    // count.
    void SetMaxLevel();

    COMPONENT(ProfileSummaryCanvasElements, ExperienceBarElements, CharacterCustomizeButton, Experience, userName, nextRankUp)
};

// A new rank is celebrated.
class RankedUpCanvasElements : public ExperienceBarElements {
public:
    Platform::Ref<Platform::Text> RankTitle;
    Platform::Ref<Platform::OpacityGroup> levelIndicator, textContainer, rankTitleContainer;
    std::shared_ptr<Platform::SoundClip> celebrationMusic;
    std::shared_ptr<Platform::Template> confettiEffectPrefab;  // a stage with its camera
    Platform::Ref<Engine::LiveView> Confetti;                  // shows it
    COMPONENT(RankedUpCanvasElements, ExperienceBarElements, Confetti, RankTitle, levelIndicator, textContainer, rankTitleContainer,
              celebrationMusic, confettiEffectPrefab)
};

}  // namespace Game
