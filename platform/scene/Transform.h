#pragma once

#include "platform/core/Maths.h"

namespace Platform {

class Object;
class RectTransform;

// Where an object is, seen from its parent. Values are right directly after every setter.
class Transform {
public:
    Vector3 LocalPosition() const;
    void SetLocalPosition(Vector3 position);
    Quaternion LocalRotation() const { return rotation; }
    void SetLocalRotation(Quaternion rotation);
    // The angles as they were set; after a rotation by quaternion each lies in [0, 360).
    Vector3 LocalEuler() const;
    void SetLocalEuler(Vector3 degrees);
    Vector3 LocalScale() const { return scale; }
    void SetLocalScale(Vector3 scale);

    Vector3 Position() const;
    void SetPosition(Vector3 position);
    Quaternion Rotation() const;
    void SetRotation(Quaternion rotation);
    Vector3 Euler() const;
    void SetEuler(Vector3 degrees);
    // The product of all scales on the way up.
    Vector3 Scale() const;

    Vector3 Right() const { return Rotation() * Vector3(1, 0, 0); }
    Vector3 Up() const { return Rotation() * Vector3(0, 1, 0); }
    Vector3 Forward() const { return Rotation() * Vector3(0, 0, 1); }

    void LookAt(Vector3 point, Vector3 up = {0, 1, 0});
    void Turn(Vector3 axis, float degrees);  // about a world axis through itself
    void TurnAround(Vector3 point, Vector3 axis, float degrees);

    Vector3 ToWorld(Vector3 localPoint) const;
    Vector3 ToLocal(Vector3 worldPoint) const;
    const Matrix4& WorldMatrix() const;

    // Has grown whenever the world pose was written since the last call: whoever mirrors the pose elsewhere compares it.
    std::uint32_t Version() const;

private:
    friend class Object;
    friend class RectTransform;
    friend class ObjectBuilder;
    friend class StepPoses;

    explicit Transform(Object& object) : object(object) {}
    const Transform* Parent() const;
    void Changed();          // this and everything below moved
    void MarkStale() const;  // the same without a new version: drawing between two steps
    void Refresh() const;    // makes the cached world pose right
    void BeforeWrite();
    void CopyFrom(const Transform& other);

    Object& object;
    Vector3 position = {0, 0, 0};  // of a screen element only z counts; its rectangle gives x and y
    Quaternion rotation = {1, 0, 0, 0};
    Vector3 scale = {1, 1, 1};
    Vector3 euler = {0, 0, 0};
    bool eulerKnown = true;

    mutable Matrix4 world = Matrix4(1);
    mutable Quaternion worldRotation = {1, 0, 0, 0};
    // What is true of an object is true of everything below it; both flags rely on that.
    mutable bool stale = true;
    mutable bool moved = true;
    mutable std::uint32_t version = 0;
    int smoothing = -1;  // its place among the StepPoses
};

}  // namespace Platform
