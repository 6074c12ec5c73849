#pragma once

#include <filesystem>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "platform/animation/ClipSet.h"
#include "platform/animation/Skeleton.h"
#include "platform/render/Material.h"
#include "platform/render/Mesh.h"

namespace Platform {

// What a ".glb" holds, already mirrored into the game's axes.
struct GltfFile {
    struct Node {
        std::string Name, BoneRole;
        std::vector<int> Children;
        Vector3 Position = {0, 0, 0};
        Quaternion Rotation = {1, 0, 0, 0};
        Vector3 Scale = {1, 1, 1};
        int Mesh = -1, Skin = -1;
        float Reach = 0;  // the furthest that a vertex lies from a bone that moves it
    };
    struct Shape {
        std::shared_ptr<Platform::Mesh> Geometry;
        std::vector<std::shared_ptr<Material>> Looks;  // one a part
    };
    struct Skin {
        std::vector<int> Bones;  // nodes
        std::shared_ptr<RestPose> Rest;
    };

    std::vector<Node> Nodes;
    std::vector<int> Roots;
    std::vector<Shape> Meshes;
    std::vector<Skin> Skins;
    std::shared_ptr<ClipSet> Clips;  // the animations, with what `clips` says of them

    // Any thread. Throws std::runtime_error when the file is broken. With the name of the file, large and skinned meshes stay in it until
    // they are drawn: a model brings more clothes than anybody wears.
    GltfFile(std::string_view bytes, const Json& clips, const std::filesystem::path& file = {});
};

}  // namespace Platform
