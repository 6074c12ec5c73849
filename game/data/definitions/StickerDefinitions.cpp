#include "game/data/definitions/StickerDefinitions.h"

#include "engine/framework/utils/ColorUtils.h"
#include "game/data/definitions/ContentJson.h"

using Engine::SpriteAssetID;
using Platform::JsonNode;

namespace Game {

void StickerCatalogue::Parse(const JsonNode& catalogue) {
    for (const auto& [id, sheet] : catalogue["Stickers"].Members())
        Stickers.Add(id, SpriteAssetID(catalogue["SpriteSheets"][sheet.Text()].Text(), id));
}

void StickersPackDefinition::ParseConfig(const JsonNode& config) {
    AbstractContentItemDefinition::ParseConfig(config);
    StickerScalar = config["StickerScalar"].Float();
    UseLabel = ContentJson::Flag(config["UseLabel"]);
    if (const JsonNode& icon = config["Icon"]) Icon = SpriteAssetID(icon["Path"].Text(), icon["Sprite"].Text());
    StickerIDs.clear();
    for (const std::string& id : ContentJson::Texts(config["Stickers"])) {
        StickerIDs.push_back(std::make_shared<StickerDefinition>(id, Path));
        StickerIDs.back()->ParentContentID = ID;
    }
}

void PrayerPhrasesDefinition::ParseConfig(const JsonNode& config) {
    AbstractContentItemDefinition::ParseConfig(config);
    SpritesheetFilepath = config["Spritesheet"].Text();
    IconAssetID = SpriteAssetID(SpritesheetFilepath, config["GroupIconID"].Text());
    Phrases.clear();
    for (const JsonNode& phrase : config["Phrases"].Items())
        Phrases.push_back({SpriteAssetID(SpritesheetFilepath, phrase["SpriteName"].Text()), phrase["FontFilepath"].Text(),
                           phrase["LocalisationID"].Text(), Engine::ColorUtils::IntToColour(phrase["Color"].Int()),
                           phrase["IconLabelText"].Text()});
}

}  // namespace Game
