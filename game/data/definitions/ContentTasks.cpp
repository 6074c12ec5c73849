#include "game/data/definitions/ContentTasks.h"

#include <algorithm>

#include "game/data/definitions/ContentJson.h"
#include "game/data/definitions/GameDefinitions.h"
#include "platform/resources/Resources.h"
#include "platform/resources/TextAsset.h"

using Platform::JsonNode;

namespace Game {
namespace {

JsonNode ReadNow(const std::string& path) {
    const auto text = Platform::Resources::Get().Load<Platform::TextAsset>(path);
    if (!text) throw std::runtime_error("There is no text " + path);
    return JsonNode::Parse(text->Text);
}

}  // namespace

std::vector<std::string> ParseContentListTask::Parse(const JsonNode& object) {
    std::vector<std::string> paths;
    if (!object["Path"] || !object["Items"]) return paths;
    for (const JsonNode& item : object["Items"].Items()) {
        if (item.IsArray()) throw std::runtime_error("an item of a content list is itself a list");
        for (const std::string& path : item.IsObject() ? Parse(item) : std::vector{item.Text()})
            paths.push_back(object["Path"].Text() + path);
    }
    return paths;
}

void ParseContentListTask::RunTask() {
    const JsonNode content = ContentJson::Parse(*list);
    if (!content.IsObject()) throw std::runtime_error(list->StringID() + " is no content list");
    const std::vector<std::string> paths = Parse(content);
    for (const std::string& path : paths) fileProcessorFunction(path);
    NotifyResult("Parsed content List: " + std::to_string(paths.size()) + " content items found.", paths);
}

void ParseTimelineEventsTask::RunTask() {
    std::vector<TimelineYear> years;
    const JsonNode timeline = ReadNow("WorldDefinition/TimelineEventList");
    for (const JsonNode& node : timeline["Years"].Items()) {
        TimelineYear year{node["Year"].Int(), {}};
        for (const JsonNode& event : node["Events"].Items()) {
            const std::string& id = event["titleLocalisationId"].Text();
            if (const auto* story = definitions.BibleStories.Find(id))
                year.Events.push_back({id, event["chronology"].Int(), *story, Engine::SpriteAssetID(event["thumbnailPath"].Text())});
        }
        years.push_back(std::move(year));
    }
    std::stable_sort(years.begin(), years.end(), [](const TimelineYear& a, const TimelineYear& b) { return a.Year < b.Year; });
    InjectStoryPagingData();
    NotifyResult("parsed timeline", years);
}

void ParseTimelineEventsTask::InjectStoryPagingData() const {
    const Engine::Language language = Engine::Localisation::Get().ActiveLanguage;
    const auto pages = BibleStoryData::StoryPagingData::FromJson(ReadNow(BibleStoryData::GetPagingDataPath(language)));
    for (const auto& [id, story] : definitions.BibleStories)
        if (const auto data = pages.GetStoryData(language, id)) story->StoryData = data;
}

}  // namespace Game
