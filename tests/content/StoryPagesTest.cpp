/*
 * Compares the shipped division of the stories into pages with one made anew from the texts, in
 * five languages, and tries the paging on a verse far too long for one page. The fixture starts
 * the runtime with the real assets and then fills the shared Localisation from the database, on
 * which StoryTextPaging draws. The second argument of ProcessStories() is the earlier paging,
 * whose recorded times are to be kept; empty means there is none.
 */
#include "engine/services/localisation/Localisation.h"
#include "engine/services/localisation/LocalisationHelpers.h"
#include "game/data/definitions/TimelineUtils.h"
#include "game/hall/authoring/StoryTextPaging.h"
#include "support/Folders.h"
#include "support/TinyWorld.h"

using namespace Game::BibleStoryData;
using Engine::Language;

class StoryPages : public TinyWorld {
protected:
    StoryPages() {
        settings.Assets.emplace_back(TestsFolder() + "/../assets");
        Runtime();
        // Emptied first, so that texts left by another test can't mix with those of the database.
        Engine::Localisation::Get().Clear();
        Engine::LocalisationHelpers::LocaliseContentItemsFromSQLite();
    }
    ~StoryPages() override { Engine::Localisation::Get().Clear(); }

    // Joins the pages of all sections in their order. They are copies: changing one doesn't change
    // the story.
    static std::vector<PageData> PagesOf(const StoryData& story) {
        std::vector<PageData> pages;
        for (const SectionData& section : story.Sections) pages.insert(pages.end(), section.Pages.begin(), section.Pages.end());
        return pages;
    }
};

TEST_F(StoryPages, AreThoseOfTheTexts) {
    SCOPED_TRACE("After a change of the stories or of the page: ninja -C build pages && build/pages");
    Game::StoryTextPaging paging;
    for (const Language language :
         {Language::English, Language::Welsh, Language::Serbian, Language::Albanian, Language::BrazilianPortuguese}) {
        const StoryPagingData shipped = Game::TimelineUtils::GetPagingData(language), made = paging.ProcessStories(language, {});
        // Without this, two empty results would agree and the test would pass without comparing
        // anything.
        ASSERT_FALSE(made.languageDatas.at(0).Stories.empty());
        ASSERT_EQ(shipped.languageDatas.at(0).Stories.size(), made.languageDatas[0].Stories.size());
        for (const auto& story : made.languageDatas[0].Stories) {
            // Found by name, so the stories may come in another order. A missing one ends the test
            // before it is dereferenced.
            const auto old = shipped.GetStoryData(language, story->StoryName);
            ASSERT_TRUE(old) << story->StoryName;
            const auto pages = PagesOf(*old), wanted = PagesOf(*story);
            ASSERT_EQ(pages.size(), wanted.size()) << story->StoryName;
            float time = 0;  // each page's part of the recording begins where the last one ends
            for (std::size_t i = 0; i < pages.size(); ++i) {
                EXPECT_EQ(pages[i].PageText, wanted[i].PageText) << story->StoryName;
                // Exact equality is meant: a start is the same number as the end before it, not a
                // sum. Pages of 0 to 4.5 and 4.5 to 9 pass; a gap or an overlap doesn't.
                EXPECT_EQ(pages[i].AudioStartTime, time) << story->StoryName;
                EXPECT_GT(pages[i].AudioEndTime, time) << story->StoryName;
                time = pages[i].AudioEndTime;
            }
        }
    }
    // The message is only put together on failure, when there is a first fault to show.
    EXPECT_TRUE(paging.Faults.empty()) << paging.Faults.front();
}

TEST_F(StoryPages, NothingOfALongVerseIsLostAndRecordedTimesStay) {
    std::string verse = "¹";
    // The words are numbered, so that a lost one can be told by its number.
    for (int word = 0; word < 400; ++word) verse += " word" + std::to_string(word);
    const std::string group = "WorldDefinition/Stories/jesus_is_alive_main_text_Content";
    // The story's real text is taken out before the long one goes in under the same group.
    Engine::Localisation::Get().RemoveLocalisedData(group);
    Engine::Localisation::Get().AddLocalisedData(Language::English, "QuotedBibleText", "Heading\n" + verse, group);

    Game::StoryTextPaging paging;
    StoryPagingData data = paging.ProcessStories(Language::English, {});
    // Looks the story up anew at each call, because data is replaced below and a reference kept
    // from before would point to the old pages. The cast lets the test write a time into it.
    const auto find = [&]() -> StoryData& {
        return const_cast<StoryData&>(*data.GetStoryData(Language::English, "jesus_is_alive_main_text"));
    };
    std::string read;
    // The blank stands for the break between two pages, so that words at the edge of a page have
    // one on both sides too.
    for (const PageData& page : PagesOf(find())) read += page.PageText + " ";
    EXPECT_GT(PagesOf(find()).size(), 3u);
    // The blanks on both sides matter: without the last one, " word4" would also be found in "
    // word40".
    for (int word = 0; word < 400; ++word) EXPECT_NE(read.find(" word" + std::to_string(word) + " "), std::string::npos) << word;

    // Stands for a time set by hand. The second run gets the changed data as its earlier paging
    // and must hand the 7 on.
    find().Sections[0].Pages[0].AudioEndTime = 7;
    data = paging.ProcessStories(Language::English, data);
    EXPECT_EQ(find().Sections[0].Pages[0].AudioEndTime, 7);
}
