/*
 * Flattens nested content lists into paths, and builds the timeline from the Bible stories that
 * are already known. Both tasks report through NotifyResult as their last step, after the
 * definitions have been made or the stories have been given their pages. The timeline task
 * therefore has to run after the story list has been parsed.
 */
#include "game/data/definitions/ParseTasks.h"

#include <algorithm>

#include "game/data/definitions/ContentJson.h"
#include "game/data/definitions/GameDefinitions.h"
#include "game/data/definitions/TimelineUtils.h"

using Platform::JsonNode;

namespace Game {
namespace {

struct ContentList {
    std::optional<std::string> Path;
    std::optional<std::vector<JsonNode>> Items;  // texts and further lists
    BOOST_DESCRIBE_CLASS(ContentList, (), (Path, Items), (), ())
};

struct TimelineFile {
    struct Event {
        std::string titleLocalisationId;  // a Bible story
        int chronology = 0;
        std::string thumbnailPath;
        BOOST_DESCRIBE_CLASS(Event, (), (titleLocalisationId, chronology, thumbnailPath), (), ())
    };
    struct YearEntry {
        int Year = 0;
        std::vector<Event> Events;
        BOOST_DESCRIBE_CLASS(YearEntry, (), (Year, Events), (), ())
    };
    std::vector<YearEntry> Years;
    BOOST_DESCRIBE_CLASS(TimelineFile, (), (Years), (), ())
};

}  // namespace

// Each level puts its own Path before what the levels below return: the inner list gives
// "more/two", the outer one makes it "Stories/more/two". An object that lacks Path or Items adds
// nothing.
std::vector<std::string> ParseContentListTask::Parse(const JsonNode& object) {
    std::vector<std::string> paths;
    const auto list = ContentJson::Read<ContentList>(object);
    if (!list.Path || !list.Items) return paths;
    for (const JsonNode& item : *list.Items) {
        if (item.IsArray()) throw std::runtime_error("an item of a content list is itself a list");
        for (const std::string& path : item.IsObject() ? Parse(item) : std::vector{item.Text()}) paths.push_back(*list.Path + path);
    }
    return paths;
}

void ParseContentListTask::RunTask() {
    const JsonNode content = ContentJson::Parse(*list);
    std::vector<std::string> paths;
    ContentJson::At(list->StringID(), [&] { paths = Parse(content); });
    // Starts once the whole list is parsed, so a fault in the list is thrown before any path is
    // handed over.
    for (const std::string& path : paths) fileProcessorFunction(path);
    NotifyResult("Parsed content List: " + std::to_string(paths.size()) + " content items found.", paths);
}

void ParseTimelineEventsTask::RunTask() {
    std::vector<TimelineYear> years;
    for (const auto& [number, events] : ContentJson::ReadFile<TimelineFile>(TIMELINE_EVENT_DEFINITIONS_PATH).Years) {
        TimelineYear year{number, {}};
        // Events whose story is unknown are left out; their year stays, even with no events.
        for (const auto& [id, chronology, thumbnail] : events)
            if (const auto* story = definitions.BibleStories.Find(id))
                year.AddTimelineEvent({id, chronology, *story, Engine::SpriteAssetID(thumbnail)});
        years.push_back(std::move(year));
    }
    // Stable, so entries with the same year keep their order in the file.
    std::stable_sort(years.begin(), years.end(), [](const TimelineYear& a, const TimelineYear& b) { return a.Year < b.Year; });
    InjectStoryPagingData();
    NotifyResult("parsed timeline", years);
}

// The paging data must be fetched first, as GetBibleStoryData searches it. The stories can be
// changed although definitions is const, because it holds them by shared pointer; one without data
// keeps its StoryData.
void ParseTimelineEventsTask::InjectStoryPagingData() {
    storyPagingData = TimelineUtils::GetPagingData(Engine::Localisation::Get().ActiveLanguage);
    for (const auto& [id, story] : definitions.BibleStories)
        if (const auto data = GetBibleStoryData(id)) story->StoryData = data;
}

std::shared_ptr<const BibleStoryData::StoryData> ParseTimelineEventsTask::GetBibleStoryData(const std::string& storyName) const {
    return storyPagingData.GetStoryData(Engine::Localisation::Get().ActiveLanguage, storyName);
}

}  // namespace Game
