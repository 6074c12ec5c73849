#include "platform/screen/Pointer.h"

#include <algorithm>

#include "platform/core/Guard.h"
#include "platform/physics/Collider.h"
#include "platform/physics/Physics.h"
#include "platform/render/Camera.h"
#include "platform/scene/Loop.h"
#include "platform/scene/Object.h"
#include "platform/screen/HitTest.h"
#include "platform/screen/OpacityGroup.h"
#include "platform/screen/Selectable.h"

namespace Platform {
namespace {

using Kind = PointerEvent::Kind;

bool TakesEvent(Component* component, Kind kind) {
    const auto* control = As<Control>(component);
    return control && control->Running() && control->Takes(kind);
}

// Whoever was pressed hears of the release, hidden and disabled, too.
bool EndsSomething(Kind kind) {
    return kind == Kind::Up || kind == Kind::Exit || kind == Kind::LoseClick || kind == Kind::DragEnd;
}

void Send(const Ref<Object>& taker, const PointerEvent& event) {
    if (!taker) return;
    for (Component* component : std::vector(taker->Components())) {
        auto* control = As<Control>(component);
        if (control && (control->Enabled() || EndsSomething(event.What)) && control->Takes(event.What))
            Guard(component->Type().Name, [&] { control->OnPointer(event); });
    }
}

void Notify(const Ref<Object>& object, void (Component::*notice)()) {
    if (!object) return;
    for (Component* component : std::vector(object->Components()))
        if (component->Running()) Guard(component->Type().Name, [&] { (component->*notice)(); });
}

}  // namespace

bool Pointer::IsOverScreen() const {
    const Object* element = TopElementAt(Input::Get().PointerPosition());
    return element && OpacityGroup::AlphaAbove(*element) > 0;
}

Object* Pointer::TakerOf(Kind kind, Object* element) {
    for (Object* object = element; object; object = object->Parent())
        for (Component* component : object->Components())
            if (TakesEvent(component, kind)) return object;
    return nullptr;
}

void Pointer::Select(Selectable* element) {
    const Ref<Selectable> before = selected;
    if (before.Get() == element) return;
    selected = element;
    if (before) before->OnDeselected();
    if (selected.Get() == element && element) element->OnSelected();
}

Object* Pointer::ColliderAt(Vector2 place) const {
    const Camera* camera = Camera::Main();
    if (!camera) return nullptr;
    const Ray ray = camera->RayThrough(place);
    const RayHit hit = Physics::Get().Raycast(ray.Origin, ray.Direction);
    return hit ? &hit.Collider->Owner() : nullptr;
}

// What a tap there clicks.
Object* Pointer::TargetAt(Vector2 place) const {
    Object* element = TopElementAt(place);
    return element ? TakerOf(Kind::Click, element) : ColliderAt(place);
}

bool Pointer::Means(const Object* target, Vector2 place) const {
    if (sinceTap >= DOUBLE_TAP || glm::distance(place, tapPlace) >= SAME_PLACE) return true;
    return tapped && (tapped == target || tapped == TargetAt(tapPlace));  // still there: this tap may correct the first one
}

Pointer::Finger& Pointer::Find(int id) {
    const auto known = std::ranges::find(fingers, id, &Finger::Id);
    return known == fingers.end() ? fingers.emplace_back(Finger{id}) : *known;
}

void Pointer::Update() {
    sinceTap += Time::UnscaledDelta();
    const std::vector<Touch> touches = Input::Get().Touches();
    for (const Touch& touch : touches) {
        Finger& finger = Find(touch.Finger);
        finger.Place = touch.Position;
        hasMetFinger |= touch.Finger != Touch::MOUSE;
        if (touch.State == Touch::Phase::Began) Begin(finger);
        if (!finger.Pressed) continue;
        Move(finger);
        if (!touch.IsDown()) End(finger, touch.State == Touch::Phase::Ended);
    }
    for (Finger& finger : fingers)
        if (finger.Pressed && std::ranges::find(touches, finger.Id, &Touch::Finger) == touches.end()) End(finger, false);
    std::erase_if(fingers, [](const Finger& finger) { return !finger.Pressed && finger.Id != Touch::MOUSE; });
    if (touches.empty()) Hover();
    mouse = Input::Get().PointerPosition();
    Scroll();
}

void Pointer::Begin(Finger& finger) {
    Object* element = TopElementAt(finger.Place);
    Object* target = TargetAt(finger.Place);
    if (!Means(target, finger.Place)) target = nullptr;
    finger.Pressed = true;
    finger.Dragging = false;
    finger.Start = finger.Reported = finger.Place;
    finger.Down = TakerOf(Kind::Down, element);
    finger.Up = TakerOf(Kind::Up, element);
    finger.Click = element ? target : nullptr;
    finger.Drag = TakerOf(Kind::Drag, element);
    for (Finger& other : fingers) other.Collider = nullptr;  // of several fingers the newest counts
    finger.Collider = element ? nullptr : target;

    auto* selectable = element ? element->GetAbove<Selectable>() : nullptr;
    Select(selectable && selectable->IsInteractable() ? selectable : nullptr);
    Enter(finger, element);
    Report(finger, finger.Down, Kind::Down);
    Report(finger, finger.Drag, Kind::Grab);
    Notify(finger.Collider, &Component::OnPressed);
}

void Pointer::Move(Finger& finger) {
    Enter(finger, TopElementAt(finger.Place));
    if (!finger.Drag || finger.Place == finger.Reported) return;
    if (!finger.Dragging && glm::distance(finger.Place, finger.Start) < DRAG_START) return;
    if (!std::exchange(finger.Dragging, true)) Send(finger.Click, {Kind::LoseClick, finger.Id, finger.Place});
    Report(finger, finger.Drag, Kind::Drag);
}

void Pointer::End(Finger& finger, bool mayClick) {
    // Known before the first of these events: its listener may already hide the button.
    Object* element = TopElementAt(finger.Place);
    const bool clicks = mayClick && !finger.Dragging && finger.Click && finger.Click == TakerOf(Kind::Click, element);
    const bool clicksCollider = mayClick && finger.Collider && !element && finger.Collider == ColliderAt(finger.Place);
    finger.Pressed = false;
    Report(finger, finger.Up, Kind::Up);
    if (finger.Dragging) Report(finger, finger.Drag, Kind::DragEnd);
    if (clicks && finger.Click) {
        Remember(finger, *finger.Click);
        Clicked.Raise(*finger.Click);
        Report(finger, finger.Click, Kind::Click);
    }
    if (clicksCollider && finger.Collider) {
        Remember(finger, *finger.Collider);
        Notify(finger.Collider, &Component::OnClicked);
    }
    if (finger.Id != Touch::MOUSE) Enter(finger, nullptr);
}

void Pointer::Remember(const Finger& finger, Object& target) {
    tapped = &target;
    tapPlace = finger.Place;
    sinceTap = 0;
}

void Pointer::Enter(Finger& finger, Object* element) {
    Object* taker = TakerOf(Kind::Enter, element);
    if (finger.Over == taker) return;
    Send(std::exchange(finger.Over, taker), {Kind::Exit, finger.Id, finger.Place});
    Send(finger.Over, {Kind::Enter, finger.Id, finger.Place});
}

void Pointer::Report(Finger& finger, const Ref<Object>& taker, Kind kind) {
    const Vector2 movement = finger.Place - std::exchange(finger.Reported, finger.Place);
    Send(taker, {kind, finger.Id, finger.Place, movement});
}

// A mouse shows itself by moving without a press; a phone's last touch stays where it was.
void Pointer::Hover() {
    const Vector2 place = Input::Get().PointerPosition();
    if (place == mouse && std::ranges::find(fingers, Touch::MOUSE, &Finger::Id) == fingers.end()) return;
    Finger& finger = Find(Touch::MOUSE);
    finger.Place = place;
    Enter(finger, TopElementAt(place));
}

void Pointer::Scroll() {
    constexpr float AXIS_OF_A_NOTCH = 0.1f;
    const float notches = Input::Get().Axis("Mouse ScrollWheel") / AXIS_OF_A_NOTCH;
    if (notches == 0) return;
    Send(TakerOf(Kind::Scroll, TopElementAt(mouse)), {Kind::Scroll, Touch::MOUSE, mouse, {0, notches}});
}

}  // namespace Platform
