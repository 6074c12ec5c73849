#include "game/data/definitions/StoryPagingData.h"

#include <boost/describe/enum_to_string.hpp>
#include <nlohmann/json.hpp>

#include "game/data/definitions/ContentJson.h"
#include "game/data/definitions/StoryPagingText.h"
#include "platform/core/Files.h"
#include "platform/resources/Resources.h"

namespace Game::BibleStoryData {
namespace {

std::string NameOf(Engine::Language language) {
    return boost::describe::enum_to_string(language, "");
}

// As short as it was written, not as a float stands in memory.
double Seconds(float time) {
    return std::stod(Platform::NumberText(time));
}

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
    return "WorldDefinition/BibleStoryPagingData/BibleStoryPagingData_" + NameOf(language);
}

StoryPagingData GetPagingData(Engine::Language language) {
    const std::string path = GetPagingDataPath(language);
    StoryPagingData data;
    // As it is now: authors change it while the game runs.
    ContentJson::At(path, [&] {
        const auto file = Platform::Resources::Get().FindFile(path + ".json");
        if (file.empty()) throw std::runtime_error("there is no such text");
        data = ContentJson::Read<StoryPagingData>(Platform::JsonNode::Parse(Platform::Files::ReadText(file)));
    });
    return data;
}

std::string TextOf(const StoryPagingData& data) {
    Platform::Json languages = Platform::Json::array();
    for (const LanguageData& one : data.languageDatas) {
        Platform::Json stories = Platform::Json::array();
        for (const auto& story : one.Stories) stories.push_back(ToJson(*story));
        languages.push_back({{"Language", one.Language}, {"Stories", stories}});
    }
    return Platform::Json{{"languageDatas", languages}}.dump();
}

void SaveStoryPagingData(Engine::Language language, const StoryPagingData& data) {
    Platform::Files::WriteText(Platform::Resources::Get().FindFile(GetPagingDataPath(language) + ".json"), TextOf(data));
}

void StoryPagingData::AddStoryData(Engine::Language language, std::shared_ptr<StoryData> story) {
    auto entry = std::find_if(languageDatas.rbegin(), languageDatas.rend(),
                              [&](const LanguageData& data) { return data.Language == NameOf(language); });
    LanguageData& data = entry == languageDatas.rend() ? languageDatas.emplace_back(LanguageData{NameOf(language), {}}) : *entry;
    data.Stories.push_back(std::move(story));
}

std::shared_ptr<const StoryData> StoryPagingData::GetStoryData(Engine::Language language, const std::string& storyName) const {
    for (const LanguageData& data : languageDatas)
        if (data.Language == NameOf(language))
            for (const auto& story : data.Stories)
                if (story->StoryName == storyName) return story;
    return nullptr;
}

}  // namespace Game::BibleStoryData
