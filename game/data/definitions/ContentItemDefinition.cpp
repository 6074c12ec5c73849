#include "game/data/definitions/ContentItemDefinition.h"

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
    if (!date.empty()) ReleaseDate = Platform::DateTime::Parse(date).value_or(Platform::DateTime::Now());
}

Engine::TaskPointer AbstractContentItemDefinition::GetLoadAndParseConfigTask() {
    return ContentJson::LoadTask(ConfigAssetID(), [this](const Platform::JsonNode& config) { ParseConfig(config); });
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
