/*
 * Cuts the translated stories into pages that fit the page prefab, and saves them for each
 * language with estimated reading times. A text is parted into sections at blank lines, a section
 * into a heading and verses, and these are put on pages for as long as they fit. Whether they fit
 * is measured on one real page that the object creates and reuses, so each test overwrites its
 * text. Where the new pages equal the saved ones, the saved story is kept with its times. Texts
 * that cannot be laid out as intended are collected in Faults.
 */
#include "game/hall/authoring/StoryTextPaging.h"

#include <algorithm>
#include <boost/describe/enum_to_string.hpp>
#include <cmath>

#include "engine/services/localisation/Localisation.h"
#include "engine/services/localisation/LocalisationHelpers.h"
#include "game/data/definitions/ContentJson.h"
#include "game/data/definitions/TimelineUtils.h"
#include "platform/core/Log.h"
#include "platform/core/Utf8.h"
#include "platform/resources/Resources.h"
#include "platform/scene/Object.h"
#include "platform/scene/RectTransform.h"
#include "platform/scene/SceneFile.h"

namespace Game {

using namespace BibleStoryData;
using Engine::LocalisationGroup;

namespace {

const std::string LINE = "\r\n";

// Verse numbers: ⁰ ¹ ² ³ ⁴ to ⁹, and ⁻ between two of them.
bool IsNumber(char32_t letter) {
    // ¹, ² and ³ have code points far from the other superscript digits, so one range cannot cover
    // them all.
    return letter == 0x2070 || letter == 0xB9 || letter == 0xB2 || letter == 0xB3 || (letter >= 0x2074 && letter <= 0x2079);
}
bool IsMinus(char32_t letter) {
    return letter == 0x207B;
}

std::string TrimmedEnd(std::string text) {
    while (text.ends_with('\n') || text.ends_with('\r') || text.ends_with(' ')) text.pop_back();
    return text;
}

// Blank lines part them.
std::vector<std::string> SectionsOf(const std::string& text) {
    std::vector<std::string> sections(1);
    for (std::size_t begin = 0; begin < text.size();) {
        // Without a further line break the rest of the text is the last line, and begin then moves
        // past the end and stops the loop.
        const std::size_t end = std::min(text.find('\n', begin), text.size());
        const std::string line = TrimmedEnd(text.substr(begin, end - begin));
        // Lines of nothing but spaces count as blank too, because they are trimmed first. Several
        // blank lines in a row leave empty sections, which are erased below.
        if (line.empty())
            sections.emplace_back();
        else
            sections.back() += line + LINE;
        begin = end + 1;
    }
    std::erase(sections, "");
    return sections;
}

// The heading, if there is one, then the verses, each with its number or numbers before it.
std::vector<std::string> ItemsOf(const std::string& section) {
    std::vector<std::string> items;
    bool inNumber = false;
    for (std::size_t at = 0; at < section.size();) {
        const std::size_t here = at;
        // Moves at past one whole character, so the bytes copied below never cut a UTF-8 sequence
        // in two.
        const char32_t letter = Platform::Utf8::Next(section, at);
        // A minus or dash counts only straight after a digit. So ³–⁵ stays one number before one
        // verse, while a dash within a sentence starts nothing.
        const bool number = IsNumber(letter) || (inNumber && (IsMinus(letter) || letter == U'–'));
        // The first character opens an item whatever it is, so text before the first number
        // becomes an item of its own, which is formatted as the heading below.
        if (items.empty() || (number && !inNumber)) items.emplace_back();
        items.back() += section.substr(here, at - here);
        inNumber = number;
    }
    std::size_t start = 0;
    if (!items.empty() && !IsNumber(Platform::Utf8::Next(items.front(), start)))
        items.front() =
            "<size=" + std::to_string(StoryTextPaging::HEADING_SIZE) + "><b>" + TrimmedEnd(items.front()) + "</b></size>" + LINE;
    return items;
}

// Whether the pages are the same.
bool CompareNewAndOldLayout(const BibleStoryData::StoryData& one, const BibleStoryData::StoryData& other) {
    // With both ends given, std::equal also compares the lengths, so an added page or section is a
    // difference. Times are not compared.
    return std::equal(one.Sections.begin(), one.Sections.end(), other.Sections.begin(), other.Sections.end(),
                      [](const SectionData& a, const SectionData& b) {
                          return std::equal(a.Pages.begin(), a.Pages.end(), b.Pages.begin(), b.Pages.end(),
                                            [](const PageData& x, const PageData& y) { return x.PageText == y.PageText; });
                      });
}

struct StoryList {
    std::string Path;
    std::vector<std::string> Items;
    BOOST_DESCRIBE_CLASS(StoryList, (), (Path, Items), (), ())
};

void TimeAsRead(BibleStoryData::StoryData& story) {
    float time = 0;
    for (SectionData& section : story.Sections)
        for (PageData& page : section.Pages) {
            std::size_t letters = 0;
            for (std::size_t at = 0; at < page.PageText.size(); ++letters) Platform::Utf8::Next(page.PageText, at);
            page.AudioStartTime = time;
            // One second for each page and 0.083 for each character, rounded to whole seconds. A
            // first page of 100 characters ends at 9 (9.3); a second one of 200 runs from 9 to 27
            // (26.6). The time runs on across sections, so a page starts where the one before it
            // ends.
            page.AudioEndTime = time = std::round(time + 1 + 0.083f * static_cast<float>(letters));
        }
}

}  // namespace

// The body is looked up in the page, so page has to be declared before body in the class.
StoryTextPaging::StoryTextPaging()
    : stories(ContentJson::ReadFile<StoryList>("WorldDefinition/BibleStoriesList").Items),
      page(&Platform::Resources::Get().Load<Platform::Template>("Prefabs/UI/Timeline/StoryPage")->Instantiate()),
      body(page->Get<TimelineScrollPage>()->body) {}

StoryTextPaging::~StoryTextPaging() {
    page->Destroy();
}

bool StoryTextPaging::SetUpBibleStoryPaging(const std::vector<Engine::Language>& languages) {
    Engine::LocalisationHelpers::LocaliseContentItemsFromSQLite();
    // Each language is saved even if faults were found; they only turn the result to false.
    for (const Engine::Language language : languages)
        TimelineUtils::SaveStoryPagingData(language, ProcessStories(language, TimelineUtils::GetPagingData(language)));
    return Faults.empty();
}

StoryPagingData StoryTextPaging::ProcessStories(Engine::Language language, const StoryPagingData& before) {
    // ProcessStory asks for its texts in the active language, so this has to come first.
    Engine::Localisation::Get().SetLanguage(language);
    StoryPagingData made;
    for (const std::string& id : stories) {
        auto story = ProcessStory(id);
        if (!story) continue;
        TimeAsRead(*story);
        const auto old = before.GetStoryData(language, id);
        // Keeping the old story saves its recorded times, which the estimates from TimeAsRead
        // would otherwise replace.
        const bool keeps = old && CompareNewAndOldLayout(*story, *old);
        Platform::Log::Information(id + (keeps ? " keep old layout" : " use new layout"));
        made.AddStoryData(language, keeps ? std::make_shared<BibleStoryData::StoryData>(*old) : story);
    }
    return made;
}

std::shared_ptr<BibleStoryData::StoryData> StoryTextPaging::ProcessStory(const std::string& id) {
    const std::string text = Engine::Localisation::Get().GetTranslation("QuotedBibleText", "WorldDefinition/Stories/" + id + "_Content");
    // A story that is not there for this language gives null and is left out of the data. One
    // whose text or translation is missing is kept, but without sections.
    if (text == LocalisationGroup::INVALID_LANGUAGE) return nullptr;
    auto story = std::make_shared<BibleStoryData::StoryData>(BibleStoryData::StoryData{id, {}});
    if (text == Engine::Localisation::INVALID_LOCALISATION_ID || text == Engine::LocalisationConstants::NO_TRANSLATION_FOUND) return story;
    for (const std::string& section : SectionsOf(text)) {
        place = std::string(boost::describe::enum_to_string(Engine::Localisation::Get().ActiveLanguage, "")) + ", " + id;
        // The size is read before the new section is added, so the IDs count from _section_0.
        story->Sections.push_back({id + "_section_" + std::to_string(story->Sections.size()), {}});
        CreateSectionPages(section, story->Sections.back().Pages);
    }
    return story;
}

bool StoryTextPaging::TestTextFit(const std::string& text) const {
    // Trimmed just as the stored pages are; otherwise the line break after the last verse could
    // count towards the height.
    body->text = TrimmedEnd(text);
    return body->PreferredHeight() <= body->Owner().Rect()->Size().y;
}

// As many verses on a page as fit. One that has no room on an empty page is torn apart, and the others follow its rest.
void StoryTextPaging::CreateSectionPages(const std::string& section, Pages& pages) {
    const std::vector<std::string> items = ItemsOf(section);
    std::string text;  // of the page that is being filled
    for (std::size_t next = 0; next < items.size();) {
        const std::size_t first = next;
        while (next < items.size() && TestTextFit(text + items[next])) text += items[next++];
        // At least one item was added, so the page is complete. If verses 1 and 2 fit but 3 does
        // not, 3 is tried again on an empty page in the next round.
        if (next > first) {
            pages.push_back({TrimmedEnd(text)});
            text.clear();
            continue;
        }
        // Nothing could be added to what is there, which is either nothing or the rest of a torn
        // verse. The item is taken all the same, one page is cut off, and the remainder stays in
        // text for the next verses to follow.
        text += items[next++];
        if (first == 0) Faults.push_back("HeadingSize too large for one page: " + place + ", text: " + text);
        text = SplitVerseByWord(text, pages);
    }
    while (!text.empty()) text = SplitVerseByWord(text, pages);
}

// Fills a page with what fits, and gives the rest; at least a word goes there.
std::string StoryTextPaging::SplitVerseByWord(const std::string& text, Pages& pages) {
    // Starts at 1 so that a space at the very beginning is not taken for the end of a word. This
    // first end is kept even if the word is too large, so each call uses up some text and the
    // loops of the caller come to an end.
    std::size_t end = text.find(' ', 1);
    for (std::size_t next = end; next != std::string::npos && TestTextFit(text.substr(0, next)); next = text.find(' ', next + 1))
        end = next;
    // With no space to break at, or if all of it fits, the whole text goes on this page.
    if (end == std::string::npos || TestTextFit(text)) end = text.size();
    pages.push_back({TrimmedEnd(text.substr(0, end))});
    // Leaves out the space at which the text was broken, so the next page begins with a word.
    return end < text.size() ? text.substr(end + 1) : "";
}

}  // namespace Game
