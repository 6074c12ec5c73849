/*
 * Builds the sticker catalogue, the sticker packs and the ready-made phrases from JSON. Each Parse
 * method reads the node into a private record of the same shape as the file, then resolves its
 * short names and sprite names to SpriteAssetIDs. Packs hold only sticker definitions with their
 * ids; the picture of an id is found through the catalogue, which is parsed separately.
 */
#include "game/data/definitions/StickerDefinitions.h"

#include "engine/framework/utils/ColorUtils.h"
#include "game/data/definitions/ContentJson.h"

using Engine::SpriteAssetID;
using Platform::JsonNode;

namespace Game {
namespace {

struct CatalogueFile {
    Platform::OrderedMap<std::string, std::string> SpriteSheets;  // by a short name
    Platform::OrderedMap<std::string, std::string> Stickers;      // the short name of each one's sheet
    BOOST_DESCRIBE_CLASS(CatalogueFile, (), (SpriteSheets, Stickers), (), ())
};

struct IconConfig {
    std::string Path, Sprite;
    BOOST_DESCRIBE_CLASS(IconConfig, (), (Path, Sprite), (), ())
};
struct PackConfig : ContentConfig {
    std::optional<std::vector<std::string>> Stickers;
    std::optional<float> StickerScalar;
    std::optional<bool> UseLabel;
    // Kept as a raw node, so that GetSprite alone knows what an icon looks like in the file.
    std::optional<JsonNode> Icon;
    BOOST_DESCRIBE_CLASS(PackConfig, (ContentConfig), (Stickers, StickerScalar, UseLabel, Icon), (), ())
};

struct PhraseConfig {
    std::string SpriteName, FontFilepath, LocalisationID;
    std::optional<int> Color;
    std::string IconLabelText;
    BOOST_DESCRIBE_CLASS(PhraseConfig, (), (SpriteName, FontFilepath, LocalisationID, Color, IconLabelText), (), ())
};
struct PhrasesConfig : ContentConfig {
    std::string Spritesheet, GroupIconID;
    std::optional<std::vector<PhraseConfig>> Phrases;
    BOOST_DESCRIBE_CLASS(PhrasesConfig, (ContentConfig), (Spritesheet, GroupIconID, Phrases), (), ())
};

}  // namespace

void StickerCatalogue::Parse(const JsonNode& file) {
    const auto catalogue = ContentJson::Read<CatalogueFile>(file);
    for (const auto& [id, sheet] : catalogue.Stickers) {
        // The sticker's id is also its sprite's name: if "fish" names the sheet "sea" and "sea"
        // stands for "Art/Sea", the result is the sprite "fish" in "Art/Sea". With an unknown
        // sheet the sticker gets no entry, and Get finds nothing for it.
        const std::string* path = catalogue.SpriteSheets.Find(sheet);
        if (path)
            Stickers.Add(id, SpriteAssetID(*path, id));
        else
            ContentJson::Reader::Complain(id + " lies in an unknown sheet \"" + sheet + "\"", ContentJson::IsStrict);
    }
}

void StickersPackDefinition::ParseConfig(const JsonNode& node) {
    const auto config = ContentJson::Read<PackConfig>(node);
    Take(config);
    // A missing scalar becomes 0 and can't be told from a 0 written in the config.
    StickerScalar = config.StickerScalar.value_or(0);
    UseLabel = config.UseLabel.value_or(false);
    if (config.Icon) Icon = GetSprite(*config.Icon);
    // Emptied first, so that parsing again replaces the stickers instead of listing them twice.
    StickerIDs.clear();
    for (const std::string& id : config.Stickers.value_or(std::vector<std::string>())) {
        // A sticker has no config of its own here: it takes over the pack's path and names the
        // pack as its parent.
        StickerIDs.push_back(std::make_shared<StickerDefinition>(id, Path));
        StickerIDs.back()->SetParentContentID(ID);
    }
}

SpriteAssetID StickersPackDefinition::GetSprite(const JsonNode& node) {
    const auto icon = ContentJson::Read<IconConfig>(node);
    return SpriteAssetID(icon.Path, icon.Sprite);
}

void PrayerPhrasesDefinition::ParseConfig(const JsonNode& node) {
    const auto config = ContentJson::Read<PhrasesConfig>(node);
    Take(config);
    SpritesheetFilepath = config.Spritesheet;
    // The group's icon and those of all its phrases come from this one sheet, so its path has to
    // be set before either is built.
    IconAssetID = SpriteAssetID(SpritesheetFilepath, config.GroupIconID);
    // A phrase without a colour goes through IntToColour as 0.
    Phrases.clear();
    for (const PhraseConfig& phrase : config.Phrases.value_or(std::vector<PhraseConfig>()))
        Phrases.push_back({SpriteAssetID(SpritesheetFilepath, phrase.SpriteName), phrase.FontFilepath, phrase.LocalisationID,
                           Engine::ColorUtils::IntToColour(phrase.Color.value_or(0)), phrase.IconLabelText});
}

}  // namespace Game
