#include "platform/render/MeshRenderer.h"

#include "platform/scene/RegisterComponent.h"

namespace Platform {
namespace {

const std::shared_ptr<Mesh>& ShapeMesh(MeshShape shape) {
    static const std::shared_ptr<Mesh> NONE, QUAD = Mesh::Quad(), BOX = Mesh::Box(), SPHERE = Mesh::Sphere(0.5f, 28);
    switch (shape) {
        case MeshShape::Quad: return QUAD;
        case MeshShape::Box: return BOX;
        case MeshShape::Sphere: return SPHERE;
        case MeshShape::None: break;
    }
    return NONE;
}

}  // namespace

REGISTER_COMPONENT(MeshRenderer)

void MeshRenderer::OnFieldsSet() {
    Renderer::OnFieldsSet();
    if (!Geometry && shape != MeshShape::None) Geometry = ShapeMesh(shape);
}

void MeshRenderer::Collect(const Camera&, std::vector<DrawItem>& items) {
    if (!Geometry) return;
    const Mesh& mesh = *Geometry.Shared();
    const std::size_t parts = std::max<std::size_t>(mesh.Parts.size(), 1), looks = moreLooks.size() + 1;
    for (std::size_t i = 0; i < std::max(parts, looks); ++i) {
        const MaterialSlot& look = i == 0 || i >= looks ? Look : moreLooks[i - 1];
        DrawItem item = MakeItem(mesh, look ? *look.Shared() : Material::Default(Material::Kind::Lit));
        if (!mesh.Parts.empty()) item.Part = mesh.Parts[std::min(i, parts - 1)];
        item.Tint = color;
        items.push_back(item);
    }
}

Bounds MeshRenderer::WorldBounds() const {
    return Geometry ? Geometry.Shared()->ComputeBounds().Transformed(Owner().Transform.WorldMatrix())
                    : Bounds{Owner().Transform.Position(), Owner().Transform.Position()};
}

}  // namespace Platform
