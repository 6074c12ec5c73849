/*
 * Describes stickers, packs of them and ready-made phrases as content items, with a catalogue that
 * maps a sticker's id to its sprite. A pack creates its StickerDefinitions while its config is
 * parsed, and a phrase group does the same with its phrases, so both are empty before that. To
 * draw a sticker from a pack, take its StickerID and look it up in the catalogue.
 */
#pragma once

#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "game/data/definitions/ContentDefines.h"
#include "game/data/definitions/ContentItemDefinition.h"
#include "platform/core/OrderedMap.h"

namespace Game {

// In which sheet each sticker's picture lies.
class StickerCatalogue {
public:
    Platform::OrderedMap<std::string, Engine::SpriteAssetID> Stickers;

    // Adds to what is already there; nothing is cleared first.
    void Parse(const Platform::JsonNode& file);
    // The sprite belongs to the catalogue: use the pointer only while the catalogue lives and
    // stays unchanged.
    const Engine::SpriteAssetID* Get(const std::string& id) const { return Stickers.Find(id); }  // none when it isn't in
    bool Contains(const std::string& id) const { return Stickers.Contains(id); }
};

class StickerDefinition : public AbstractContentItemDefinition {
public:
    using AbstractContentItemDefinition::AbstractContentItemDefinition;
    const std::string& StickerID() const { return ID; }
    std::string ContentType() const override { return ContentDefines::ContentType::STICKER; }
};

class StickersPackDefinition : public AbstractContentItemDefinition {
public:
    using AbstractContentItemDefinition::AbstractContentItemDefinition;

    std::vector<std::shared_ptr<StickerDefinition>> StickerIDs;
    bool UseLabel = false;
    float StickerScalar = 0;  // size of its stickers on a post
    std::optional<Engine::SpriteAssetID> Icon;

    // The same type as a single sticker's, so the type alone doesn't tell a pack from a sticker.
    std::string ContentType() const override { return ContentDefines::ContentType::STICKER; }
    Engine::TaskPointer GetLoadConfigTask() override { return GetLoadAndParseConfigTask(); }
    void ParseConfig(const Platform::JsonNode& node) override;
    // Static, as it needs nothing of a pack: it only reads a path and a sprite name from the node.
    static Engine::SpriteAssetID GetSprite(const Platform::JsonNode& node);
};

// A ready-made phrase for a post.
struct PrayerPhrase {
    Engine::SpriteAssetID IconAssetID;
    Engine::AssetID FontAssetID;
    std::string LocalisedTextID;
    Platform::Color Color;
    std::string IconLabelText;  // a text id
};

class PrayerPhrasesDefinition : public AbstractContentItemDefinition {
public:
    using AbstractContentItemDefinition::AbstractContentItemDefinition;

    std::string SpritesheetFilepath;
    // Empty until the config has been parsed; after that it is set even if the group has no
    // phrases.
    std::optional<Engine::SpriteAssetID> IconAssetID;
    std::vector<PrayerPhrase> Phrases;  // none until its config has been loaded

    std::string ContentType() const override { return ContentDefines::ContentType::PRAYER_PHRASE; }
    Engine::TaskPointer GetLoadConfigTask() override { return GetLoadAndParseConfigTask(); }
    void ParseConfig(const Platform::JsonNode& node) override;
};

}  // namespace Game
