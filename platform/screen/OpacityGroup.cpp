#include "platform/screen/OpacityGroup.h"

#include "platform/scene/Object.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/CanvasPainter.h"

namespace Platform {

REGISTER_COMPONENT(OpacityGroup)

void OpacityGroup::Prepare(ElementLook& look) {
    look.Own.Opacity = look.Below.Opacity = std::clamp(alpha, 0.0f, 1.0f) * (ignoresParents ? 1 : look.Own.Opacity);
}

namespace {

// Visits the groups that count, until `visit` says false.
template <class Visit>
void ForEachAbove(const Object& object, Visit&& visit) {
    for (const Object* above = &object; above; above = above->Parent()) {
        const auto* group = above->Get<OpacityGroup>();
        if (group && group->Enabled() && (!visit(*group) || group->ignoresParents)) return;
    }
}

}  // namespace

float OpacityGroup::AlphaAbove(const Object& object) {
    float alpha = 1;
    ForEachAbove(object, [&](const OpacityGroup& group) {
        alpha *= std::clamp(group.alpha, 0.0f, 1.0f);
        return true;
    });
    return alpha;
}

bool OpacityGroup::AllAbove(const Object& object, bool OpacityGroup::*property) {
    bool all = true;
    ForEachAbove(object, [&](const OpacityGroup& group) { return all = group.*property; });
    return all;
}

}  // namespace Platform
