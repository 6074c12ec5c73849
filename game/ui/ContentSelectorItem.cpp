/*
 * Switches a card between its available and its locked look, by container, background material and
 * icon.
 */
#include "game/ui/ContentSelectorItem.h"

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(ContentSelectorItem)

void ContentSelectorItem::SetAvailable(const std::string& titleText, const std::string& descriptorGroup, bool newContent) {
    availableContainer->SetActive(true);
    lockedContainer->SetActive(false);
    title->text = titleText;
    // Without a group the description keeps the text it had.
    if (!descriptorGroup.empty()) description->SetLocalisedTextIDAndGroup("Name", descriptorGroup);
    background->material = newContent ? newMaterial : availableMaterial;
    newIcon->SetActive(newContent);
}

void ContentSelectorItem::SetUnavailable() {
    availableContainer->SetActive(false);
    lockedContainer->SetActive(true);
    newIcon->SetActive(false);
    // A caller that wants the rank shown has to switch it on afterwards.
    requiredRank->Owner().SetActive(false);
    background->material = unavailableMaterial;
    Button->interactable = false;
}

}  // namespace Game
