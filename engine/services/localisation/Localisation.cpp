/*
 * Holds the main group and the named groups of texts, and looks up an id in the active language,
 * then in the fallback one. Texts from a resource, a parsed list or a single call all pass through
 * GroupOrNew, which makes a group on first use. LocalisedString sits on top and keeps its last
 * translation until the active language changes.
 */
#include "engine/services/localisation/Localisation.h"

#include <nlohmann/json.hpp>

#include "platform/core/Log.h"
#include "platform/resources/Resources.h"

namespace Engine {

using namespace LocalisationConstants;

Localisation& Localisation::Get() {
    static Localisation instance;
    return instance;
}

std::string Localisation::GetTranslation(const std::string& localisedID, const std::string& localisationGroup) const {
    const LocalisationGroup* group = &mainGroup;
    if (!localisationGroup.empty() && localisationGroup != MAIN_GROUP_ID) {
        const auto found = localisationGroups.find(localisationGroup);
        // No fallback to the main group: an id is looked up only in the group that was asked for.
        if (found == localisationGroups.end()) return NO_TRANSLATION_FOUND;
        group = &found->second;
    }
    const std::string& text = group->Translate(localisedID, ActiveLanguage);
    // Just an empty text or the stored marker "NO_TRANSLATION" leads to the fallback language. The
    // marker for an unknown id or language is returned as it is.
    return text.empty() || text == NO_TRANSLATION_IN_THIS_LANGUAGE ? group->Translate(localisedID, FallBackLanguage) : text;
}

void Localisation::ToggleLanguage() {
    const std::vector<Language> languages = mainGroup.Languages();
    const auto active = std::find(languages.begin(), languages.end(), ActiveLanguage);
    // With English, Welsh and Albanian, Welsh goes to Albanian and Albanian back to English. If
    // the main group lacks the active language, or has no texts yet, nothing changes.
    if (active != languages.end()) ActiveLanguage = active + 1 == languages.end() ? languages.front() : *(active + 1);
}

LocalisationGroup& Localisation::GroupOrNew(const std::string& name) {
    // The name serves twice, as the key and as the new group's GroupName. A group that exists is
    // left untouched.
    return name == MAIN_GROUP_ID ? mainGroup : localisationGroups.try_emplace(name, name).first->second;
}

void Localisation::AddLocalisedData(const std::string& filename, const std::string& localisationGroup) {
    const auto text = Platform::Resources::Get().ReadBytes(filename + ".json");
    // Returns before the group is made, so a missing file does not leave an empty group behind.
    if (!text) return Platform::Log::Error("There is no text resource " + filename);
    AddLocalisedData(Platform::ParseJson(*text, filename), localisationGroup);
}

void Localisation::AddLocalisedData(const Platform::Json& data, const std::string& localisationGroup) {
    GroupOrNew(localisationGroup).AddLocalisedData(data);
}

void Localisation::AddLocalisedData(Language lang, const std::string& id, const std::string& value, const std::string& group) {
    GroupOrNew(group).AddLocalisedId(lang, id, value);
}

void Localisation::Clear() {
    // GroupName is const, so the group can't be assigned a new value; it is destroyed and built
    // again in the same place.
    std::destroy_at(&mainGroup);
    std::construct_at(&mainGroup, MAIN_GROUP_ID);
    localisationGroups.clear();
    ActiveLanguage = Language::Welsh;
}

std::map<std::string, std::map<std::string, std::string>> Localisation::GetAllLocalisation() const {
    std::map<std::string, std::map<std::string, std::string>> all;
    const auto add = [&](const std::string& name, const LocalisationGroup& group) {
        // A group without the active language is left out; no fallback texts are mixed in.
        if (const auto* texts = group.GetAllLocalisation(ActiveLanguage)) all[name] = {texts->begin(), texts->end()};
    };
    add("", mainGroup);
    for (const auto& [name, group] : localisationGroups) add(name, group);
    return all;
}

const std::string& LocalisedString::Value() const {
    const Localisation& texts = Localisation::Get();
    // Markers are cached like texts, so a group should be loaded before its strings are first
    // read. The reference returned points into this cache, whose content changes with the first
    // read after a language switch.
    if (!isTranslationCached || cachedLanguage != texts.ActiveLanguage) {
        cachedLanguage = texts.ActiveLanguage;
        cachedTranslation = texts.GetTranslation(LocalisationID, LocalisationFile);
        isTranslationCached = true;
    }
    return cachedTranslation;
}

}  // namespace Engine
