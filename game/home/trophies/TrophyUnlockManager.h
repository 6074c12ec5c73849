#pragma once

#include <memory>
#include <span>
#include <vector>

#include "game/data/profile/TrophyData.h"
#include "game/data/profile/VUVData.h"

namespace Engine {
class User;
}

namespace Game {

class GameManager;

// Gives trophies for what the player does outside of story levels, and for finished stories. Every rule looks at all of its trophies each
// time; each is given once.
class TrophyUnlockManager : public Platform::Referable {
public:
    explicit TrophyUnlockManager(GameManager& gameManager) : gameManager(gameManager) {}

    void HandleUserChanged(Engine::User& user);
    void CheckTrophyUnlockDates();
    void CheckUserRegistered();
    void CheckFriendReward();
    void OnCurrencyAdded(int currency);  // all that was ever collected
    void HandleGameOfFirebugsPlayed(int gamesPlayed);
    void HandleQuestCompleted();
    void HandleSentPost(int postsSent);
    void HandleVideoWatched(int videoCount);
    void HandleFinishPersonalityQuiz();
    void HandleFinishFactualQuiz();
    void CheckTrophyUnlocks(const VUVPlaythroughState& playState);  // a story was left
    void CheckFinishedStories();                                    // whoever closed the game at the end of one has not left it

    bool ShowTrophyAwardScreen() const { return !trophyData->RecentlyAwardedTrophies.empty(); }
    const std::vector<std::shared_ptr<TrophyInfo>>& GetRecentlyAwardedTrophies() const { return trophyData->RecentlyAwardedTrophies; }
    void ClearRecentlyAwardedTrophies() { trophyData->ClearAwardedTrophies(); }
    const TrophyInfo* GetTrophyInformation(ContentDefines::TrophyType trophyType) const {
        return trophyData->GetTrophyInformation(trophyType);
    }
    void UnlockAllTrophies() { trophyData->UnlockAllTrophies(); }

    struct Threshold {
        int Count;
        const char* TrophyId;
    };

private:
    void UnlockThophiesAboveThreshold(std::span<const Threshold> thresholds, int count);
    void UnlockTrophiesOf(const VUVState& finishedStory);

    GameManager& gameManager;
    std::shared_ptr<Engine::User> currentUser;
    Platform::Ref<TrophyData> trophyData;
};

}  // namespace Game
