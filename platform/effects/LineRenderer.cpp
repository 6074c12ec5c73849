/*
 * Draws a line as a ribbon mesh, built anew for each camera that collects it. The points already
 * lie in the world, so the item gets an identity matrix.
 */
#include "platform/effects/LineRenderer.h"

#include <algorithm>

#include "platform/effects/Ribbon.h"
#include "platform/scene/RegisterComponent.h"

namespace Platform {

REGISTER_COMPONENT(LineRenderer)

void LineRenderer::Collect(const Camera& camera, std::vector<DrawItem>& items) {
    // A single point would make the division below one by 0.
    if (points.size() < 2) return;
    Ribbon ribbon;
    // The width goes by index, not by distance: of three points with widths from 0.1 to 0.3, the
    // middle one gets 0.2.
    for (std::size_t i = 0; i < points.size(); ++i)
        ribbon.Points.push_back(
            {points[i], glm::mix(startWidth, endWidth, static_cast<float>(i) / static_cast<float>(points.size() - 1)), color});
    if (round) ribbon.RoundCorners();
    ribbon.Build(mesh, camera);
    DrawItem item = MakeItem(mesh, Look ? *Look.Shared() : Material::Default(Material::Kind::Sprite));
    item.World = Matrix4(1);
    items.push_back(item);
}

Bounds LineRenderer::WorldBounds() const {
    return Ribbon::BoundsOf(points, std::max(startWidth, endWidth));
}

}  // namespace Platform
