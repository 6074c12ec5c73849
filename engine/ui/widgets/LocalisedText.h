#pragma once

#include <string>
#include <vector>

#include "engine/services/localisation/Localisation.h"
#include "platform/core/FormatText.h"
#include "platform/screen/Text.h"

namespace Engine {

// A label that shows a text of the localisation, by its id. Canvas files set "localisedTextID". It does not hear of a change of the
// language: whoever changes that refreshes the labels.
class LocalisedText : public Platform::Text {
public:
    using Values = std::vector<Platform::FormatValue>;  // for {0}, {1} … of the text

    std::string localisedTextID;    // empty: the label keeps the text that it has
    std::string localisationGroup;  // empty: the main group

    void SetLocalisedTextID(std::string id, Values values = {});
    void SetLocalisationGroup(std::string group);
    void SetLocalisedTextIDAndGroup(std::string id, std::string group, Values values = {});
    void SetFormatValues(Values values);
    void Localise(const LocalisationLookupQuery& query) { SetLocalisedTextIDAndGroup(query.LocalisationId, query.GroupId); }
    void RefreshText();

    void OnCreated() override;

    COMPONENT(LocalisedText, Platform::Text, localisedTextID, localisationGroup)

private:
    Values formatValues;
};

}  // namespace Engine
