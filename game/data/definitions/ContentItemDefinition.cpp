#include "game/data/definitions/ContentItemDefinition.h"

#include <utility>

#include "engine/framework/utils/JsonUtils.h"
#include "engine/services/assets/LoadAssetsTask.h"
#include "game/data/definitions/ContentDefines.h"
#include "game/data/definitions/ContentJson.h"

namespace Game {

AbstractContentItemDefinition::AbstractContentItemDefinition(std::string id, const std::string& path)
    : ID(std::move(id)),
      Path(path),
      Name(LocalisedDescriptorFilePath(), "Name"),
      Description(LocalisedDescriptorFilePath(), "Description") {}

void AbstractContentItemDefinition::ParseConfig(const Platform::JsonNode& node) {
    Take(ContentJson::Read<ContentConfig>(node));
}

void AbstractContentItemDefinition::Take(const ContentConfig& config) {
    if (config.TargetContentID) ParentContentID = config.TargetContentID;
    const std::string date = config.ReleaseDate.value_or("");
    if (!date.empty()) ReleaseDate = Engine::JsonUtils::FormatDateTimeFromString(date);
}

Engine::TaskPointer AbstractContentItemDefinition::GetLoadTasks() {
    auto chain = std::make_shared<Engine::TaskChain>(nullptr);
    chain->Add(CreateLoadAssetTask(ConfigAssetID(), [this](const Engine::AssetPointer& config) { ConfigAsset = config; }));
    return chain;
}

Engine::TaskPointer AbstractContentItemDefinition::GetLocaliseDescriptorTask() {
    auto chain = std::make_shared<Engine::TaskChain>(nullptr);
    chain->AddFunctionCallTask([this] {
        if (LoadedLocalisationDescription) return;
        Engine::Localisation::Get().AddLocalisedData(LocalisedDescriptorFilePath(), LocalisedDescriptorFilePath());
        LoadedLocalisationDescription = true;
    });
    return chain;
}

Engine::TaskPointer AbstractContentItemDefinition::GetLoadAndParseConfigTask() {
    auto chain = std::make_shared<Engine::TaskChain>(nullptr);
    chain->Add(GetLoadTasks());
    chain->AddFunctionCallTask([this] {
        if (const Engine::AssetPointer config = std::exchange(ConfigAsset, nullptr); ContentJson::IsText(*config))
            ContentJson::At(config->StringID(), [&] { ParseConfig(ContentJson::Parse(*config)); });
    });
    return chain;
}

std::vector<std::string> AbstractContentItemDefinition::ParseStringList(const Platform::JsonNode& list) {
    std::vector<std::string> texts;
    for (const Platform::JsonNode& item : list.Items()) texts.push_back(item.Text());
    return texts;
}

Engine::TaskPointer AbstractContentItemDefinition::CreateLoadAssetTask(const Engine::AssetID& assetID,
                                                                       std::function<void(const Engine::AssetPointer&)> onResult) {
    const auto load = std::make_shared<Engine::LoadAssetTask>(assetID, false);
    if (onResult) load->OnResult += std::move(onResult);
    return load;
}

Platform::Color ColorCustomizationDefinition::NormalizedColor() const {
    const auto& colour = ContentColour;
    if (colour.R <= 1 && colour.G <= 1 && colour.B <= 1) return colour;
    return {colour.R / 255, colour.G / 255, colour.B / 255, 1};
}

std::string ColorCustomizationDefinition::ContentType() const {
    return IsHair() ? ContentDefines::ContentType::CUSTOMISE_HAIR_COLOUR : ContentDefines::ContentType::CUSTOMISE_CLOTHING_COLOUR;
}

}  // namespace Game
