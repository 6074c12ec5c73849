#include "platform/screen/Mask.h"

#include "platform/scene/Object.h"
#include "platform/scene/RectTransform.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/CanvasPainter.h"

namespace Platform {

REGISTER_COMPONENT(Mask)

namespace {

// `outer` seen from inside the inner mask; none when they are turned against each other.
std::optional<Rect> SeenFrom(const Matrix4& world, const Clip& outer) {
    const Matrix4 toOuter = outer.WorldToMask * world;
    const float turned = std::max({std::abs(toOuter[0][1]), std::abs(toOuter[0][2]), std::abs(toOuter[1][0]), std::abs(toOuter[1][2])});
    if (turned > 1e-4f || toOuter[0][0] == 0 || toOuter[1][1] == 0) return std::nullopt;
    const Vector2 shift(toOuter[3]), scale(toOuter[0][0], toOuter[1][1]);
    const Vector2 a = (outer.Area.Min - shift) / scale, b = (outer.Area.Max - shift) / scale;
    return Rect{glm::min(a, b), glm::max(a, b)};
}

}  // namespace

// Two clips at most can be drawn, so masks that lie straight in each other become one. Of more than two turned ones the inner two cut.
void Mask::Prepare(ElementLook& look) {
    const Matrix4& world = Owner().Transform.WorldMatrix();
    clip = {glm::inverse(world), Owner().Rect()->LocalRect()};
    auto& clips = look.Below.Clips;
    const auto outer = clips[0] ? SeenFrom(world, *clips[0]) : std::nullopt;
    if (outer)
        clip.Area = {glm::max(clip.Area.Min, outer->Min), glm::min(clip.Area.Max, outer->Max)};
    else
        clips[1] = clips[0];
    clips[0] = &clip;
}

}  // namespace Platform
