#include "engine/ui/widgets/LocalisedText.h"

#include "platform/scene/RegisterComponent.h"

namespace Engine {

REGISTER_COMPONENT(LocalisedText)

void LocalisedText::OnCreated() {
    Platform::Text::OnCreated();
    RefreshText();
}

void LocalisedText::SetLocalisedTextID(std::string id, Values values) {
    localisedTextID = std::move(id);
    SetFormatValues(std::move(values));
}

void LocalisedText::SetLocalisationGroup(std::string group) {
    localisationGroup = std::move(group);
    RefreshText();
}

void LocalisedText::SetLocalisedTextIDAndGroup(std::string id, std::string group, Values values) {
    localisationGroup = std::move(group);
    SetLocalisedTextID(std::move(id), std::move(values));
}

void LocalisedText::SetFormatValues(Values values) {
    formatValues = std::move(values);
    RefreshText();
}

void LocalisedText::RefreshText() {
    if (localisedTextID.empty()) return;
    text = Localisation::Get().GetTranslation(localisedTextID, localisationGroup);
    if (!formatValues.empty()) text = Platform::FormatText(text, formatValues);
}

}  // namespace Engine
