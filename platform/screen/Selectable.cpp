/*
 * Keeps the state of a press, turns it into a look and finds neighbours for the keyboard.
 * OnPointer maintains pressed and inside and notes when the press ended; Sinking makes a strength
 * from 0 to 1 of that, and Prepare applies it to the element's look. Being interactable is asked
 * anew each time, as groups further up have a say.
 */
#include "platform/screen/Selectable.h"

#include "platform/scene/Loop.h"
#include "platform/scene/RectTransform.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/Scenes.h"
#include "platform/screen/CanvasPainter.h"
#include "platform/screen/OpacityGroup.h"

namespace Platform {

REGISTER_COMPONENT(Selectable)

namespace {

constexpr float RISE_TIME = 0.1f;  // seconds that a released button takes to come up: even the quickest tap is seen

}  // namespace

bool Selectable::IsInteractable() const {
    return interactable && OpacityGroup::AllAbove(Owner(), &OpacityGroup::interactable);
}

bool Selectable::Takes(PointerEvent::Kind kind) const {
    using Kind = PointerEvent::Kind;
    return kind == Kind::Down || kind == Kind::Up || kind == Kind::Enter || kind == Kind::Exit || kind == Kind::Click ||
           kind == Kind::LoseClick;
}

void Selectable::OnPointer(const PointerEvent& event) {
    const bool before = IsPressed();
    switch (event.What) {
        // A control that can't be used clears both, so it doesn't sink even if the finger leaves
        // and comes back.
        case PointerEvent::Kind::Down: pressed = inside = IsInteractable(); break;
        case PointerEvent::Kind::Enter: inside = true; break;
        // pressed stays set, so the control sinks again when the finger returns.
        case PointerEvent::Kind::Exit: inside = false; break;
        case PointerEvent::Kind::Up:
        case PointerEvent::Kind::LoseClick: pressed = false; break;
        default: break;
    }
    // Sliding off counts as a release too. Lifting the finger outside later doesn't start the rise
    // again, because the press had already ended.
    if (before && !IsPressed()) released = Time::Real();
}

// 1 while it is held down, then back to 0.
float Selectable::Sinking() const {
    if (IsPressed()) return 1;
    // 0.05 seconds after the release this gives 0.5. A negative time means that there was no
    // release yet.
    return released < 0 ? 0 : std::max(0.0f, 1 - static_cast<float>(Time::Real() - released) / RISE_TIME);
}

void Selectable::Prepare(ElementLook& look) {
    const float sinking = Sinking();
    if (sinking > 0) {
        look.Below.Offset += pressedOffset * sinking;
        if (pressedSprite) {
            look.Picture = pressedSprite;
        } else {
            // Copied after the press was added, so the element and what lies below it move
            // together.
            look.Own.Offset = look.Below.Offset;
            look.Own.Tint = look.Below.Tint = look.Own.Tint * Maths::Lerp(Color{}, pressedTint, sinking);
        }
    }
    // Comes last, so a control switched off while held shows disabledSprite in place of
    // pressedSprite.
    if (IsInteractable()) return;
    if (disabledSprite)
        look.Picture = disabledSprite;
    else
        look.Own.Tint = look.Below.Tint = look.Own.Tint * disabledTint;
}

// --- Neighbours ---

Selectable* Selectable::Above() const {
    // A neighbour that was set is returned even if it can't be used; the search alone skips those.
    return above ? above.Get() : Nearest(1);
}
Selectable* Selectable::Below() const {
    return below ? below.Get() : Nearest(-1);
}

// The nearest one whose middle lies further up (1) or down (-1); what stands aside counts as further away.
Selectable* Selectable::Nearest(float direction) const {
    const Vector2 here = Owner().Rect()->WorldRect().Centre();
    Selectable* nearest = nullptr;
    float least = std::numeric_limits<float>::max();
    for (Selectable* other : Scenes::Get().FindAll<Selectable>()) {
        const Vector2 way = other->Owner().Rect()->WorldRect().Centre() - here;
        // One 100 up and 10 aside counts as 120 and beats one 60 up and 40 aside, which counts as
        // 140.
        const float far = way.y * direction + 2 * std::abs(way.x);
        // What is level or lies the other way is left out. On a tie the first found stays; with no
        // candidate the result is null.
        if (other == this || way.y * direction <= 0 || far >= least || !other->Running() || !other->IsInteractable()) continue;
        nearest = other;
        least = far;
    }
    return nearest;
}

}  // namespace Platform
