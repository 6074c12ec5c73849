#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/services/localisation/Language.h"
#include "platform/core/JsonNode.h"

// How Bible stories are divided into pages, and which stretch of the narration belongs to each.
namespace Game::BibleStoryData {

struct PageData {
    std::string PageText;
    float AudioStartTime = 0;  // seconds
    float AudioEndTime = 0;    // 0: up to the end
};
struct SectionData {
    std::string SectionName;
    std::vector<PageData> Pages;
};
struct StoryData {
    std::string StoryName;  // the story's content id
    std::vector<SectionData> Sections;
};
struct LanguageData {
    std::string Language;
    std::vector<std::shared_ptr<StoryData>> Stories;
};
struct StoryPagingData {
    std::vector<LanguageData> languageDatas;

    static StoryPagingData FromJson(const Platform::JsonNode& node);
    // None when that language lacks the story.
    std::shared_ptr<const StoryData> GetStoryData(Engine::Language language, const std::string& storyName) const;
};

// The resource of one language.
std::string GetPagingDataPath(Engine::Language language);

}  // namespace Game::BibleStoryData
