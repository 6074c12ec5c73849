/*
 * Builds two task chains that fill the shared collections of GameDefinitions from JSON files. The
 * static chain reads ranks, shop, levels, colours, cities and inventory products; the item chain
 * then reads quizzes, prompts, stories, stickers and the timeline, and at its end links and
 * indexes what was read. Steps that depend on earlier results are delegates or function calls, so
 * they look at a collection when their turn comes and not while the chain is built.
 */
#include "game/data/definitions/GameDefinitions.h"

#include "engine/framework/tasks/TaskChain.h"
#include "engine/services/assets/LoadAssetsTask.h"
#include "game/data/definitions/ContentJson.h"
#include "game/data/definitions/ParseTasks.h"

using Engine::TaskChain;
using Engine::TaskPointer;
using Platform::JsonNode;

namespace Game {
namespace {

const std::string ROOT_DIRECTORY = "WorldDefinition/";
constexpr const char* VUV_LIST_FILE_NAME = "VUVList";
constexpr const char* BIBLE_STORIES_LIST_FILE_NAME = "BibleStoriesList";
constexpr const char* STICKERS_FILE_NAME = "StickersList";
constexpr const char* PRAYER_PHRASES_FILE_NAME = "PrayerPhrasesList";
constexpr const char* PROMPTS_LIST_FILE_NAME = "All_Prompt_Config";
constexpr const char* FACTUAL_QUIZ_LIST_FILE_NAME = "All_Factual_Quiz_List";
constexpr const char* PROFILING_QUIZ_LIST_FILE_NAME = "All_Profiling_Quiz_List";
constexpr const char* STICKER_CATALOGUE_FILE_NAME = "StickerCatalogue";

struct LevelList {
    std::vector<std::string> Items;  // scene files
    BOOST_DESCRIBE_CLASS(LevelList, (), (Items), (), ())
};

struct ColourGroup {
    std::string CustomisationType;
    std::vector<std::array<float, 3>> Colors;
    BOOST_DESCRIBE_CLASS(ColourGroup, (), (CustomisationType, Colors), (), ())
};

// The loader unpacks City as name and path by position; swapping the two members would still
// compile, but give each city its path as a name.
struct CityList {
    struct City {
        std::string Name, Path;
        BOOST_DESCRIBE_CLASS(City, (), (Name, Path), (), ())
    };
    std::vector<City> Cities;
    BOOST_DESCRIBE_CLASS(CityList, (), (Cities), (), ())
};

struct InventoryItemList {
    struct Item {
        std::string ID, Name, Type, Path, PrefabID, LocalisationID;
        int Price = 0;
        std::optional<bool> ConsumableItem, MultipleUsePerChapter, AbilityItem, TemporaryInventoryItem;
        std::optional<std::string> ContentID, AssetId, Description;  // notes of the authors
        BOOST_DESCRIBE_CLASS(Item, (),
                             (ID, Name, Type, Path, PrefabID, LocalisationID, Price, ConsumableItem, MultipleUsePerChapter, AbilityItem,
                              TemporaryInventoryItem, ContentID, AssetId, Description),
                             (), ())
    };
    std::vector<Item> InventoryItems;
    BOOST_DESCRIBE_CLASS(InventoryItemList, (), (InventoryItems), (), ())
};

template <class T>
void AddUnique(GameDefinitions::ById<T>& collection, const std::string& id, std::shared_ptr<T> item) {
    if (!collection.Add(id, std::move(item))) throw std::runtime_error("two items are called " + id);
}

}  // namespace

// Find gives a pointer to the stored shared pointer, or null for an unknown id, hence the two
// dereferences. The reference holds for as long as something keeps the item alive.
const AbstractContentItemDefinition& GameDefinitions::GetAbstractItemDefinition(const std::string& id) const {
    const auto* item = VornContent.Find(id);
    if (!item) throw std::out_of_range("There is no content " + id);
    return **item;
}

// --- Static content ---

TaskPointer GameDefinitions::GetLoadStaticContentTasks() {
    auto chain = std::make_shared<TaskChain>(nullptr);
    chain->TaskName = "Static content";
    chain->AddFunctionCallTask(
        [this] { RankDefinitions = RankSetup(ContentJson::ReadFile<RankDefinitionsAsset>(ROOT_DIRECTORY + "rank_curve_definition")); });
    chain->AddFunctionCallTask(
        [this] { RevivurShopDefinition = ContentJson::ReadFile<ShopItemsDefinition>(ROOT_DIRECTORY + "revivur_shop_definition"); });
    chain->Add(ContentJson::LoadTask("Dezod/Definitions/DezodLevelList", [this](const JsonNode& file) {
        const std::string ending = ".scene";
        // Cuts the ending off: "Intro.scene" has 11 characters, less 6 leaves "Intro". Each name
        // is copied so that it can be shortened; one without the ending stays whole.
        for (std::string name : ContentJson::Read<LevelList>(file).Items) {
            if (name.ends_with(ending)) name.resize(name.size() - ending.size());
            DezodLevels.push_back(std::make_shared<DezodDefinition>(name));
        }
    }));
    chain->Add(ContentJson::LoadTask(ROOT_DIRECTORY + "ColorCustomisationConfig", [this](const JsonNode& file) { ParseColours(file); }));
    chain->Add(ContentJson::LoadTask(ROOT_DIRECTORY + "Cities", [this](const JsonNode& file) {
        for (const auto& [name, path] : ContentJson::Read<CityList>(file).Cities)
            AddUnique(Cities, name, std::make_shared<CityDefinition>(name, path));
    }));
    // A delegate, because Cities is still empty while this chain is being built. The districts are
    // gathered after it, once the cities have loaded theirs.
    chain->AddTaskDelegate([this] { return GetCityLoadTasks(); });
    chain->AddFunctionCallTask([this] { PopulateDistricts(); });
    chain->Add(LoadingFactoids.GetLoadTasks(ROOT_DIRECTORY + "LoadingFactoidsList"));
    chain->Add(ContentJson::LoadTask(ROOT_DIRECTORY + "InventoryProductDefinitions",
                                     [this](const JsonNode& file) { PopulateInventoryItems(file); }));
    return chain;
}

void GameDefinitions::ParseColours(const JsonNode& file) {
    for (const auto& [type, colours] : ContentJson::Read<std::vector<ColourGroup>>(file)) {
        // Numbers start again at 0 in each group and follow the file, so moving a colour there
        // changes the index that its definition gets.
        int index = 0;
        for (const auto& [red, green, blue] : colours) {
            auto item = std::make_shared<ColorCustomizationDefinition>(type, index++, Platform::Color{red, green, blue, 255});
            (item->IsHair() ? HairCustomisation : ClothingCustomisation).push_back(std::move(item));
        }
    }
}

TaskPointer GameDefinitions::GetCityLoadTasks() const {
    auto chain = std::make_shared<TaskChain>(nullptr);
    for (const auto& [name, city] : Cities) chain->Add(city->GetLoadTasks());
    return chain;
}

// Gathers the districts of the cities into one map that shares their objects. Ids must therefore
// differ across cities too: the same id in two of them throws.
void GameDefinitions::PopulateDistricts() {
    for (const auto& [name, city] : Cities)
        for (const auto& [id, district] : city->Districts) AddUnique(Districts, id, district);
}

void GameDefinitions::PopulateInventoryItems(const JsonNode& file) {
    for (const InventoryItemList::Item& read : ContentJson::Read<InventoryItemList>(file).InventoryItems) {
        const auto item = std::make_shared<InventoryProductDefinition>(read.ID, read.Path);
        item->Name = read.Name;
        item->Description = read.Description.value_or("");
        item->ContentID = read.ContentID.value_or("");
        item->AssetId = read.AssetId.value_or("");
        item->Type = read.Type;
        item->Price = read.Price;
        item->PrefabID = read.PrefabID;
        item->LocalisationID = read.LocalisationID;
        item->ConsumableItem = read.ConsumableItem.value_or(false);
        item->MultipleUsesPerChapter = read.MultipleUsePerChapter.value_or(false);
        item->AbilityItem = read.AbilityItem.value_or(false);
        item->TemporaryInventoryItem = read.TemporaryInventoryItem.value_or(false);
        // A later entry with the same ID replaces the earlier one. Adding to the content waits for
        // a second pass, since AddContent would throw at the repeated ID.
        InventoryProductDefinitions[item->ID] = item;
    }
    for (const auto& [id, item] : InventoryProductDefinitions) AddContent(item);
}

// --- Content items ---

TaskPointer GameDefinitions::LoadAsset(const std::string& filePath, std::function<void(const Engine::AssetPointer&)> onResult) {
    const auto load = std::make_shared<Engine::LoadAssetTask>(filePath, false);
    load->OnResult += std::move(onResult);
    return load;
}

// Joins two steps through a shared pointer: the load puts the asset into it, the delegate reads it
// later. Both lambdas own it, so it outlives this call; collection is held by reference and must
// outlive the chain.
template <class T>
TaskPointer GameDefinitions::BuildContentParseTask(const std::string& file, ById<T>& collection) {
    const auto list = std::make_shared<Engine::AssetPointer>();
    auto chain = std::make_shared<TaskChain>(nullptr);
    chain->Add(LoadAsset(ROOT_DIRECTORY + file, [list](const Engine::AssetPointer& asset) { *list = asset; }));
    // A parse task built right away would be given the pointer before the load has filled it.
    chain->AddTaskDelegate([list, &collection] {
        return std::make_shared<ParseContentListTask>(*list, [&collection](const std::string& path) {
            // For "Stories/more/two" the id is "two" and the definition gets
            // "WorldDefinition/Stories/more/two". Items in different folders clash when their last
            // parts are equal, and AddUnique throws.
            const std::string id = GetID(path);
            AddUnique(collection, id, std::make_shared<T>(id, ROOT_DIRECTORY + path));
        });
    });
    return chain;
}

// A list that brings the configs of its items along: [[id, path, config], …].
template <class T>
TaskPointer GameDefinitions::LoadMergedList(const std::string& file, ById<T>& collection) {
    return ContentJson::LoadTask(ROOT_DIRECTORY + file, [&collection](const JsonNode& list) {
        for (const JsonNode& entry : list.Items()) {
            if (entry.Items().size() != 3) throw std::runtime_error("an entry is not [id, path, config]");
            const std::string& id = entry.Items()[0].Text();
            // The path is taken as the entry gives it, without ROOT_DIRECTORY in front, unlike in
            // BuildContentParseTask.
            const auto item = std::make_shared<T>(id, entry.Items()[1].Text());
            AddUnique(collection, id, item);
            ContentJson::At(id, [&] { item->ParseJSonConfig(entry.Items()[2]); });
        }
    });
}

// The order matters: the lists come first, then the timeline, which looks its events up in
// BibleStories, then the configs, and last the steps that go through the filled collections.
// Merged lists bring their configs along, so quizzes and prompts need no further load.
TaskPointer GameDefinitions::GetLoadContentItemsTasks() {
    auto chain = std::make_shared<TaskChain>(nullptr);
    chain->TaskName = "Content items";
    chain->Add(ContentJson::LoadTask(ROOT_DIRECTORY + STICKER_CATALOGUE_FILE_NAME,
                                     [this](const JsonNode& file) { StickerCatalogue.Parse(file); }));
    chain->Add(LoadMergedList(PROMPTS_LIST_FILE_NAME, Prompts));
    chain->Add(LoadMergedList(FACTUAL_QUIZ_LIST_FILE_NAME, FactualQuizes));
    chain->Add(LoadMergedList(PROFILING_QUIZ_LIST_FILE_NAME, ProfilingQuizes));
    chain->Add(BuildContentParseTask(VUV_LIST_FILE_NAME, BPMs));
    chain->Add(BuildContentParseTask(BIBLE_STORIES_LIST_FILE_NAME, BibleStories));
    chain->Add(BuildContentParseTask(STICKERS_FILE_NAME, StickersPacks));
    chain->Add(BuildContentParseTask(PRAYER_PHRASES_FILE_NAME, PrayerPhrases));
    const auto timeline = std::make_shared<ParseTimelineEventsTask>(*this);
    timeline->OnResult += [this](const std::vector<TimelineYear>& years) { Timeline = years; };
    chain->Add(timeline);
    // Called through delegates, since the packs and BPMs to load configs for are known only once
    // their lists are parsed.
    const auto loadConfigs = [](const auto& items) {
        auto configs = std::make_shared<TaskChain>(nullptr);
        for (const auto& [id, item] : items) configs->Add(item->GetLoadConfigTask());
        return configs;
    };
    chain->AddTaskDelegate([this, loadConfigs] { return loadConfigs(StickersPacks); });
    chain->AddTaskDelegate([this, loadConfigs] { return loadConfigs(BPMs); });
    chain->AddFunctionCallTask([this] { PopulateContent(); });
    chain->AddFunctionCallTask([this] { AssignPromptsToStories(); });
    chain->AddFunctionCallTask([this] { GroupContentByType(); });
    return chain;
}

// With firstStays, an item whose id is taken is passed over without a fault; otherwise a taken id
// throws.
void GameDefinitions::AddContent(const ContentPointer& item, bool firstStays) {
    if (!VornContent.Add(item->ID, item) && !firstStays) throw std::runtime_error("two content items are called " + item->ID);
}

// VornContent already holds the inventory products from the static step, so a story, quiz or
// prompt that shares an id with one of them throws here.
void GameDefinitions::PopulateContent() {
    const auto addAll = [this](const auto& items) {
        for (const auto& [id, item] : items) AddContent(item);
    };
    addAll(BPMs);
    addAll(FactualQuizes);
    addAll(ProfilingQuizes);
    // A sticker may stand in several packs; its first appearance counts. Prayer phrases, stories
    // and prompts come afterwards, and throw if a sticker has taken their id.
    for (const auto& [id, pack] : StickersPacks)
        for (const auto& sticker : pack->StickerIDs) AddContent(sticker, true);
    addAll(PrayerPhrases);
    addAll(BibleStories);
    addAll(Prompts);
    for (const auto& colour : HairCustomisation) AddContent(colour, true);
    for (const auto& colour : ClothingCustomisation) AddContent(colour, true);
}

// A prompt without a parent, or whose parent is not among the Bible stories, is passed over. Ids
// are appended, so a second run would list them twice in a story.
void GameDefinitions::AssignPromptsToStories() {
    for (const auto& [id, prompt] : Prompts)
        if (const auto* story = prompt->ParentContentID ? BibleStories.Find(*prompt->ParentContentID) : nullptr)
            (*story)->PromptContentList.push_back(id);
}

void GameDefinitions::GroupContentByType() {
    using namespace ContentDefines::ContentType;
    // Touching each type creates its entry, so a type without items still has an empty list.
    // Clearing keeps a second run from doubling the items.
    for (const char* type : {VUV, QUIZ, STICKER, PRAYER_PHRASE, BIBLE_STORY, VIDEO, PROMPT, DAILY_QUESTION, DEZOD_LEVEL,
                             CUSTOMISE_HAIR_COLOUR, CUSTOMISE_CLOTHING_COLOUR, PLAYER_INVENTORY_ITEM})
        VornContentByType[type].clear();
    const auto group = [this](const auto& items) {
        for (const auto& [id, item] : items) VornContentByType[item->ContentType()].push_back(item);
    };
    group(BPMs);
    group(FactualQuizes);
    group(ProfilingQuizes);
    group(StickersPacks);
    group(PrayerPhrases);
    group(BibleStories);
    group(Prompts);
    for (const auto& level : DezodLevels) VornContentByType[DEZOD_LEVEL].push_back(level);
    // These loops go through the full vectors, so a colour that VornContent passed over for its
    // taken id is still listed here.
    for (const auto& colour : HairCustomisation) VornContentByType[CUSTOMISE_HAIR_COLOUR].push_back(colour);
    for (const auto& colour : ClothingCustomisation) VornContentByType[CUSTOMISE_CLOTHING_COLOUR].push_back(colour);
    group(InventoryProductDefinitions);
}

}  // namespace Game
