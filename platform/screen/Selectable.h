#pragma once

#include "platform/render/Texture.h"
#include "platform/screen/Control.h"

namespace Platform {

// Base of the controls that a player uses: they can be selected, switched off, and answer a press at once in their look.
class Selectable : public Control {
public:
    bool interactable = true;  // off: greyed, and it takes the touch without doing anything

    // The look of a press and of what can't be used. A sprite takes the place of the image's own; without one, the whole element is
    // moved and tinted. What lies below the element always moves with the press.
    std::shared_ptr<Sprite> pressedSprite, disabledSprite;
    Vector2 pressedOffset = {0, -6};
    Color pressedTint = {0.88f, 0.88f, 0.88f, 1};
    Color disabledTint = {0.75f, 0.75f, 0.75f, 0.6f};

    // Its neighbours for the keyboard; none: the nearest ones in that direction.
    Ref<Selectable> above, below;
    Selectable* Above() const;
    Selectable* Below() const;

    // Also through the opacity groups above.
    bool IsInteractable() const;
    bool IsPressed() const { return pressed && inside; }

    virtual void OnSelected() {}
    virtual void OnDeselected() {}

    bool Takes(PointerEvent::Kind kind) const override;
    void OnPointer(const PointerEvent& event) override;
    void Prepare(ElementLook& look) override;

    COMPONENT(Selectable, Control, interactable, pressedSprite, disabledSprite, pressedOffset, pressedTint, disabledTint, above, below)

private:
    Selectable* Nearest(float direction) const;
    float Sinking() const;

    bool pressed = false, inside = false;
    double released = -1;  // Time::Real
};

}  // namespace Platform
