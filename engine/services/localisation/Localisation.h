#pragma once

#include <map>
#include <string>

#include "engine/services/assets/Asset.h"
#include "engine/services/localisation/LocalisationConstants.h"
#include "engine/services/localisation/LocalisationGroup.h"

namespace Engine {

// Translates the game's texts: an id in a group, in the active language. Lives as long as the program.
class Localisation {
public:
    static constexpr const char* INVALID_LOCALISATION_ID = "Invalid Localisation ID";  // what a group gives for an id that it lacks

    static Localisation& Get();

    Language ActiveLanguage = Language::Welsh;
    Language FallBackLanguage = Language::English;

    // An empty group is the main one. Never fails: what is missing gives a marker text.
    std::string GetTranslation(const std::string& localisedID, const std::string& localisationGroup = {}) const;

    void SetLanguage(Language lang) { ActiveLanguage = lang; }
    void ToggleLanguage();  // to the next language of the main group

    bool HasLocalisationGroupData() const { return !localisationGroups.empty(); }  // besides the main group

    // From a text resource, a parsed list, or one by one. A group that is not there yet is made.
    void AddLocalisedData(const std::string& filename, const std::string& localisationGroup);
    void AddLocalisedData(const char* filename, const std::string& group) { AddLocalisedData(std::string(filename), group); }
    void AddLocalisedData(const Platform::Json& data, const std::string& localisationGroup);
    void AddLocalisedData(Language lang, const std::string& localisationId, const std::string& value, const std::string& localisationGroup);
    void RemoveLocalisedData(const std::string& localisationGroup) { localisationGroups.erase(localisationGroup); }
    void Clear();  // as it was at the start

    // All texts in the active language, by group; the main group has the empty name.
    std::map<std::string, std::map<std::string, std::string>> GetAllLocalisation() const;

private:
    Localisation() = default;
    LocalisationGroup& GroupOrNew(const std::string& name);

    LocalisationGroup mainGroup{LocalisationConstants::MAIN_GROUP_ID};
    std::map<std::string, LocalisationGroup> localisationGroups;
};

// Names one text. An empty group is the main one.
struct LocalisationLookupQuery {
    LocalisationLookupQuery(std::string groupId, std::string localisationId)
        : GroupId(std::move(groupId)), LocalisationId(std::move(localisationId)) {}
    explicit LocalisationLookupQuery(std::string localisationId) : LocalisationId(std::move(localisationId)) {}

    std::string GroupId, LocalisationId;
};

// A text of content that is read often: translated once a language.
class LocalisedString {
public:
    LocalisedString() = default;
    LocalisedString(std::string localisationFile, std::string localisationID)
        : LocalisationFile(std::move(localisationFile)), LocalisationID(std::move(localisationID)) {}

    std::string LocalisationFile;  // the group
    std::string LocalisationID;

    const std::string& Value() const;
    AssetID LocalisationFileAssetID() const { return LocalisationFile; }

private:
    mutable Language cachedLanguage = Language::English;
    mutable std::string cachedTranslation;
    mutable bool isTranslationCached = false;
};

}  // namespace Engine
