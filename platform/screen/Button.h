#pragma once

#include "platform/scene/BoundEvent.h"
#include "platform/screen/Selectable.h"

namespace Platform {

class Button : public Selectable {
public:
    // A click runs all listeners that were there when it began.
    BoundEvent Clicked;

    void OnPointer(const PointerEvent& event) override;

    COMPONENT(Button, Selectable, Clicked)
};

}  // namespace Platform
