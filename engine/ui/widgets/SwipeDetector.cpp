#include "engine/ui/widgets/SwipeDetector.h"

#include "platform/scene/RegisterComponent.h"

namespace Engine {

REGISTER_COMPONENT(SwipeDetector)

using Platform::PointerEvent;

void SwipeDetector::OnCreated() {
    if (!trigger) trigger = &Owner().GetOrAdd<Platform::PointerDispatcher>();
    trigger->Add(PointerEvent::Kind::Grab, Platform::Bind<&SwipeDetector::DragStart>(this));
    trigger->Add(PointerEvent::Kind::Drag, Platform::Bind<&SwipeDetector::DragContinue>(this));
}

void SwipeDetector::DragStart(const PointerEvent&) {
    dragVector = {0, 0};
    tracking = true;
}

void SwipeDetector::DragContinue(const PointerEvent& event) {
    if (!tracking) return;
    dragVector += event.Movement;
    if (glm::length(dragVector) <= minDrag) return;
    if (triggersOncePerDrag) tracking = false;
    Report();
}

void SwipeDetector::Report() {
    const DraggedDirection direction = GetDragDirection(std::exchange(dragVector, {0, 0}));
    if (!isEnabled) return;
    Platform::Event<>* const events[] = {&SwipeUp, &SwipeDown, &SwipeRight, &SwipeLeft};  // by direction
    events[static_cast<int>(direction)]->Raise();
}

SwipeDetector::DraggedDirection SwipeDetector::GetDragDirection(Platform::Vector2 dragVector) {
    if (std::abs(dragVector.x) > std::abs(dragVector.y)) return dragVector.x > 0 ? DraggedDirection::Right : DraggedDirection::Left;
    return dragVector.y > 0 ? DraggedDirection::Up : DraggedDirection::Down;
}

}  // namespace Engine
