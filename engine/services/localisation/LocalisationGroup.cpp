/*
 * Stores a group's texts as one map of ids for each language, in a vector that keeps the order in
 * which languages were added; the language switch follows that order. Texts come in from a JSON
 * array or one at a time, and the first text of an id wins either way. A lookup never throws for
 * something missing but returns a marker text.
 */
#include "engine/services/localisation/LocalisationGroup.h"

#include <boost/describe/enum_to_string.hpp>
#include <nlohmann/json.hpp>

#include "engine/framework/utils/EngineUtils.h"
#include "engine/services/localisation/Localisation.h"
#include "platform/core/Log.h"

namespace Engine {

bool LocalisationGroup::ParseLanguage(std::string_view languageString, Language& lang) {
    std::string name(languageString);
    // Only the first letter is changed: "welsh" becomes "Welsh", while "WELSH" stays as it is. The
    // cast is needed because toupper is undefined for negative char values.
    if (!name.empty()) name[0] = static_cast<char>(std::toupper(static_cast<unsigned char>(name[0])));
    return EngineUtils::ParseEnum(name, lang);
}

// Null when the group lacks the language. Adding a language may move the vector's elements, so a
// pointer from here should not be kept across that.
LocalisationGroup::Texts* LocalisationGroup::TextsOf(Language language) {
    for (auto& [known, texts] : translationDatabase)
        if (known == language) return &texts;
    return nullptr;
}

LocalisationGroup::Texts& LocalisationGroup::TextsOrNew(Language language) {
    if (Texts* texts = TextsOf(language)) return *texts;
    return translationDatabase.emplace_back(language, Texts()).second;
}

const LocalisationGroup::Texts* LocalisationGroup::GetAllLocalisation(Language activeLanguage) const {
    // The cast only lets both versions share one search: TextsOf changes nothing, and the result
    // is const again.
    return const_cast<LocalisationGroup*>(this)->TextsOf(activeLanguage);
}

std::vector<Language> LocalisationGroup::Languages() const {
    std::vector<Language> languages;
    for (const auto& [language, texts] : translationDatabase) languages.push_back(language);
    return languages;
}

const std::string& LocalisationGroup::Translate(const std::string& localisedID, Language activeLanguage) const {
    // Static, because the method returns a reference that must outlive the call.
    static const std::string NO_LANGUAGE = INVALID_LANGUAGE, NO_ID = Localisation::INVALID_LOCALISATION_ID;
    const Texts* texts = GetAllLocalisation(activeLanguage);
    if (!texts) {
        Platform::Log::Warning("INVALID LAGUAGE REQUEST localisedID:" + localisedID +
                               ", language: " + boost::describe::enum_to_string(activeLanguage, "?"));
        return NO_LANGUAGE;
    }
    if (const auto found = texts->find(localisedID); found != texts->end()) return found->second;
    // Names and descriptions of content may be missing.
    if (GroupName.find("Descriptor") == std::string::npos)
        Platform::Log::Error("INVALID LOCALISATION ID localisedID:" + localisedID + ", GroupId: " + GroupName);
    return NO_ID;
}

void LocalisationGroup::AddLocalisedData(const Platform::Json& translationsArray) {
    if (!translationsArray.is_array()) throw std::runtime_error(GroupName + ": expected a list of texts");
    if (translationsArray.empty()) return;
    Language language{};
    // Languages are made from the keys of the first entry before any text is added, which fixes
    // their order and keeps a language that has no text yet. Keys such as "localisationid" name no
    // language and are skipped.
    for (const auto& [key, value] : translationsArray.front().items())
        if (ParseLanguage(key, language)) TextsOrNew(language);
    for (const Platform::Json& entry : translationsArray) {
        const std::string id = entry.value("localisationid", "");
        if (id.empty()) continue;
        // An entry {"localisationid": "a", "English": "Yes", "Welsh": null} adds "Yes" for English
        // and nothing for Welsh. A repeated id is passed over silently here, unlike in
        // AddLocalisedId.
        for (const auto& [key, value] : entry.items())
            if (ParseLanguage(key, language) && value.is_string()) TextsOrNew(language).emplace(id, value.get<std::string>());
    }
}

void LocalisationGroup::AddLocalisedId(Language language, const std::string& localisationId, const std::string& value) {
    // emplace does not overwrite: the earlier text stays and the new one is only reported.
    if (!TextsOrNew(language).emplace(localisationId, value).second) Platform::Log::Error("DUPLICATE LOCALISATION ID: " + localisationId);
}

}  // namespace Engine
