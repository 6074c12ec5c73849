/*
 * Works out what a camera sees, converts points between screen and world, and starts the drawing.
 * Running cameras stand in one shared list, from which Main and AllEnabled choose. The view and
 * projection matrices serve both the visibility test and WorldToScreen, while the way back is
 * computed straight from the lens and the transform.
 */
#include "platform/render/Camera.h"

#include <algorithm>
#include <glm/gtc/matrix_transform.hpp>

#include "platform/core/Guard.h"
#include "platform/render/Graphics.h"
#include "platform/render/Stage.h"
#include "platform/scene/ProjectSettings.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/Scenes.h"

namespace Platform {
namespace {

RunningList<Camera>& Cameras() {
    // Built at the first call, so it does not depend on the order in which the statics of
    // different files are set up.
    static RunningList<Camera> cameras;
    return cameras;
}

Camera* drawing = nullptr;

}  // namespace

REGISTER_COMPONENT(Camera)

void Camera::OnRunningChanged() {
    Cameras().Set(*this, number, Running());
}

void Camera::OnFieldsSet() {
    const auto& known = ProjectSettings::Get().Layers;
    // Such a name is only reported; LayerMask gives it no bit.
    for (const std::string& layer : layers)
        if (std::find(known.begin(), known.end(), layer) == known.end()) Log::Error(Owner().Path() + ": there is no layer " + layer);
}

// --- Which one ---

std::vector<Camera*> Camera::AllEnabled() {
    std::vector<Camera*> all;
    Cameras().ForEach([&](Camera& camera) { all.push_back(&camera); });
    // False sorts before true: a camera with a target and order 5 comes before one for the screen
    // with order 0. Equals keep their order in the list.
    std::stable_sort(all.begin(), all.end(),
                     [](const Camera* a, const Camera* b) { return std::pair(!a->Target, a->order) < std::pair(!b->Target, b->order); });
    return all;
}

Camera* Camera::Main() {
    Camera *marked = nullptr, *markedPermanent = nullptr, *other = nullptr;
    Cameras().ForEach([&](Camera& camera) {
        Camera*& place = !camera.main ? other : camera.Owner().Permanent() ? markedPermanent : marked;
        // The first camera to claim a place keeps it. A marked one may have a target, an unmarked
        // one may not.
        if (!place && (camera.main || !camera.Target)) place = &camera;
    });
    return marked ? marked : markedPermanent ? markedPermanent : other;
}

Camera* Camera::Drawing() {
    return drawing;
}

// --- What it sees ---

std::uint32_t Camera::LayerMask() const {
    if (layers.empty()) return ~0u;
    const auto& known = ProjectSettings::Get().Layers;
    std::uint32_t mask = 0;
    // With three known layers, naming the first and third gives 1 + 4 = 5.
    for (std::size_t i = 0; i < known.size(); ++i)
        if (std::find(layers.begin(), layers.end(), known[i]) != layers.end()) mask |= 1u << i;
    return mask;
}

Vector2 Camera::PixelSize() const {
    return Target ? Vector2(Target->Width(), Target->Height()) : Graphics::Get().ScreenSize();
}

float Camera::Aspect() const {
    const Vector2 size = PixelSize();
    return size.x / size.y;
}

Matrix4 Camera::ViewMatrix() const {
    // Without the scale of what it hangs on.
    const Transform& place = Owner().Transform;
    // The conjugate of a unit quaternion is its inverse, so this moves the camera to the origin
    // and then undoes its turn.
    return glm::mat4_cast(glm::conjugate(place.Rotation())) * glm::translate(Matrix4(1), -place.Position());
}

Matrix4 Camera::ProjectionMatrix() const {
    const float aspect = Aspect();
    // A half height of 5 at an aspect of 1.6 shows x from -8 to 8.
    if (orthographic) return glm::ortho(-halfHeight * aspect, halfHeight * aspect, -halfHeight, halfHeight, near, far);
    return glm::perspective(glm::radians(fieldOfView), aspect, near, far);
}

bool Camera::Sees(const Bounds& world) const {
    // Outside when all corners lie beyond one side of the view.
    const Matrix4 matrix = ProjectionMatrix() * ViewMatrix();
    // Counts the corners beyond each of the six sides. A box whose corners lie beyond different
    // sides can be reported as seen although it is outside.
    int beyond[6] = {};
    for (int corner = 0; corner < 8; ++corner) {
        // The three bits pick the corner: 5 takes the largest x and z and the smallest y.
        const Vector4 point = matrix * Vector4(corner & 1 ? world.Max.x : world.Min.x, corner & 2 ? world.Max.y : world.Min.y,
                                               corner & 4 ? world.Max.z : world.Min.z, 1);
        for (int axis = 0; axis < 3; ++axis) {
            // Compared with w instead of divided by it, which would flip the signs of corners
            // behind the camera.
            beyond[axis * 2] += point[axis] < -point.w;
            beyond[axis * 2 + 1] += point[axis] > point.w;
        }
    }
    return std::none_of(std::begin(beyond), std::end(beyond), [](int count) { return count == 8; });
}

// --- Between screen and world ---

Vector3 Camera::WorldToScreen(Vector3 point) const {
    const Vector4 seen = ViewMatrix() * Vector4(point, 1);
    const Vector4 projected = ProjectionMatrix() * seen;
    const Vector2 size = PixelSize();
    // Keeps a point in the camera's own plane from dividing by 0.
    const float w = std::abs(projected.w) > 1e-12f ? projected.w : 1e-12f;
    return {(projected.x / w * 0.5f + 0.5f) * size.x, (projected.y / w * 0.5f + 0.5f) * size.y, seen.z};
}

Vector3 Camera::ViewportToWorld(Vector3 point) const {
    // Half the height of the view at that distance: with 60 degrees and z = 10 it is tan(30°) *
    // 10, about 5.77. An orthographic view has the same height everywhere.
    const float height = orthographic ? halfHeight : std::tan(glm::radians(fieldOfView) / 2) * point.z;
    const Vector3 seen((point.x * 2 - 1) * height * Aspect(), (point.y * 2 - 1) * height, point.z);
    const Transform& place = Owner().Transform;
    return place.Position() + place.Rotation() * seen;
}

Vector3 Camera::ScreenToWorld(Vector3 point) const {
    const Vector2 size = PixelSize();
    return ViewportToWorld({point.x / size.x, point.y / size.y, point.z});
}

Ray Camera::RayThrough(Vector2 screenPoint) const {
    const Vector3 start = ScreenToWorld({screenPoint.x, screenPoint.y, near});
    // The step from one depth to the next gives the direction in both projections; in the
    // orthographic one all rays run parallel.
    return {start, glm::normalize(ScreenToWorld({screenPoint.x, screenPoint.y, near + 1}) - start)};
}

// --- Drawing ---

void Camera::Draw() {
    // Remembers the camera being drawn, so that a Draw called during another one gives the place
    // back at its end.
    Camera* const outer = std::exchange(drawing, this);
    // Goes through a copy, because OnBeforeDraw may change the list of components.
    for (Component* component : std::vector(Owner().Components())) Guard(component->Type().Name, [&] { component->OnBeforeDraw(); });
    Guard("the camera of " + Owner().Name, [&] { Graphics::Get().DrawCamera(*this); });
    drawing = outer;
}

}  // namespace Platform
