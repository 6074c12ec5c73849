/*
 * Takes a player's progress through saving, damage, merging with another device's record and the
 * passing of days, and checks what is left of it. Tests of the whole game call Start(), then
 * Play() for a current user; others work on a single data object. The merging tests take a JSON
 * snapshot as the other device's state, change the live data and then read the snapshot into it.
 * Tests in which the date matters from the beginning set the shared clock before Start().
 */
#include "engine/framework/utils/OneTimeEventManager.h"
#include "engine/services/config/Properties.h"
#include "engine/services/web/TransactionProcessor.h"
#include "game/data/definitions/GameDefinitions.h"
#include "game/data/definitions/TrophyType.h"
#include "game/data/inventory/InventoryManager.h"
#include "game/data/profile/VornProfile.h"
#include "game/data/quests/QuestManager.h"
#include "game/data/tasks/FirebugTasks.h"
#include "game/home/trophies/TrophyUnlockManager.h"
#include "platform/core/Clock.h"
#include "platform/core/Files.h"
#include "support/PlayedGame.h"

using namespace Game;
using Platform::DateTime;
using Platform::JsonNode;

class Profile : public PlayedGame {
protected:
    static void SetTime(DateTime time) { Platform::Clock::Get().Set(time); }
    // Moves the clock on from its present time, so several calls add up. The amount is in seconds;
    // the constants DAY, HOUR and MINUTE serve as factors.
    static void Pass(std::int64_t seconds) { SetTime(DateTime::Now() + seconds); }
    const VUVDefinition& Fishermen() const { return **manager->GameDefinitions->BPMs.Find("jesus_and_the_fishermen_vuv"); }
};

TEST_F(Profile, KeepsAllProgressOverARestart) {
    Start();
    VornProfile& profile = Play();
    // The id is kept because another player takes over below, and this one must then be found
    // again in the list.
    const int id = manager->User->ID();
    const auto playthrough = profile.VUVData.StartNewPlaythrough(Fishermen(), *Fishermen().OrderedChapter[0]);
    playthrough->OrbsCollected["orb_2"] = true;
    playthrough->Objective.at(0) = true;
    playthrough->NotifyComplete();
    // Rank 2 is reached with 100 of these 150 points. The other 50 aren't lost: after the restart
    // they are found in OwedXP, while CurrentXP is 0.
    profile.RankData.AddXP(150);
    profile.AttributeData.AssignAttributePoint(AttributeType::Speedy);
    profile.QuizData.GetQuizInfoById("a_quiz").FactualInfo["Score"] = 120;
    profile.TutorialData.PhasesComplete = 4;
    profile.OneTimeEventData.AddOneTimeEventID(Engine::OneTimeEventID::InventoryOnboarding);
    manager->InventoryManager->AddItems("AnimalFeed", 3);
    manager->Save();

    Play();  // somebody else
    // A new player begins with no stories, so nothing of the first one's progress may leak into
    // the profile.
    EXPECT_EQ(manager->Profile().VUVData.BPMs.Size(), 0u);
    VornProfile& again = Play(manager->UserList->GetUserFromId(id));
    const VUVState& story = *again.VUVData.Get("jesus_and_the_fishermen_vuv");
    const VUVPlaythroughState& chapter = *story.GetChapter("vuv_jesus_and_the_fishermen_area1")->PlaythroughState;
    EXPECT_EQ(chapter.NumOrbsCollected(), 1);
    EXPECT_EQ(chapter.NumberOfStars(), 2);
    // A file can't hold a pointer to a definition, so loading must link the chapter again to the
    // same object that the catalogue has.
    EXPECT_EQ(chapter.ChapterDefinition, Fishermen().OrderedChapter[0].get());
    EXPECT_EQ(again.RankData.CurrentRank().NumericRankValue, 2);
    EXPECT_EQ(again.RankData.CurrentXP, 0);
    EXPECT_FLOAT_EQ(again.AttributeData.GetStatIncrease(AttributeType::Speedy), 0.03f);
    EXPECT_EQ(again.QuizData.GetQuizInfoById("a_quiz").FactualInfo["Score"], 120);
    EXPECT_TRUE(again.TutorialData.IsStepComplete("olvane_spire_tap"));
    // The event was stored before the restart, so recording it a second time must be refused.
    EXPECT_FALSE(manager->OneTimeEventManager->RecordEvent(Engine::OneTimeEventID::InventoryOnboarding));
    EXPECT_EQ(manager->User->Inventory.GetItemByID("AnimalFeed")->Qty, 3);
    EXPECT_EQ(again.OwedXP, 50);
}

TEST_F(Profile, OneWrongLetterInItsFileTakesNothing) {
    Start();
    const auto playthrough = Play().VUVData.StartNewPlaythrough(Fishermen(), *Fishermen().OrderedChapter[0]);
    playthrough->OrbsCollected["orb_2"] = true;
    playthrough->NotifyComplete();
    manager->InventoryManager->AddItems("AnimalFeed", 3);
    manager->User->Save();
    const auto player = manager->User->Descriptor;
    const std::string file = player->SaveFilepath(), saved = Platform::Files::ReadText(file);
    // These are keys and ids in the saved text: structure, a flag, an orb and an item. The item
    // appears twice, so that once its key "ID" is damaged and once its value.
    for (const char* word :
         {"Chapters", "PlaythroughState", "MissionComplete", "OrbsCollected", "orb_2", "ID\":\"AnimalFeed", "AnimalFeed"}) {
        std::string damaged = saved;
        // Raises the first letter by one, so "Chapters" becomes "Dhapters". The text is still
        // valid JSON, and the damage shows only as an unknown name. A word that isn't in the file
        // makes at() throw, so no case can pass untested.
        ++damaged.at(damaged.find(word));
        Platform::Files::WriteText(file, damaged);
        // The sound text is put beside the damaged file as the earlier save, anew for each word,
        // as the source from which the lost value has to come.
        Platform::Files::WriteText(file + ".earlier", saved);
        const VUVChapterState* chapter = Play(player).VUVData.GetChapterState(*Fishermen().OrderedChapter[0]);
        EXPECT_TRUE(chapter->PlaythroughState->MissionComplete) << word;
        EXPECT_EQ(chapter->PlaythroughState->NumOrbsCollected(), 1) << word;
        const auto* feed = manager->User->Inventory.GetItemByID("AnimalFeed");
        EXPECT_TRUE(feed && feed->Qty == 3) << word;
        // Progress is recovered, but the damage must still be reported.
        EXPECT_FALSE(TakeFaults().empty());
    }
}

// What another device has done joins what was done here.
TEST_F(Profile, JoinsTheProgressOfTwoDevices) {
    Start();
    VornProfile& profile = Play();
    const auto& chapter = *Fishermen().OrderedChapter[0];
    profile.VUVData.StartNewPlaythrough(Fishermen(), chapter)->OrbsCollected["orb_1"] = true;
    profile.QuizData.GetQuizInfoById("quiz").FactualInfo["Score"] = 90;
    profile.TrophyData.UnlockMultiPartTrophy("coins", 1);
    // Makes a quest that is either open or finished with its reward still to be fetched.
    const auto quest = [](const char* id, bool isFinished) {
        const auto made = std::make_shared<Quest>(ContentDefines::ContentType::QUIZ, id);
        if (isFinished) made->CompleteQuest();
        return made;
    };
    profile.QuestData.SetNewQuests({quest("there", true), quest("fetched", true), quest("later", false)});
    // The snapshot stands for the other device: first orb, a score of 90, one part of the coins
    // and three quests. What is changed after this line happens only here.
    JsonNode other = profile.ToJson();
    const auto fetched = quest("fetched", true);
    fetched->GivenReward();
    profile.QuestData.SetNewQuests({quest("here", true), fetched, quest("open", false)});
    profile.TutorialData.TimelineTutorialComplete = true;
    // This reference is used again after the merge, so reading must change the existing chapter
    // state in place and not put a new one there.
    VUVPlaythroughState& state = *profile.VUVData.Get(Fishermen().ID)->GetChapter(chapter.Id())->PlaythroughState;
    state.OrbsCollected["orb_2"] = state.MissionComplete = state.Objective.at(0) = true;
    // The score falls to 70 after the snapshot was taken with 90. The better one has to win,
    // though it is the one that comes in from outside.
    profile.QuizData.GetQuizInfoById("quiz").FactualInfo["Score"] = 70;
    profile.QuizData.GetQuizInfoById("quiz").Completed = true;
    profile.StoryData.Get("story").Read = true;
    profile.TrophyData.UnlockTrophy("jar");
    profile.TrophyData.UnlockMultiPartTrophy("coins", 2);

    // Reading twice shows that a merge can be repeated: the same record arriving again must not
    // add anything.
    for (int reads = 0; reads < 2; ++reads) profile.FromJson(other);
    EXPECT_EQ(state.NumOrbsCollected(), 2);
    EXPECT_TRUE(state.MissionComplete);
    EXPECT_EQ(state.NumObjectivesCompleted(), 1);
    EXPECT_EQ(profile.QuizData.GetQuizInfoById("quiz").FactualInfo["Score"], 90);
    EXPECT_TRUE(profile.QuizData.GetQuizInfoById("quiz").Completed);
    EXPECT_TRUE(profile.StoryData.Get("story").Read);
    EXPECT_TRUE((*profile.TrophyData.Trophies.Find("jar"))->TrophyUnlocked);
    EXPECT_EQ(profile.TrophyData.GetTrophyPartsCollected("coins"), 2);
    EXPECT_TRUE(profile.TutorialData.TimelineTutorialComplete);
    std::map<std::string, bool> rewards;
    for (const auto& each : profile.QuestData.Quests) rewards[each->ContentID] = each->NeedToGiveReward;
    // Finished quests of both sides remain and the open ones are gone. A reward fetched on one
    // device isn't owed on the other, so "fetched" is false although the snapshot still had it
    // outstanding.
    EXPECT_EQ(rewards, (std::map<std::string, bool>{{"there", true}, {"here", true}, {"fetched", false}}));
}

TEST_F(Profile, JoinsWhatTwoDevicesHaveWonAndMade) {
    Start();
    VornProfile& profile = Play();
    // Both posts name the same picture file, as two devices may do independently. The minute
    // decides which post is newer.
    const auto post = [](const char* text, int minute) {
        const auto made = std::make_shared<PrayerDef>();
        made->Text = text;
        made->CreatedAt.Minute = minute;
        made->Image.LocalURL = "HUB/Creations/Images/CreationImage_0.png";
        return made;
    };
    profile.HUBCreations.StoreCreation(post("there", 2));
    profile.FireBugGamesPlayed = 2;
    manager->InventoryManager->AddItems("Cement", 5);
    manager->User->RecruitFriendRewards.UnlockedOutfits = {"Nomad"};
    profile.HubPromptsData.QuestionIDsRespondedTo = {4};
    const JsonNode other = manager->User->ToJson();
    manager->User->RecruitFriendRewards.UnlockedOutfits = {"Samurai"};
    profile.HubPromptsData.QuestionIDsRespondedTo = {5};
    // Replaces the list, so that the post "there" now exists only in the snapshot and can come
    // back only through the merge.
    profile.HUBCreations.Creations = {post("here", 1)};
    profile.FireBugGamesPlayed = 7;
    profile.RankData.AddRewardCache();
    profile.RankData.currentRankIndex = 4;
    profile.AttributeData.AwardAttributePoints(3);
    profile.AttributeData.AssignAttributePoint(AttributeType::Speedy);
    manager->InventoryManager->AddItems("AnimalFeed", 3);
    // The snapshot has 5 of these and only 1 is left here. The larger number wins, and reading
    // twice must give 5, not 10.
    manager->User->Inventory.GetItemByID("Cement")->Qty = 1;

    for (int reads = 0; reads < 2; ++reads) manager->User->FromJson(other);
    EXPECT_EQ(profile.FireBugGamesPlayed, 7);
    EXPECT_EQ(profile.RankData.AmountRewardCacheAvailable, 1);
    EXPECT_EQ(profile.RankData.currentRankIndex, 4);
    EXPECT_EQ(profile.AttributeData.UnspentAttributePoints, 3);
    EXPECT_EQ(profile.AttributeData.GetCurrentAttributePoints(AttributeType::Speedy), 1);
    EXPECT_EQ(manager->User->Inventory.GetItemByID("AnimalFeed")->Qty, 3);
    EXPECT_EQ(manager->User->Inventory.GetItemByID("Cement")->Qty, 5);
    EXPECT_EQ(manager->User->RecruitFriendRewards.UnlockedOutfits, (std::vector<std::string>{"Nomad", "Samurai"}));
    // Lists are united without duplicates: 4 comes from the snapshot and 5 from here.
    EXPECT_EQ(profile.HubPromptsData.QuestionIDsRespondedTo, (std::vector{4, 5}));
    const auto& posts = profile.HUBCreations.Creations;
    ASSERT_EQ(posts.size(), 2u);
    EXPECT_EQ(posts[0]->Text, "there") << "the newest comes first";
    EXPECT_FALSE(posts[0]->Image.LocalURL) << "the file of that name is another picture";
    EXPECT_TRUE(posts[1]->Image.LocalURL);
}

TEST_F(Profile, BagsOfTwoDevicesAddUpAndAnOlderGameTakesNone) {
    Start();
    RankData& here = Play().RankData;
    here.AddRewardCache();
    here.AreItemsGiven = true;
    // The snapshot is taken while one bag is waiting. That bag is then opened here, so the
    // snapshot is out of date when it is read back.
    const JsonNode other = here.ToJson();
    here.RemoveRewardCache();
    here.FromJson(other);
    // Simply taking the larger amount would give 1 and hand out the same bag again.
    EXPECT_EQ(here.AmountRewardCacheAvailable, 0) << "it was opened";
    EXPECT_FALSE(here.AreItemsGiven) << "of the next one";
    // This record has the amount and nothing else. Its 3 bags must be accepted, and reading the
    // earlier snapshot afterwards must not change them.
    here.FromJson(JsonNode::Parse(R"({"AmountRewardCacheAvailable": "3"})"));
    EXPECT_EQ(here.AmountRewardCacheAvailable, 3);
    here.FromJson(other);
    EXPECT_EQ(here.AmountRewardCacheAvailable, 3);
}

TEST_F(Profile, AGiftIsPaidOnOneDeviceOnly) {
    WalletTransactions here;
    for (const char* gift : {R"({"id": 4, "amount": 10})", R"({"id": 5, "amount": 20})"}) here.StoreDonation(JsonNode::Parse(gift));
    WalletTransactions there;
    // The second device now knows gifts 4 and 5. Gift 6 is stored afterwards and reaches it only
    // with the next exchange.
    there.FromJson(here.ToJson());
    here.StoreDonation(JsonNode::Parse(R"({"id": 6, "amount": 40})"));
    EXPECT_EQ(there.Claim({4}), 10);
    // The records are exchanged both ways: one device learns of gift 6, the other that gift 4 is
    // already paid.
    there.FromJson(here.ToJson());
    here.FromJson(there.ToJson());
    // Gift 4 with its 10 must not count again on either device, although it is asked for: 20 + 40
    // = 60.
    for (WalletTransactions* device : {&here, &there}) EXPECT_EQ(device->Claim({4, 5, 6}), 60);
}

TEST_F(Profile, SurvivesStoredValuesThatNoLongerFit) {
    Start();
    VornProfile& profile = Play();
    // Each value is readable but doesn't fit: a story without a definition, a rank far above the
    // last, a negative question, too many tutorial phases, a list of trophy parts and a gift known
    // only by its id.
    profile.FromJson(JsonNode::Parse(R"({
        "VUVData": {"Version": "1", "BPMs": [{"key": "gone", "value": {"Version": "1", "Id": "gone", "PlayedCount": "2", "Chapters": []}}]},
        "RankData": {"currentRankIndex": "99"}, "DailyQuestionData": {"QuestionIndex": "-4"}, "TutorialData": {"PhasesComplete": "77"},
        "TrophyData": {"TrophyPartsCollected": ["1"], "TrophyAreasCompleted": []},
        "WalletTransactions": {"UnclaimedDonationIDs": ["5"]}})"));
    profile.VUVData.PopulateProfile(*manager->GameDefinitions);
    EXPECT_EQ(TakeFaults().size(), 1u);  // of the story that is gone
    // The unknown story is reported but kept in the profile.
    EXPECT_TRUE(profile.VUVData.Get("gone"));
    EXPECT_TRUE(profile.RankData.HasUserReachedHighestRank());
    // Values out of range are brought back to something usable: question -4 becomes 1, and rank 99
    // above counts as the highest.
    EXPECT_EQ(profile.DailyQuestionData.QuestionIndex, 1);
    EXPECT_FALSE(profile.TutorialData.IsTutorialActive());
    EXPECT_EQ(profile.TrophyData.GetNextTrophyPartForVUV("papyrus_sheet", 1), 1);
    EXPECT_TRUE(profile.WalletTransactions.GetUnclaimedDonations().empty());

    const auto chapter = profile.VUVData.StartNewPlaythrough(Fishermen(), *Fishermen().OrderedChapter[0]);
    // Stored progress may also name more than a chapter has. An unknown orb counts for nothing,
    // and two objective flags count as one.
    chapter->OrbsCollected["orb_that_is_gone"] = true;
    chapter->Objective = {true, true};
    EXPECT_EQ(chapter->NumOrbsCollected(), 0);
    EXPECT_EQ(chapter->NumObjectivesCompleted(), 1);
}

// Whichever value of a file is spoilt, the save before has it.
TEST_F(Profile, ASpoiltValueTakesNothingAlong) {
    Start();
    VornProfile& profile = Play();
    profile.VUVData.StartNewPlaythrough(Fishermen(), *Fishermen().OrderedChapter[0])->MissionComplete = true;
    profile.RankData.AddXP(150);
    profile.TrophyData.UnlockTrophy("jar");
    manager->InventoryManager->AddItems("AnimalFeed", 3);
    manager->User->Wallet.AddCurrency(40);
    manager->User->Save();
    // The second save makes the one before it hold the full progress, too. With a single save
    // there would be no complete earlier record to fall back on.
    manager->User->Save();
    const auto who = manager->User->Descriptor;
    const auto file = who->SaveFilepath();
    // Gathers what must survive into one value that can be compared at a stroke. Anything missing
    // becomes 0 or false, so a loss shows as a difference and not as a crash on a null pointer.
    const auto won = [this](const Engine::User& user) {
        const auto& progress = dynamic_cast<const VornProfile&>(*user.Profile);
        const auto* item = user.Inventory.GetItemByID("AnimalFeed");
        const VUVState* story = progress.VUVData.Get(Fishermen().ID);
        const auto* trophy = progress.TrophyData.Trophies.Find("jar");
        return std::tuple(user.Wallet.Currency(), item ? item->Qty : 0, progress.RankData.CurrentRank().NumericRankValue,
                          trophy && (*trophy)->TrophyUnlocked,
                          story && story->GetChapter(Fishermen().OrderedChapter[0]->Id())->PlaythroughState->MissionComplete);
    };
    // The gathered values are compared with known ones first. Otherwise a summary full of zeros
    // would match itself in every round below.
    EXPECT_EQ(won(*manager->User), std::tuple(manager->User->Wallet.Currency(), 3, 2, true, true));
    JsonNode record = JsonNode::Parse(Platform::Files::ReadText(file));
    const auto expected = won(*manager->User);
    int spoilt = 0;
    // Sets one member after the other to null, at every depth of nested objects, and loads the
    // whole file each time. A list is spoilt as a whole, since only objects are entered.
    const std::function<void(JsonNode&)> spoil = [&](JsonNode& node) {
        // The loop runs over a copy of the members, which keeps it valid while the node changes
        // and holds the old value for putting back.
        for (const auto& [key, value] : std::vector(node.Members())) {
            JsonNode& member = *node.Find(key);
            // The inner members come first, while this object is still whole; after the next line
            // there would be nothing left to enter.
            if (member.IsObject()) spoil(member);
            member = JsonNode::Literal("null");
            std::filesystem::remove(file);
            Platform::Files::WriteText(file, record.ToText());
            // A separate user object loads the file, so the player who is in the game isn't
            // touched.
            const auto loaded = manager->CreateUser(who);
            loaded->Load();
            EXPECT_EQ(won(*loaded), expected) << key;
            // The value is put back before the next one is spoilt, so that a file never has more
            // than one fault.
            member = value;
            ++spoilt;
        }
    };
    spoil(record);
    // Guards against a record so small, or a search so shallow, that the test would prove little.
    EXPECT_GT(spoilt, 60);
    TakeFaults();
}

TEST_F(Profile, RanksRiseOneByOneUpToTheLast) {
    Start();
    VornProfile& profile = Play();
    // Adding points raises the rank by itself; the manager's rewards come only through this event,
    // and the checks after the loop depend on them.
    profile.RankData.OnLevelUp += [this](const RankDefinition& rank) { manager->RankUp(rank); };
    int last = 1;
    while (!profile.RankData.HasUserReachedHighestRank()) {
        // However many points are added at once, each call may climb just one rank, so that no
        // rank's rewards are skipped.
        profile.RankData.AddXP(5000);
        ASSERT_EQ(profile.RankData.CurrentRank().NumericRankValue, last + 1);
        last = profile.RankData.CurrentRank().NumericRankValue;
    }
    EXPECT_EQ(last, manager->GameDefinitions->MaximumRank());
    // At the last rank there is no next one to measure towards, and -1 says so.
    EXPECT_EQ(profile.RankData.NormalisedXPAmount(), -1);
    // No point has been spent in this test, so what is compared is the sum of all that the ranks
    // have given.
    EXPECT_EQ(profile.AttributeData.UnspentAttributePoints, 10 * AttributePointData::MAXIMUM_POINTS_PER_SKILL)
        << "every talent can be learnt";
    EXPECT_TRUE(manager->InventoryManager->IsPlayerInventorytemOwned(ContentDefines::PlayerInventoryItemTypes::Cement));
}

TEST_F(Profile, ARewardThatFailsTakesNothingElseAlong) {
    Start();
    Play();
    // A listener that throws stands for a reward that can't be handed out. "Lantern" is first in
    // the list, so the failure comes before "CloudSandals" is given.
    manager->InventoryManager->OnItemAddedToPlayerInventory += [](const InventoryProductDefinition& item) {
        if (item.ID == "Lantern") throw std::runtime_error("It doesn't fit.");
    };
    RankDefinition rank;
    rank.RankRewards = {"Lantern", "CloudSandals"};
    manager->RankUp(rank);
    EXPECT_EQ(TakeFaults().size(), 1u);
    EXPECT_TRUE(manager->User->Inventory.GetItemByID("CloudSandals"));
}

TEST_F(Profile, PlayersOfAnEarlierInstallationAreGivenTheColoursOnce) {
    Start();
    Play();
    // Adds up quantities instead of counting entries: a gift given twice would raise Qty without
    // making the list longer.
    const auto colours = [this] {
        int count = 0;
        for (const auto& item : manager->User->Inventory.Items) count += item->ID.find("Color") != std::string::npos ? item->Qty : 0;
        return count;
    };
    const int before = colours();
    manager->UserList->AlreadyInstalledGifts[Engine::UserList::COLOUR_PACK_UNLOCK] = true;
    // Setting the current user is what hands out the gift. The second call, with the same user,
    // must find it already given.
    manager->SetCurrentUser(manager->User);
    const int given = colours();
    EXPECT_GT(given, before);
    manager->SetCurrentUser(manager->User);
    EXPECT_EQ(colours(), given);
}

TEST_F(Profile, DailyQuestsChangeWithTheDay) {
    // An hour before midnight on the last day of a year, so the next day is also in another year
    // and its number in the year falls from 365 to 1.
    SetTime(DateTime(2023, 12, 31, 23));
    Start();
    VornProfile& profile = Play();
    const auto ids = [&] {
        std::set<std::string> all;
        for (const auto& quest : manager->QuestManager->GetActiveQuests()) all.insert(quest->ContentID);
        return all;
    };
    int refreshed = 0;
    manager->QuestManager->RefreshCallback += [&] { ++refreshed; };
    manager->QuestManager->RefreshQuests();
    const auto yesterday = ids();
    EXPECT_EQ(yesterday.size(), 3u);
    // On the same day a second call must neither change the quests nor call the listeners.
    manager->QuestManager->RefreshQuests();
    EXPECT_EQ(refreshed, 1);
    EXPECT_EQ(manager->QuestManager->FormattedTimeForQuestRefresh(), "01:00:00");

    const std::string done = *yesterday.begin();
    // Completing the same quest twice counts once.
    manager->QuestManager->CompleteCurrentQuest(done);
    manager->QuestManager->CompleteCurrentQuest(done);
    EXPECT_EQ(profile.DailyMissionsCompleted, 1);

    // Only 61 minutes have passed, but the date is another one. New quests follow the calendar and
    // not a span of 24 hours.
    SetTime(DateTime(2024, 1, 1, 0, 1));
    manager->QuestManager->RefreshQuests();
    EXPECT_EQ(refreshed, 2);
    EXPECT_EQ(profile.RankData.AmountRewardCacheAvailable, 1) << "the gift that wasn't fetched";
    for (const std::string& id : ids()) EXPECT_FALSE(yesterday.contains(id)) << id << " comes again";

    // Too little to choose from: no endless search, and nobody is told.
    manager->User->Inventory.Items.clear();
    Pass(DateTime::DAY);
    manager->QuestManager->RefreshQuests();
    EXPECT_EQ(refreshed, 2);
}

TEST_F(Profile, AClockThatWasAheadStopsNothing) {
    Start();
    VornProfile& profile = Play();
    // Does everything that leaves a date in the profile: the daily question, the quests, the
    // firebugs and the spire.
    const auto visit = [&] {
        profile.DailyQuestionData.ClaimReward(DateTime::Now().Midnight());
        manager->QuestManager->RefreshQuests();
        // The places are filled in by hand, as nothing spawns firebugs here and they are collected
        // by place.
        profile.CollectableFirebugs.firebugPositionIndexes = {0, 1, 2};
        for (const int place : {0, 1, 2}) profile.CollectableFirebugs.CollectFirebug(place);
        profile.SpireLightData.LightTheSpire();
    };
    const DateTime today = DateTime::Now();
    SetTime(today + 400 * DateTime::DAY);
    // This visit leaves dates that lie 400 days ahead once the clock is right again. Taken
    // literally, they would block everything for more than a year.
    visit();
    SetTime(today);
    EXPECT_TRUE(profile.DailyQuestionData.CanShowQuestion());
    EXPECT_TRUE(profile.QuestData.RefreshQuests(today));
    EXPECT_EQ(profile.CollectableFirebugs.FirebugSpawnAmount(), CollectableFirebugData::AVAILABLE_COLLECTABLES);
    EXPECT_EQ(profile.SpireLightData.SpireDarkness(), 1);
    // The same visit with the right date replaces the future dates, and the usual limits hold
    // again for the rest of the day.
    visit();
    EXPECT_FALSE(profile.DailyQuestionData.CanShowQuestion());
    EXPECT_FALSE(profile.QuestData.RefreshQuests(today));
    EXPECT_EQ(profile.CollectableFirebugs.FirebugSpawnAmount(), 0);
}

TEST_F(Profile, RewardsGrowFromDayToDay) {
    DailyQuestionData daily;
    const auto claim = [&] { return daily.ClaimReward(DateTime::Now().Midnight()); };
    // Starts two days before 29 February, so the row of days runs through a leap day and into the
    // next month without counting as broken.
    SetTime(DateTime(2024, 2, 27, 20));
    // Day n brings 50 * n up to the sixth. The seventh gives a reward cache instead, and the
    // eighth starts again at 50.
    for (const int amount : {50, 100, 150, 200, 250, 300}) {
        EXPECT_TRUE(daily.CanShowQuestion());
        EXPECT_EQ(claim().Amount, amount);
        EXPECT_FALSE(daily.CanShowQuestion());
        Pass(DateTime::DAY);
    }
    EXPECT_EQ(claim().RewardType, DailyRewardType::RewardCache);
    Pass(DateTime::DAY);
    EXPECT_EQ(claim().Amount, 50);
    // Two days on, one day was missed. An unbroken row would have given 100 here.
    Pass(2 * DateTime::DAY);
    EXPECT_EQ(claim().Amount, 50) << "a missed day begins anew";
    daily.QuestionIndex = DailyQuestionData::MAX_QUESTIONS;
    daily.AnswerSelected();
    // After the last question comes number 1, as the questions don't count from 0.
    EXPECT_EQ(daily.QuestionIndex, 1);
}

TEST_F(Profile, FirebugsComeBackOneAnHour) {
    CollectableFirebugData firebugs;
    const auto visit = [&] {
        // The amount may fall below zero, which is taken as none.
        const int come = std::max(firebugs.FirebugSpawnAmount(), 0);
        for (int i = 0; i < come; ++i) firebugs.SpawnedFirebugCollectable(i);
        return come;
    };
    const auto collectAll = [&] {
        // Runs over a copy, so that collecting may change the list of places meanwhile.
        for (const int place : std::vector(firebugs.firebugPositionIndexes)) firebugs.CollectFirebug(place);
    };
    EXPECT_EQ(visit(), 3);
    collectAll();
    EXPECT_EQ(visit(), 0);
    // After 90 minutes one firebug is back and half an hour is left over. That half isn't lost: 30
    // minutes later the second hour is full and brings the next one.
    Pass(90 * DateTime::MINUTE);
    EXPECT_EQ(visit(), 1);
    collectAll();
    EXPECT_EQ(visit(), 0) << "the same hour brings it again";
    Pass(30 * DateTime::MINUTE);
    EXPECT_EQ(visit(), 1);
    collectAll();
    // Fifty hours would bring fifty, but there are never more than three at once.
    Pass(50 * DateTime::HOUR);
    EXPECT_EQ(visit(), 3);
}

TEST_F(Profile, TrophiesAreGivenOnce) {
    SetTime(DateTime(2024, 12, 31, 10));
    Start();
    VornProfile& profile = Play();
    // Reads the new trophies and clears them, so each call gives only what was awarded since the
    // last one. That is how the checks below notice a trophy given twice.
    const auto recent = [&] {
        std::vector<std::string> ids;
        for (const auto& trophy : manager->TrophyManager->GetRecentlyAwardedTrophies()) ids.push_back(trophy->TrophyID);
        manager->TrophyManager->ClearRecentlyAwardedTrophies();
        return ids;
    };
    using Ids = std::vector<std::string>;
    EXPECT_EQ(profile.TrophyData.GetTrophiesCount(), static_cast<int>(ContentDefines::TrophyType::Count));
    EXPECT_EQ(recent(), Ids{"star"});  // of the season
    profile.VideosWatched = 8;
    // The calls go on past the point that brings the trophy, which must appear once in the list
    // and not again.
    for (int i = 0; i < 4; ++i) manager->VideoWatched();
    EXPECT_EQ(recent(), Ids{"grapes"});
    // Brings the total ever collected, not the balance, to exactly 25000. That isn't enough yet;
    // the single firebug after it is.
    manager->User->Wallet.AddCurrency(25000 - manager->User->Wallet.TotalCurrencyCollected());
    EXPECT_TRUE(recent().empty());
    manager->User->Wallet.AddCurrency(1);
    EXPECT_EQ(recent(), Ids{"carnelian_ring"});
    for (const char* outfit : {"Samurai", "Samurai", "Nomad"}) manager->UpdateRewards(outfit);
    EXPECT_EQ(recent(), Ids{"bag_of_marples"});
    int quizzes = 0;
    for (const auto& [id, quiz] : manager->GameDefinitions->FactualQuizes) {
        QuizInfo& info = profile.QuizData.GetQuizInfoById(id);
        // The last score and the best one differ on purpose: the trophies for the fifth and tenth
        // quiz must come although the last result was only 40.
        info.Score = 40;  // the last time
        info.FactualInfo["Score"] = 150;
        manager->FactualQuizCompleted();
        EXPECT_EQ(recent(), ++quizzes == 5 ? Ids{"bowl"} : quizzes == 10 ? Ids{"flask"} : Ids{}) << quizzes;
    }

    for (const auto& chapter : Fishermen().OrderedChapter) {
        // Confirms that the chapters finished so far haven't brought the trophy; it is due only
        // after the last. Starting a chapter mustn't bring it either.
        EXPECT_TRUE(recent().empty());
        const auto play = profile.VUVData.StartNewPlaythrough(Fishermen(), *chapter);
        manager->TrophyManager->CheckTrophyUnlocks(*play);
        EXPECT_TRUE(recent().empty());
        play->NotifyComplete();
        manager->TrophyManager->CheckTrophyUnlocks(*play);
    }
    EXPECT_EQ(recent(), Ids{"jesus_and_the_fishermen_vuv_finish"});
    profile.TrophyData.UnlockTrophy("no_such_trophy");
    // An unknown trophy is reported as one fault and doesn't stop the game.
    EXPECT_EQ(TakeFaults().size(), 1u);
}

TEST_F(Profile, ToolsAreUsedUpAndTemporaryOnesLeft) {
    Start();
    Play();
    InventoryManager& inventory = *manager->InventoryManager;
    using enum ContentDefines::PlayerInventoryItemTypes;
    // With an empty wallet the purchase must leave nothing in the inventory.
    FillWallet(0);
    inventory.PurchaseItems("AnimalFeed", 1);
    EXPECT_FALSE(inventory.IsPlayerInventorytemOwned(AnimalFeed));
    FillWallet(600);
    inventory.PickUpItem("AnimalFeed");
    EXPECT_EQ(manager->User->Wallet.Currency(), 600) << "what is found in a level costs nothing";
    EXPECT_TRUE(inventory.IsPlayerInventorytemOwned(AnimalFeed));
    inventory.ActivateItem(AnimalFeed);
    EXPECT_TRUE(inventory.ItemActivated(AnimalFeed));
    // Using the item takes it out of the inventory, so activating it again has no effect.
    inventory.UseCurrentlyActiveItem();
    EXPECT_FALSE(inventory.IsPlayerInventorytemOwned(AnimalFeed));
    inventory.ActivateItem(AnimalFeed);
    EXPECT_FALSE(inventory.ItemActivated(AnimalFeed));

    inventory.AddItems("WinchHandle");
    inventory.PickUpItem("Lantern");
    inventory.PickUpItem("Lantern");
    EXPECT_EQ(manager->User->Inventory.GetItemByID("Lantern")->Qty, 1) << "one is enough";
    EXPECT_EQ(manager->User->Wallet.Currency(), 600);
    const auto content = manager->User->Inventory.Items.size();
    inventory.CleanupOnVUVFinish();
    EXPECT_FALSE(inventory.IsPlayerInventorytemOwned(WinchHandle));
    EXPECT_TRUE(inventory.IsPlayerInventorytemOwned(Lantern));
    // Exactly one entry is gone, so the clean-up took the handle and nothing else.
    EXPECT_EQ(manager->User->Inventory.Items.size(), content - 1);
}

TEST_F(Profile, FirebugsAreToldToTheServiceLater) {
    Start();
    // A host name ending in .invalid never resolves, so what is meant for the service stays in the
    // queue and can be counted.
    Engine::Properties::Get().WebServiceUrl = "https://service.invalid";
    Play();
    const int before = manager->User->Wallet.Currency();
    // Only the first of these three has an effect. Receiving 0 puts nothing in the queue, and
    // spending a million is more than the wallet holds, so it changes neither balance nor queue.
    std::make_shared<ReceiveFirebugsTransactionTask>(WalletDefines::Sender::DailyQuestion, 50)->Execute();
    std::make_shared<ReceiveFirebugsTransactionTask>(WalletDefines::Sender::DailyQuestion, 0)->Execute();
    std::make_shared<SpendFirebugsTransactionTask>(WalletDefines::Receiver::Quest, 1000000)->Execute();
    EXPECT_EQ(manager->User->Wallet.Currency(), before + 50);
    const auto& queue = manager->WebServiceTransactionProcessor->Queue;
    ASSERT_EQ(queue->Count(), 1);
    EXPECT_EQ(queue->TransactionQueue[0]->JsonData.ToText(), R"({"sender":"DailyQuestion","amount":"50"})");

    // They wait for their player.
    const auto first = manager->User->Descriptor;
    // The queue belongs to a player: another one starts with an empty queue, and the waiting entry
    // is there again when the first comes back.
    Play();
    EXPECT_EQ(manager->WebServiceTransactionProcessor->Queue->Count(), 0);
    Play(first);
    EXPECT_EQ(manager->WebServiceTransactionProcessor->Queue->Count(), 1);
}
