#include "platform/scene/ProjectSettings.h"

#include <algorithm>
#include <nlohmann/json.hpp>

#include "platform/core/Json.h"
#include "platform/resources/Resources.h"

namespace Platform {
namespace {

int IndexOf(const std::vector<std::string>& names, std::string_view name, const char* kind) {
    const auto found = std::find(names.begin(), names.end(), name);
    if (found == names.end()) throw std::runtime_error("there is no " + std::string(kind) + " " + std::string(name));
    return static_cast<int>(found - names.begin());
}

}  // namespace

ProjectSettings::ProjectSettings() {
    std::fill(std::begin(meets), std::end(meets), ~0u);
    const auto text = Resources::Get().ReadBytes("ProjectSettings.json");
    if (!text) return;
    const Json file = ParseJson(*text, "ProjectSettings.json");
    Layers = file.at("layers").get<std::vector<std::string>>();
    SortingLayers = file.at("sortingLayers").get<std::vector<std::string>>();
    FirstScene = file.at("firstScene").get<std::string>();
    if (Layers.size() > 32) throw std::runtime_error("ProjectSettings.json: there can be 32 layers at most");
    // {"CitizenAvoidance": ["CitizenAvoidance"]}: a layer that is named here meets only these.
    for (const auto& [name, others] : file.at("meetsOnly").items()) {
        const int layer = LayerIndex(name);
        std::uint32_t mask = 0;
        for (const Json& other : others) mask |= 1u << LayerIndex(other.get<std::string>());
        for (int other = 0; other < 32; ++other)
            if (!(mask & (1u << other))) {
                meets[layer] &= ~(1u << other);
                meets[other] &= ~(1u << layer);
            }
    }
}

int ProjectSettings::LayerIndex(std::string_view name) const {
    return IndexOf(Layers, name, "layer");
}
int ProjectSettings::SortingLayerIndex(std::string_view name) const {
    return IndexOf(SortingLayers, name, "sorting layer");
}

std::uint32_t ProjectSettings::LayerMask(std::initializer_list<std::string_view> names) const {
    std::uint32_t mask = 0;
    for (const std::string_view name : names) mask |= 1u << LayerIndex(name);
    return mask;
}

}  // namespace Platform
