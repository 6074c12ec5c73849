#pragma once

#include <array>
#include <memory>

#include "engine/framework/world/ManualVectorTween.h"
#include "game/hall/scroll/TimelineScrollPage.h"

namespace Game {

class ScrollUnroller;
class ScrollWheelScaleBehaviour;

// What is written on the scroll: the page before, the present one and the next, side by side. A turn slides them by one page; then whoever
// fills them moves their texts on, and Reset brings the middle one back to the middle.
class BibleStoryScroll : public Platform::Component {
public:
    static constexpr int PAGE_COUNT = 3;

    float gapBetweenPages = 200;
    Platform::Ref<TimelineScrollPage> pageTemplate;
    Platform::Ref<Platform::Object> pageContainer;
    float scrollDuration = 1;  // seconds
    Platform::Ref<ScrollUnroller> scrollController;
    float scrollRotationSpeed = 60;
    Platform::Ref<Game::ScrollWheelScaleBehaviour> scrollWheelScaleBehaviour;

    Platform::Event<> OnPageScrollStart, OnPageScrollComplete;

    ScrollUnroller& ScrollController() const { return *scrollController; }
    TimelineScrollPage& Page(int index) const { return *pages[index]; }  // 0 left, 1 middle, 2 right

    int PagingDirection() const { return pagingDirection; }  // of the last turn
    // 1 is forward, -1 back; `storyPercentage`, 0 to 1, is where in the story that leads.
    void Scroll(int direction, float storyPercentage);
    bool Reset();       // false while a page is turned
    void BlankPages();  // for a new story, from its beginning

    void OnCreated() override;
    void OnFrame() override;

    COMPONENT(BibleStoryScroll, Platform::Component, gapBetweenPages, pageTemplate, pageContainer, scrollDuration, scrollController,
              scrollRotationSpeed, scrollWheelScaleBehaviour)

private:
    void PlacePages(Platform::Vector2 position);

    std::array<Platform::Ref<TimelineScrollPage>, PAGE_COUNT> pages;
    std::array<Platform::Vector2, PAGE_COUNT> pageOffsets;
    int pagingDirection = 1;
    int currentPage = 1;                                 // whose offset is in the middle
    std::shared_ptr<Engine::ManualVectorTween> tweener;  // while a page is turned
    float oldStoryPercentage = 0, newStoryPercentage = 0;
};

}  // namespace Game
