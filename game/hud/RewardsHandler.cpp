#include "game/hud/RewardsHandler.h"

#include <boost/algorithm/string/erase.hpp>
#include <ranges>

#include "engine/services/analytics/AnalyticEvents.h"
#include "engine/services/analytics/AnalyticsClient.h"
#include "engine/services/commerce/CommerceManager.h"
#include "engine/services/config/Properties.h"
#include "engine/ui/layout/LayoutGroupExtensions.h"
#include "game/data/definitions/GameDefinitions.h"
#include "game/data/profile/VornProfile.h"
#include "game/data/tasks/ContentTasks.h"
#include "game/data/tasks/NotificationTasks.h"
#include "game/manager/GameManager.h"
#include "game/ui/UIDefines.h"
#include "platform/core/Random.h"
#include "platform/scene/Object.h"

namespace Game {
namespace {

namespace ContentType = ContentDefines::ContentType;
using Products = std::vector<ProductPointer>;
using Platform::Random;

bool IsNotOwned(const GameManager& gameManager, const Engine::Product& product, const char* type) {
    return product.Type == type && !gameManager.User->Inventory.GetItemByID(product.ID);
}

ProductPointer AnyOf(const Products& candidates) {
    return candidates.empty() ? nullptr : candidates[Random::Get().Index(static_cast<int>(candidates.size()))];
}

ProductPointer AnyNotOwned(const GameManager& gameManager, const Products& products, const char* type) {
    Products candidates;
    for (const ProductPointer& product : products)
        if (IsNotOwned(gameManager, *product, type)) candidates.push_back(product);
    return AnyOf(candidates);
}

bool Contains(const std::string& text, const std::string& part) {
    return text.find(part) != std::string::npos;
}

// The first chapter counts, however far the player has come since.
bool IsBegun(const VUVState& story) {
    return story.Chapters.Size() > 0 && story.Chapters.begin()->second->PlaythroughState->MissionComplete;
}

template <ContentDefines::PlayerInventoryItemTypes KIND>
ProductPointer NamedItemExtraRewardHandler(GameManager&, const Products& products) {
    const auto found = std::ranges::find(products, ContentDefines::NameOf(KIND), [](const auto& product) { return product->ID; });
    return found == products.end() ? nullptr : *found;
}

using Tool = ContentDefines::PlayerInventoryItemTypes;
const std::map<ExtraReward::Type, ExtraRewardHandler> REWARD_HANDLERS = {
    {ExtraReward::Type::Sticker, StickerExtraRewardHandler},
    {ExtraReward::Type::HairColour, HairColourExtraRewardHandler},
    {ExtraReward::Type::Colour, ColourExtraRewardsHandler},
    {ExtraReward::Type::Prompt, PromptExtraRewardHandler},
    {ExtraReward::Type::ProfilingQuiz, ProfilingQuizExtraRewardHandler},
    {ExtraReward::Type::AnimalFeed, NamedItemExtraRewardHandler<Tool::AnimalFeed>},
    {ExtraReward::Type::Counterweight, NamedItemExtraRewardHandler<Tool::Counterweight>},
    {ExtraReward::Type::Cement, NamedItemExtraRewardHandler<Tool::Cement>}};

}  // namespace

// --- Which item ---

ProductPointer StickerExtraRewardHandler(GameManager& gameManager, const Products& products) {
    return AnyNotOwned(gameManager, products, ContentType::STICKER);
}
ProductPointer HairColourExtraRewardHandler(GameManager& gameManager, const Products& products) {
    return AnyNotOwned(gameManager, products, ContentType::CUSTOMISE_HAIR_COLOUR);
}
ProductPointer ColourExtraRewardsHandler(GameManager& gameManager, const Products& products) {
    return AnyNotOwned(gameManager, products, ContentType::CUSTOMISE_CLOTHING_COLOUR);
}

// One that fits several stories is so many times as likely.
ProductPointer PromptExtraRewardHandler(GameManager& gameManager, const Products& products) {
    Products candidates;
    for (const TimelineYear& year : gameManager.GameDefinitions->Timeline)
        for (const TimelineEvent& event : year.Events) {
            if (!gameManager.User->Inventory.GetItemByID(event.ContentID)) continue;
            const std::string story = boost::erase_all_copy(event.ContentID, "_main_text");
            for (const ProductPointer& product : products)
                if (IsNotOwned(gameManager, *product, ContentType::PROMPT) && Contains(product->ContentID, story))
                    candidates.push_back(product);
        }
    return AnyOf(candidates);
}

ProductPointer ProfilingQuizExtraRewardHandler(GameManager& gameManager, const Products& products) {
    std::vector<std::string> stories;
    for (const auto& [id, story] : gameManager.GameDefinitions->BPMs)
        if (const VUVState* progress = gameManager.Profile().VUVData.Get(id); progress && IsBegun(*progress))
            stories.push_back(boost::erase_all_copy(id, "_vuv"));
    Products candidates;
    for (const ProductPointer& product : products)
        if (IsNotOwned(gameManager, *product, ContentType::QUIZ) && Contains(product->ContentID, "profiling") &&
            std::ranges::any_of(stories, [&](const std::string& story) { return Contains(product->ContentID, story); }))
            candidates.push_back(product);
    return AnyOf(candidates);
}

// --- RewardsHandler ---

RewardsHandler::RewardsHandler(GameManager& gameManager, Platform::Object* extraRewardTempObject,
                               Platform::HorizontalGroup& extraRewardContainer)
    : gameManager(gameManager), extraRewardTempObject(extraRewardTempObject), extraRewardContainer(&extraRewardContainer) {
    if (!extraRewardTempObject) throw std::invalid_argument("Temporary game object for extra rewards is null");
}

void RewardsHandler::GenerateRewards() {
    const AttributePointData& talents = gameManager.Profile().AttributeData;
    FirebugsAwarded = REWARD_MONEY + static_cast<int>(REWARD_MONEY * talents.GetStatIncrease(AttributeType::FirebugCollector));
    const auto ids = std::views::keys(gameManager.GameDefinitions->VornContent);
    if (products.empty()) products = GetRewardsList({ids.begin(), ids.end()}, *gameManager.CommerceManager);

    // A cache that was left open comes again, but gives its items only once.
    if (!std::exchange(gameManager.Profile().RankData.AreItemsGiven, true))
        DrawExtraRewards(talents.GetStatIncrease(AttributeType::BundleBonus));
    if (extraRewards.empty()) CreateExtraReward(Random::Get().Value() > 0.5f ? Type::Extra_Experience : Type::Firebugs);
}

// The order of the draws is part of the rule.
void RewardsHandler::DrawExtraRewards(float bonus) {
    std::array<float, 5> draws;
    for (float& draw : draws) draw = Random::Get().Value();
    if (draws[0] <= EXTRA_REWARD_PROBABILITY + bonus) CreateExtraReward(Type::Extra_Experience);
    if (draws[1] <= EXTRA_REWARD_PROBABILITY + bonus) CreateExtraReward(Type::Firebugs);
    if (draws[2] <= COUNTERWEIGHT_PROBABILITY) CreateExtraReward(Type::Counterweight, products);
    if (draws[4] <= ANIMAL_FEED_PROBABILITY) CreateExtraReward(Type::AnimalFeed, products);
    if (draws[3] <= CEMENT_PROBABILITY) CreateExtraReward(Type::Cement, products);
    CreateExtraReward(Type::Sticker, products);
    DrawColour(Type::HairColour, ContentType::CUSTOMISE_HAIR_COLOUR);
    DrawColour(Type::Colour, ContentType::CUSTOMISE_CLOTHING_COLOUR);
    DrawCostume();
    DrawContent(Type::Prompt, ContentType::PROMPT);
    DrawContent(Type::ProfilingQuiz, ContentType::QUIZ);
}

void RewardsHandler::DrawColour(Type type, const char* productType) {
    const int left = CountNotOwned(productType);
    if (left > 0 && Random::Get().Value() <= CLOTHES_HAIR_CHANCE_MULTIPLIER * static_cast<float>(left) + FLAT_CLOTHES_HAIR_MULTIPLIER)
        CreateExtraReward(type, products);
}

// Friends bring them; where none can be invited they lie in the bags.
void RewardsHandler::DrawCostume() {
    if (Engine::Properties::Get().HasWebService()) return;
    const auto& won = gameManager.User->RecruitFriendRewards.UnlockedOutfits;
    std::vector<std::string> left;
    std::ranges::copy_if(Engine::RecruitRewards::REWARD_OUTFITS, std::back_inserter(left),
                         [&won](const char* outfit) { return std::ranges::find(won, outfit) == won.end(); });
    if (left.empty() || Random::Get().Value() > COSTUME_PROBABILITY) return;
    const std::string& outfit = left[Random::Get().Index(static_cast<int>(left.size()))];
    gameManager.UpdateRewards(outfit);
    CreateExtraReward(Type::Costume);
    if (!extraRewards.empty())
        extraRewards.back()->AssetID = UIDefines::ClothingIcon(gameManager.User->Clothes.BaseAvatar, "Clothes" + outfit);
}

void RewardsHandler::DrawContent(Type type, const char* productType) {
    const int left = CountNotOwned(productType);
    if (left == 0 || Random::Get().Value() >= COMMON_REWARD_PROBABILITY) return;
    CreateExtraReward(type, products);
    for (int more = std::min(MAX_ROLLOVER_REWARDS, left / 10); more > 0 && Random::Get().Value() < ROLLOVER_REWARD_PROBABILITY; --more)
        CreateExtraReward(type, products);
}

int RewardsHandler::CountNotOwned(const char* productType) const {
    return static_cast<int>(
        std::ranges::count_if(products, [&](const ProductPointer& product) { return IsNotOwned(gameManager, *product, productType); }));
}

std::vector<ProductPointer> RewardsHandler::GetRewardsList(const std::vector<std::string>& ids,
                                                           const Engine::CommerceManager& commerceManager) {
    return commerceManager.GetProducts(ids);
}

ProductPointer RewardsHandler::GetExtraReward(Type type, const Products& products) const {
    const auto handler = REWARD_HANDLERS.find(type);
    return handler == REWARD_HANDLERS.end() ? nullptr : handler->second(gameManager, products);
}

// Only what was really given is shown.
void RewardsHandler::CreateExtraReward(Type type, const Products& products) {
    const ProductPointer product = GetExtraReward(type, products);
    if (!product) return;
    std::make_shared<BuyProductsTask>(std::vector{product})->Execute([this, type, product] {
        std::make_shared<AddNotificationTask>(Notification(*product))->Execute();
        ShowIcon(type, product);
    });
}

void RewardsHandler::CreateExtraReward(Type type) {
    ShowIcon(type, GetExtraReward(type, {}));
}

void RewardsHandler::ShowIcon(Type type, const ProductPointer& product) {
    Platform::Object& icon = extraRewardTempObject->Clone(&extraRewardContainer->Owner());
    auto* reward = icon.Get<ExtraReward>();
    if (!reward) return icon.Destroy();
    reward->Setup(type);
    reward->RewardProduct = product;
    icon.SetActive(true);
    extraRewards.push_back(reward);
    Engine::LayoutGroupExtensions::AddChildElement(*extraRewardContainer, icon, REWARD_SPACING_RATIO, false);
}

void RewardsHandler::AddRewardsToProfile(const Platform::Callback<void()>& onRewardsCacheFinished) {
    RankData& rank = gameManager.Profile().RankData;
    Engine::Wallet& wallet = gameManager.User->Wallet;
    rank.RemoveRewardCache();
    wallet.AddCurrency(FirebugsAwarded);
    rank.AddXP(REWARD_EXPERIENCE);
    for (const auto& reward : extraRewards) {
        if (reward->RewardType == Type::Extra_Experience)
            rank.AddXP(reward->RewardAmount);
        else
            wallet.AddCurrency(reward->RewardAmount);
    }
    FinishRewardCache();
    onRewardsCacheFinished();
}

void RewardsHandler::FinishRewardCache() {
    Engine::AnalyticsHelper::AnalyticEvent(Engine::AnalyticEvents::OPENED_REWARD_CACHE);
    gameManager.Save();
    ClearExtraRewards();
}

void RewardsHandler::ClearExtraRewards() {
    for (const auto& reward : std::exchange(extraRewards, {}))
        if (reward) reward->Owner().Destroy();
}

}  // namespace Game
