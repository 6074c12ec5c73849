#pragma once

#include "platform/animation/Skeleton.h"
#include "platform/render/MeshRenderer.h"

namespace Platform {

// Shows a mesh that follows bones. It stands where its skeleton's object stands, wherever its own one is.
class SkinnedMeshRenderer : public MeshRenderer {
public:
    Ref<Platform::Skeleton> skeleton;
    float reach = 0;  // the furthest that a vertex lies from a bone that moves it

    void Collect(const Camera& camera, std::vector<DrawItem>& items) override;
    Bounds WorldBounds() const override;

    COMPONENT(SkinnedMeshRenderer, MeshRenderer, skeleton, reach)
};

}  // namespace Platform
