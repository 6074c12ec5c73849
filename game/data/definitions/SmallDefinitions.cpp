/*
 * Fills prompts and the loading screen's hints from their JSON. Each parser first reads a private
 * config record and then copies it over, putting defaults where optional fields are absent. Hints
 * must be loaded through GetLoadTasks before one is drawn, since drawing uses the prefix, group
 * and count stored by the parser.
 */
#include "game/data/definitions/SmallDefinitions.h"

#include "game/data/definitions/ContentJson.h"
#include "platform/core/Random.h"

namespace Game {
namespace {

struct PromptConfig : ContentConfig {
    std::optional<std::string> BackgroundImage;
    BOOST_DESCRIBE_CLASS(PromptConfig, (ContentConfig), (BackgroundImage), (), ())
};

struct HintList {
    std::string prefix, localisationFilePath;
    std::optional<int> count;
    BOOST_DESCRIBE_CLASS(HintList, (), (prefix, localisationFilePath, count), (), ())
};

}  // namespace

void PromptsDefinition::ParseConfig(const Platform::JsonNode& node) {
    const auto config = ContentJson::Read<PromptConfig>(node);
    Take(config);
    const std::string picture = config.BackgroundImage.value_or("");
    // An absent picture and an empty one are treated alike: Background isn't assigned.
    if (!picture.empty()) Background = Engine::SpriteAssetID(picture);
}

Engine::TaskPointer LoadingFactoids::GetLoadTasks(const Engine::AssetID& loadingFactoidsList) {
    // Both callbacks hold this, so the object has to outlive the chain.
    const auto chain = ContentJson::LoadTask(loadingFactoidsList, [this](const Platform::JsonNode& list) { ParseLoadingFactoids(list); });
    chain->AddFunctionCallTask([this] { IsLoaded = true; });
    return chain;
}

void LoadingFactoids::ParseLoadingFactoids(const Platform::JsonNode& loadingFactoidsList) {
    const auto list = ContentJson::Read<HintList>(loadingFactoidsList);
    prefix = list.prefix;
    group = list.localisationFilePath;
    count = list.count.value_or(0);
}

LoadingHintDefinition LoadingFactoids::GetRandomHintDefinition() const {
    // The text id is the prefix and a number: when Index gives 4, the prefix "Hint" becomes
    // "Hint5".
    return {prefix + std::to_string(Platform::Random::Get().Index(count) + 1), group};
}

}  // namespace Game
