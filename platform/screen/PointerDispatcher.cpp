#include "platform/screen/PointerDispatcher.h"

#include "platform/scene/RegisterComponent.h"

namespace Platform {

REGISTER_COMPONENT(PointerDispatcher)

namespace {

using Kind = PointerEvent::Kind;

constexpr std::pair<Kind, BoundEvent PointerDispatcher::*> BOUND[] = {
    {Kind::Down, &PointerDispatcher::down},      {Kind::Up, &PointerDispatcher::up},       {Kind::Enter, &PointerDispatcher::enter},
    {Kind::Exit, &PointerDispatcher::exit},      {Kind::Click, &PointerDispatcher::click}, {Kind::Drag, &PointerDispatcher::drag},
    {Kind::DragEnd, &PointerDispatcher::dragEnd}};

}  // namespace

void PointerDispatcher::Add(Kind kind, Listener listener) {
    listeners[kind] += std::move(listener);
}
void PointerDispatcher::Remove(Kind kind, const Listener& listener) {
    listeners[kind] -= listener;
}

const BoundEvent* PointerDispatcher::BoundTo(Kind kind) const {
    const auto found = std::ranges::find(BOUND, kind, &std::pair<Kind, BoundEvent PointerDispatcher::*>::first);
    return found == std::end(BOUND) ? nullptr : &(this->*found->second);
}

bool PointerDispatcher::Takes(Kind kind) const {
    if (kind == Kind::Drag && Takes(Kind::DragEnd)) return true;  // no end without a drag
    const auto added = listeners.find(kind);
    const BoundEvent* bound = BoundTo(kind);
    return (added != listeners.end() && !added->second.Empty()) || (bound && !bound->Empty());
}

void PointerDispatcher::OnPointer(const PointerEvent& event) {
    if (const BoundEvent* bound = BoundTo(event.What)) const_cast<BoundEvent*>(bound)->Raise();
    if (const auto added = listeners.find(event.What); added != listeners.end()) added->second.Raise(event);
}

}  // namespace Platform
