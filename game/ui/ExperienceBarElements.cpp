/*
 * Moves one indicator over time towards a fill that the other shows at once; the profile summary
 * adds its texts and a display for the highest rank.
 */
#include "game/ui/ExperienceBarElements.h"

#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(ExperienceBarElements)
REGISTER_COMPONENT(ProfileSummaryCanvasElements)
REGISTER_COMPONENT(RankedUpCanvasElements)

void ExperienceBarElements::SetExperience(int amount, int nextLevelExp) {
    ExperienceIndicator->fillAmount = 0;
    // 30 of 120 gives 0.25. A next level that costs nothing gives a full bar instead of a division
    // by zero.
    SetExperienceIndicatorTarget(nextLevelExp > 0 ? static_cast<float>(amount) / static_cast<float>(nextLevelExp) : 1);
}

void ExperienceBarElements::SetExperienceIndicatorTarget(float fill) {
    ExperienceTrueIndicator->fillAmount = fill;
    // Starts from what is shown now, so a new target during a run doesn't make the bar jump back.
    startExpFractionThrough = ExperienceIndicator->fillAmount;
    targetFillAmount = fill;
    expIndicatorLerpTimer = 0;
}

void ExperienceBarElements::OnStep() {
    if (expIndicatorLerpTimer >= EXP_INDICATOR_LERP_DURATION) return;
    expIndicatorLerpTimer += Platform::Time::Delta();
    ExperienceIndicator->fillAmount =
        Platform::Maths::Lerp(startExpFractionThrough, targetFillAmount, expIndicatorLerpTimer / EXP_INDICATOR_LERP_DURATION);
}

void ProfileSummaryCanvasElements::SetExperience(int amount, int nextLevelExp) {
    Experience->text = std::to_string(amount) + "/" + std::to_string(nextLevelExp);
    ExperienceBarElements::SetExperience(amount, nextLevelExp);
    // 30 of 120 leaves 90 to go.
    SetNextRankUp(nextLevelExp - amount);
}

void ProfileSummaryCanvasElements::SetMaxLevel() {
    ExperienceIndicator->fillAmount = 0;
    // Has to follow the reset above, or the run would start from the old fill.
    SetExperienceIndicatorTarget(0);
    Experience->Owner().SetActive(false);
    Platform::RectTransform& level = *Level->Owner().Rect();
    level.SetAnchors({LEVEL_PARENT_PADDING, LEVEL_PARENT_PADDING}, level.AnchorMax());
    nextRankUp->SetLocalisedTextID("interface.PROFILE_SUMMARY.HIGHEST_RANK");
}

}  // namespace Game
