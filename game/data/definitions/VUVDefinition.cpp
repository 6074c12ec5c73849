#include "game/data/definitions/VUVDefinition.h"

#include "game/data/definitions/ContentDefines.h"
#include "game/data/definitions/ContentJson.h"
#include "game/ui/UIDefines.h"

using Engine::SpriteAssetID;
using Platform::JsonNode;

namespace Game {

struct ChapterConfig {
    std::string sceneName;
    std::optional<std::string> cutscene;
    std::vector<std::string> orbs;
    int experienceReward = 0;
    std::string thumbnail, music;
    ObjectiveDef objective;
    BOOST_DESCRIBE_CLASS(ChapterConfig, (), (sceneName, cutscene, orbs, experienceReward, thumbnail, music, objective), (), ())
};

namespace {

struct VUVConfig : ContentConfig {
    std::vector<ChapterConfig> chapters;
    VuvDifficulty difficulty = VuvDifficulty::Easy;
    std::string thumbnail;
    std::optional<std::vector<std::string>> rewards;
    BOOST_DESCRIBE_CLASS(VUVConfig, (ContentConfig), (chapters, difficulty, thumbnail, rewards), (), ())
};

}  // namespace

const SpriteAssetID& ObjectiveDef::Thumbnail() const {
    return UIDefines::OBJECTIVE_ICONS.at(id);
}

VUVChapterDefinition::VUVChapterDefinition(const VUVDefinition& story, const ChapterConfig& config)
    : ParentDefinition(&story),
      SceneName(config.sceneName),
      CutsceneSceneName(config.cutscene.value_or("")),
      Orbs(config.orbs),
      ExperienceReward(config.experienceReward),
      Thumbnail(SpriteAssetID(config.thumbnail)),
      Objective(config.objective),
      Music("Audio/Music/" + config.music) {}

std::string VUVDefinition::ContentType() const {
    return ContentDefines::ContentType::VUV;
}

void VUVDefinition::ParseConfig(const JsonNode& node) {
    const auto config = ContentJson::Read<VUVConfig>(node);
    Take(config);
    OrderedChapter.clear();
    ChapterConfigs.Clear();
    for (const ChapterConfig& described : config.chapters) {
        const auto chapter = std::make_shared<VUVChapterDefinition>(*this, described);
        if (!ChapterConfigs.Add(chapter->SceneName, chapter)) throw std::runtime_error("two chapters have the scene " + chapter->SceneName);
        OrderedChapter.push_back(chapter);
    }
    Difficulty = config.difficulty;
    Thumbnail = SpriteAssetID(config.thumbnail);
    Rewards = config.rewards.value_or(std::vector<std::string>());
}

const VUVChapterDefinition* VUVDefinition::GetChapter(const std::string& sceneName) const {
    const Chapter* chapter = ChapterConfigs.Find(sceneName);
    return chapter ? chapter->get() : nullptr;
}

std::vector<Engine::AssetID> VUVDefinition::GetAllMusicIDs() const {
    std::vector<Engine::AssetID> music;
    for (const Chapter& chapter : OrderedChapter) music.push_back(chapter->Music);
    return music;
}

}  // namespace Game
