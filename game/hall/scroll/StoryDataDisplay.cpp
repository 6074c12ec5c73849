/*
 * Joins the pages of a story's sections into one list, shows those around the present page on the
 * scroll, and turns them by button or swipe. A turn runs from TurnPage, which moves currentPage
 * and starts the scrolling, to HandleScrollingComplete, which refills the places and resets the
 * scroller. In between, isScrolling bars another turn. The buttons show what SetButtons last
 * worked out, while TurnPage checks the same conditions for itself.
 */
#include "game/hall/scroll/StoryDataDisplay.h"

#include <cmath>

#include "engine/services/audio/AudioPlayerBehaviour.h"
#include "engine/ui/widgets/SwipeDetector.h"
#include "game/data/definitions/BibleStoryDefinition.h"
#include "game/hall/scroll/BibleStoryScroll.h"
#include "game/hall/scroll/ScrollUnroller.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/Button.h"

using Platform::Bind;

namespace Game {

REGISTER_COMPONENT(StoryDataDisplay)

static const std::string NONE;

void StoryDataDisplay::OnCreated() {
    pageScroller->OnPageScrollComplete += Bind<&StoryDataDisplay::HandleScrollingComplete>(this);
    pageScroller->ScrollController().OnUnrollComplete += Bind<&StoryDataDisplay::SetButtons>(this);
    LeftButton->Clicked += Bind<&StoryDataDisplay::PreviousPage>(this);
    RightButton->Clicked += Bind<&StoryDataDisplay::NextPage>(this);
    swipeDetector->SwipeLeft += Bind<&StoryDataDisplay::NextPage>(this);
    swipeDetector->SwipeRight += Bind<&StoryDataDisplay::PreviousPage>(this);
    SetButtons();
}

void StoryDataDisplay::OnDestroyed() {
    // A turn that is cut short doesn't reach HandleScrollingComplete, which would otherwise end
    // the looped sound.
    StopSound();
}

void StoryDataDisplay::StopSound() {
    if (audioPlayer) audioPlayer->StopLoopedSound(ScrollUnroller::SCROLL_MOVE_SOUND, 0);
}

const std::string& StoryDataDisplay::StoryID() const {
    return bibleStoryDefinition ? bibleStoryDefinition->ID : NONE;
}
const std::string& StoryDataDisplay::PageText(int page) const {
    // NONE outlives the call, so the returned reference stays valid. The present page of an empty
    // story ends here too, as does the page after the last.
    return page < TotalPages() ? pages[page].PageText : NONE;
}
float StoryDataDisplay::PercentViewed() const {
    // The present page counts as viewed: the first of 3 gives 0.333, the last gives 1.
    return pages.empty() ? 0 : std::nearbyint(static_cast<float>(currentPage + 1) / pages.size() * 1000) / 1000;
}

// --- Pages ---

void StoryDataDisplay::SetStoryDefinition(std::shared_ptr<const BibleStoryDefinition> definition) {
    bibleStoryDefinition = std::move(definition);
    pages.clear();
    sectionStartPageIndices.clear();
    if (bibleStoryDefinition->StoryData)
        for (const BibleStoryData::SectionData& section : bibleStoryDefinition->StoryData->Sections) {
            // Taken before the insert, so it is the index of the section's first page: sections of
            // 3 and 2 pages give 0 and 3.
            sectionStartPageIndices.push_back(TotalPages());
            pages.insert(pages.end(), section.Pages.begin(), section.Pages.end());
        }
    currentPage = 0;
    isScrolling = false;  // of the story before
    pageScroller->BlankPages();
    pageScroller->Reset();
    SetButtons();
    UpdatePages();
    OnPageChange.Raise();
}

void StoryDataDisplay::ClearStoryData() {
    pageScroller->ScrollController().RollScroll();
}

void StoryDataDisplay::SetButtons() {
    const bool mayTurn = active && !isScrolling && pageScroller->ScrollController().IsOpen();
    LeftButton->interactable = mayTurn && currentPage > 0;
    RightButton->interactable = mayTurn && currentPage + 1 < TotalPages();
}

void StoryDataDisplay::SetActive(bool value) {
    active = value;
    SetButtons();
}

void StoryDataDisplay::TurnPage(int direction) {
    const int next = currentPage + direction;
    // Swipes come here without passing the buttons, so their conditions are tested again.
    if (next < 0 || next >= TotalPages() || isScrolling || !active || !pageScroller->ScrollController().IsOpen()) return;
    // Set before SetButtons, so that both buttons stay dead until the turn is over.
    isScrolling = true;
    SetButtons();
    currentPage = next;
    if (audioPlayer) audioPlayer->PlayLoopedSound(ScrollUnroller::SCROLL_MOVE_SOUND, 0);
    // Measured against the number of pages: turning to the second of 4 passes 0.25.
    pageScroller->Scroll(direction, static_cast<float>(next) / TotalPages());
    OnPageChange.Raise();
}

void StoryDataDisplay::HandleScrollingComplete() {
    // currentPage has been the new page since TurnPage, so the places are refilled around it
    // before the scroller is reset.
    UpdatePages();
    pageScroller->Reset();
    isScrolling = false;
    SetButtons();
    StopSound();
}

void StoryDataDisplay::UpdatePages() {
    const int last = TotalPages() - 1;
    for (int place = 0; place < BibleStoryScroll::PAGE_COUNT; ++place) {
        TimelineScrollPage& page = pageScroller->Page(place);
        // Place 1 holds the present page: with currentPage 3, place 0 takes page 2 and place 1
        // takes page 3.
        const int index = currentPage + place - 1;
        // Without pages, index is 0 here and last is -1. The right tape then fails its comparison
        // anyway, but the left one needs the extra check.
        page.leftTape->Owner().SetActive(place == 1 && index == 0 && last >= 0);
        page.rightTape->Owner().SetActive(place == 1 && index == last);
        // A place beyond either end keeps the text it had.
        if (index < 0 || index > last) continue;
        page.body->text = pages[index].PageText;
        // The first page gives 0 and the last 1. A story of one page stays at 0, which also avoids
        // a division by zero.
        page.SetStoryProgressBar(last > 0 ? static_cast<float>(index) / last : 0);
    }
}

// --- Narration ---

float StoryDataDisplay::PageAudioStartTime() const {
    return pages.empty() ? 0 : pages[currentPage].AudioStartTime;
}
float StoryDataDisplay::PageAudioEndTime() const {
    return pages.empty() ? 0 : pages[currentPage].AudioEndTime;
}

void StoryDataDisplay::UpdateTimings(float time) {
    if (pages.empty()) return;
    // This changes the copy in pages; the story definition is const and keeps its own times.
    pages[currentPage].AudioEndTime = time;
    if (time > 0 && currentPage + 1 < TotalPages()) pages[currentPage + 1].AudioStartTime = time;
}

}  // namespace Game
