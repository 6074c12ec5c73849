/*
 * Fits canvases to the screen, puts those drawn on their own in order, and turns their elements
 * into draw items. OnRunningChanged keeps the list of running canvases, and AllInOrder filters and
 * sorts it. DrawOverlays draws the Overlay and Camera canvases from that order, while Collect
 * draws the World ones for a camera. The mode of the outermost canvas holds for all canvases below
 * it.
 */
#include "platform/screen/Canvas.h"

#include <tuple>

#include "platform/render/Camera.h"
#include "platform/render/Graphics.h"
#include "platform/scene/Object.h"
#include "platform/scene/ProjectSettings.h"
#include "platform/scene/RectTransform.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/Scenes.h"
#include "platform/screen/InputReceiver.h"

namespace Platform {

REGISTER_COMPONENT(Canvas)

namespace {

RunningList<Canvas>& RunningCanvases() {
    // Made at the first call, so it doesn't depend on the order in which other statics are set up.
    static RunningList<Canvas> canvases;
    return canvases;
}

// Whether `a` is passed before `b` on a walk through the tree.
bool StandsBefore(const Object& a, const Object& b) {
    std::vector<const Object*> wayA, wayB;
    for (const Object* object = &a; object; object = object->Parent()) wayA.push_back(object);
    for (const Object* object = &b; object; object = object->Parent()) wayB.push_back(object);
    // Both ways end with the root, so the shared ancestors come off the back until the first
    // difference.
    while (!wayA.empty() && !wayB.empty() && wayA.back() == wayB.back()) {
        wayA.pop_back();
        wayB.pop_back();
    }
    // An empty way means that this object is an ancestor of the other, and parents come first. For
    // one and the same object the answer is false, as sorting requires.
    if (wayA.empty() || wayB.empty()) return wayA.size() < wayB.size();
    // The roots stand in two separate lists, so the permanent one comes first, as in AllRoots;
    // sibling indices decide only within one list.
    if (!wayA.back()->Parent() && wayA.back()->Permanent() != wayB.back()->Permanent()) return wayA.back()->Permanent();
    return wayA.back()->SiblingIndex() < wayB.back()->SiblingIndex();
}

// The window may have got another shape since.
void FitScreen(Canvas& canvas) {
    const RectTransform& rect = *canvas.Owner().Rect();
    // Setting the same mode again is what takes over the new screen size.
    if (rect.IsScreen() && rect.Size() != Graphics::Get().ScreenSize()) canvas.SetMode(canvas.Mode());
}

}  // namespace

// --- Its place ---

void Canvas::SetMode(Space value) {
    mode = value;
    Owner().Rect()->SetScreen(mode == Space::World ? Vector2(0) : Graphics::Get().ScreenSize());
}

void Canvas::OnAdded() {
    // SetMode reaches for the rectangle at once, so it has to exist by then.
    if (!Owner().Rect()) Owner().Add<RectTransform>().SetSize(Graphics::Get().ScreenSize());
    SetMode(mode);
}

void Canvas::OnFieldsSet() {
    Renderer::OnFieldsSet();
    SetMode(mode);
}

Canvas* Canvas::Outer() const {
    // Starts at the parent, so the canvas can't find itself; Outermost would otherwise never end.
    return Owner().Parent() ? Owner().Parent()->GetAbove<Canvas>() : nullptr;
}

const Canvas& Canvas::Outermost() const {
    const Canvas* canvas = this;
    while (const Canvas* outer = canvas->Outer()) canvas = outer;
    return *canvas;
}

const Camera* Canvas::PointerCamera() const {
    const Canvas& outermost = Outermost();
    // Camera canvases get no camera here either; only World ones are reached through one.
    if (outermost.mode != Space::World) return nullptr;
    return outermost.camera ? outermost.camera.Get() : Camera::Main();
}

bool Canvas::TakesPointer() const {
    // A receiver that isn't running doesn't end the search: one further up can still count.
    for (const Object* object = &Owner(); object; object = object->Parent())
        if (const auto* receiver = object->Get<InputReceiver>(); receiver && receiver->Running()) return true;
    return false;
}

// --- Drawing ---

void Canvas::OnRunningChanged() {
    Renderer::OnRunningChanged();
    // The screen may have changed while the canvas wasn't running.
    if (Running()) FitScreen(*this);
    RunningCanvases().Set(*this, number, Running());
}

// Whether all canvases above are enabled, too, and the camera that it belongs to.
bool Canvas::IsVisible() const {
    for (const Canvas* canvas = this; canvas; canvas = canvas->Outer())
        if (!canvas->Running()) return false;
    const Canvas& outermost = Outermost();
    // In Camera mode a canvas without a camera stays invisible; Overlay and World don't need one.
    return outermost.mode != Space::Camera || (outermost.camera && outermost.camera->Running());
}

std::vector<Canvas*> Canvas::AllInOrder() {
    struct Place {
        Canvas* Shown;
        std::tuple<int, int, int, float> Order;
    };
    std::vector<Place> places;
    RunningCanvases().Compact();
    RunningCanvases().ForEach([&](Canvas& canvas) {
        // A nested canvas without a sortingOrder of its own is drawn by the one around it and
        // would otherwise appear twice.
        if ((canvas.Outer() && canvas.IsDrawnInside()) || !canvas.IsVisible()) return;
        // Negated, Overlay, Camera and World become 0, -1 and -2, so World sorts lowest and
        // Overlay on top.
        const int space = -static_cast<int>(canvas.Outermost().mode);
        const Platform::Camera* viewer = canvas.PointerCamera();
        const int layer = viewer ? ProjectSettings::Get().SortingLayerIndex(canvas.sortingLayer) : 0;
        // The farther canvas sorts first and lies below: a distance of 10 gives -10, which comes
        // before -2. Without a viewer, layer and nearness are 0 and only sortingOrder and the tree
        // decide.
        const float nearness = viewer ? -glm::distance(viewer->Owner().Transform.Position(), canvas.Owner().Transform.Position()) : 0;
        places.push_back({&canvas, {space, layer, canvas.sortingOrder, nearness}});
    });
    std::sort(places.begin(), places.end(), [](const Place& a, const Place& b) {
        // Only a full tie in the tuple asks for the tree order, which has to walk up both
        // branches.
        return a.Order == b.Order && a.Shown != b.Shown ? StandsBefore(a.Shown->Owner(), b.Shown->Owner()) : a.Order < b.Order;
    });
    std::vector<Canvas*> all;
    for (const Place& place : places) {
        // The list holds just what lies below at this point, so later canvases still appear above
        // it. World canvases stay, being part of the scene.
        if (place.Shown->alone) std::erase_if(all, [](const Canvas* below) { return below->Outermost().mode != Space::World; });
        all.push_back(place.Shown);
    }
    return all;
}

void Canvas::Draw(std::vector<DrawItem>& items) {
    painter.Paint(Owner());
    painter.AppendTo(items, MakeItem(painter.Geometry(), Material::Default(Material::Kind::UI)));
}

void Canvas::DrawOverlays(std::vector<DrawItem>& items) {
    for (Canvas* canvas : AllInOrder()) {
        // Running canvases are fitted here as well, since a window can change its size without any
        // canvas starting or stopping.
        FitScreen(*canvas);
        if (canvas->Outermost().mode != Space::World) canvas->Draw(items);
    }
}

void Canvas::Collect(const Platform::Camera&, std::vector<DrawItem>& items) {
    // Leaves the other modes to DrawOverlays and nested canvases to the one around them, so
    // nothing is drawn twice for a camera.
    if (Outermost().mode == Space::World && !(Outer() && IsDrawnInside()) && IsVisible()) Draw(items);
}

Bounds Canvas::WorldBounds() const {
    const auto corners = Owner().Rect()->WorldCorners();
    // Starts from a corner instead of zero, which would stretch the box to the world's origin.
    Bounds bounds{corners[0], corners[0]};
    for (const Vector3& corner : corners) bounds = {glm::min(bounds.Min, corner), glm::max(bounds.Max, corner)};
    return bounds;
}

}  // namespace Platform
