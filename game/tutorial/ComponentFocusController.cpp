#include "game/tutorial/ComponentFocusController.h"

#include "game/ui/VUVItemScaling.h"
#include "platform/screen/InputReceiver.h"

namespace Game {

using Platform::KeepPose;
using Platform::Object;
using Platform::RectTransform;

namespace {

constexpr float CAMERA_TRANSITION = 1, PATIENCE = 5;  // seconds

}  // namespace

void ComponentFocusController::ActivateUI() {
    elements->sortingOrder = SORT_LAYER;
}

void ComponentFocusController::RemoveRaycaster() {
    if (auto* receiver = elements->Owner().Get<Platform::InputReceiver>()) receiver->Destroy();
}

void ComponentFocusController::GameUpdate(float dt) {
    AbstractCanvasController::GameUpdate(dt);
    waited += dt;
    if (lifted.empty() && waited >= (args->WaitForCameraTransition ? CAMERA_TRANSITION : 0)) LiftAll();
    // Before the lift, loss is a matter of time: 1 + 5 = 6 seconds without success, whether or not
    // the camera was waited for. After it, a single destroyed element is enough.
    const bool isLost = lifted.empty() ? waited > CAMERA_TRANSITION + PATIENCE
                                       : std::ranges::any_of(lifted, [](const Lifted& one) { return !one.Element; });
    if (isLost && args->OnLost) args->OnLost();  // may be the end of this
}

// All or none: the first pass only collects, so one missing element leaves the others untouched
// and the next update tries again.
void ComponentFocusController::LiftAll() {
    std::vector<Object*> found;
    for (const auto& grabber : args->componentGrabbers) {
        if (!grabber->GetComponentRectTransform()) return;  // not there yet
        found.push_back(&grabber->GetComponent()->Owner());
    }
    for (Object* element : found) Lift(*element);
}

void ComponentFocusController::Lift(Object& element) {
    Object& place = Object::MakeElement(element.Name + "Place", element.Parent());
    place.SetSiblingIndex(element.SiblingIndex());
    place.Rect()->CopyFrom(*element.Rect());
    place.Transform.SetLocalScale(element.Transform.LocalScale());
    if (auto* scaling = element.Get<VUVItemScaling>()) scaling->SetEnabled(false);
    lifted.push_back({&element, &place});

    element.SetParent(&RootTransform->Owner());
    // With both anchors on one point, the size set by Follow doesn't stretch with the new parent.
    element.Rect()->SetAnchors({0.5f, 0.5f}, {0.5f, 0.5f});
    Follow(lifted.back());
    element.SetActive(true);
}

// A list may still lay out its entries, and a popup slide in.
void ComponentFocusController::Follow(const Lifted& one) {
    if (!one.Element || !one.Place) return;
    one.Element->Rect()->SetSize(one.Place->Rect()->Size());
    one.Element->Transform.SetLocalScale(one.Place->Transform.Scale());
    one.Element->Transform.SetPosition(one.Place->Transform.Position());
}

void ComponentFocusController::GameLateUpdate(float dt) {
    AbstractCanvasController::GameLateUpdate(dt);
    for (const Lifted& one : lifted) Follow(one);
}

void ComponentFocusController::PutBack(const Lifted& one) {
    if (!one.Element) return;
    if (!one.Place) return one.Element->Destroy();  // its screen has gone
    one.Element->SetParent(one.Place->Parent(), KeepPose::Local);
    one.Element->SetSiblingIndex(one.Place->SiblingIndex());
    one.Element->Rect()->CopyFrom(*one.Place->Rect());
    one.Element->Transform.SetLocalScale(one.Place->Transform.LocalScale());
    one.Place->Destroy();
}

void ComponentFocusController::Deactivate() {
    Screen::Deactivate();
    // The exchange empties the member before anything is put back, so no pair can be handled
    // twice.
    for (const Lifted& one : std::exchange(lifted, {})) PutBack(one);
}

}  // namespace Game
