/*
 * Finds what lies under a screen point by sending a ray at the canvases, topmost first, and
 * searching each tree against its drawing order. RayTo makes the ray, and MeetPlane brings the hit
 * into an object's own space, where Contains compares it with the rectangle. PlaceOn shares both
 * steps for a single element but checks neither rectangle nor masks.
 */
#include "platform/screen/HitTest.h"

#include "platform/render/Camera.h"
#include "platform/scene/Object.h"
#include "platform/scene/RectTransform.h"
#include "platform/screen/Canvas.h"
#include "platform/screen/Graphic.h"
#include "platform/screen/Mask.h"
#include "platform/screen/OpacityGroup.h"

namespace Platform {
namespace {

constexpr float BEFORE_ALL = 5000;  // overlays: further than any turned element reaches

// Where a ray meets an object's own plane, in the object's space; none when it never does.
std::optional<Vector2> MeetPlane(const Ray& ray, const Matrix4& object) {
    const Vector3 x(object[0]), y(object[1]), way = ray.Origin - Vector3(object[3]);
    const Vector3 normal = glm::cross(x, y);
    const float along = glm::dot(normal, ray.Direction);
    // Also catches an object scaled to nothing, whose normal is zero, so the area divided by below
    // isn't zero.
    if (std::abs(along) < 1e-12f) return std::nullopt;
    const float distance = -glm::dot(normal, way) / along;
    // The plane lies behind the start of the ray.
    if (distance < 0) return std::nullopt;
    const Vector3 point = way + ray.Direction * distance;
    const float area = glm::dot(normal, normal);
    // Solves point = a * x + b * y for a and b. With x = (2, 0, 0), y = (0, 2, 0) and the point
    // (4, 6, 0), the products are 32 and 48 and the area is 16, which gives (2, 3).
    return Vector2(glm::dot(glm::cross(point, y), normal), glm::dot(glm::cross(x, point), normal)) / area;
}

// None when no camera shows the canvas.
std::optional<Ray> RayTo(const Canvas& canvas, Vector2 point) {
    // Outside of world space, the screen point serves directly as x and y, and the ray runs
    // straight along z.
    if (canvas.Outermost().Mode() != Canvas::Space::World) return Ray{{point, -BEFORE_ALL}, {0, 0, 1}};
    const Camera* camera = canvas.PointerCamera();
    return camera ? std::optional(camera->RayThrough(point)) : std::nullopt;
}

bool Contains(const Object& object, const Ray& ray) {
    const auto point = MeetPlane(ray, object.Transform.WorldMatrix());
    return point && object.Rect()->LocalRect().Contains(*point);
}

bool StopsPointer(const Object& object) {
    for (Component* component : object.Components())
        if (const auto* graphic = As<Graphic>(component); graphic && graphic->Running() && graphic->IsPointerTarget()) return true;
    return false;
}

// The way of drawing, backwards: the last child first, the element itself at the end.
Object* FindTop(Object& object, const Ray& ray, bool reachable, const Object& canvas) {
    if (!object.Shown()) return nullptr;
    if (const auto* inner = object.Get<Canvas>(); inner && &object != &canvas && !inner->IsDrawnInside()) return nullptr;
    // A running group that doesn't block turns off what is below it. One that blocks and ignores
    // its parents turns it on again, so the search must go on even while unreachable.
    if (const auto* group = object.Get<OpacityGroup>(); group && group->Running())
        reachable = group->blocksPointer && (reachable || group->ignoresParents);
    const auto* mask = object.Get<Mask>();
    // A mask cuts off its children only; the element that carries it is still tested at the end.
    if (!mask || !mask->Running() || Contains(object, ray)) {
        const auto& children = object.Children();
        // Later children are drawn over earlier ones, and all of them over their parent, so the
        // first hit is the topmost.
        for (auto child = children.rbegin(); child != children.rend(); ++child)
            if (Object* found = FindTop(**child, ray, reachable, canvas)) return found;
    }
    return reachable && StopsPointer(object) && Contains(object, ray) ? &object : nullptr;
}

}  // namespace

std::optional<Vector2> PlaceOn(const Object& element, Vector2 point) {
    const auto* canvas = element.GetAbove<Canvas>();
    const auto ray = canvas ? RayTo(*canvas, point) : std::nullopt;
    return ray ? MeetPlane(*ray, element.Transform.WorldMatrix()) : std::nullopt;
}

Object* TopElementAt(Vector2 point) {
    const std::vector<Canvas*> canvases = Canvas::AllInOrder();
    for (auto place = canvases.rbegin(); place != canvases.rend(); ++place) {
        const Canvas& canvas = **place;
        if (!canvas.TakesPointer()) continue;
        const auto ray = RayTo(canvas, point);
        if (!ray || glm::dot(canvas.Outermost().Owner().Transform.Forward(), ray->Direction) <= 0) continue;  // seen from behind
        const Object* above = canvas.Owner().Parent();
        // FindTop starts at the canvas and would miss the groups above it.
        const bool reachable = !above || OpacityGroup::AllAbove(*above, &OpacityGroup::blocksPointer);
        if (Object* found = FindTop(canvas.Owner(), *ray, reachable, canvas.Owner())) return found;
    }
    return nullptr;
}

}  // namespace Platform
