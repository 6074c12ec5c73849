#pragma once

#include "platform/scene/BoundEvent.h"
#include "platform/screen/Control.h"

namespace Platform {

// Hands pointer events on its element to whoever asks for them. It takes only the kinds that somebody listens to.
class PointerDispatcher : public Control {
public:
    using Listener = Callback<void(const PointerEvent&)>;

    void Add(PointerEvent::Kind kind, Listener listener);
    void Remove(PointerEvent::Kind kind, const Listener& listener);

    BoundEvent down, up, enter, exit, click, drag, dragEnd;  // for files

    bool Takes(PointerEvent::Kind kind) const override;
    void OnPointer(const PointerEvent& event) override;

    COMPONENT(PointerDispatcher, Control, down, up, enter, exit, click, drag, dragEnd)

private:
    const BoundEvent* BoundTo(PointerEvent::Kind kind) const;

    std::map<PointerEvent::Kind, Event<const PointerEvent&>> listeners;
};

}  // namespace Platform
