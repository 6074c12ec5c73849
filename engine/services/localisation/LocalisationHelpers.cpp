/*
 * Connects the store of texts with the rest of the game. It fills Localisation from the SQLite
 * table, builds and resolves the "locId_" ids that stand inside stored texts, and finds the sound
 * clip of the active language. The table COLUMNS ties each language to its database column and its
 * server code, and both the loading and the server code rely on it. Texts must be loaded before
 * ids are resolved, or the lookups give markers.
 */
#include "engine/services/localisation/LocalisationHelpers.h"

#include <array>
#include <boost/describe/enum_to_string.hpp>
#include <cstring>
#include <set>

#include "engine/framework/utils/ActionExtensions.h"
#include "engine/services/localisation/Localisation.h"
#include "engine/services/localisation/LocalisationDatabase.h"
#include "platform/core/Files.h"
#include "platform/core/Log.h"
#include "platform/database/SqliteService.h"
#include "platform/resources/Resources.h"
#include "platform/sound/SoundClip.h"

namespace Engine::LocalisationHelpers {

using namespace LocalisationConstants;

namespace {

using LocalisationDatabase::Field;

// A language without an entry here would get no texts from the database and an empty server code.
struct Column {
    Language In;
    Field Of;
    const char* ServerCode;
};
// In the order in which a row's texts are added, which is that of the language switch.
constexpr std::array COLUMNS = {Column{Language::English, Field::English, "en"}, Column{Language::Welsh, Field::Welsh, "cy"},
                                Column{Language::Albanian, Field::Albanian, "sq"}, Column{Language::Serbian, Field::Serbian, "sr"},
                                Column{Language::BrazilianPortuguese, Field::BrazilianPortuguese, "pt"}};

// Every id text resolved so far, kept for the whole run, just to warn of repeats.
std::set<std::string> requestedTranlations;
std::string localisationLogText;

}  // namespace

std::string LanguageName() {
    // The enumerator's own name, such as "Welsh". It is also a folder name in the audio paths, so
    // renaming an enumerator means renaming folders.
    return boost::describe::enum_to_string(Localisation::Get().ActiveLanguage, "");
}

void LocaliseContentItemsFromSQLite(const std::function<void()>& onLoadComplete) {
    using namespace LocalisationDatabase;
    std::vector<std::string> columns = {GetFieldName(Field::LocalisationId), GetFieldName(Field::GroupId)};
    // The id and the group come first, so the text of COLUMNS[i] stands at i + 2 in a row: Welsh,
    // with i = 1, is row[3].
    for (const Column& column : COLUMNS) columns.push_back(GetFieldName(column.Of));
    constexpr const char* TEXTS = "WorldDefinition.s3db";
    // Where there is no room for a copy there may be an older one, without the texts that an update has brought.
    const std::filesystem::path shipped = Platform::Resources::Get().FindFile(TEXTS);
    // The shipped file comes first; the copy in the data folder is used only when none is found.
    const Platform::SqliteService database(shipped.empty() ? Platform::Files::Get().DataFolder / TEXTS : shipped);
    for (const auto& row : database.Select(WORLD_DEFINITION_TABLE, columns))
        for (std::size_t i = 0; i < COLUMNS.size(); ++i) Localisation::Get().AddLocalisedData(COLUMNS[i].In, row[0], row[i + 2], row[1]);
    // Runs within this call, after the last row has been added.
    ActionExtensions::SafeInvoke(onLoadComplete);
}

std::string GetServerLanguageCode() {
    for (const Column& column : COLUMNS)
        if (column.In == Localisation::Get().ActiveLanguage) return column.ServerCode;
    return "";
}

std::string GetIdString(int idNum, const std::string& behaviourName) {
    // 7 becomes 10007 and then "0007", which gives "locId_NarrativeText_0007" for "NarrativeText".
    // This holds for numbers from 0 to 9999.
    const std::string digits = std::to_string(idNum + MAX_CATEGORY_ID_NUM).substr(1);  // without the first one the zeros stay
    return LOCALISATION_ID_PREFIX + behaviourName + "_" + digits;
}

bool CheckTextIsLocalisationId(const std::string& text) {
    // Finds the prefix anywhere in the text, whereas GetTranslatedAudioClip wants it at the start.
    return text.find(LOCALISATION_ID_PREFIX) != std::string::npos;
}

std::string GetTranslationFromStoredText(const std::string& data) {
    if (!CheckTextIsLocalisationId(data)) return data;
    // A repeated request is only reported; it is translated all the same.
    if (!requestedTranlations.insert(data).second) Platform::Log::Warning("DUPLICATE LOCALISATION REQUEST: " + data);
    // "locId_NarrativeText_0007,group" splits into the id and "group"; a second comma would end
    // the group's name. Without a comma both positions are held at the text's end, so the group is
    // empty, which means the main one.
    const std::size_t comma = std::min(data.find(','), data.size());
    const std::string group = data.substr(std::min(comma + 1, data.size()));
    return Localisation::Get().GetTranslation(data.substr(0, comma), group.substr(0, group.find(',')));
}

std::shared_ptr<Platform::SoundClip> GetTranslatedAudioClip(const std::string& text, std::shared_ptr<Platform::SoundClip> clip) {
    const std::size_t comma = text.find(',');
    // Text that isn't an id with a group keeps the clip that was passed in, which may be null.
    if (!text.starts_with(LOCALISATION_ID_PREFIX) || comma == std::string::npos) return clip;
    const std::size_t name = std::strlen(LOCALISATION_ID_PREFIX);
    std::string folder = NARRATIVE_AUDIO_PATH;
    // For "locId_NarrativeText_0007,HUB/Intro" this gives "Audio/Narrative/HUB". Without a slash
    // the length becomes huge and append stops at the text's end, so the whole rest is taken.
    folder.append("/").append(text, comma + 1, text.find('/', comma) - comma - 1);
    auto translated = Platform::Resources::Get().Load<Platform::SoundClip>(
        GetLocalisedAudioPath(folder, clip ? std::string(clip->Name()) : text.substr(name, comma - name)));
    return translated ? translated : clip;
}

std::string GetLocalisedAudioPath(std::string folderPath, const std::string& filename) {
    // A single final slash is removed, so "a/b" and "a/b/" lead to the same path.
    if (folderPath.ends_with('/')) folderPath.pop_back();
    return folderPath + "/" + LanguageName() + "/" + filename;
}

void WriteToLocalisationLogFile(const std::string& message) {
    // Gathered in memory only, until SaveLocalisationLog writes it out. A message already found in
    // the log's text is not added again.
    if (localisationLogText.find(message) == std::string::npos) localisationLogText += message + "\n";
}

void SaveLocalisationLog() {
    Platform::Files::Write(LOCALISATION_LOG_PATH, localisationLogText + "\n");
}

}  // namespace Engine::LocalisationHelpers
