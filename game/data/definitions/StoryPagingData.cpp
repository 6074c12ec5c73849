#include "game/data/definitions/StoryPagingData.h"

#include <boost/describe/enum_to_string.hpp>

using Platform::JsonNode;

namespace Game::BibleStoryData {
namespace {

std::string NameOf(Engine::Language language) {
    return boost::describe::enum_to_string(language, "");
}

StoryData ReadStory(const JsonNode& node) {
    StoryData story{node["StoryName"].Text(), {}};
    for (const JsonNode& section : node["Sections"].Items()) {
        SectionData read{section["SectionName"].Text(), {}};
        for (const JsonNode& page : section["Pages"].Items())
            read.Pages.push_back({page["PageText"].Text(), page["AudioStartTime"].Float(), page["AudioEndTime"].Float()});
        story.Sections.push_back(std::move(read));
    }
    return story;
}

}  // namespace

std::string GetPagingDataPath(Engine::Language language) {
    return "WorldDefinition/BibleStoryPagingData/BibleStoryPagingData_" + NameOf(language);
}

StoryPagingData StoryPagingData::FromJson(const JsonNode& node) {
    StoryPagingData data;
    for (const JsonNode& language : node["languageDatas"].Items()) {
        LanguageData read{language["Language"].Text(), {}};
        for (const JsonNode& story : language["Stories"].Items()) read.Stories.push_back(std::make_shared<StoryData>(ReadStory(story)));
        data.languageDatas.push_back(std::move(read));
    }
    return data;
}

std::shared_ptr<const StoryData> StoryPagingData::GetStoryData(Engine::Language language, const std::string& storyName) const {
    for (const LanguageData& data : languageDatas)
        if (data.Language == NameOf(language))
            for (const auto& story : data.Stories)
                if (story->StoryName == storyName) return story;
    return nullptr;
}

}  // namespace Game::BibleStoryData
