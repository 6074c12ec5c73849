/*
 * Lets the mouse stand in for several fingers. Pointer events move a mark or switch it between
 * down and lifted; PopulateInput then turns the marks' state into touches with a beginning, moves
 * and an end. The mark's fingerID remembers between calls whether its touch has begun.
 */
#include "engine/framework/debug/TouchDebugger.h"

#include "engine/framework/utils/NodeUtils.h"
#include "platform/scene/RectTransform.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/Image.h"
#include "platform/screen/InputReceiver.h"

namespace Engine {

using namespace Platform;
using Kind = PointerEvent::Kind;

REGISTER_COMPONENT(DebugTouch)
REGISTER_COMPONENT(TouchDebugger)

static constexpr Color LIFTED = {0.2f, 0.8f, 0.3f, 0.5f}, DOWN = {0.2f, 0.8f, 0.3f, 1};

// --- DebugTouch ---

bool DebugTouch::Takes(Kind kind) const {
    return kind == Kind::Click || kind == Kind::Drag;
}

void DebugTouch::OnPointer(const PointerEvent& event) {
    if (event.What == Kind::Drag) {
        Owner().Transform.SetPosition(Owner().Transform.Position() + Vector3(event.Movement, 0));
        return;
    }
    // Only the wish is noted here; the touch itself begins or ends at the next PopulateInput.
    isTouchActive = !isTouchActive;
    Owner().Get<Image>()->color = isTouchActive ? DOWN : LIFTED;
}

// --- TouchDebugger ---

void TouchDebugger::AddTouch() {
    constexpr float SIZE = 20;
    constexpr int ABOVE_ALL = 1000;
    if (!canvas) {
        canvas = &Object::Make("TouchDebuggerCanvas", &Owner()).Add<Canvas>();
        canvas->sortingOrder = ABOVE_ALL;
        canvas->Owner().Add<InputReceiver>();
    }
    // Names and finger ids draw on the same counter: the first mark is called 100, and if it is
    // then set down, its finger is 101.
    Object& mark = Object::MakeElement(std::to_string(nextTouchId++), &canvas->Owner());
    mark.Add<Image>().color = LIFTED;
    mark.Add<DebugTouch>();
    mark.Rect()->SetAnchors({0.5f, 0.5f}, {0.5f, 0.5f});
    mark.Rect()->SetSizeDelta({SIZE, SIZE});
}

void TouchDebugger::PopulateInput(InputState& input) {
    if (!canvas || !Owner().Shown()) return;
    const auto marks = canvas->Owner().GetAllBelow<DebugTouch>();
    // Runs before the pretended touches are added: those lie on their own marks and would
    // otherwise be marked as handled too.
    for (GameTouch* touch : input.GameTouches)
        for (const DebugTouch* mark : marks)
            touch->Handled = touch->Handled || NodeUtils::ContainsPoint(*mark->Owner().Rect(), touch->TouchPosition);
    for (DebugTouch* mark : marks) {
        const bool wasDown = mark->fingerID != DebugTouch::NONE;
        // Lifted before and still lifted: no touch. A mark tapped twice between two calls ends up
        // here as well.
        if (!wasDown && !mark->isTouchActive) continue;
        if (!wasDown) mark->fingerID = nextTouchId++;
        // A mark set down gives Began, then Moved on each call, even when it stays still, and
        // Ended once after it is lifted.
        const auto state = !mark->isTouchActive ? GameTouchState::Ended : wasDown ? GameTouchState::Moved : GameTouchState::Began;
        input.GameTouches.CreateObj().Initialise(state, mark->Owner().Transform.Position(), mark->fingerID);
        // Cleared only after Ended was sent with the old id; the next time down gets a new one.
        if (!mark->isTouchActive) mark->fingerID = DebugTouch::NONE;
    }
}

}  // namespace Engine
