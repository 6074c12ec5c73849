/*
 * Switches a card between two states, available and unreleased, on top of the general selector
 * item. SetAvailable or SetUnreleased comes first, as it decides through showStars whether
 * SetStars has any effect.
 */
#include "game/unopened/VuvContentSelectorItem.h"

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(VuvContentSelectorItem)

void VuvContentSelectorItem::SetAvailable(const std::string& titleText, bool newContent) {
    ContentSelectorItem::SetAvailable(titleText, "", newContent);
    showStars = true;
    unreleasedContainer->SetActive(false);
}

void VuvContentSelectorItem::SetDifficulty(VuvDifficulty difficulty) {
    switch (difficulty) {
        case VuvDifficulty::Easy: background->material = easyMaterial; break;
        case VuvDifficulty::Normal: background->material = normalMaterial; break;
        case VuvDifficulty::Hard: background->material = hardMaterial; break;
    }
}

void VuvContentSelectorItem::SetStars(const std::vector<bool>& starsAchieved) {
    if (!showStars) return;
    starContainer->SetActive(true);
    // More flags than star images make at() throw std::out_of_range; with fewer, the remaining
    // images keep their sprites.
    for (std::size_t i = 0; i < starsAchieved.size(); ++i) stars.at(i)->Sprite = starsAchieved[i] ? starOn : starOff;
}

void VuvContentSelectorItem::SetUnreleased(Platform::DateTime releaseDate) {
    requiredRank->Owner().SetActive(false);
    starContainer->SetActive(false);
    newIcon->SetActive(false);
    unreleasedContainer->SetActive(true);
    // The day is not padded, the month is: 7 March 2024 becomes 7/03/2024.
    dateReleased->SetFormatValues(
        {Platform::FormatText("{0}/{1:D2}/{2:D4}", {releaseDate.Day(), releaseDate.Month(), releaseDate.Year()})});
    // A later SetDifficulty would replace this material.
    background->material = unavailableMaterial;
    Button->interactable = false;
    showStars = false;
}

}  // namespace Game
