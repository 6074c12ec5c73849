#pragma once

#include <vector>

#include "platform/scene/ComponentType.h"
#include "platform/screen/ScrollView.h"

namespace Engine {

// Beside a scroll view: makes it move in whole pages. A drag ends on the nearest page, a quick flick one page further.
class ScrollRectSnapper : public Platform::Component {
public:
    static constexpr float LERP_ARRIVAL_THRESHOLD = 0.0001f;          // of the way through all pages, in one frame
    static constexpr float FRACTIONAL_QUICK_SWIPE_THRESHOLD = 0.15f;  // screen widths a second

    static constexpr double REST_TIME = 0.1;  // seconds: a finger that lies still so long before it lifts does not flick

    int screens = 1;                // pages
    std::vector<float> places;      // where they are, from 0 to 1; none: evenly spread
    float elasticityModifier = 80;  // × the scroll view's elasticity = the part of the way that it glides in a second
    bool snapHorizontally = true, snapVertically = true;

    Platform::Event<int> OnPageChangeStarted;  // by a drag
    Platform::Event<int> OnPageChangeComplete;

    bool IsMoving() const { return isMoving; }  // dragged, or on the way to a page that was asked for
    int CurrentPage() const { return currentPage; }

    void SetupSnapPoints();  // after `screens` has changed
    void SetHorizontalPage(int page);
    void NextHorizontalPage() { SetHorizontalPage(currentPage + 1); }
    void PreviousHorizontalPage() { SetHorizontalPage(currentPage - 1); }
    static int FindNearest(float value, const std::vector<float>& points);

    void OnCreated() override;
    void OnFrame() override;

    COMPONENT(ScrollRectSnapper, Platform::Component, screens, elasticityModifier, snapHorizontally, snapVertically)

private:
    struct Glide {
        bool On = false;
        float Target = 0;
    };
    void OnDrag();
    void OnDragEnd();
    void GlideToNearest(int axis);
    void Advance(int axis);

    Platform::Ref<Platform::ScrollView> scrollRect;
    std::vector<float> snapPoints = {0};
    Glide glides[2];  // by axis
    int currentPage = 0;
    bool isMoving = false, dragging = false;
    float fractionalVelocity = 0;  // screen widths a second
    float previousSwipePosition = 0;
    double lastDrag = 0;  // when
};

}  // namespace Engine
