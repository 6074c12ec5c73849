/*
 * Turns the config of a playable story into its chapters, and answers questions about them by
 * scene name. VUVDefinition reads the story's own fields and hands each chapter's node to a
 * VUVChapterDefinition, which parses itself while it is constructed. The chapters are kept twice,
 * as shared pointers: in a list for their order and in a map for lookup, so a change to one needs
 * the same change to the other.
 */
#include "game/data/definitions/VUVDefinition.h"

#include "game/data/definitions/ContentDefines.h"
#include "game/data/definitions/ContentJson.h"
#include "game/ui/UIDefines.h"

using Engine::SpriteAssetID;
using Platform::JsonNode;

namespace Game {
namespace {

struct ChapterConfig {
    std::string sceneName;
    std::string thumbnail;
    std::optional<std::string> cutscene, music;
    std::optional<std::vector<std::string>> orbs;
    std::optional<int> experienceReward;
    std::optional<ObjectiveDef> objective;
    std::optional<bool> endsQuietly;
    BOOST_DESCRIBE_CLASS(ChapterConfig, (), (sceneName, thumbnail, cutscene, music, orbs, experienceReward, objective, endsQuietly), (), ())
};

struct VUVConfig : ContentConfig {
    // Left as raw nodes, so that each chapter is read within its own At, under its number.
    std::vector<JsonNode> chapters;
    VuvDifficulty difficulty = VuvDifficulty::Easy;
    std::string thumbnail;
    std::optional<std::vector<std::string>> rewards;
    BOOST_DESCRIBE_CLASS(VUVConfig, (ContentConfig), (chapters, difficulty, thumbnail, rewards), (), ())
};

}  // namespace

const SpriteAssetID& ObjectiveDef::Thumbnail() const {
    // The id has to be a key of the icon table.
    return UIDefines::OBJECTIVE_ICONS.at(id);
}

void VUVChapterDefinition::ParseConfig(const JsonNode& node) {
    const auto config = ContentJson::Read<ChapterConfig>(node);
    SceneName = config.sceneName;
    CutsceneSceneName = config.cutscene.value_or("");
    Orbs = config.orbs.value_or(std::vector<std::string>());
    ExperienceReward = config.experienceReward.value_or(0);
    Thumbnail = SpriteAssetID(config.thumbnail);
    Objective = config.objective.value_or(ObjectiveDef());
    // The config names only the piece: "Calm" becomes "Audio/Music/Calm".
    Music = "Audio/Music/" + config.music.value_or("");
    EndsQuietly = config.endsQuietly.value_or(false);
}

std::string VUVDefinition::ContentType() const {
    return ContentDefines::ContentType::VUV;
}

void VUVDefinition::ParseConfig(const JsonNode& node) {
    const auto config = ContentJson::Read<VUVConfig>(node);
    Take(config);
    // Both are emptied together, so parsing again starts anew; otherwise the old scene names would
    // count as duplicates.
    OrderedChapter.clear();
    ChapterConfigs.Clear();
    // The number is one more than the chapters already taken: with two in the list, the next is
    // "chapter 3".
    for (const JsonNode& described : config.chapters)
        ContentJson::At("chapter " + std::to_string(OrderedChapter.size() + 1), [&] {
            // The chapter keeps a plain pointer to this story, so the story must stay where it is
            // for as long as its chapters are used.
            const auto chapter = std::make_shared<VUVChapterDefinition>(*this, described);
            // Scene names are the keys for lookup and must be unique within a story. This comes
            // before the push, so a rejected chapter enters neither container.
            if (!ChapterConfigs.Add(chapter->SceneName, chapter)) throw std::runtime_error("two have the scene " + chapter->SceneName);
            OrderedChapter.push_back(chapter);
        });
    Difficulty = config.difficulty;
    Thumbnail = SpriteAssetID(config.thumbnail);
    Rewards = config.rewards.value_or(std::vector<std::string>());
}

const VUVChapterDefinition* VUVDefinition::GetChapter(const std::string& sceneName) const {
    // The story keeps ownership; don't hold the result across another ParseConfig, which lets go
    // of the chapters.
    const Chapter* chapter = ChapterConfigs.Find(sceneName);
    return chapter ? chapter->get() : nullptr;
}

std::optional<Engine::AssetID> VUVDefinition::GetMusicID(const std::string& targetScene) const {
    const VUVChapterDefinition* chapter = GetChapter(targetScene);
    // No value means that the scene is unknown, not that its chapter lacks music.
    return chapter ? std::optional(chapter->Music) : std::nullopt;
}

std::vector<Engine::AssetID> VUVDefinition::GetAllMusicIDs() const {
    std::vector<Engine::AssetID> music;
    // One entry for each chapter in story order, so music shared by two chapters appears twice.
    for (const Chapter& chapter : OrderedChapter) music.push_back(chapter->Music);
    return music;
}

}  // namespace Game
