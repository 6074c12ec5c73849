/*
 * Scrolls by shifting the content's anchored position; no separate offset is kept, so LieAlong
 * measures afresh before a move. Pointer events lead to Drag, which moves the content and leaves a
 * Velocity behind. OnLate lets that speed run out or springs the content back, then brings the
 * bars in line. Axis 0 is horizontal and 1 vertical.
 */
#include "platform/screen/ScrollView.h"

#include "platform/scene/Loop.h"
#include "platform/scene/RectTransform.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/HitTest.h"
#include "platform/screen/ScrollBar.h"

namespace Platform {

REGISTER_COMPONENT(ScrollView)

const RectTransform& ScrollView::Window() const {
    return window ? *window : *Owner().Rect();
}

ScrollView::Lie ScrollView::LieAlong(int axis) const {
    const Rect room = Window().LocalRect(), own = content->LocalRect();
    const Transform& here = Window().Owner().Transform;
    const Transform& there = content->Owner().Transform;
    // Both corners go through world space into the window's space, so the content's scale counts.
    // A mirrored content swaps them, hence the min and max below.
    const Vector2 a(here.ToLocal(there.ToWorld({own.Min, 0}))), b(here.ToLocal(there.ToWorld({own.Max, 0})));
    const float low = std::min(a[axis], b[axis]), high = std::max(a[axis], b[axis]);
    const float excess = std::max(0.0f, high - low - room.Size()[axis]);
    const float gap = std::max(0.0f, room.Size()[axis] - (high - low));
    const float seen = high > low ? std::min(1.0f, room.Size()[axis] / (high - low)) : 1;
    // What fits rests where its pivot says: a short list at the top, a middle one in the middle.
    const float first = axis == 0 ? gap * content->Pivot().x : -gap * (1 - content->Pivot().y);
    // Content of 500 in a window of 300 has an excess of 200. Across, Shift runs from -200 to 0;
    // upright, from 0 to 200, because the content moves up to show its lower end.
    if (axis == 0) return {low - room.Min.x, first - excess, first, excess, seen};
    return {high - room.Max.y, first, first + excess, excess, seen};
}

void ScrollView::MoveBy(int axis, float way) {
    if (way == 0) return;
    Vector2 place = content->AnchoredPosition();
    place[axis] += way;
    content->SetAnchoredPosition(place);
}

float ScrollView::Position(int axis) const {
    if (!content) return 0;
    const Lie lie = LieAlong(axis);
    // With an excess of 200, an upright Shift of 0 gives 1, the top, and 200 gives 0. The
    // threshold keeps a tiny excess from being divided by.
    return lie.Excess < 0.01f ? 0 : (lie.Most - lie.Shift) / lie.Excess;
}

void ScrollView::SetPosition(int axis, float position) {
    if (!content) return;
    const Lie lie = LieAlong(axis);
    // Position's formula solved for Shift. Content that fits has no excess and goes to its resting
    // place. The speed is cleared so that Glide doesn't carry it on from there.
    MoveBy(axis, lie.Most - position * lie.Excess - lie.Shift);
    Velocity[axis] = 0;
}

// --- The finger ---

bool ScrollView::Takes(PointerEvent::Kind kind) const {
    using Kind = PointerEvent::Kind;
    return kind == Kind::Grab || kind == Kind::Drag || kind == Kind::DragEnd || kind == Kind::Scroll;
}

void ScrollView::OnPointer(const PointerEvent& event) {
    switch (event.What) {
        case PointerEvent::Kind::Grab: Velocity = {0, 0}; break;
        case PointerEvent::Kind::Drag:
            // While one finger drags, the moves of others are ignored.
            if (!dragging || event.Finger == draggedBy) Drag(event);
            break;
        case PointerEvent::Kind::DragEnd:
            if (event.Finger != draggedBy) break;
            dragging = false;
            if (!inertia) Velocity = {0, 0};
            DragEnded.Raise();
            break;
        case PointerEvent::Kind::Scroll: {
            const int axis = vertical ? 1 : 0;
            if (!Scrolls(axis)) break;
            const Lie lie = LieAlong(axis);
            // A notch of 1 moves upright content down by 120, towards its top. The clamp stops it
            // at the edge, so the wheel causes no spring.
            const float way = event.Movement.y * WHEEL_STEP * (axis == 1 ? -1 : 1);
            MoveBy(axis, std::clamp(lie.Shift + way, lie.Least, lie.Most) - lie.Shift);
            break;
        }
        default: break;
    }
}

void ScrollView::Drag(const PointerEvent& event) {
    const auto place = PlaceOn(Window().Owner(), event.Position);
    if (!place || !content) return;
    const bool begins = !std::exchange(dragging, true);
    const Vector2 way = begins ? Vector2(0) : *place - finger;  // from where the drag was noticed, so that nothing jumps
    finger = *place;
    fingerPosition = event.Position;
    draggedBy = event.Finger;
    const float seconds = std::max(Time::UnscaledDelta(), 1e-3f);
    for (const int axis : {0, 1}) {
        if (!Scrolls(axis)) continue;
        const Lie lie = LieAlong(axis);
        // Starting from the present place lets a finger catch content that is still springing back
        // without a jump.
        if (begins) pull[axis] = lie.Shift;
        pull[axis] += way[axis];
        const float legal = std::clamp(pull[axis], lie.Least, lie.Most);
        // With Most and Shift at 200 and pull at 240, the target is 200 + 40 * 0.5 = 220, a step
        // of 20. pull itself stays undamped, so a returning finger takes the same way back.
        const float step = legal + (pull[axis] - legal) * PULL - lie.Shift;
        MoveBy(axis, step);
        // At 60 frames a second the speed goes a third of the way to the newest one, so a single
        // uneven frame doesn't decide the glide.
        Velocity[axis] = Maths::Lerp(Velocity[axis], step / seconds, seconds * 20);
    }
    Dragged.Raise();
}

// --- On its own ---

void ScrollView::OnLate() {
    const float seconds = Time::UnscaledDelta();
    for (const int axis : {0, 1}) {
        if (Scrolls(axis) && !dragging && seconds > 0) Glide(axis, seconds);
        // Comes after the glide, so that the bar shows where the content ends up in this frame.
        MeetBar(axis, axis == 0 ? horizontalBar.Get() : verticalBar.Get());
    }
}

void ScrollView::Glide(int axis, float seconds) {
    const Lie lie = LieAlong(axis);
    const float edge = std::clamp(lie.Shift, lie.Least, lie.Most);
    const float beyond = lie.Shift - edge;
    float& speed = Velocity[axis];
    if (std::abs(beyond) > 0.5f && elasticity > 0) {
        // A spring that comes to rest without swinging.
        const float stiffness = 2 / elasticity, drive = speed + stiffness * beyond, decay = std::exp(-stiffness * seconds);
        // The spring's exact solution, so a long frame doesn't make it unstable. With elasticity
        // 0.1, 10 units beyond, no speed and 0.05 seconds: drive is 200, decay 0.37, and about 7.4
        // units remain.
        const float next = (beyond + drive * seconds) * decay;
        speed = (speed - stiffness * drive * seconds) * decay;
        return MoveBy(axis, next - beyond);
    }
    // Half a unit or less, or no elasticity: straight to the edge.
    if (beyond != 0) {
        speed = 0;
        return MoveBy(axis, -beyond);
    }
    // The power makes the slowing independent of the frame rate. The cut-off below ends a decay
    // that would otherwise go on in ever smaller steps.
    speed *= std::pow(SLOWING, seconds);
    if (std::abs(speed) < 1) speed = 0;
    MoveBy(axis, speed * seconds);
}

void ScrollView::MeetBar(int axis, ScrollBar* bar) {
    if (!bar || !content) return;
    // The bar's move has to be taken before Show, which overwrites the bar's value with the
    // content's place.
    if (bar->TakeMove()) SetPosition(axis, bar->Value());
    bar->Show(Position(axis), LieAlong(axis).Seen);
}

}  // namespace Platform
