/*
 * Measures gaps and overlaps between collision objects with Bullet's GJK and EPA solver. The
 * solver takes two convex shapes, so ForEachPart breaks a mesh into the triangles near the shape
 * and hands them to a visitor one by one. FindGap keeps the nearest part, while Overlap looks for
 * a single hit. An object's shape has to be convex or a btConcaveShape; a compound is neither.
 */
#include "platform/physics/Gaps.h"

#include <BulletCollision/CollisionShapes/btTriangleShape.h>
#include <BulletCollision/NarrowPhaseCollision/btGjkEpa2.h>

namespace Platform {
namespace {

using Solver = btGjkEpaSolver2;

Gap GapOf(const btConvexShape& a, const btTransform& poseA, const btConvexShape& b, const btTransform& poseB) {
    Solver::sResults result;
    Solver::SignedDistance(&a, poseA, &b, poseB, poseA.getOrigin() - poseB.getOrigin(), result);
    // The solver measures the shapes without their margins, so both are taken off: 0.6 apart with
    // margins of 0.5 and 0 is a gap of 0.1, and 0.4 apart is -0.1.
    return {result.distance - a.getMargin() - b.getMargin(), FromBullet(result.normal)};
}

bool Overlap(const btConvexShape& a, const btTransform& poseA, const btConvexShape& b, const btTransform& poseB) {
    Solver::sResults result;
    if (Solver::Distance(&a, poseA, &b, poseB, poseA.getOrigin() - poseB.getOrigin(), result))
        return result.distance < a.getMargin() + b.getMargin();
    // Distance also returns false when the solver fails, so only the status tells a real
    // penetration; a failure counts as no overlap.
    return result.status == Solver::sResults::Penetrating;
}

// Calls `visit` with each convex part of the object that can touch the shape: the object's own shape, or triangles of its mesh.
template <class Visit>
void ForEachPart(const btCollisionObject& object, const btConvexShape& shape, const btTransform& pose, float reach, Visit visit) {
    const btCollisionShape& whole = *object.getCollisionShape();
    if (whole.isConvex()) return visit(static_cast<const btConvexShape&>(whole));

    struct Triangles : btTriangleCallback {
        Visit& visit;
        explicit Triangles(Visit& visit) : visit(visit) {}
        void processTriangle(btVector3* corners, int, int) override {
            btTriangleShape triangle(corners[0], corners[1], corners[2]);
            triangle.setMargin(0);
            visit(triangle);
        }
    } triangles(visit);
    btVector3 min, max;
    // The mesh keeps its triangles in its own space, so the box to search is reckoned there too.
    shape.getAabb(object.getWorldTransform().inverseTimes(pose), min, max);
    const btVector3 around(reach, reach, reach);
    static_cast<const btConcaveShape&>(whole).processAllTriangles(&triangles, min - around, max + around);
}

}  // namespace

std::optional<Gap> FindGap(const btConvexShape& shape, const btTransform& pose, const btCollisionObject& object, float reach) {
    std::optional<Gap> nearest;
    ForEachPart(object, shape, pose, reach, [&](const btConvexShape& part) {
        const Gap gap = GapOf(shape, pose, part, object.getWorldTransform());
        // The first part has to be within `reach`, and later ones at least as near as the best so
        // far.
        if (gap.Distance <= (nearest ? nearest->Distance : reach)) nearest = gap;
    });
    return nearest;
}

bool Overlap(const btCollisionObject& a, const btCollisionObject& b) {
    // The first shape must be convex, so a mesh changes places with the other object.
    if (!a.getCollisionShape()->isConvex()) return b.getCollisionShape()->isConvex() && Overlap(b, a);
    const auto& shape = static_cast<const btConvexShape&>(*a.getCollisionShape());
    bool found = false;
    // Once one part overlaps, the solver is skipped for the remaining ones.
    ForEachPart(b, shape, a.getWorldTransform(), 0,
                [&](const btConvexShape& part) { found = found || Overlap(shape, a.getWorldTransform(), part, b.getWorldTransform()); });
    return found;
}

}  // namespace Platform
