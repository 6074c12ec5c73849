/*
 * Makes a ScrollView come to rest on pages. OnDrag stops a running glide and measures the finger's
 * speed, OnDragEnd chooses a page and sets a target, and OnFrame moves toward it until Advance
 * reports the arrival. SetHorizontalPage sets such a target from code. Positions and snap points
 * share one scale from 0 to 1.
 */
#include "engine/ui/widgets/ScrollRectSnapper.h"

#include "platform/render/Graphics.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

namespace Engine {

REGISTER_COMPONENT(ScrollRectSnapper)

void ScrollRectSnapper::OnCreated() {
    scrollRect = Owner().Get<Platform::ScrollView>();
    if (!scrollRect) throw std::runtime_error(Owner().Path() + ": pages need a ScrollView beside their ScrollRectSnapper.");
    scrollRect->inertia = false;
    scrollRect->Dragged += Platform::Bind<&ScrollRectSnapper::OnDrag>(this);
    scrollRect->DragEnded += Platform::Bind<&ScrollRectSnapper::OnDragEnd>(this);
    SetupSnapPoints();
}

void ScrollRectSnapper::SetupSnapPoints() {
    if (!places.empty()) {
        snapPoints = places;
        return;
    }
    snapPoints = {0};
    // Five screens give 0, 0.25, 0.5, 0.75 and 1. For a single one the loop does not run, so
    // nothing is divided by zero.
    for (int page = 1; page < screens; ++page) snapPoints.push_back(static_cast<float>(page) / static_cast<float>(screens - 1));
}

void ScrollRectSnapper::SetHorizontalPage(int page) {
    // Asking for a page beyond either end glides to the last one there.
    currentPage = std::clamp(page, 0, static_cast<int>(snapPoints.size()) - 1);
    glides[0] = {true, snapPoints[currentPage]};
    isMoving = true;
}

int ScrollRectSnapper::FindNearest(float value, const std::vector<float>& points) {
    // Of two points equally near, the earlier one wins.
    const auto nearer = [value](float a, float b) { return std::abs(a - value) < std::abs(b - value); };
    return static_cast<int>(std::min_element(points.begin(), points.end(), nearer) - points.begin());
}

void ScrollRectSnapper::OnDrag() {
    for (Glide& glide : glides) glide.On = false;
    isMoving = true;
    const float finger = scrollRect->FingerPosition().x, seconds = Platform::Time::UnscaledDelta();
    const bool begins = !std::exchange(dragging, true);  // then the last position belongs to another drag
    // 20 pixels in 0.02 seconds on a screen 1000 wide make a speed of 1.
    fractionalVelocity = begins || seconds <= 0 ? 0 : (finger - previousSwipePosition) / seconds / Platform::Graphics::Get().ScreenSize().x;
    previousSwipePosition = finger;
    lastDrag = Platform::Time::Real();
}

void ScrollRectSnapper::OnDragEnd() {
    const int before = currentPage;
    dragging = isMoving = false;
    if (scrollRect->horizontal && snapHorizontally) GlideToNearest(0);
    if (scrollRect->vertical && snapVertically) GlideToNearest(1);
    // The speed is still that of the last OnDrag, however long ago that was.
    if (Platform::Time::Real() - lastDrag > REST_TIME) fractionalVelocity = 0;
    // A finger moving right goes back a page. The step counts from the nearest page chosen above:
    // with five pages, a flick to the left at 0.3 first finds page 1 and ends on page 2.
    if (fractionalVelocity > FRACTIONAL_QUICK_SWIPE_THRESHOLD) PreviousHorizontalPage();
    if (fractionalVelocity < -FRACTIONAL_QUICK_SWIPE_THRESHOLD) NextHorizontalPage();
    if (currentPage != before) OnPageChangeStarted.Raise(currentPage);
}

void ScrollRectSnapper::GlideToNearest(int axis) {
    currentPage = FindNearest(scrollRect->Position(axis), snapPoints);
    glides[axis] = {true, snapPoints[currentPage]};
}

void ScrollRectSnapper::OnFrame() {
    for (const int axis : {0, 1})
        if (glides[axis].On) Advance(axis);
}

void ScrollRectSnapper::Advance(int axis) {
    Glide& glide = glides[axis];
    const float from = scrollRect->Position(axis);
    const float to = Platform::Maths::Lerp(from, glide.Target, elasticityModifier * scrollRect->elasticity * Platform::Time::Delta());
    // Each frame covers a part of what is left, so the steps shrink and would hardly ever end
    // exactly on the target. At 0.16 a frame, the rest is skipped once less than about 0.0006
    // remains.
    const bool arrived = std::abs(to - from) < LERP_ARRIVAL_THRESHOLD;
    scrollRect->SetPosition(axis, arrived ? glide.Target : to);
    if (!arrived) return;
    // Cleared before the event, so that a handler can ask for another page and its glide is kept.
    glide.On = isMoving = false;
    OnPageChangeComplete.Raise(currentPage);
}

}  // namespace Engine
