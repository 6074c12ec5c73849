#include "platform/render/MeshRenderer.h"

#include "platform/render/Camera.h"
#include "platform/render/StoredMesh.h"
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

// Of what fills less of the view's height, nobody sees the fine form.
constexpr float FAR = 0.3f;

bool IsFar(const Camera& camera, const Bounds& bounds) {
    const Matrix4 projection = camera.ProjectionMatrix();
    const float depth = (camera.ViewMatrix() * Vector4(bounds.Centre(), 1)).z;
    const float width = projection[2][3] * depth + projection[3][3];  // of the view there, as the projection has it
    return glm::length(bounds.Max - bounds.Min) * projection[1][1] / 2 < FAR * width;
}

}  // namespace

REGISTER_COMPONENT(MeshRenderer)

void MeshRenderer::OnFieldsSet() {
    Renderer::OnFieldsSet();
    if (!Geometry && shape != MeshShape::None) Geometry = ShapeMesh(shape);
}

void MeshRenderer::Collect(const Camera& camera, std::vector<DrawItem>& items) {
    if (!Geometry) return;
    const Mesh& mesh = *Geometry.Shared();
    const auto* const stored = dynamic_cast<const StoredMesh*>(&mesh);
    const auto& forms = stored && !stored->Far.empty() && IsFar(camera, WorldBounds()) ? stored->Far : mesh.Parts;
    const std::size_t parts = std::max<std::size_t>(forms.size(), 1), looks = moreLooks.size() + 1;
    for (std::size_t i = 0; i < std::max(parts, looks); ++i) {
        const MaterialSlot& look = i == 0 || i >= looks ? Look : moreLooks[i - 1];
        DrawItem item = MakeItem(mesh, look ? *look.Shared() : Material::Default(Material::Kind::Lit));
        if (!forms.empty()) item.Part = forms[std::min(i, parts - 1)];
        item.Tint = color;
        items.push_back(item);
    }
}

Bounds MeshRenderer::WorldBounds() const {
    return Geometry ? Geometry.Shared()->ComputeBounds().Transformed(Owner().Transform.WorldMatrix())
                    : Bounds{Owner().Transform.Position(), Owner().Transform.Position()};
}

}  // namespace Platform
