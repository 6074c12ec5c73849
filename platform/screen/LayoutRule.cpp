#include "platform/screen/LayoutRule.h"

#include "platform/scene/RegisterComponent.h"
#include "platform/screen/LayoutElement.h"
#include "platform/screen/LayoutGroup.h"
#include "platform/screen/SizeFitter.h"

namespace Platform {

REGISTER_COMPONENT(LayoutRule)

namespace {

RunningList<LayoutRule>& RunningRules() {
    static RunningList<LayoutRule> rules;
    return rules;
}

int DepthOf(const Object* object) {
    int depth = 0;
    while ((object = object->Parent())) ++depth;
    return depth;
}

}  // namespace

void LayoutRule::OnRunningChanged() {
    RunningRules().Set(*this, number, Running());
}

float LayoutRule::PreferredOf(const Object& object, int axis) {
    if (const auto* element = object.Get<LayoutElement>(); element && element->Enabled() && element->Preferred(axis) >= 0)
        return element->Preferred(axis);
    if (const auto* group = object.Get<LayoutGroup>(); group && group->Enabled()) return group->Preferred(axis);
    if (const auto* fitter = object.Get<SizeFitter>(); fitter && fitter->Enabled()) return fitter->Preferred(axis);
    return NONE;
}

void LayoutRule::ArrangeAll() {
    struct Place {
        int Depth;
        bool IsGroup;  // arranges its children in the size that a fitter beside it has given it
        LayoutRule* Rule;
    };
    std::vector<Place> places;
    RunningRules().Compact();
    RunningRules().ForEach([&](LayoutRule& rule) { places.push_back({DepthOf(&rule.Owner()), As<LayoutGroup>(&rule) != nullptr, &rule}); });
    std::ranges::stable_sort(places, {}, [](const Place& place) { return std::pair(place.Depth, place.IsGroup); });
    for (const int axis : {0, 1})
        for (const Place& place : places) place.Rule->Arrange(axis);
}

}  // namespace Platform
