/*
 * Draws a mesh with the matrices of its skeleton. Collect lets the base class make the draw items
 * and then hands them the bones and the place of the skeleton's object; WorldBounds takes its box
 * from the same bones.
 */
#include "platform/animation/SkinnedMeshRenderer.h"

#include "platform/scene/Object.h"
#include "platform/scene/RegisterComponent.h"

namespace Platform {

REGISTER_COMPONENT(SkinnedMeshRenderer)

void SkinnedMeshRenderer::Collect(const Camera& camera, std::vector<DrawItem>& items) {
    const Platform::Skeleton* bones = skeleton.Get();
    if (!bones) return;
    // Only the items added from here on are this mesh's own.
    const std::size_t before = items.size();
    MeshRenderer::Collect(camera, items);
    for (std::size_t i = before; i < items.size(); ++i) {
        // A pointer to the skeleton's own matrices: the items hold no copy.
        items[i].Bones = &bones->Matrices();
        items[i].World = bones->Owner().Transform.WorldMatrix();
    }
}

Bounds SkinnedMeshRenderer::WorldBounds() const {
    const Platform::Skeleton* bones = skeleton.Get();
    if (!bones) return MeshRenderer::WorldBounds();
    const Bounds inner = bones->BoneBounds();
    // The reach is added in the skeleton's space, before the box is turned into the world. Bones
    // from -1 to 1 with a reach of 0.2 give -1.2 to 1.2.
    return Bounds{inner.Min - reach, inner.Max + reach}.Transformed(bones->Owner().Transform.WorldMatrix());
}

}  // namespace Platform
