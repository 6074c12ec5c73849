/*
 * Looks up the words for an id and group, fills in the values and hands the result to ShowWords,
 * which each kind of label defines for itself. The setters all end in RefreshText, so a change
 * shows at once.
 */
#include "engine/ui/widgets/LocalisedText.h"

#include "platform/scene/RegisterComponent.h"

namespace Engine {

REGISTER_COMPONENT(LocalisedText)

void LocalisedText::OnCreated() {
    Platform::Text::OnCreated();
    RefreshText();
}

void LocalisedWords::SetLocalisedTextID(std::string id, Values values) {
    localisedTextID = std::move(id);
    SetFormatValues(std::move(values));
}

void LocalisedWords::SetLocalisationGroup(std::string group) {
    localisationGroup = std::move(group);
    RefreshText();
}

void LocalisedWords::SetLocalisedTextIDAndGroup(std::string id, std::string group, Values values) {
    // Set directly, without a refresh, so that the new id is not preceded by a lookup of the old
    // one in the new group.
    localisationGroup = std::move(group);
    SetLocalisedTextID(std::move(id), std::move(values));
}

void LocalisedWords::SetFormatValues(Values values) {
    formatValues = std::move(values);
    RefreshText();
}

void LocalisedWords::RefreshText() {
    if (localisedTextID.empty()) return;
    const std::string words = Localisation::Get().GetTranslation(localisedTextID, localisationGroup);
    ShowWords(formatValues.empty() ? words : Platform::FormatText(words, formatValues));
}

}  // namespace Engine
