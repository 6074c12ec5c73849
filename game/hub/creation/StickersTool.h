#pragma once

#include "game/data/definitions/StickerDefinitions.h"
#include "game/hub/creation/AbstractCreationTool.h"

namespace Game {

// Puts stickers and ready-made phrases on a post: all that the player owns, and the rest of their packs with a lock.
class StickersTool : public AbstractCreationTool {
public:
    static constexpr float STICKER_PLACED_TIME = 0.5f;  // seconds until the next one

    using AbstractCreationTool::AbstractCreationTool;

    ToolTypes ToolType() const override { return ToolTypes::Stickers; }
    bool CreateLayerWhenActivated() const override { return false; }  // each sticker has one
    float MinLayerScale() const override { return 1; }

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void GameUpdate(float dt) override;

    void AddSticker(const std::string& stickerID, const std::shared_ptr<Platform::Sprite>& sticker, float startScale);

private:
    std::shared_ptr<Engine::TaskChain> GetAssetLoadingTasks();
    void SetupUI();
    void AddPack(const StickersPackDefinition& pack);
    void AddPredefinedTextCategory();
    void AddPhrases(const PrayerPhrasesDefinition& phrases);
    void AddPhrase(const PrayerPhrase& phrase);
    bool Owns(const std::string& id) const;
    std::shared_ptr<Platform::Sprite> Picture(const Engine::SpriteAssetID& id) const { return GetLoadedObject<Platform::Sprite>(id); }
    const StickerCatalogue& Catalogue() const;

    float untilNextSticker = 0;  // seconds
};

}  // namespace Game
