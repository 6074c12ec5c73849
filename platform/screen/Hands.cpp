/*
 * Finds and describes the elements that are shown, and taps them through the touch input.
 * ForEachShown walks the tree of each canvas for both the list and the searches, with Matches
 * judging paths. A tap by path runs through Find, then through the checks of Tap on the node, and
 * ends in TapAt, which feeds the touch without checks of its own.
 */
#include "platform/screen/Hands.h"

#include <stdexcept>

#include "platform/input/Input.h"
#include "platform/render/Camera.h"
#include "platform/render/Graphics.h"
#include "platform/scene/Object.h"
#include "platform/scene/RectTransform.h"
#include "platform/screen/Canvas.h"
#include "platform/screen/HitTest.h"
#include "platform/screen/Pointer.h"
#include "platform/screen/Text.h"

namespace Platform::Hands {
namespace {

constexpr int FINGER = 0;

std::string_view WithoutClone(std::string_view name) {
    // Repeated endings all go: "Icon(Clone)(Clone)" becomes "Icon".
    static constexpr std::string_view CLONE = "(Clone)";
    while (name.ends_with(CLONE)) name.remove_suffix(CLONE.size());
    return name;
}

// Whether the names of `path` stand on the way down to the object, its own name last.
bool Matches(const Object& object, std::string_view path) {
    // Reads the path from its end while climbing from the object. For "Login/Button" the object
    // itself must be Button, and Login may be any level above. Taking the nearest match is enough,
    // since it leaves the most levels for the names still to come.
    const Object* level = &object;
    while (true) {
        const std::size_t slash = path.rfind('/');
        const std::string_view name = slash == std::string_view::npos ? path : path.substr(slash + 1);
        while (level && level->Name != name && WithoutClone(level->Name) != name) {
            // Only levels above may be left out, never the object's own name.
            if (level == &object) return false;
            level = level->Parent();
        }
        if (!level) return false;
        if (slash == std::string_view::npos) return true;
        path = path.substr(0, slash);
        // Each name needs a level of its own, so "A/A" asks for two objects.
        level = level->Parent();
    }
}

template <class Visit>
void Walk(Object& object, const Object& canvas, Visit&& visit) {
    if (!object.Shown()) return;
    if (const auto* inner = object.Get<Canvas>(); inner && &object != &canvas && !inner->IsDrawnInside()) return;
    // An object without a rectangle is passed over, but its children are still walked.
    if (object.Rect()) visit(object);
    for (Object* child : object.Children()) Walk(*child, canvas, visit);
}

template <class Visit>
void ForEachShown(Visit&& visit) {
    for (Canvas* canvas : Canvas::AllInOrder()) Walk(canvas->Owner(), canvas->Owner(), visit);
}

template <class T>
T* RunningOn(const Object& node) {
    for (Component* component : node.Components())
        if (T* found = As<T>(component); found && found->Running()) return found;
    return nullptr;
}

// None behind the camera.
std::optional<Rect> OnScreen(const Object& node) {
    const auto* canvas = node.GetAbove<Canvas>();
    const Camera* camera = canvas ? canvas->PointerCamera() : nullptr;
    // Without a camera, world units are taken as screen pixels.
    if (!camera) return node.Rect()->WorldRect();
    std::optional<Rect> place;
    for (const Vector3& corner : node.Rect()->WorldCorners()) {
        const Vector3 point = camera->WorldToScreen(corner);
        // One corner at or behind the camera is enough to give no place at all.
        if (point.z <= 0) return std::nullopt;
        // The box grows around the corners, so for a turned element it is larger than what is
        // seen.
        place =
            place ? Rect{glm::min(place->Min, Vector2(point)), glm::max(place->Max, Vector2(point))} : Rect{Vector2(point), Vector2(point)};
    }
    return place;
}

}  // namespace

Element Describe(Object& node) {
    // A node without a place is still described, with a default rectangle.
    Element element{&node, "Element", "", OnScreen(node).value_or(Rect{})};
    const auto* control = RunningOn<Control>(node);
    const auto* graphic = RunningOn<Graphic>(node);
    const auto* canvas = node.Get<Canvas>();
    // The first that exists names the kind, so a control goes before the image on the same object.
    for (const Component* telling :
         {static_cast<const Component*>(control), static_cast<const Component*>(canvas), static_cast<const Component*>(graphic)})
        if (telling) {
            element.Kind = telling->Type().Name;
            break;
        }
    const auto* label = RunningOn<Text>(node);
    // A label of its own wins; only a control borrows the first one shown below it.
    if (const auto labels = node.GetAllBelow<Text>(Object::Include::Shown); control && !label && !labels.empty()) label = labels.front();
    if (label) element.Text = label->text;
    return element;
}

std::vector<Element> Shown() {
    std::vector<Element> all;
    ForEachShown([&](Object& node) { all.push_back(Describe(node)); });
    return all;
}

Object* Find(std::string_view path) {
    Object* found = nullptr;
    ForEachShown([&](Object& node) {
        if (!Matches(node, path)) return;
        // The walk goes on after a hit, because only then can a second match be noticed.
        if (found) throw std::runtime_error(std::string(path) + " is shown twice: " + found->Path() + " and " + node.Path());
        found = &node;
    });
    return found;
}

Object* FindText(std::string_view text) {
    Object* found = nullptr;
    ForEachShown([&](Object& node) {
        // Unlike Find, this keeps the first match in walking order and accepts further ones.
        if (const auto* label = RunningOn<Text>(node); label && label->text == text && !found) found = &node;
    });
    return found;
}

Object* TopAt(Vector2 point) {
    return TopElementAt(point);
}

void TapAt(Vector2 point) {
    Pointer::Get().ForgetTap();
    Input::Get().FeedTouch(FINGER, Touch::Phase::Began, point);
    Input::Get().FeedTouch(FINGER, Touch::Phase::Ended, point);
}

void Tap(Object& node) {
    const auto place = OnScreen(node);
    const Rect screen{{0, 0}, Graphics::Get().ScreenSize()};
    // Only the centre counts: an element that is partly outside can be tapped while its middle is
    // on the screen.
    if (!place || !screen.Contains(place->Centre())) throw std::runtime_error(node.Path() + " lies outside of the screen");
    Object* top = TopElementAt(place->Centre());
    if (!top) throw std::runtime_error(node.Path() + " takes no touches");
    // A button is tapped as well through the icon that lies on it.
    const Object* wanted = Pointer::TakerOf(PointerEvent::Kind::Click, &node);
    // It passes when the top element lies below the node, or when both hand a click to the same
    // control. If nothing takes the node's clicks, only the first way is left.
    if (!top->IsBelow(node) && (!wanted || Pointer::TakerOf(PointerEvent::Kind::Click, top) != wanted))
        throw std::runtime_error(node.Path() + " is covered by " + top->Path());
    TapAt(place->Centre());
}

void Tap(std::string_view path) {
    Object* node = Find(path);
    if (!node) throw std::runtime_error(std::string(path) + " is not shown");
    Tap(*node);
}

}  // namespace Platform::Hands
