/*
 * Slides a strip of three pages by one page and turns the scroll's rolls along with it. Scroll
 * starts a tween, OnFrame moves the strip and blends the story percentage, and the end raises
 * OnPageScrollComplete. Reset must follow before the next Scroll is accepted, because the strip
 * then rests on a side page.
 */
#include "game/hall/scroll/BibleStoryScroll.h"

#include "game/hall/scroll/ScrollUnroller.h"
#include "game/hall/scroll/ScrollWheelScaleBehaviour.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RectTransform.h"
#include "platform/scene/RegisterComponent.h"

using Platform::Vector2;
using Platform::Vector3;

namespace Game {

REGISTER_COMPONENT(BibleStoryScroll)

// A curve is flat at its ends; these lie outside of the way.
static const Platform::Curve LINEAR({{-1, -1}, {0, 0}, {1, 1}, {2, 2}});

void BibleStoryScroll::OnCreated() {
    const float step = pageTemplate->Owner().Rect()->Size().x + gapBetweenPages;
    for (int i = 0; i < PAGE_COUNT; ++i) {
        Platform::Object& page = pageTemplate->Owner().Clone();
        page.SetParent(pageContainer.Get(), Platform::KeepPose::Local);
        pageOffsets[i] = {static_cast<float>(i - 1) * step, 0};
        page.Rect()->SetAnchoredPosition(pageOffsets[i]);
        page.SetActive(true);
        pages[i] = page.Get<TimelineScrollPage>();
    }
    BlankPages();
}

void BibleStoryScroll::BlankPages() {
    // This can drop a turn half-way, in which case the strip and currentPage stay off the middle
    // until Reset is called.
    tweener = nullptr;
    oldStoryPercentage = 0;
    for (const auto& page : pages) page->body->text.clear();
    scrollWheelScaleBehaviour->ScaleScrolls(0);
}

void BibleStoryScroll::Scroll(int direction, float storyPercentage) {
    if (direction == 0 || tweener || currentPage != 1) return;
    pagingDirection = direction;
    newStoryPercentage = storyPercentage;
    // The strip moves against the paging: with pages at -1000, 0 and 1000, direction 1 takes it
    // from 0 to -1000 and so brings the right page to the middle.
    tweener = std::make_shared<Engine::ManualVectorTween>(scrollDuration, LINEAR, Vector3(pageOffsets[currentPage], 0),
                                                          Vector3(pageOffsets[currentPage - direction], 0));
    currentPage += direction;
    OnPageScrollStart.Raise();
}

void BibleStoryScroll::OnFrame() {
    const auto turn = tweener;
    if (!turn) return;
    bool over = false;
    turn->OnComplete += [&over] { over = true; };
    PlacePages(Vector2(turn->Update(Platform::Time::Delta())));
    // The handler refers to a local of this call and must not outlive it.
    turn->OnComplete.Clear();
    const float percentage = over ? newStoryPercentage : Platform::Maths::Lerp(oldStoryPercentage, newStoryPercentage, turn->Coefficient);
    scrollWheelScaleBehaviour->ScaleScrolls(percentage);
    scrollController->RotateScrolls(-scrollRotationSpeed * static_cast<float>(pagingDirection));
    if (!over) return;
    oldStoryPercentage = newStoryPercentage;
    // Cleared before the event, since Reset refuses while a tween exists and a listener may call
    // it at once.
    tweener = nullptr;
    OnPageScrollComplete.Raise();
}

bool BibleStoryScroll::Reset() {
    if (tweener) return false;
    currentPage = 1;
    PlacePages(pageOffsets[1]);
    return true;
}

void BibleStoryScroll::PlacePages(Vector2 position) {
    pageContainer->Rect()->SetAnchoredPosition(position);
}

}  // namespace Game
