#pragma once

#include <filesystem>
#include <optional>
#include <string>

#include "engine/services/assets/Asset.h"
#include "platform/core/JsonNode.h"

namespace Engine {

// Which downloads lie in the data folder, and in which version: "AssetManifest.json".
class LocalAssetManifest {
public:
    explicit LocalAssetManifest(std::filesystem::path filepath) : AssetManifestPath(std::move(filepath)) {}

    const std::filesystem::path AssetManifestPath;

    void LoadManifest();  // a damaged one is set aside: its assets are downloaded again
    std::vector<Platform::JsonNode> Assets() const { return root["Assets"].Items(); }
    std::optional<std::string> GetVersion(const std::string& stringID) const;
    void SaveAsset(const Asset& asset);
    void DeleteAsset(const Asset& asset);  // written with the next save

private:
    Platform::JsonNode root;
};

}  // namespace Engine
