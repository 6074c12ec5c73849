/*
 * Stores a pose relative to the parent and derives the world pose from it when asked. The local
 * setters tell StepPoses, change the value and call Changed, which flags this transform and
 * everything below; the world setters convert into the parent's space and go through the local
 * ones. Refresh clears `stale` by rebuilding the cached pose, Version clears `moved` by counting
 * up, and neither touches the other's flag.
 */
#include "platform/scene/Transform.h"

#include <glm/gtx/transform.hpp>

#include "platform/scene/Loop.h"
#include "platform/scene/Object.h"
#include "platform/scene/RectTransform.h"
#include "platform/scene/StepPoses.h"

namespace Platform {

const Transform* Transform::Parent() const {
    return object.parent ? &object.parent->Transform : nullptr;
}

// --- Own place ---

Vector3 Transform::LocalPosition() const {
    if (!object.rect) return position;
    const Vector2 place = object.rect->LocalPlace();
    return {place.x, place.y, position.z};
}

void Transform::SetLocalPosition(Vector3 value) {
    // Has to come before the change, because StepPoses takes the present values as the old pose.
    BeforeWrite();
    if (object.rect) object.rect->MoveTo({value.x, value.y});
    position = value;
    Changed();
}

void Transform::SetLocalRotation(Quaternion value) {
    BeforeWrite();
    rotation = value;
    // The stored angles no longer fit, so LocalEuler works them out from the quaternion.
    eulerKnown = false;
    Changed();
}

Vector3 Transform::LocalEuler() const {
    return eulerKnown ? euler : Maths::ToEuler(rotation);
}

void Transform::SetLocalEuler(Vector3 degrees) {
    BeforeWrite();
    rotation = Maths::FromEuler(degrees);
    // Kept as given, since a quaternion can't tell full turns apart: 450 degrees reads back as
    // 450, not 90.
    euler = degrees;
    eulerKnown = true;
    Changed();
}

void Transform::SetLocalScale(Vector3 value) {
    BeforeWrite();
    scale = value;
    Changed();
}

// Flags nothing as changed, which is enough while `stale` and `moved` still have their initial
// value of true.
void Transform::CopyFrom(const Transform& other) {
    position = other.position;
    rotation = other.rotation;
    scale = other.scale;
    euler = other.euler;
    eulerKnown = other.eulerKnown;
}

// --- Place in the world ---

Vector3 Transform::Position() const {
    // The fourth column of the matrix is the translation.
    return Vector3(WorldMatrix()[3]);
}

void Transform::SetPosition(Vector3 value) {
    const Transform* parent = Parent();
    SetLocalPosition(parent ? parent->ToLocal(value) : value);
}

Quaternion Transform::Rotation() const {
    Refresh();
    return worldRotation;
}

void Transform::SetRotation(Quaternion value) {
    const Transform* parent = Parent();
    // World rotation is parent times local, so the parent's is taken off from the left: under a
    // parent turned 30 degrees about y, a wanted 90 becomes a local 60.
    SetLocalRotation(parent ? glm::inverse(parent->Rotation()) * value : value);
}

Vector3 Transform::Euler() const {
    // Without a parent both are the same, and the angles come back as they were set.
    return Parent() ? Maths::ToEuler(Rotation()) : LocalEuler();
}

void Transform::SetEuler(Vector3 degrees) {
    if (Parent())
        SetRotation(Maths::FromEuler(degrees));
    else
        SetLocalEuler(degrees);
}

Vector3 Transform::Scale() const {
    if (object.rect && object.rect->IsScreen()) return Vector3(1);
    const Transform* parent = Parent();
    return parent ? parent->Scale() * scale : scale;
}

void Transform::LookAt(Vector3 point, Vector3 up) {
    SetRotation(Maths::LookRotation(point - Position(), up));
}

void Transform::Turn(Vector3 axis, float degrees) {
    // Multiplied from the left, the turn is about a world axis. Normalising keeps rounding errors
    // from growing over many turns.
    SetRotation(glm::normalize(glm::angleAxis(glm::radians(degrees), glm::normalize(axis)) * Rotation()));
}

void Transform::TurnAround(Vector3 point, Vector3 axis, float degrees) {
    const Quaternion turn = glm::angleAxis(glm::radians(degrees), glm::normalize(axis));
    // Turns the offset from the point: around the origin, 90 degrees about y take (1, 0, 0) to (0,
    // 0, -1).
    SetPosition(point + turn * (Position() - point));
    SetRotation(glm::normalize(turn * Rotation()));
}

Vector3 Transform::ToWorld(Vector3 point) const {
    return Vector3(WorldMatrix() * Vector4(point, 1));
}

Vector3 Transform::ToLocal(Vector3 point) const {
    // A scale of 0 has no way back; its axis then counts as unscaled.
    const Matrix4& matrix = WorldMatrix();
    // The determinant is the product of the scales, so even 0.001 on all three axes, which gives
    // 1e-9, is still inverted.
    if (std::abs(glm::determinant(glm::mat3(matrix))) > 1e-12f) return Vector3(glm::inverse(matrix) * Vector4(point, 1));
    return glm::inverse(Rotation()) * (point - Position());
}

const Matrix4& Transform::WorldMatrix() const {
    Refresh();
    return world;
}

// --- Caches ---

void Transform::Refresh() const {
    if (!stale) return;
    stale = false;
    // A screen rectangle takes neither rotation nor scale, and nothing from its parent.
    if (object.rect && object.rect->IsScreen()) {
        world = glm::translate(LocalPosition());
        worldRotation = {1, 0, 0, 0};
        return;
    }
    const Transform* parent = Parent();
    // The parent's cached pose goes into this one, so it has to be right first.
    if (parent) parent->Refresh();
    const glm::mat3 turn = glm::mat3_cast(rotation);
    // Scales the rotation's columns and adds the place as the fourth: a point is scaled first,
    // then turned, then moved.
    const Matrix4 local(Vector4(turn[0] * scale.x, 0), Vector4(turn[1] * scale.y, 0), Vector4(turn[2] * scale.z, 0),
                        Vector4(LocalPosition(), 1));
    world = parent ? parent->world * local : local;
    worldRotation = parent ? parent->worldRotation * rotation : rotation;
}

void Transform::Changed() {
    // With both flags set, everything below has them already. One alone isn't enough: after a
    // Refresh only `moved` is left, and the children have to become stale again.
    if (stale && moved) return;
    stale = moved = true;
    for (Object* child : object.children) child->Transform.Changed();
}

// Leaves `moved` alone, so a pose blended for drawing doesn't count as a new version.
void Transform::MarkStale() const {
    if (stale) return;
    stale = true;
    for (const Object* child : object.children) child->Transform.MarkStale();
}

std::uint32_t Transform::Version() const {
    if (moved) {
        // The parent clears its flag first. If it stayed moved above an unmoved child, the next
        // Changed on the parent could return early and the child's version would miss that move.
        if (const Transform* parent = Parent()) parent->Version();
        moved = false;
        ++version;
    }
    return version;
}

void Transform::BeforeWrite() {
    if (object.rect || !object.shown) return;
    // Outside a step, only a transform with an entry has something to report: StepPoses then
    // forgets it, so the jump isn't blended.
    if (smoothing >= 0 || Loop::Get().InStep()) StepPoses::Get().BeforeWrite(*this);
}

}  // namespace Platform
