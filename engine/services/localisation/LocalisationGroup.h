#pragma once

#include <string>
#include <string_view>
#include <unordered_map>
#include <utility>
#include <vector>

#include "engine/services/localisation/Language.h"
#include "platform/core/Json.h"

namespace Engine {

// The texts of one group, by language and id. The first text of an id stays.
class LocalisationGroup {
public:
    static constexpr const char* INVALID_LANGUAGE = "Invalid Language request";
    using Texts = std::unordered_map<std::string, std::string>;

    explicit LocalisationGroup(std::string groupName) : GroupName(std::move(groupName)) {}

    const std::string GroupName;

    // The text, or a marker for a language or an id that isn't there: they are shown as they are.
    const std::string& Translate(const std::string& localisedID, Language activeLanguage) const;

    // An array of {"localisationid": id, "English": text, …}; the languages are those that its first object names.
    void AddLocalisedData(const Platform::Json& translationsArray);
    void AddLocalisedId(Language language, const std::string& localisationId, const std::string& value);
    const Texts* GetAllLocalisation(Language activeLanguage) const;

    std::vector<Language> Languages() const;  // in the order in which they were first added
    int LanguageCount() const { return static_cast<int>(translationDatabase.size()); }

    // "english" and "English" name the language.
    static bool ParseLanguage(std::string_view languageString, Language& lang);

private:
    Texts* TextsOf(Language language);
    Texts& TextsOrNew(Language language);

    std::vector<std::pair<Language, Texts>> translationDatabase;
};

}  // namespace Engine
