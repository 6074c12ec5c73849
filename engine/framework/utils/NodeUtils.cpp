#include "engine/framework/utils/NodeUtils.h"

#include "engine/framework/utils/MathUtils.h"
#include "platform/render/Camera.h"
#include "platform/scene/RectTransform.h"

namespace Engine::NodeUtils {

using namespace Platform;

Object* SearchChildren(Object* node, std::string_view name) {
    return node ? node->Find(name) : nullptr;
}

Object& GetNamed(Object& node, std::string_view name) {
    if (Object* found = node.Find(name)) return *found;
    throw std::runtime_error(node.Path() + " has no " + std::string(name));
}

void DestroyChildren(Object& node) {
    for (Object* child : std::vector(node.Children())) child->Destroy();
}

Vector2 CalculateViewableDims(const Camera& camera, float distance) {
    const float height = camera.orthographic ? 2 * camera.halfHeight : 2 * std::tan(glm::radians(camera.fieldOfView) / 2) * distance;
    return {height * camera.Aspect(), height};
}

static Rect RectOf(const RectTransform& element) {
    const Vector2 low = Vector2(element.Owner().Transform.Position()) - element.Pivot() * element.Size();
    return {low, low + element.Size()};
}

bool ContainsPoint(const RectTransform& element, Vector2 point) {
    return RectOf(element).Contains(point);
}

Vector2 FractionWithin(const RectTransform& element, Vector2 point) {
    const Rect rect = RectOf(element);
    return {MathUtils::Interp(0, 1, point.x, rect.Min.x, rect.Max.x), MathUtils::Interp(0, 1, point.y, rect.Min.y, rect.Max.y)};
}

// Where the line of sight meets the element's plane, as if that faced the world's.
static std::optional<Vector2> OnPlane(const RectTransform& element, Vector2 screenPoint, const Camera& camera) {
    const Ray ray = camera.RayThrough(screenPoint);
    const Vector3 middle = element.Owner().Transform.Position();
    const Quaternion rotation = element.Owner().Transform.Rotation();
    const Vector3 normal = rotation * Vector3(0, 0, 1);
    const float slope = glm::dot(ray.Direction, normal), distance = glm::dot(middle - ray.Origin, normal) / slope;
    if (slope == 0 || distance < 0) return std::nullopt;
    return Vector2(middle + glm::inverse(rotation) * (ray.Origin + ray.Direction * distance - middle));
}

bool ContainsPoint(const RectTransform& element, Vector2 screenPoint, const Camera& camera) {
    const auto point = OnPlane(element, screenPoint, camera);
    return point && ContainsPoint(element, *point);
}

Vector2 FractionWithin(const RectTransform& element, Vector2 screenPoint, const Camera& camera) {
    return FractionWithin(element, OnPlane(element, screenPoint, camera).value_or(Vector2(0)));
}

RectTransform& ToRectTransform(const Object& node) {
    if (!node.Rect()) throw std::bad_cast();
    return *node.Rect();
}

std::shared_ptr<Texture> ToTexture2D(const RenderTexture& texture) {
    return std::make_shared<Texture>(texture.ReadPixels());
}

}  // namespace Engine::NodeUtils
