#pragma once

#include <boost/describe/enum.hpp>
#include <memory>
#include <string>
#include <unordered_map>
#include <vector>

#include "platform/core/JsonNode.h"
#include "platform/resources/Resource.h"

namespace Engine {

enum class AssetType { Unknown, AssetBundle, Prefab, Texture, Sprite, Video, Audio, Text, Font, Material };
BOOST_DESCRIBE_ENUM(AssetType, Unknown, AssetBundle, Prefab, Texture, Sprite, Video, Audio, Text, Font, Material)

// Names something that can be loaded: the path of a shipped resource, or the id of a downloadable one.
class AssetID {
public:
    AssetID() = default;
    AssetID(std::string stringID) : StringID(std::move(stringID)) {}
    AssetID(const char* stringID) : StringID(stringID) {}

    std::string StringID;
    std::string SpriteName;  // set when it names one sprite of a sheet

    bool IsSprite() const { return !SpriteName.empty(); }
    std::string Key() const { return StringID + SpriteName; }
    std::string ToString() const { return IsSprite() ? StringID + ": " + SpriteName : StringID; }
    bool operator==(const AssetID& other) const { return Key() == other.Key(); }
};

// One sprite of a sheet; without a name, the one that is called like the sheet.
class SpriteAssetID : public AssetID {
public:
    explicit SpriteAssetID(std::string sheet, const std::string& spriteName = {}) : AssetID(std::move(sheet)) {
        SpriteName = spriteName.empty() ? StringID.substr(StringID.find_last_of('/') + 1) : spriteName;
    }
};

// What is known of one asset, and its objects once they are loaded.
struct Asset {
    static constexpr const char* AbsoluteFilepathPrefix = "file://";  // makes an address of the path of a file

    std::string Version;  // of a downloaded copy
    AssetType Type = AssetType::Unknown;
    Engine::AssetID AssetID;
    std::string Url;
    std::string FileWritePath;  // of the cached copy
    std::string FileReadPath;   // its address
    bool Cached = true;         // can be loaded without a download
    std::string ShippedFilepath;
    bool ShippedResource = true;
    std::vector<std::shared_ptr<Platform::Resource>> LoadedObjs;
    std::shared_ptr<Platform::Resource> Bundle;  // the packed archive that they came from: a scene template with all that it names

    const std::string& StringID() const { return AssetID.StringID; }
    std::shared_ptr<Platform::Resource> LoadedObj() const { return LoadedObjs.empty() ? nullptr : LoadedObjs.front(); }
    void Save(Platform::JsonNode& node) const;  // its name and kind
    void SetLoadedObj(std::shared_ptr<Platform::Resource> object) { LoadedObjs = {std::move(object)}; }
};

struct AssetIDHash {
    std::size_t operator()(const AssetID& id) const { return std::hash<std::string>()(id.Key()); }
};
using AssetPointer = std::shared_ptr<Asset>;
using AssetMap = std::unordered_map<AssetID, AssetPointer, AssetIDHash>;

}  // namespace Engine
