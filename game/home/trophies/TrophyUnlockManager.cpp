/*
 * Decides which trophies the player has earned and passes them to the profile's TrophyData.
 * HandleUserChanged must come first, as it sets the trophyData that the other methods write to.
 * After that, events of the game call the handlers, which compare counts, scores, dates or
 * finished chapters with the tables below. The handlers keep no record of what was given and ask
 * for the same trophy again whenever its rule holds.
 */
#include "game/home/trophies/TrophyUnlockManager.h"

#include <algorithm>
#include <array>

#include "game/data/definitions/GameDefinitions.h"
#include "game/data/profile/VornProfile.h"
#include "game/manager/GameManager.h"

using Platform::DateTime;

namespace Game {
namespace {

using Threshold = TrophyUnlockManager::Threshold;

constexpr std::array FIREBUG_GAMES = {Threshold{10, "sling"}, Threshold{25, "bow"}, Threshold{50, "chariot_wheel"}};
constexpr std::array DAILY_MISSIONS = {Threshold{10, "spindle"}, Threshold{25, "olives"}, Threshold{50, "eagle"}};
constexpr std::array POSTS = {Threshold{10, "pen"}, Threshold{25, "wax_tablet"}, Threshold{50, "roman_inscription"},
                              Threshold{100, "codex"}};
constexpr std::array VIDEOS = {Threshold{10, "grapes"}, Threshold{25, "figs"}};
constexpr std::array PERSONALITY_QUIZZES = {Threshold{5, "sparrow"}, Threshold{10, "dove"}};

struct FactualQuizTrophyUnlockData {
    int RequiredNumberOfQuizzes, ScoreThreshold;
    const char* TrophyId;
};
// The same quiz can count for several rows: one with 185 points helps towards both the 150 and the
// 180 rules.
constexpr std::array FACTUAL_QUIZZES = {FactualQuizTrophyUnlockData{5, 150, "bowl"}, FactualQuizTrophyUnlockData{10, 150, "flask"},
                                        FactualQuizTrophyUnlockData{5, 180, "comb"},
                                        FactualQuizTrophyUnlockData{10, 180, "bronze_necklace"}};

// Both days included.
struct DateTrophyUnlockData {
    int StartDay, StartMonth, EndDay, EndMonth;
    const char* TrophyId;
};
// The star has two rows because both ends are put into the current year: a single row from 25
// November to 12 January would end before it starts and never match.
constexpr std::array DATES = {DateTrophyUnlockData{14, 3, 30, 4, "heart"}, DateTrophyUnlockData{25, 11, 31, 12, "star"},
                              DateTrophyUnlockData{1, 1, 12, 1, "star"}};

constexpr int REQUIRED_FIREBUGS = 25000;
constexpr const char* REQUIRED_FIREBUGS_TROPHY_ID = "carnelian_ring";
constexpr const char* REGISTRATION_TROPHY_ID = "clay_lamp";
constexpr const char* FRIEND_REWARD_TROPHY_ID = "bag_of_marples";

}  // namespace

void TrophyUnlockManager::HandleUserChanged(Engine::User& user) {
    const auto added = Platform::Bind<&TrophyUnlockManager::OnCurrencyAdded>(this);
    // The old user is kept in currentUser so that the listener can be taken off again; otherwise
    // currency of a former user would still give trophies. The user passed in must be the one in
    // gameManager.User, since that is where the next change removes it.
    if (currentUser) currentUser->Wallet.OnCurrencyAdded -= added;
    currentUser = gameManager.User;
    user.Wallet.OnCurrencyAdded += added;
    trophyData = &gameManager.Profile().TrophyData;
    // Before the two checks, which may already unlock trophies in this data.
    trophyData->ParseJsonData();
    CheckTrophyUnlockDates();
    CheckUserRegistered();
}

void TrophyUnlockManager::CheckTrophyUnlockDates() {
    // Midnight makes the last day count in full: on 30 April at 15:00 the plain time would already
    // be past the end, which is midnight of that day.
    const DateTime today = DateTime::Now().Midnight();
    for (const auto& window : DATES)
        if (DateTime(today.Year(), window.StartMonth, window.StartDay) <= today &&
            today <= DateTime(today.Year(), window.EndMonth, window.EndDay))
            trophyData->UnlockTrophy(window.TrophyId);
}

void TrophyUnlockManager::CheckUserRegistered() {
    if (gameManager.User->IsRegisteredUser()) trophyData->UnlockTrophy(REGISTRATION_TROPHY_ID);
}

void TrophyUnlockManager::CheckFriendReward() {
    // One outfit is not enough; it takes two.
    if (gameManager.User->RecruitFriendRewards.UnlockedOutfits.size() > 1) trophyData->UnlockTrophy(FRIEND_REWARD_TROPHY_ID);
}

void TrophyUnlockManager::OnCurrencyAdded(int currency) {
    // Exactly 25000 doesn't give the ring, 25001 does. The thresholds of the other rules include
    // their own number.
    if (currency > REQUIRED_FIREBUGS) trophyData->UnlockTrophy(REQUIRED_FIREBUGS_TROPHY_ID);
}

// Doesn't stop at the first match: 30 games of firebugs ask for "sling" and "bow", but not for
// "chariot_wheel". A trophy missed earlier is thus made up for at the next call.
void TrophyUnlockManager::UnlockThophiesAboveThreshold(std::span<const Threshold> thresholds, int count) {
    for (const Threshold& threshold : thresholds)
        if (count >= threshold.Count) trophyData->UnlockTrophy(threshold.TrophyId);
}

void TrophyUnlockManager::HandleGameOfFirebugsPlayed(int gamesPlayed) {
    UnlockThophiesAboveThreshold(FIREBUG_GAMES, gamesPlayed);
}
void TrophyUnlockManager::HandleQuestCompleted() {
    // The count comes from the profile, so it must already include the mission just completed.
    UnlockThophiesAboveThreshold(DAILY_MISSIONS, gameManager.Profile().DailyMissionsCompleted);
}
void TrophyUnlockManager::HandleSentPost(int postsSent) {
    UnlockThophiesAboveThreshold(POSTS, postsSent);
}
void TrophyUnlockManager::HandleVideoWatched(int videoCount) {
    UnlockThophiesAboveThreshold(VIDEOS, videoCount);
}

void TrophyUnlockManager::HandleFinishPersonalityQuiz() {
    int completed = 0;
    // Goes through the defined quizzes and not the saved ones: progress in a quiz that is no
    // longer defined doesn't count.
    for (const auto& [id, quiz] : gameManager.GameDefinitions->ProfilingQuizes)
        completed += gameManager.Profile().QuizData.GetQuizInfoById(id).Completed;
    UnlockThophiesAboveThreshold(PERSONALITY_QUIZZES, completed);
}

// The best play of a quiz counts: a worse one later takes nothing back.
void TrophyUnlockManager::HandleFinishFactualQuiz() {
    // With best scores of 190, 185, 160, 155 and 150, five quizzes reach 150 and give "bowl", but
    // only two reach 180, too few for "comb".
    for (const auto& rule : FACTUAL_QUIZZES) {
        int good = 0;
        for (const auto& [id, quiz] : gameManager.GameDefinitions->FactualQuizes) {
            const QuizInfo& info = gameManager.Profile().QuizData.GetQuizInfoById(id);
            good += std::max(info.Score, info.GetBest("Score")) >= rule.ScoreThreshold;
        }
        if (good >= rule.RequiredNumberOfQuizzes) trophyData->UnlockTrophy(rule.TrophyId);
    }
}

void TrophyUnlockManager::CheckTrophyUnlocks(const VUVPlaythroughState& playState) {
    const VUVDefinition* story = playState.Definition;
    // A play without a story, or a story without saved progress, ends here without a trophy.
    VUVState* progress = story ? gameManager.Profile().VUVData.Get(story->ID) : nullptr;
    if (!progress) return;
    for (const auto& chapter : story->OrderedChapter)
        if (!progress->GetPlaythrough(*chapter)->MissionComplete) return;
    UnlockTrophiesOf(*progress);
}

void TrophyUnlockManager::CheckFinishedStories() {
    for (const auto& [id, progress] : gameManager.Profile().VUVData.BPMs) {
        const auto isComplete = [&progress](const auto& chapter) {
            const VUVChapterState* state = progress->GetChapter(chapter->Id());
            // A chapter never begun may have no state, which counts as unfinished.
            return state && state->PlaythroughState->MissionComplete;
        };
        if (progress->Definition && std::ranges::all_of(progress->Definition->OrderedChapter, isComplete)) UnlockTrophiesOf(*progress);
    }
}

// Call it only for finished stories: the Definition and the state of each chapter are used without
// a test for null. A single chapter lacking either star makes full false, and the story's trophy
// is then asked for with that flag.
void TrophyUnlockManager::UnlockTrophiesOf(const VUVState& finishedStory) {
    const VUVDefinition& story = *finishedStory.Definition;
    const bool full = std::ranges::all_of(story.OrderedChapter, [&finishedStory](const auto& chapter) {
        const VUVPlaythroughState& best = *finishedStory.GetChapter(chapter->Id())->PlaythroughState;
        return best.HasObjectivesStar() && best.HasOrbsStar();
    });
    trophyData->UnlockTrophy(full, story.ID);
}

}  // namespace Game
