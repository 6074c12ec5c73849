#pragma once

#include "platform/scene/ComponentType.h"

namespace Platform {

class CanvasPainter;
struct ElementLook;

// Base of the components that make up a screen element: pictures, texts, controls, opacity, masks, layout.
class ScreenPart : public Component {
public:
    ~ScreenPart() override = 0;

    // Changes how the element and all below it are drawn.
    virtual void Prepare(ElementLook&) {}
    void OnAdded() override;  // gives its object a rectangle

    COMPONENT(ScreenPart, Component)
};

}  // namespace Platform
