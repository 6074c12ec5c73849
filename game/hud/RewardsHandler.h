#pragma once

#include "engine/framework/game/AbstractGameManager.h"
#include "game/hud/ExtraReward.h"

namespace Game {

class GameManager;

// Chooses the item of one kind that a player is given; none when there is nothing left to give.
using ProductPointer = std::shared_ptr<Engine::Product>;
using ExtraRewardHandler = ProductPointer (*)(GameManager& gameManager, const std::vector<ProductPointer>& products);

ProductPointer StickerExtraRewardHandler(GameManager& gameManager, const std::vector<ProductPointer>& products);
ProductPointer HairColourExtraRewardHandler(GameManager& gameManager, const std::vector<ProductPointer>& products);
ProductPointer ColourExtraRewardsHandler(GameManager& gameManager, const std::vector<ProductPointer>& products);
// About a Bible story that the player has.
ProductPointer PromptExtraRewardHandler(GameManager& gameManager, const std::vector<ProductPointer>& products);
// Goes with a story of which the first chapter is done.
ProductPointer ProfilingQuizExtraRewardHandler(GameManager& gameManager, const std::vector<ProductPointer>& products);

// What a reward cache holds, and its payment. Items are the player's as soon as they are drawn, amounts when the cache is claimed.
class RewardsHandler {
public:
    using Type = ExtraReward::Type;

    static constexpr int REWARD_MONEY = 100, REWARD_EXPERIENCE = 100;  // of every cache
    static constexpr float EXTRA_REWARD_PROBABILITY = 0.5f;            // of more experience, and of more firebugs
    static constexpr float COUNTERWEIGHT_PROBABILITY = 0.05f, ANIMAL_FEED_PROBABILITY = 0.1f, CEMENT_PROBABILITY = 0.02f;
    static constexpr float COSTUME_PROBABILITY = 0.2f;
    static constexpr float FLAT_CLOTHES_HAIR_MULTIPLIER = 0.1f, CLOTHES_HAIR_CHANCE_MULTIPLIER = 0.02f;  // at least; for each colour left
    static constexpr float COMMON_REWARD_PROBABILITY = 0.8f, ROLLOVER_REWARD_PROBABILITY = 0.6f;  // of a prompt or quiz, and of the next
    static constexpr int MAX_ROLLOVER_REWARDS = 2;
    static constexpr float REWARD_SPACING_RATIO = 1.33f;

    RewardsHandler(GameManager& gameManager, Platform::Object* extraRewardTempObject, Platform::HorizontalGroup& extraRewardContainer);

    int FirebugsAwarded = 0;  // of the cache on screen, without extras
    const std::vector<Platform::Ref<ExtraReward>>& ExtraRewards() const { return extraRewards; }

    // Those that are there.
    static std::vector<ProductPointer> GetRewardsList(const std::vector<std::string>& ids, const Engine::CommerceManager& commerceManager);
    void GenerateRewards();
    // Pays for the cache on screen and takes it from those that wait, in one save.
    void AddRewardsToProfile(const Platform::Callback<void()>& onRewardsCacheFinished = {});
    void ClearExtraRewards();

private:
    void DrawExtraRewards(float bonus);
    void DrawColour(Type type, const char* productType);
    void DrawCostume();
    void DrawContent(Type type, const char* productType);
    int CountNotOwned(const char* productType) const;
    ProductPointer GetExtraReward(Type type, const std::vector<ProductPointer>& products) const;
    void CreateExtraReward(Type type, const std::vector<ProductPointer>& products);  // gives one of them, and shows it
    void CreateExtraReward(Type type);                                               // only shows it
    void ShowIcon(Type type, const ProductPointer& product = {});
    void FinishRewardCache();

    GameManager& gameManager;
    Platform::Ref<Platform::Object> extraRewardTempObject;
    Platform::Ref<Platform::HorizontalGroup> extraRewardContainer;
    std::vector<Platform::Ref<ExtraReward>> extraRewards;
    std::vector<ProductPointer> products;  // all that can be given; from the first draw on
};

}  // namespace Game
