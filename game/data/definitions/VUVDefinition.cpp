#include "game/data/definitions/VUVDefinition.h"

#include <boost/describe/enum_from_string.hpp>

#include "game/data/definitions/ContentDefines.h"
#include "game/data/definitions/ContentJson.h"
#include "game/ui/UIDefines.h"

using Engine::SpriteAssetID;
using Platform::JsonNode;

namespace Game {

const SpriteAssetID& ObjectiveDef::Thumbnail() const {
    return UIDefines::OBJECTIVE_ICONS.at(id);
}

VUVChapterDefinition::VUVChapterDefinition(const VUVDefinition& story, const JsonNode& config)
    : ParentDefinition(&story),
      SceneName(config["sceneName"].Text()),
      CutsceneSceneName(config["cutscene"].Text()),
      Orbs(ContentJson::Texts(config["orbs"])),
      ExperienceReward(config["experienceReward"].Int()),
      Thumbnail(SpriteAssetID(config["thumbnail"].Text())),
      Objective{config["objective"]["id"].Text(), config["objective"]["requiredCount"].Int()},
      Music("Audio/Music/" + config["music"].Text()) {
    if (SceneName.empty()) throw std::runtime_error("a chapter has no sceneName");
}

std::string VUVDefinition::ContentType() const {
    return ContentDefines::ContentType::VUV;
}

void VUVDefinition::ParseConfig(const JsonNode& config) {
    AbstractContentItemDefinition::ParseConfig(config);
    OrderedChapter.clear();
    ChapterConfigs.Clear();
    if (!config["chapters"].IsArray()) throw std::runtime_error("there is no list of chapters");
    for (const JsonNode& node : config["chapters"].Items()) {
        const auto chapter = std::make_shared<VUVChapterDefinition>(*this, node);
        if (!ChapterConfigs.Add(chapter->SceneName, chapter)) throw std::runtime_error("two chapters have the scene " + chapter->SceneName);
        OrderedChapter.push_back(chapter);
    }
    const std::string& difficulty = config["difficulty"].Text();
    if (!boost::describe::enum_from_string(difficulty.c_str(), Difficulty))
        throw std::runtime_error("\"" + difficulty + "\" is no difficulty");
    Thumbnail = SpriteAssetID(config["thumbnail"].Text());
    Rewards = ContentJson::Texts(config["rewards"]);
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
