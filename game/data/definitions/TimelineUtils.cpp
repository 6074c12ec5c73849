/*
 * Reads and writes the page division of the stories, one JSON file for each language. Reading goes
 * through the described fields of the records, while writing builds the JSON by hand in TextOf.
 * The authors' tools take the text before a change, save, and pass both texts to CheckSavedData,
 * which reads the file again and logs the comparison.
 */
#include "game/data/definitions/TimelineUtils.h"

#include <boost/describe/enum_to_string.hpp>
#include <nlohmann/json.hpp>

#include "game/data/definitions/ContentJson.h"
#include "platform/core/Files.h"
#include "platform/core/Log.h"
#include "platform/resources/Resources.h"

namespace Game::TimelineUtils {

using namespace BibleStoryData;

namespace {

std::filesystem::path FileOf(Engine::Language language) {
    return Platform::Resources::Get().FindFile(GetPagingDataPath(language) + BIBLE_STORY_PAGING_DATA_FILE_EXTENTION);
}

// As short as it was written, not as a float stands in memory.
double Seconds(float time) {
    // Widened directly, 0.1f would be written as 0.10000000149011612; by way of its short text it
    // becomes 0.1.
    return std::stod(Platform::NumberText(time));
}

// The keys must match the described field names, by which the file is read back. A new field in
// these records has to be added here too, or saving drops it.
Platform::Json ToJson(const StoryData& story) {
    Platform::Json sections = Platform::Json::array();
    for (const SectionData& section : story.Sections) {
        Platform::Json pages = Platform::Json::array();
        for (const PageData& page : section.Pages)
            pages.push_back({{"PageText", page.PageText},
                             {"AudioStartTime", Seconds(page.AudioStartTime)},
                             {"AudioEndTime", Seconds(page.AudioEndTime)}});
        sections.push_back({{"SectionName", section.SectionName}, {"Pages", pages}});
    }
    return {{"StoryName", story.StoryName}, {"Sections", sections}};
}

}  // namespace

std::string GetPagingDataPath(Engine::Language language) {
    return BIBLE_STORY_PAGING_DATA_BASE_PATH + BIBLE_STORY_PAGING_FILENAME + boost::describe::enum_to_string(language, "");
}

StoryPagingData GetPagingData(Engine::Language language) {
    StoryPagingData data;
    // As it is now: authors change it while the game runs.
    ContentJson::At(GetPagingDataPath(language), [&] {
        const auto file = FileOf(language);
        // An empty path means that no file was found for this language, so stop before reading.
        if (file.empty()) throw std::runtime_error("there is no such text");
        data = ContentJson::Read<StoryPagingData>(Platform::JsonNode::Parse(Platform::Files::ReadText(file)));
    });
    return data;
}

std::string TextOf(const StoryPagingData& data) {
    Platform::Json languages = Platform::Json::array();
    for (const LanguageData& one : data.languageDatas) {
        Platform::Json stories = Platform::Json::array();
        // Each story is dereferenced, so none may be null.
        for (const auto& story : one.Stories) stories.push_back(ToJson(*story));
        languages.push_back({{"Language", one.Language}, {"Stories", stories}});
    }
    return Platform::Json{{"languageDatas", languages}}.dump();
}

std::string SaveStoryPagingData(Engine::Language language, const StoryPagingData& data) {
    std::string text = TextOf(data);
    // Found by the same lookup as in GetPagingData, so the next read sees this text.
    Platform::Files::WriteText(FileOf(language), text);
    return text;
}

// The texts are taken by value because the routine is suspended while it waits; references could
// outlive the caller's strings.
Platform::Routine CheckSavedData(Engine::Language language, std::string previous, std::string current) {
    co_await Platform::Seconds(0.5);
    // Read and written out again, so layout in the file doesn't count. The two given texts must
    // therefore come from TextOf as well, or equal data could seem different.
    const std::string saved = TextOf(GetPagingData(language));
    const bool kept = current == saved, changed = previous != saved;
    const auto log = [](const std::string& what) { Platform::Log::Information(what); };
    const auto compare = [&](const char* what, bool same) { log(what + std::string(same ? " : True" : " : False")); };
    // With A before and B to be saved, finding B means saved, A failed, and C saved incorrectly.
    // With A before, A to be saved and A found, nothing has changed.
    log(changed ? kept ? "Saved Story Data" : "Saved incorrectly" : kept ? "No change in saved data" : "Saving Failed");
    compare("currentDataString == previousSavedDataString", current == previous);
    compare("currentDataString == newlySavedDataString", kept);
    compare("previousSavedDataString == newlySavedDataString", !changed);
}

}  // namespace Game::TimelineUtils
