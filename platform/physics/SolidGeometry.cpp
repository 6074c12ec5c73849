/*
 * Collects the triangles of fixed solids near a box, in world space. The broadphase calls process
 * for each object whose bounds meet the box; convex shapes go through Add, others through
 * processTriangle, and both append to Corners.
 */
#include "platform/physics/SolidGeometry.h"

#include <BulletCollision/CollisionShapes/btShapeHull.h>

#include "platform/physics/Bullet.h"
#include "platform/physics/Collider.h"
#include "platform/physics/Physics.h"

namespace Platform {
namespace {

struct FixedTriangles : btTriangleCallback, btBroadphaseAabbCallback {
    std::vector<Vector3> Corners;
    btTransform Pose;

    void processTriangle(btVector3* triangle, int, int) override {
        for (int i = 0; i < 3; ++i) Corners.push_back(FromBullet(Pose * triangle[i]));
    }

    void Add(const btConvexShape& shape) {
        btShapeHull hull(&shape);
        // The hull is built from a limited set of sampled directions, so a round shape comes out
        // with flat faces.
        hull.buildHull(0);
        for (int i = 0; i < hull.numIndices(); ++i)
            Corners.push_back(FromBullet(Pose * hull.getVertexPointer()[hull.getIndexPointer()[i]]));
    }

    bool process(const btBroadphaseProxy* proxy) override {
        const btCollisionObject& object = ObjectOf(*proxy);
        const Collider* collider = ColliderOf(object);
        if (!collider || collider->IsTrigger || Physics::Get().CarrierOf(collider->Owner())) return true;
        // Must be set before the shape is read, since Add and processTriangle both place their
        // corners with it.
        Pose = object.getWorldTransform();
        const btCollisionShape& shape = *object.getCollisionShape();
        // Large enough to take in the whole shape: triangles outside the asked box are returned
        // too.
        const btVector3 everything(1e9f, 1e9f, 1e9f);
        if (shape.isConvex())
            Add(static_cast<const btConvexShape&>(shape));
        else
            static_cast<const btConcaveShape&>(shape).processAllTriangles(this, -everything, everything);
        return true;
    }
};

}  // namespace

std::vector<Vector3> FindFixedTriangles(Vector3 min, Vector3 max) {
    Physics::Get().Refresh();
    FixedTriangles triangles;
    Physics::Get().World().getBroadphase()->aabbTest(ToBullet(min), ToBullet(max), triangles);
    return std::move(triangles.Corners);
}

}  // namespace Platform
