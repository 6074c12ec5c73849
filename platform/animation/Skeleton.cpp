/*
 * Works out the matrices that carry a skinned mesh's vertices from the rest pose to the present
 * one, and a box round the bones. Both getters call Refresh first, which keeps its results until
 * the bones' versions add up to another number.
 */
#include "platform/animation/Skeleton.h"

#include "platform/scene/Object.h"
#include "platform/scene/RegisterComponent.h"

namespace Platform {

REGISTER_COMPONENT(Skeleton)

const std::vector<Matrix4>& Skeleton::Matrices() const {
    Refresh();
    return matrices;
}

Bounds Skeleton::BoneBounds() const {
    Refresh();
    return bounds;
}

// Several meshes and cameras ask in every frame.
void Skeleton::Refresh() const {
    // Starts at 1 so that even a skeleton without bones differs from the initial version 0 and is
    // worked out once.
    std::uint64_t now = 1;
    for (const Ref<Object>& bone : bones)
        if (const Object* object = bone.Get()) now += object->Transform.Version();
    if (now == version || !rest) return;
    version = now;

    matrices.resize(bones.size(), Matrix4(1));
    const Matrix4& place = Owner().Transform.WorldMatrix();
    if (std::abs(glm::determinant(place)) < 1e-12f) return;  // flat as a sheet: nothing to see
    const Matrix4 toModel = glm::inverse(place);
    bool first = true;
    for (std::size_t i = 0; i < bones.size(); ++i) {
        const Object* bone = bones[i].Get();
        if (!bone) continue;
        const Matrix4 seen = toModel * bone->Transform.WorldMatrix();
        // Read from the right: from the model into the bone as it rested, then out again with the
        // bone as it stands now. A bone that hasn't moved since gives the identity.
        matrices[i] = seen * rest->ToBones[i];
        const Vector3 end(seen[3]);
        // The first bone found replaces the old box instead of widening it.
        bounds = {first ? end : glm::min(bounds.Min, end), first ? end : glm::max(bounds.Max, end)};
        first = false;
    }
}

}  // namespace Platform
