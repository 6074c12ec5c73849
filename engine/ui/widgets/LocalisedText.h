#pragma once

#include <string>
#include <vector>

#include "engine/services/localisation/Localisation.h"
#include "platform/core/FormatText.h"
#include "platform/screen/Text.h"

namespace Engine {

// A text of the localisation, by its id, and what is filled into it. It does not hear of a change of the language: whoever changes that
// refreshes the texts.
class LocalisedWords {
public:
    using Values = std::vector<Platform::FormatValue>;  // for {0}, {1} … of the text

    std::string localisedTextID;    // empty: what is shown stays as it is
    std::string localisationGroup;  // empty: the main group

    virtual ~LocalisedWords() = default;

    void SetLocalisedTextID(std::string id, Values values = {});
    void SetLocalisationGroup(std::string group);
    void SetLocalisedTextIDAndGroup(std::string id, std::string group, Values values = {});
    void SetFormatValues(Values values);
    void RefreshText();

private:
    virtual void ShowWords(std::string words) = 0;

    Values formatValues;
};

// A label that shows them. Canvas files set "localisedTextID".
class LocalisedText : public Platform::Text, public LocalisedWords {
public:
    void OnCreated() override;

    COMPONENT(LocalisedText, Platform::Text, localisedTextID, localisationGroup)

private:
    void ShowWords(std::string words) override { text = std::move(words); }
};

}  // namespace Engine
