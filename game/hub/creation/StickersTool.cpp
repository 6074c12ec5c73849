#include "game/hub/creation/StickersTool.h"

#include <algorithm>

#include "engine/services/localisation/Localisation.h"
#include "game/data/definitions/GameDefinitions.h"
#include "game/hub/creation/PrayerCreationToolController.h"
#include "game/manager/GameManager.h"
#include "platform/core/Utf8.h"

using Engine::AssetID;

namespace Game {

static std::string Translated(const std::string& id, const std::string& group = {}) {
    return Engine::Localisation::Get().GetTranslation(id, group);
}

const StickerCatalogue& StickersTool::Catalogue() const {
    return AsGameManager(gameManager).GameDefinitions->StickerCatalogue;
}

bool StickersTool::Owns(const std::string& id) const {
    return gameManager.User->Inventory.GetItemByID(id) != nullptr;
}

std::shared_ptr<Engine::TaskChain> StickersTool::GetInitialisationTasks(Engine::Data initData) {
    auto chain = AbstractCreationTool::GetInitialisationTasks(std::move(initData));
    chain->Add(GetAssetLoadingTasks());
    return chain;
}

std::shared_ptr<Engine::TaskChain> StickersTool::GetAssetLoadingTasks() {
    auto chain = std::make_shared<Engine::TaskChain>(this);
    const GameDefinitions& definitions = *AsGameManager(gameManager).GameDefinitions;
    for (const auto& [id, pack] : definitions.StickersPacks)
        chain->AddTaskDelegate([this, pack] {
            std::vector<AssetID> pictures;
            for (const auto& sticker : pack->StickerIDs)
                if (const auto* picture = Catalogue().Get(sticker->ID)) pictures.push_back(*picture);
            if (pack->Icon) pictures.push_back(*pack->Icon);
            return CreateLoadAssetsTask(pictures);
        });
    for (const auto& [id, set] : definitions.PrayerPhrases) {
        chain->Add(set->GetLoadConfigTask());
        chain->AddTaskDelegate([this, set] {
            std::vector<AssetID> assets;
            if (set->IconAssetID) assets.push_back(*set->IconAssetID);
            for (const PrayerPhrase& phrase : set->Phrases) assets.insert(assets.end(), {phrase.IconAssetID, phrase.FontAssetID});
            return CreateLoadAssetsTask(assets);
        });
    }
    return chain;
}

std::shared_ptr<Engine::TaskChain> StickersTool::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractCreationTool::GetActivationTasks(std::move(activationData));
    chain->AddFunctionCallTask([this] { SetupUI(); });
    return chain;
}

void StickersTool::SetupUI() {
    const GameDefinitions& definitions = *AsGameManager(gameManager).GameDefinitions;
    for (const auto& [id, pack] : definitions.StickersPacks)
        if (std::ranges::any_of(pack->StickerIDs, [this](const auto& sticker) { return Owns(sticker->ID); })) AddPack(*pack);
    AddPredefinedTextCategory();
    if (!categories.empty()) SelectCategory(categories.front());
}

void StickersTool::AddPack(const StickersPackDefinition& pack) {
    const auto picture = [this](const StickerDefinition& sticker) {
        const auto* id = Catalogue().Get(sticker.ID);
        return id ? Picture(*id) : nullptr;
    };
    const Category category =
        AddCategory(pack.Icon ? Picture(*pack.Icon) : picture(*pack.StickerIDs.front()), [this] { ShowItemsFromTop(); });
    for (const auto& sticker : pack.StickerIDs) {
        AddSelectionItemArgs item;
        item.Image = picture(*sticker);
        if (!item.Image) continue;
        item.HasBackground = true;
        item.IsAvailable = Owns(sticker->ID);
        if (pack.UseLabel) item.Text = Platform::Utf8::ToUpper(Translated(sticker->ID, pack.LocalisedContentFilePath()));
        item.SelectionCallback = [this, id = sticker->ID, sprite = item.Image, scale = pack.StickerScalar] {
            AddSticker(id, sprite, scale);
        };
        AddSelectionItem(category, std::move(item));
    }
}

void StickersTool::AddPredefinedTextCategory() {
    for (const auto& [id, phrases] : AsGameManager(gameManager).GameDefinitions->PrayerPhrases)
        if (Owns(id)) AddPhrases(*phrases);
}

void StickersTool::AddPhrases(const PrayerPhrasesDefinition& phrases) {
    const Category category = AddCategory(phrases.IconAssetID ? Picture(*phrases.IconAssetID) : nullptr, [this] { ShowItemsFromTop(); });
    for (const PrayerPhrase& phrase : phrases.Phrases) {
        AddSelectionItemArgs item;
        item.Image = Picture(phrase.IconAssetID);
        item.Text =
            Platform::Utf8::ToUpper(Translated(phrase.IconLabelText, Engine::LocalisationConstants::SELECTION_ITEM_LOCALISATON_GROUP));
        item.ImageScale = 0.65f;
        item.HasBackground = true;
        item.BackgroundColor = phrase.Color;
        item.SelectionCallback = [this, &phrase] { AddPhrase(phrase); };
        AddSelectionItem(category, std::move(item));
    }
}

// --- On the post ---

void StickersTool::AddSticker(const std::string& stickerID, const std::shared_ptr<Platform::Sprite>& sticker, float startScale) {
    if (untilNextSticker > 0) return;
    untilNextSticker = STICKER_PLACED_TIME;
    const auto layer = Editor().CreateLayer<StickerLayer>();
    Layer = layer;
    if (!layer) return;
    layer->SetupLayerForSticker(stickerID, *sticker, startScale);
    layer->LayerModified = true;
}

void StickersTool::AddPhrase(const PrayerPhrase& phrase) {
    const auto layer = Editor().CreateLayer<TextLayer>();
    if (!layer) return;
    layer->SetText(GetLoadedObject<Platform::Font>(phrase.FontAssetID), phrase.FontAssetID, phrase.Color,
                   Translated(phrase.LocalisedTextID));
    Layer = layer;
}

void StickersTool::GameUpdate(float dt) {
    AbstractCreationTool::GameUpdate(dt);
    untilNextSticker = std::max(0.0f, untilNextSticker - dt);
}

}  // namespace Game
