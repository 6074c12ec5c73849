#pragma once

#include <boost/describe/enum.hpp>

#include "platform/render/Renderer.h"
#include "platform/resources/ResourceSlot.h"

namespace Platform {

enum class MeshShape { None, Quad, Box, Sphere };
BOOST_DESCRIBE_ENUM(MeshShape, None, Quad, Box, Sphere)

// Shows a mesh. Assigning one shares it; Geometry.Own() gives this renderer a copy whose vertices may change.
class MeshRenderer : public Renderer {
public:
    ResourceSlot<Mesh> Geometry;
    MeshShape shape = MeshShape::None;  // for files: a simple mesh, 1 unit wide, in place of one from a model
    Color color;                        // tints every part

    void Collect(const Camera& camera, std::vector<DrawItem>& items) override;
    Bounds WorldBounds() const override;
    void OnFieldsSet() override;

    COMPONENT(MeshRenderer, Renderer, Geometry, shape, color)
};

}  // namespace Platform
