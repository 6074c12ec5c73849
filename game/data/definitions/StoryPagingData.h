#pragma once

#include <boost/describe/class.hpp>
#include <memory>
#include <string>
#include <vector>

#include "engine/services/localisation/Language.h"

// How Bible stories are divided into pages, and which stretch of the narration belongs to each.
namespace Game::BibleStoryData {

struct PageData {
    std::string PageText;
    float AudioStartTime = 0;  // seconds
    float AudioEndTime = 0;    // 0: up to the end
    BOOST_DESCRIBE_CLASS(PageData, (), (PageText, AudioStartTime, AudioEndTime), (), ())
};
struct SectionData {
    std::string SectionName;
    std::vector<PageData> Pages;
    BOOST_DESCRIBE_CLASS(SectionData, (), (SectionName, Pages), (), ())
};
struct StoryData {
    std::string StoryName;  // the story's content id
    std::vector<SectionData> Sections;
    BOOST_DESCRIBE_CLASS(StoryData, (), (StoryName, Sections), (), ())
};
struct LanguageData {
    std::string Language;
    std::vector<std::shared_ptr<StoryData>> Stories;
    BOOST_DESCRIBE_CLASS(LanguageData, (), (Language, Stories), (), ())
};
struct StoryPagingData {
    std::vector<LanguageData> languageDatas;
    BOOST_DESCRIBE_CLASS(StoryPagingData, (), (languageDatas), (), ())

    // None when that language lacks the story.
    std::shared_ptr<const StoryData> GetStoryData(Engine::Language language, const std::string& storyName) const;
    void AddStoryData(Engine::Language language, std::shared_ptr<StoryData> story);
};

}  // namespace Game::BibleStoryData
