#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/framework/tasks/AbstractTask.h"
#include "game/data/definitions/Timeline.h"

namespace Game {

class GameDefinitions;

// Turns a content list into the paths of its items, and hands them over one by one.
//
//     { "Path": "Stories/", "Items": ["one", { "Path": "more/", "Items": ["two"] }] }     Stories/one, Stories/more/two
class ParseContentListTask : public Engine::AbstractTask<std::vector<std::string>> {
public:
    ParseContentListTask(Engine::AssetPointer list, std::function<void(const std::string&)> fileProcessorFunction)
        : list(std::move(list)), fileProcessorFunction(std::move(fileProcessorFunction)) {}

    static std::vector<std::string> Parse(const Platform::JsonNode& object);

protected:
    void RunTask() override;

private:
    Engine::AssetPointer list;
    std::function<void(const std::string&)> fileProcessorFunction;
};

// Builds the timeline, sorted by year, and gives the Bible stories their pages in the active language.
class ParseTimelineEventsTask : public Engine::AbstractTask<std::vector<TimelineYear>> {
public:
    static constexpr const char* TIMELINE_EVENT_DEFINITIONS_PATH = "WorldDefinition/TimelineEventList";

    explicit ParseTimelineEventsTask(const GameDefinitions& definitions) : definitions(definitions) {}

protected:
    void RunTask() override;

private:
    void InjectStoryPagingData();
    std::shared_ptr<const BibleStoryData::StoryData> GetBibleStoryData(const std::string& storyName) const;  // none: not in this language

    const GameDefinitions& definitions;
    BibleStoryData::StoryPagingData storyPagingData;
};

}  // namespace Game
