#pragma once

#include <memory>
#include <string>
#include <vector>

#include "game/data/definitions/StoryPagingData.h"
#include "platform/core/Event.h"
#include "platform/scene/ComponentType.h"

namespace Engine {
class AudioPlayerBehaviour;
class SwipeDetector;
}  // namespace Engine
namespace Platform {
class Button;
}

namespace Game {

class BibleStoryDefinition;
class BibleStoryScroll;

// Puts a story's pages on the scroll and turns them.
class StoryDataDisplay : public Platform::Component {
public:
    Platform::Ref<BibleStoryScroll> pageScroller;
    Platform::Ref<Platform::Button> LeftButton, RightButton;
    Platform::Ref<Engine::SwipeDetector> swipeDetector;
    Platform::Ref<Engine::AudioPlayerBehaviour> audioPlayer;

    Platform::Event<> OnPageChange;  // another story, or a page begins to turn

    // Pages can't be turned while it isn't: a question lies over them.
    bool IsActive() const { return active; }
    void SetActive(bool value);

    BibleStoryScroll& PageScroller() const { return *pageScroller; }
    int CurrentPageNum() const { return currentPage + 1; }
    int TotalPages() const { return static_cast<int>(pages.size()); }
    const std::string& StoryID() const;
    const std::string& CurrentPageText() const { return PageText(currentPage); }
    const std::string& NextPageText() const { return PageText(currentPage + 1); }  // empty on the last page
    const std::vector<int>& SectionStartPageIndices() const { return sectionStartPageIndices; }
    float PercentViewed() const;  // 0 to 1, with three decimals

    void SetStoryDefinition(std::shared_ptr<const BibleStoryDefinition> definition);
    void ClearStoryData();  // rolls the scroll up
    // Nothing happens past the ends, during a turn, and unless the scroll is open.
    void NextPage() { TurnPage(1); }
    void PreviousPage() { TurnPage(-1); }

    // Where the present page's part of the narration lies, in seconds. An end of 0 is that of the recording.
    float PageAudioStartTime() const;
    float PageAudioEndTime() const;
    void UpdateTimings(float time);  // for authors: here the page ends, and the next one begins; 0: it goes on to the end

    void OnCreated() override;
    void OnDestroyed() override;

    COMPONENT(StoryDataDisplay, Platform::Component, pageScroller, LeftButton, RightButton, swipeDetector, audioPlayer)

private:
    const std::string& PageText(int page) const;
    void TurnPage(int direction);
    void HandleScrollingComplete();
    void SetButtons();
    void UpdatePages();
    void StopSound();

    std::vector<BibleStoryData::PageData> pages;  // of all sections
    std::vector<int> sectionStartPageIndices;
    int currentPage = 0;
    bool active = true, isScrolling = false;
    std::shared_ptr<const BibleStoryDefinition> bibleStoryDefinition;
};

}  // namespace Game
