#pragma once

#include <memory>
#include <string>
#include <vector>

#include "game/data/definitions/ContentDefines.h"
#include "game/data/definitions/ContentItemDefinition.h"

// Definitions that are little more than their fields.
namespace Game {

// A question about a Bible story, which players answer with a post.
class PromptsDefinition : public AbstractContentItemDefinition {
public:
    PromptsDefinition(std::string id, const std::string& path)
        : AbstractContentItemDefinition(std::move(id), path), Question(LocalisedContentFilePath(), "Question") {}

    Engine::LocalisedString Question;
    std::optional<Engine::SpriteAssetID> Background;

    std::string ContentType() const override { return ContentDefines::ContentType::PROMPT; }
    Engine::TaskPointer GetLoadConfigTask() override { return GetLoadAndParseConfigTask(); }
    void ParseConfig(const Platform::JsonNode& node) override;
};

// A level of the firebug game; its id is the scene's name.
class DezodDefinition : public AbstractContentItemDefinition {
public:
    explicit DezodDefinition(std::string id) : AbstractContentItemDefinition(std::move(id), "") {}
    const std::string& DezodLevelID() const { return ID; }
    std::string ContentType() const override { return ContentDefines::ContentType::DEZOD_LEVEL; }
};

// A tool of story levels. Its id is the name of its kind.
class InventoryProductDefinition : public AbstractContentItemDefinition {
public:
    using AbstractContentItemDefinition::AbstractContentItemDefinition;

    std::string Name, Description, ContentID;  // notes of the authors; what players read is the LocalisationID
    Engine::AssetID AssetId;
    std::string Type;             // the name of its kind, see ContentDefines::PlayerInventoryItemTypes
    int Price = 0;                // firebugs
    std::string PrefabID;         // its display in the shop, below "Prefabs/Districts/Shop/"
    std::string LocalisationID;   // in the groups "DisplayName" and "Description"
    bool ConsumableItem = false;  // using it uses it up
    bool MultipleUsesPerChapter = false;
    bool AbilityItem = false;
    bool TemporaryInventoryItem = false;  // gone when the story is left

    std::string ContentType() const override { return ContentDefines::ContentType::PLAYER_INVENTORY_ITEM; }
};

struct ShopItemsDefinition {
    std::vector<ContentDefines::PlayerInventoryItemTypes> itemsForSale;
    BOOST_DESCRIBE_CLASS(ShopItemsDefinition, (), (itemsForSale), (), ())
};

struct LoadingHintDefinition {
    std::string HintLocalisedID, HintLocalisedFilePath;
};

// The hints of the loading screen.
struct LoadingFactoids {
    bool IsLoaded = false;
    std::string prefix, group;
    int count = 0;

    Engine::TaskPointer GetLoadTasks(const Engine::AssetID& loadingFactoidsList);
    void ParseLoadingFactoids(const Platform::JsonNode& loadingFactoidsList);
    LoadingHintDefinition GetRandomHintDefinition() const;
};

}  // namespace Game
