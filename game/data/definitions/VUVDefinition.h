#pragma once

#include <memory>
#include <string>
#include <vector>

#include "game/data/definitions/ContentItemDefinition.h"
#include "platform/core/OrderedMap.h"

namespace Game {

class VUVDefinition;

enum class VuvDifficulty { Easy = 0, Normal = 1, Hard = 2 };
BOOST_DESCRIBE_ENUM(VuvDifficulty, Easy, Normal, Hard)

struct ObjectiveDef {
    std::string id;         // see UIDefines::OBJECTIVE_ICONS
    int requiredCount = 0;  // how many of it
    const Engine::SpriteAssetID& Thumbnail() const;
    BOOST_DESCRIBE_CLASS(ObjectiveDef, (), (id, requiredCount), (), ())
};

// One chapter of a playable story: a level scene.
struct VUVChapterDefinition {
    VUVChapterDefinition(const VUVDefinition& story, const Platform::JsonNode& config) : ParentDefinition(&story) { ParseConfig(config); }

    const VUVDefinition* ParentDefinition;
    std::string SceneName;
    std::string CutsceneSceneName;  // played before it; empty when there is none
    std::vector<std::string> Orbs;
    int ExperienceReward = 0;
    Engine::AssetID Thumbnail;  // a picture with one sprite
    ObjectiveDef Objective;
    Engine::AssetID Music;
    bool EndsQuietly = false;  // with something sad: nobody cheers

    const std::string& Id() const { return SceneName; }
    void ParseConfig(const Platform::JsonNode& node);
};

// A playable story.
class VUVDefinition : public AbstractContentItemDefinition {
public:
    using AbstractContentItemDefinition::AbstractContentItemDefinition;
    using Chapter = std::shared_ptr<VUVChapterDefinition>;

    Engine::AssetID Thumbnail;
    std::vector<std::string> Rewards;  // content that its last chapter gives
    VuvDifficulty Difficulty = VuvDifficulty::Easy;
    Platform::OrderedMap<std::string, Chapter> ChapterConfigs;  // by scene name
    std::vector<Chapter> OrderedChapter;

    std::string ContentType() const override;
    Engine::TaskPointer GetLoadConfigTask() override { return GetLoadAndParseConfigTask(); }
    void ParseConfig(const Platform::JsonNode& node) override;

    // None when the story has no such chapter.
    const VUVChapterDefinition* GetChapter(const std::string& sceneName) const;
    std::optional<Engine::AssetID> GetMusicID(const std::string& targetScene) const;  // the same
    std::vector<Engine::AssetID> GetAllMusicIDs() const;
};

}  // namespace Game
