#pragma once

#include <memory>
#include <string>
#include <vector>

#include "game/data/definitions/StoryPagingData.h"
#include "game/hall/scroll/TimelineScrollPage.h"

namespace Game {

// Divides the Bible stories into the pages of the scroll, by measuring them on the very page that the hall shows. A program of the authors
// runs it after a change of the texts: art/texts/Pages.cpp.
class StoryTextPaging {
public:
    static constexpr int HEADING_SIZE = 46;

    StoryTextPaging();  // loads the page
    ~StoryTextPaging();

    // Writes the shipped pages of these languages anew. False: there are Faults.
    bool SetUpBibleStoryPaging(const std::vector<Engine::Language>& languages);
    // All stories in a language, whose texts are loaded. A story whose pages are the same as before keeps its times; the others get those
    // of a calm reader, until somebody has recorded them.
    BibleStoryData::StoryPagingData ProcessStories(Engine::Language language, const BibleStoryData::StoryPagingData& before);

    // What has no room on a page of its own.
    std::vector<std::string> Faults;

private:
    using Pages = std::vector<BibleStoryData::PageData>;

    bool TestTextFit(const std::string& text) const;
    std::shared_ptr<BibleStoryData::StoryData> ProcessStory(const std::string& id);
    void CreateSectionPages(const std::string& section, Pages& pages);
    std::string SplitVerseByWord(const std::string& text, Pages& pages);

    std::vector<std::string> stories;
    std::string place;  // for faults: language and story
    Platform::Ref<Platform::Object> page;
    Platform::Ref<Platform::Text> body;
};

}  // namespace Game
