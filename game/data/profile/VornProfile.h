#pragma once

#include <memory>

#include "engine/services/web/WebServiceTransaction.h"
#include "game/data/profile/ActivityData.h"
#include "game/data/profile/AttributePointData.h"
#include "game/data/profile/DailyQuestionData.h"
#include "game/data/profile/HUBCreations.h"
#include "game/data/profile/NotificationData.h"
#include "game/data/profile/RankData.h"
#include "game/data/profile/TrophyData.h"
#include "game/data/profile/TutorialData.h"
#include "game/data/profile/VUVData.h"
#include "game/data/profile/WalletTransactions.h"

namespace Game {

// All progress of one player. It is built from the game's definitions first; what is stored is then read into it.
class VornProfile : public Engine::BasePersistable {
public:
    static constexpr int STARTING_XP = 50;

    explicit VornProfile(std::shared_ptr<const GameDefinitions> definitions);

    Game::DistrictData DistrictData;
    Game::QuizData QuizData;
    Game::VUVData VUVData;
    Game::QuestData QuestData;
    Game::StoryData StoryData;
    Game::NotificationData NotificationData;
    Game::DezodTutorialData DezodTutorialData;
    Game::TutorialData TutorialData;
    Engine::WebServiceTransactionQueue Transactions;  // the gifts among the waiting calls that are paid
    Game::HUBCreations HUBCreations;
    Game::WalletTransactions WalletTransactions;
    Game::RankData RankData;
    Game::SpireLightData SpireLightData;
    Game::HubPromptsData HubPromptsData;
    Game::DailyQuestionData DailyQuestionData;
    Platform::DateTime InstallDate = Platform::DateTime::Now();
    Platform::DateTime LastVideoWatchedDate;
    CollectableFirebugData CollectableFirebugs;
    Game::TrophyData TrophyData;
    AttributePointData AttributeData;
    int FireBugGamesPlayed = 0, VideosWatched = 0, PostsSent = 0, DailyMissionsCompleted = 0;
    Game::OneTimeEventData OneTimeEventData;
    int OwedXP = STARTING_XP;        // earned, and paid out on the map
    bool ShowSpireFireBugs = false;  // a story was finished: the spire waits for its light

    bool SeenActionMenu = false;  // in this run of the game

    void FromJson(const Platform::JsonNode& node) override;

    // The player may have another account with the web service, which knows nothing of what was done before and may count from 1 again.
    void BeginAccount();

    PERSISTED(VornProfile, BasePersistable, DistrictData, QuizData, VUVData, QuestData, StoryData, NotificationData, DezodTutorialData,
              TutorialData, Transactions, HUBCreations, WalletTransactions, RankData, SpireLightData, HubPromptsData, DailyQuestionData,
              InstallDate, LastVideoWatchedDate, CollectableFirebugs, TrophyData, AttributeData, FireBugGamesPlayed, VideosWatched,
              PostsSent, DailyMissionsCompleted, OneTimeEventData, OwedXP, ShowSpireFireBugs)

private:
    std::shared_ptr<const GameDefinitions> definitions;  // its records refer to them
};

}  // namespace Game
