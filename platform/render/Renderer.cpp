#include "platform/render/Renderer.h"

#include <algorithm>

#include "platform/core/Log.h"
#include "platform/render/Camera.h"
#include "platform/render/Stage.h"
#include "platform/scene/ProjectSettings.h"
#include "platform/scene/RegisterComponent.h"

namespace Platform {

// --- Items ---

Color DrawItem::FullColor() const {
    Color color = Tint * Look->MainColor;
    for (const auto& [name, value] : Look->Colors) {
        if (name == "_InputColor") color = color * value;
        if (name == "_TintColor") color = color * value * Color{2, 2, 2, 2};  // half grey leaves it as it is, so it can also brighten
    }
    return color;
}

bool DrawItem::IsTransparent() const {
    return Transparent || !Material::IsSolid(Look->Shader) || FullColor().A < 0.999f;
}

bool DrawItem::IsVisible() const {
    // Of these two, alpha is no opacity.
    return Look->Shader == Material::Kind::Layer || Look->Shader == Material::Kind::Paint || FullColor().A > 0;
}

// --- Renderers ---

REGISTER_COMPONENT(Renderer)

RunningList<Renderer>& Renderer::All() {
    static RunningList<Renderer> all;
    return all;
}

void Renderer::OnRunningChanged() {
    All().Set(*this, number, Running());
}

void Renderer::OnFieldsSet() {
    const auto& known = ProjectSettings::Get().SortingLayers;
    if (std::find(known.begin(), known.end(), sortingLayer) != known.end()) return;
    Log::Error(Owner().Path() + ": there is no sorting layer " + sortingLayer);
    sortingLayer = "Default";
}

std::vector<MaterialSlot*> Renderer::Looks() {
    std::vector<MaterialSlot*> all = {&Look};
    for (MaterialSlot& look : moreLooks) all.push_back(&look);
    return all;
}

DrawItem Renderer::MakeItem(const Mesh& geometry, const Material& look) const {
    DrawItem item;
    item.Geometry = &geometry;
    item.Look = &look;
    item.World = Owner().Transform.WorldMatrix();
    item.SortingLayer = ProjectSettings::Get().SortingLayerIndex(sortingLayer);
    item.SortingOrder = sortingOrder;
    return item;
}

bool Renderer::SeenByAnyCamera() const {
    if (!Running()) return false;
    const Bounds bounds = WorldBounds();
    const Object* stage = Stage::Of(Owner());
    const auto cameras = Camera::AllEnabled();
    return std::any_of(cameras.begin(), cameras.end(), [&](const Camera* camera) {
        return camera->Sees(Owner().Layer) && Stage::Of(camera->Owner()) == stage && camera->Sees(bounds);
    });
}

}  // namespace Platform
