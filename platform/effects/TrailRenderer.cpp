/*
 * Remembers where its object has been and draws that way as a band that changes width and colour
 * with age. OnLate adds and drops marks, Collect builds the band from them, and WorldBounds
 * encloses them. The marks are ordered by time, so new ones enter at the front and old ones leave
 * at the back.
 */
#include "platform/effects/TrailRenderer.h"

#include <algorithm>

#include "platform/effects/Ribbon.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

namespace Platform {
namespace {

constexpr float LEAST_WAY = 0.02f;  // between two marks

}  // namespace

REGISTER_COMPONENT(TrailRenderer)

void TrailRenderer::OnRunningChanged() {
    Renderer::OnRunningChanged();
    // Otherwise, after a pause, the band would join the old place to the new one.
    Clear();
}

void TrailRenderer::OnLate() {
    const Vector3 here = Owner().Transform.Position();
    // An object at rest adds no marks, so its trail shrinks away as they age.
    if (marks.empty() || glm::distance(marks.front().Position, here) > LEAST_WAY) marks.push_front({here, Time::Now()});
    while (!marks.empty() && marks.back().Time < Time::Now() - time) marks.pop_back();
}

void TrailRenderer::Collect(const Camera& camera, std::vector<DrawItem>& items) {
    Ribbon ribbon;
    // The band begins at the object itself, so no gap opens before the latest mark.
    ribbon.Points.push_back({Owner().Transform.Position(), startWidth, startColor});
    for (const Mark& mark : marks) {
        const auto age = static_cast<float>(Time::Now() - mark.Time);
        if (age < Loop::STEP) continue;  // the object is drawn up to a step behind its place
        // With the default time of 0.5, an age of 0.25 gives 0.5, and so a width of 0.1. The limit
        // covers marks that have expired since the last OnLate.
        const float part = std::min(age / time, 1.0f);
        ribbon.Points.push_back({mark.Position, glm::mix(startWidth, endWidth, part), Maths::Lerp(startColor, endColor, part)});
    }
    if (ribbon.Points.size() < 2) return;
    ribbon.Build(mesh, camera);
    DrawItem item = MakeItem(mesh, Look ? *Look.Shared() : Material::Default(Material::Kind::Particle));
    // The points are already in world space.
    item.World = Matrix4(1);
    items.push_back(item);
}

Bounds TrailRenderer::WorldBounds() const {
    std::vector<Vector3> points{Owner().Transform.Position()};
    for (const Mark& mark : marks) points.push_back(mark.Position);
    return Ribbon::BoundsOf(points, std::max(startWidth, endWidth));
}

}  // namespace Platform
