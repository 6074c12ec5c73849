#pragma once

#include <memory>
#include <vector>

#include "platform/render/Mesh.h"
#include "platform/resources/Resource.h"
#include "platform/scene/ComponentType.h"

namespace Platform {

// How a skeleton stood when its meshes were made for it.
class RestPose : public Resource {
public:
    std::vector<Matrix4> ToBones;  // from the model into each bone
};

// The bones that a model's skinned meshes follow, all on the same ones.
class Skeleton : public Component {
public:
    std::vector<Ref<Object>> bones;
    std::shared_ptr<RestPose> rest;

    // What moves a vertex from the rest pose to the present one, a bone each, as seen from this object.
    const std::vector<Matrix4>& Matrices() const;
    Bounds BoneBounds() const;  // round the bones' ends, as seen from this object

    COMPONENT(Skeleton, Component, bones, rest)

private:
    void Refresh() const;

    mutable std::vector<Matrix4> matrices;
    mutable Bounds bounds;
    mutable std::uint64_t version = 0;  // of all bones together
};

}  // namespace Platform
