#pragma once

#include <cstdint>
#include <initializer_list>
#include <string>
#include <string_view>
#include <vector>

#include "platform/core/Single.h"

namespace Platform {

// What holds for every scene: "ProjectSettings.json" among the resources.
class ProjectSettings : public Single<ProjectSettings> {
public:
    ProjectSettings();  // reads the file; without one there is only the layer "Default"

    std::vector<std::string> Layers = {"Default"};         // at most 32, by index
    std::vector<std::string> SortingLayers = {"Default"};  // the last one is drawn on top
    std::string FirstScene;

    // Both throw std::runtime_error for a name that is not in the list.
    int LayerIndex(std::string_view name) const;
    int SortingLayerIndex(std::string_view name) const;
    std::uint32_t LayerMask(std::initializer_list<std::string_view> names) const;

    // Whether colliders of these layers meet, in 3D and in 2D.
    bool Meet(int layerA, int layerB) const { return meets[layerA] & (1u << layerB); }

private:
    std::uint32_t meets[32];
};

}  // namespace Platform
