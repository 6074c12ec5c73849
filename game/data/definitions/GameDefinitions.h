#pragma once

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "game/data/definitions/DistrictDefinition.h"
#include "game/data/definitions/QuizDefinitions.h"
#include "game/data/definitions/RankDefinitions.h"
#include "game/data/definitions/SmallDefinitions.h"
#include "game/data/definitions/StickerDefinitions.h"
#include "game/data/definitions/Timeline.h"
#include "game/data/definitions/VUVDefinition.h"
#include "platform/core/OrderedMap.h"

namespace Game {

// Everything that the game knows: stories, quizzes, stickers, ranks, the city. Read once at the start, in two steps, and never changed. A
// fault in any file ends the start with a message that names it.
class GameDefinitions {
public:
    template <class T>
    using ById = Platform::OrderedMap<std::string, std::shared_ptr<T>>;

    std::vector<std::shared_ptr<ColorCustomizationDefinition>> HairCustomisation, ClothingCustomisation;
    Game::StickerCatalogue StickerCatalogue;
    RankList RankDefinitions;
    int MaximumRank() const { return static_cast<int>(RankDefinitions.size()); }
    ShopItemsDefinition RevivurShopDefinition;
    std::vector<TimelineYear> Timeline;
    std::vector<std::shared_ptr<DezodDefinition>> DezodLevels;
    ById<CityDefinition> Cities;  // by name
    ById<DistrictDefinition> Districts;
    ById<VUVDefinition> BPMs;
    ById<BibleStoryDefinition> BibleStories;
    ById<FactualQuizDefinition> FactualQuizes;
    ById<ProfilingQuizDefinition> ProfilingQuizes;
    ById<StickersPackDefinition> StickersPacks;
    ById<PrayerPhrasesDefinition> PrayerPhrases;
    ById<PromptsDefinition> Prompts;
    ById<InventoryProductDefinition> InventoryProductDefinitions;
    Game::LoadingFactoids LoadingFactoids;

    // All content items; of sticker packs their stickers.
    ById<AbstractContentItemDefinition> VornContent;
    // By type; of stickers their packs. Every type is there, also with nothing in it.
    Platform::OrderedMap<std::string, std::vector<ContentPointer>> VornContentByType;

    // Throws for an unknown id.
    const AbstractContentItemDefinition& GetAbstractItemDefinition(const std::string& id) const;

    // First the static content, then the items. They hold on to this object.
    Engine::TaskPointer GetLoadStaticContentTasks();
    Engine::TaskPointer GetLoadContentItemsTasks();

    static Engine::TaskPointer LoadAsset(const std::string& filePath, std::function<void(const Engine::AssetPointer&)> onResult);
    static std::string GetID(const std::string& file) { return file.substr(file.find_last_of('/') + 1); }  // its last part

private:
    void ParseColours(const Platform::JsonNode& file);
    void PopulateInventoryItems(const Platform::JsonNode& file);
    Engine::TaskPointer GetCityLoadTasks() const;
    void PopulateDistricts();
    void PopulateContent();
    void AssignPromptsToStories();
    void GroupContentByType();
    // Reads a list of paths, and makes a definition for each.
    template <class T>
    static Engine::TaskPointer BuildContentParseTask(const std::string& file, ById<T>& collection);
    template <class T>
    Engine::TaskPointer LoadMergedList(const std::string& file, ById<T>& collection);
    void AddContent(const ContentPointer& item, bool firstStays = false);
};

}  // namespace Game
