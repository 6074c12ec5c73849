#pragma once

// The physics library, for the sources of this folder only.
#include <btBulletDynamicsCommon.h>

#include "platform/core/Maths.h"

namespace Platform {

class Body;
class Collider;

// Whose object this is in the simulation; each is none for the other's.
inline Body* BodyOf(const btCollisionObject& object) {
    return btRigidBody::upcast(&object) ? static_cast<Body*>(object.getUserPointer()) : nullptr;
}
inline Collider* ColliderOf(const btCollisionObject& object) {
    return btRigidBody::upcast(&object) ? nullptr : static_cast<Collider*>(object.getUserPointer());
}
inline const btCollisionObject& ObjectOf(const btBroadphaseProxy& proxy) {
    return *static_cast<const btCollisionObject*>(proxy.m_clientObject);
}

inline btVector3 ToBullet(Vector3 v) {
    return {v.x, v.y, v.z};
}
inline btQuaternion ToBullet(Quaternion q) {
    return {q.x, q.y, q.z, q.w};
}
inline btTransform ToBullet(Vector3 position, Quaternion rotation) {
    return btTransform(ToBullet(rotation), ToBullet(position));
}
inline Vector3 FromBullet(const btVector3& v) {
    return {v.x(), v.y(), v.z()};
}
inline Quaternion FromBullet(const btQuaternion& q) {
    return {q.w(), q.x(), q.y(), q.z()};
}

}  // namespace Platform
