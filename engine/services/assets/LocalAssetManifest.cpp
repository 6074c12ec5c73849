/*
 * Keeps the list of downloaded assets as a JSON tree in memory and writes it to disk. LoadManifest
 * comes first, since the other calls work on the "Assets" array that it sets up. Saving replaces
 * the entry with the same StringID and writes the whole file, while deleting alone changes only
 * the tree.
 */
#include "engine/services/assets/LocalAssetManifest.h"

#include <boost/describe/enum_to_string.hpp>

#include "platform/core/Files.h"
#include "platform/core/Guard.h"

using Platform::Files;
using Platform::JsonNode;

namespace Engine {
namespace {

constexpr const char* EMPTY = "{\r\n\t\"Assets\":[\r\n\t\t\r\n\t]\r\n}";

}  // namespace

void Asset::Save(JsonNode& node) const {
    node.Set("StringID", StringID());
    node.Set("Type", boost::describe::enum_to_string(Type, "Unknown"));
}

void LocalAssetManifest::LoadManifest() {
    // The empty list is set before anything can fail, so that a missing or damaged file still
    // leaves an array to work on.
    root = JsonNode::Object({{"Assets", JsonNode::Array()}});
    if (!std::filesystem::exists(AssetManifestPath))
        return Platform::Guard("the list of downloads", [this] { Files::WriteText(AssetManifestPath, EMPTY); });
    try {
        JsonNode read = JsonNode::Parse(Files::ReadText(AssetManifestPath));
        if (read["Assets"].IsArray()) {
            root = std::move(read);
            return;
        }
    } catch (const std::exception& fault) {
        Platform::Log::Error("The list of downloads is damaged: " + std::string(fault.what()));
    }
    // Also reached when the file parses but "Assets" is no array. With the file moved away, the
    // next load starts from a new empty list.
    std::filesystem::rename(AssetManifestPath, AssetManifestPath.string() + ".damaged");
}

std::optional<std::string> LocalAssetManifest::GetVersion(const std::string& stringID) const {
    for (const JsonNode& entry : root["Assets"].Items())
        if (entry["StringID"].Text() == stringID) return entry["Version"].Text();
    return std::nullopt;
}

void LocalAssetManifest::SaveAsset(const Asset& asset) {
    // Removing first keeps a single entry for a StringID; the new one goes to the end.
    DeleteAsset(asset);
    JsonNode entry = JsonNode::Object();
    asset.Save(entry);
    entry.Set("URL", asset.Url);
    entry.Set("Version", asset.Version);
    root.Find("Assets")->Add(std::move(entry));
    Files::WriteText(AssetManifestPath, root.ToText());
}

void LocalAssetManifest::DeleteAsset(const Asset& asset) {
    std::vector<JsonNode> kept = Assets();
    std::erase_if(kept, [&](const JsonNode& entry) { return entry["StringID"].Text() == asset.StringID(); });
    root.Set("Assets", JsonNode::Array(std::move(kept)));
}

}  // namespace Engine
