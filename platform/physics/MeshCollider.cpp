/*
 * Makes the collision shape for a mesh: its own triangles for a solid that stands still, a convex
 * hull for the rest. Measures gives zero for a missing or empty mesh; MakeShape uses the mesh
 * unchecked, so it needs one to be there.
 */
#include "platform/physics/MeshCollider.h"

#include "platform/physics/Body.h"
#include "platform/physics/Bullet.h"
#include "platform/render/Mesh.h"
#include "platform/scene/RegisterComponent.h"

namespace Platform {

REGISTER_COMPONENT(MeshCollider)

namespace {

struct Triangles {
    btTriangleMesh List;
    explicit Triangles(const Mesh& mesh, Vector3 scale) {
        const auto corner = [&](std::size_t i) { return ToBullet(mesh.Vertices[mesh.Indices[i]].Position * scale); };
        // An incomplete triangle at the end is left out: 7 indices give two triangles.
        for (std::size_t i = 0; i + 2 < mesh.Indices.size(); i += 3) List.addTriangle(corner(i), corner(i + 1), corner(i + 2));
    }
};

// The library's shape does not own its triangles.
class Surface : private Triangles, public btBvhTriangleMeshShape {
public:
    // Triangles is the first base, so List is filled before the shape builds its tree from it.
    Surface(const Mesh& mesh, Vector3 scale) : Triangles(mesh, scale), btBvhTriangleMeshShape(&List, true) { setMargin(0); }
};

}  // namespace

Vector3 MeshCollider::Measures(Vector3 scale) const {
    const bool empty = !Mesh || (Mesh->Indices.empty() && Mesh->Parts.empty());  // one that rests in its file has parts alone
    return empty ? Vector3(0) : scale;
}

std::unique_ptr<btCollisionShape> MeshCollider::MakeShape(Vector3 scale) const {
    const Platform::Mesh mesh = Mesh->Whole();
    if (!Hull && !IsTrigger && !Owner().GetAbove<Body>()) return std::make_unique<Surface>(mesh, scale);
    btConvexHullShape points;
    for (const Vertex& vertex : mesh.Vertices) points.addPoint(ToBullet(vertex.Position * scale), false);
    points.optimizeConvexHull();
    // The points were added without updating the bounds; this constructor copies what the hull
    // kept and computes them.
    auto hull = std::make_unique<btConvexHullShape>(&points.getUnscaledPoints()[0].x(), points.getNumPoints());
    hull->setMargin(0);
    return hull;
}

}  // namespace Platform
