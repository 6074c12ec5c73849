#pragma once

#include "platform/core/Event.h"
#include "platform/screen/Selectable.h"

namespace Platform {

// A switch that a tap turns on and off.
class Toggle : public Selectable {
public:
    Ref<Object> mark;  // shown while it is on

    bool IsOn() const { return on; }
    void SetOn(bool value);
    Event<bool> Changed;

    void OnCreated() override;
    void OnPointer(const PointerEvent& event) override;

    COMPONENT(Toggle, Selectable, mark, on)

private:
    bool on = false;
};

}  // namespace Platform
