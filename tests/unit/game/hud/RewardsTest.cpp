// What playing pays off with, played with real taps against a model that only counts what the screen shows.
#include <random>
#include <set>

#include "engine/framework/game/AbstractGameState.h"
#include "engine/services/commerce/CommerceManager.h"
#include "engine/services/config/Properties.h"
#include "game/data/definitions/GameDefinitions.h"
#include "game/data/inventory/InventoryManager.h"
#include "game/data/profile/VornProfile.h"
#include "game/data/quests/QuestManager.h"
#include "game/home/trophies/TrophyUnlockManager.h"
#include "game/home/trophies/TrophyUnlockedCanvasController.h"
#include "game/hud/ExperienceRewardCanvasController.h"
#include "game/hud/MapNodeButton.h"
#include "game/hud/QuestCanvasController.h"
#include "game/rewards/CurrencyTransferAnimationTask.h"
#include "game/rewards/FirebugCollectableController.h"
#include "platform/core/Clock.h"
#include "platform/core/Random.h"
#include "platform/input/Input.h"
#include "platform/resources/Resources.h"
#include "platform/scene/SceneFile.h"
#include "platform/screen/Canvas.h"
#include "platform/screen/Hands.h"
#include "platform/screen/InputReceiver.h"
#include "support/PlayedGame.h"

using namespace Game;
namespace Hands = Platform::Hands;
using Platform::DateTime;
using Type = ExtraReward::Type;

// A test changes the profile first, opens a screen with Open, and then plays it through Frames and
// Hands, which find elements by name. What the screen says is read back from its labels and
// compared with the wallet, the inventory and the profile, so a wrong label fails as surely as a
// wrong payment.
class Rewards : public PlayedGame {
protected:
    Rewards() {
        Start();
        Play();
        // Stamped once per test, here in the constructor. AWeek calls Play again for each return
        // to the game without coming through here, so later days are not stamped afresh.
        manager->Profile().CollectableFirebugs.collectedTime = DateTime::Now();
    }
    // Looked up through the manager on each call, because Play can run again in the middle of a
    // test and a reference kept from before might not belong to the profile now in use.
    RankData& Rank() const { return manager->Profile().RankData; }
    int Firebugs() const { return manager->User->Wallet.Currency(); }

    // The controller comes from the current game state, so Play has to have run. Initialising and
    // activating are tasks that get the activation data, and five frames then go by before the
    // screen is used.
    template <class T>
    T& Open(Engine::Data activationData = {}) {
        auto& screen = manager->CurrentGameState->CreateController<T>();
        screen.GetInitialiseAndActivateTasks({}, activationData)->Execute();
        Frames(5);
        // An ASSERT can't stand here: on failure it returns without a value, and this function has
        // to return a reference.
        EXPECT_TRUE(screen.IsActive);
        return screen;
    }
    // False when it doesn't come within ten seconds of the game.
    bool Await(const std::string& element) {
        // At 60 frames a second, 600 frames are the ten seconds. The element is looked for before
        // each frame, so one that is already there costs no time.
        for (int i = 0; i < 600 && !Hands::Find(element); ++i) Frames(1);
        return Hands::Find(element);
    }
    // Taps the satchel and waits until the cache can be claimed, but leaves the claiming to the
    // caller. A failed ASSERT ends just this helper and not the test that called it.
    void OpenCache() {
        ASSERT_TRUE(Await("satchelButton"));
        Frames(70);
        Hands::Tap("satchelButton");
        ASSERT_TRUE(Await("claimButton"));
        Frames(40);
    }
    // Collected from what is on the screen now. The pointers lead into the scene and own nothing,
    // so ask again after a tap or a screen change instead of keeping the list.
    std::vector<ExtraReward*> Gifts() const {
        std::vector<ExtraReward*> gifts;
        for (const auto& element : Hands::Shown())
            if (auto* gift = element.Node->Get<ExtraReward>()) gifts.push_back(gift);
        return gifts;
    }
};

TEST_F(Rewards, CachesOpenOneAfterAnotherAndPayWhatTheyShow) {
    Rank().AmountRewardCacheAvailable = 2;
    auto& screen = Open<ExperienceRewardCanvasController>();
    int started = 0, finished = 0;
    // Subscribed after Open has already begun the first cache, so the single start counted further
    // down is that of the second cache.
    screen.OnAnimatingCacheStarted += [&] { ++started; };
    screen.OnAnimatingCacheFinished += [&] { ++finished; };
    const int before = Firebugs();
    OpenCache();
    // The label holds the basic amount and the gifts of firebugs come on top. With 20 on the label
    // and a gift of 15, the wallet has to grow by 35.
    int shown = std::stoi(Hands::Describe(*Hands::Find("firebugAmount")).Text);
    EXPECT_FALSE(Gifts().empty());
    for (const ExtraReward* gift : Gifts()) {
        if (gift->RewardType == Type::Firebugs) shown += std::stoi(gift->rewardAmountText->text);
        // A gift with a product must lie in the inventory before anything is claimed. A gift
        // without one, such as firebugs, passes.
        EXPECT_TRUE(!gift->RewardProduct || manager->User->Inventory.GetItemByID(gift->RewardProduct->ID)) << gift->rewardTitle->text;
    }
    // Firebugs are paid by the claim, unlike the items, which have been handed over by now.
    EXPECT_EQ(Firebugs(), before);
    Hands::Tap("claimButton");
    Frames(3);
    EXPECT_EQ(Firebugs(), before + shown);
    EXPECT_EQ(Rank().AmountRewardCacheAvailable, 1);
    EXPECT_EQ(finished, 1);
    EXPECT_EQ(started, 1) << "the next one comes at once";
}

TEST_F(Rewards, ManyGiftsBeginWithTheFirst) {
    const auto left = [](const char* element) { return Hands::Describe(*Hands::Find(element)).Place.Min.x; };
    Rank().AmountRewardCacheAvailable = 1;
    auto& screen = Open<ExperienceRewardCanvasController>();
    // Looks for a seed that gives more gifts than fit, which shows in the arrow for scrolling.
    // Nothing is claimed in the loop, so the same single cache can be opened for each seed.
    for (int seed = 0; seed < 100 && !Hands::Find("rightArrowButton"); ++seed) {
        screen.Deactivate();
        // Without this the cache would count as handed out already, and a new seed would bring no
        // new gifts.
        Rank().AreItemsGiven = false;
        Platform::Random::Get().Seed(seed);
        // Empties what earlier seeds gave, so that each seed starts from the same inventory. This
        // has to happen before Activate.
        manager->User->Inventory.Items.clear();
        screen.Activate();
        OpenCache();
    }
    // Stops here if none of the seeds brought up the arrow, since the measuring below dereferences
    // what it finds.
    ASSERT_TRUE(Hands::Find("rightArrowButton"));
    // The container's left edge lies on that of the view, within one unit, when the row of gifts
    // is scrolled to its beginning.
    EXPECT_NEAR(left("extraRewardContainer"), left("extraRewardView"), 1);
}

TEST_F(Rewards, ACacheThatWasNotClaimedComesAgain) {
    Rank().AmountRewardCacheAvailable = 1;
    auto& screen = Open<ExperienceRewardCanvasController>();
    OpenCache();
    const auto items = [this] { return manager->User->Inventory.Items.size(); };
    // Counted after the first opening, so the items of this cache are included and a second
    // helping would show as a larger number.
    const auto owned = items();
    screen.Deactivate();
    // The saved state is the awkward one: the items are given, but the cache is not yet claimed
    // and must still be counted.
    manager->Save();
    Frames(60);
    EXPECT_EQ(Rank().AmountRewardCacheAvailable, 1);
    screen.Activate();
    Frames(5);
    // Coming back starts with the closed satchel. The gifts appear again when it is opened.
    EXPECT_TRUE(Gifts().empty());
    OpenCache();
    EXPECT_EQ(items(), owned) << "its items came twice";
    Hands::Tap("claimButton");
    Frames(3);
    EXPECT_EQ(Rank().AmountRewardCacheAvailable, 0);
    EXPECT_TRUE(Hands::Find("playerLevel"));
}

TEST_F(Rewards, OnlyWhatWasGivenIsShown) {
    for (const auto& [id, item] : manager->GameDefinitions->VornContent)
        if (const auto product = manager->CommerceManager->GetProductByID(id)) product->Price = 1'000'000;
    // With the outfits handed over beforehand and the products above priced at a million, the
    // cache has next to nothing left to choose from.
    for (const char* costume : Engine::RecruitRewards::REWARD_OUTFITS) manager->UpdateRewards(costume);
    Rank().AmountRewardCacheAvailable = 1;
    Open<ExperienceRewardCanvasController>();
    OpenCache();
    // Has to be an ASSERT, as front() on an empty vector is undefined.
    ASSERT_EQ(Gifts().size(), 1u) << "there is always one";
    EXPECT_GT(Gifts().front()->RewardAmount, 0);
}

TEST_F(Rewards, WhereNobodyCanBeInvitedCostumesLieInBags) {
    // This makes the condition in the test's name, and it has to be done before the screen is
    // opened.
    Engine::Properties::Get().WebServiceUrl.clear();
    Rank().AmountRewardCacheAvailable = 100;
    Open<ExperienceRewardCanvasController>();
    // A reference, so its size grows while the loop claims bag after bag. It holds as long as the
    // user isn't loaded anew, which this test doesn't do.
    const auto& won = manager->User->RecruitFriendRewards.UnlockedOutfits;
    int shown = 0;
    // The limit of 100 bags equals the number of caches granted above, so the loop can't run out
    // of caches before it gives up.
    for (int bags = 0; bags < 100 && won.size() < Engine::RecruitRewards::REWARD_OUTFITS.size(); ++bags) {
        OpenCache();
        // The comparison counts as 0 or 1, so this adds up the costumes seen on the screen.
        for (const ExtraReward* gift : Gifts()) shown += gift->RewardType == Type::Costume;
        Hands::Tap("claimButton");
        Frames(1);
    }
    EXPECT_EQ(won.size(), Engine::RecruitRewards::REWARD_OUTFITS.size());
    // Together with the line above this shows that no costume was won unseen or shown twice. The 5
    // is written out and has to change along with REWARD_OUTFITS.
    EXPECT_EQ(shown, 5) << "each is seen";
    EXPECT_TRUE(manager->Profile().TrophyData.Trophies["bag_of_marples"]->TrophyUnlocked);
}

// To who has played every story, bags give all that no story, rank or shop does.
TEST_F(Rewards, BagsGiveEverythingInTheEnd) {
    const GameDefinitions& definitions = *manager->GameDefinitions;
    // Played through by starting at the first chapter and completing at once. A story without a
    // chapter would break front().
    for (const auto& [id, story] : definitions.BPMs)
        manager->Profile().VUVData.StartNewPlaythrough(*story, *story->OrderedChapter.front())->NotifyComplete();
    for (const auto& [id, story] : definitions.BibleStories) manager->InventoryManager->AddItems(id);
    std::vector<ProductPointer> products;
    for (const auto& [id, item] : definitions.VornContent)
        if (const auto product = manager->CommerceManager->GetProductByID(id)) products.push_back(product);
    // A handler is asked until it returns null. Adding each gift to the inventory is what brings
    // that about, for otherwise it could offer the same one for ever.
    for (const ExtraRewardHandler handler : {StickerExtraRewardHandler, HairColourExtraRewardHandler, ColourExtraRewardsHandler,
                                             PromptExtraRewardHandler, ProfilingQuizExtraRewardHandler})
        while (const ProductPointer gift = handler(*manager, products)) manager->InventoryManager->AddItems(gift->ID);
    std::set<std::string> wanted;
    for (const auto& [id, sheet] : definitions.StickerCatalogue.Stickers) wanted.insert(id);
    for (const auto& [id, quiz] : definitions.ProfilingQuizes) wanted.insert(id);
    for (const auto& [id, prompt] : definitions.Prompts) wanted.insert(id);
    for (const char* kind : {ContentDefines::ContentType::CUSTOMISE_HAIR_COLOUR, ContentDefines::ContentType::CUSTOMISE_CLOTHING_COLOUR})
        for (const auto& colour : *definitions.VornContentByType.Find(kind)) wanted.insert(colour->ID);
    // Guards against empty definitions, with which the loop below would pass without checking
    // anything.
    EXPECT_GT(wanted.size(), 100u);
    for (const std::string& id : wanted) EXPECT_TRUE(manager->User->Inventory.GetItemByID(id)) << id;
}

TEST_F(Rewards, AVillagerAsksAndTheQuestIsAccepted) {
    manager->QuestManager->RefreshQuests();
    for (const auto& quest : manager->QuestManager->GetActiveQuests()) {
        auto& screen = Open<QuestCanvasController>(quest);
        std::string accepted;
        screen.OnPlayClicked += [&](const std::shared_ptr<Quest>& chosen) { accepted = chosen->ContentID; };
        // Neither text may contain the word "Invalid" anywhere; find returns npos when it is
        // absent.
        for (const char* label : {"DialogueText", "PopupDescription"})
            EXPECT_EQ(Hands::Describe(*Hands::Find(label)).Text.find("Invalid"), std::string::npos) << quest->ContentID;
        EXPECT_TRUE(Hands::Find("NPC")->Get<Platform::Image>()->Sprite) << *quest->ImageName;
        Hands::Tap("AcceptQuestButton");
        Frames(3);
        EXPECT_EQ(accepted, quest->ContentID);
        // Accepting only reports the chosen quest. The screen stays up, and it takes this second
        // button to close it.
        Hands::Tap("CannotAcceptQuestButton");
        Frames(3);
        EXPECT_FALSE(screen.IsActive);
    }
}

TEST_F(Rewards, EachNewTrophyIsShown) {
    // The order matters: the sling is expected on the screen first and the bow after it.
    for (const char* id : {"sling", "bow"}) manager->Profile().TrophyData.UnlockTrophy(id);
    auto& screen = Open<TrophyUnlockedCanvasController>(manager->TrophyManager->GetRecentlyAwardedTrophies());
    const auto text = [] { return Hands::Describe(*Hands::Find("TrophyDescriptionText")).Text; };
    EXPECT_NE(text().find("Sling"), std::string::npos) << text();
    Frames(30);
    Hands::Tap("GoOnButton");
    Frames(3);
    // A press and its release, fed by hand right after the tap that brought up the second trophy.
    // They must neither skip the bow nor close the screen.
    for (const auto phase : {Platform::Touch::Phase::Began, Platform::Touch::Phase::Ended}) {
        Platform::Input::Get().FeedTouch(1, phase, Hands::Describe(*Hands::Find("GoOnButton")).Place.Centre());
        Frames(3);
    }
    ASSERT_TRUE(screen.IsActive) << "the second of two quick taps closes none unseen";
    EXPECT_NE(text().find("Bow"), std::string::npos) << text();
    Hands::Tap("GoOnButton");
    Frames(3);
    EXPECT_FALSE(screen.IsActive);
}

TEST_F(Rewards, APieceOfATrophyIsNoTrophyYet) {
    TrophyData& trophies = manager->Profile().TrophyData;
    // The jar has five areas, 0 to 4. It is in pieces before each of them is unlocked, and whole
    // after the last.
    for (int area = 0; area < 5; ++area) {
        EXPECT_TRUE(trophies.IsInPieces("jar")) << area;
        trophies.UnlockMultiPartTrophy("jar", area);
        // The screen is checked for the first piece alone; the other four go through the data
        // only.
        if (area > 0) continue;
        auto& screen = Open<TrophyUnlockedCanvasController>(trophies.RecentlyAwardedTrophies);
        EXPECT_NE(Hands::Describe(*Hands::Find("TrophyDescriptionText")).Text.find("a piece of a trophy"), std::string::npos);
        screen.Deactivate();
    }
    EXPECT_FALSE(trophies.IsInPieces("jar"));
    // The sling isn't unlocked here either, but it has no parts, so being locked doesn't make it a
    // trophy in pieces.
    EXPECT_FALSE(trophies.IsInPieces("sling"));
}

// --- A week ---

namespace {

// What a player has a right to.
struct Model {
    // Firebugs has no default because the model has to start from what the wallet holds.
    int Firebugs, Caches = 0, Rank = 0, Experience = 0, QuestsDone = 0;
    std::vector<int> Needed;  // for each next rank

    // One call raises the rank by one at most, and what is left over is lost. With 100 needed, 90
    // held and 30 earned, the rank goes up and the experience is 0, not 20. So the order and the
    // size of the calls matter. At the highest rank experience just goes on adding up.
    void Earn(int experience) {
        Experience += experience;
        if (Rank < static_cast<int>(Needed.size()) && Experience >= Needed[Rank]) {
            ++Rank;
            Experience = 0;
        }
    }
};

}  // namespace

// Plays the game and the model side by side: each action is done with taps or calls and entered in
// the model, and Compare then holds the two against each other. The parameter seeds the chance, so
// a failing week can be played again.
class AWeek : public Rewards, public testing::WithParamInterface<int> {
protected:
    // The wallet can be read this early because the base class has already run Start and Play.
    AWeek() : chance(GetParam()), model{Firebugs()} {
        const RankList& ranks = manager->GameDefinitions->RankDefinitions;
        // Starts at 1 because nobody has to earn the first rank: Needed[0] is what leads from rank
        // 0 to rank 1.
        for (std::size_t i = 1; i < ranks.size(); ++i) model.Needed.push_back(ranks[i]->RequiredXP);
        // The map nodes are put on this canvas, and its input receiver is there for the taps on
        // them.
        board = &Platform::Object::MakeElement("Board");
        board->Add<Platform::Canvas>();
        board->Add<Platform::InputReceiver>();
    }

    // True about once in outOf times. It draws from its own generator and not from the game's, so
    // the choices made here don't shift what the caches give.
    bool Perhaps(int outOf) { return static_cast<int>(chance() % outOf) == 0; }

    void Enter() {
        screen = &Open<ExperienceRewardCanvasController>();
        firebugs = &Open<FirebugCollectableController>();
    }
    // As when the player closes the game and opens it again.
    void QuitAndReturn() {
        // Remembered before quitting, so that Play loads the same player and not a new one.
        const auto who = manager->User->Descriptor;
        manager->OnQuit();
        // The screens of the ended session have to go before the next one begins. Enter then opens
        // new ones and points both references at them.
        screen->Destroy();
        firebugs->Destroy();
        Frames(3);
        Play(who);
        Enter();
    }
    void Compare(const std::string& when) {
        EXPECT_EQ(Firebugs(), model.Firebugs) << when;
        EXPECT_EQ(Rank().AmountRewardCacheAvailable, model.Caches) << when;
        EXPECT_EQ(Rank().currentRankIndex, model.Rank) << when;
        EXPECT_EQ(Rank().CurrentXP, model.Experience) << when;
        EXPECT_EQ(manager->Profile().DailyMissionsCompleted, model.QuestsDone) << when;
        // Ten quests earn this trophy. A day has three, so it can't come before the fourth day
        // played, and it must not come early.
        const auto* spindle = manager->Profile().TrophyData.Trophies.Find("spindle");
        EXPECT_EQ((*spindle)->TrophyUnlocked, model.QuestsDone >= 10) << when;
    }

    // Takes whatever places are occupied, without expecting a certain number. Each firebug caught
    // is worth 10, and two and a half seconds pass before the next place is looked at.
    void CatchFirebugs() {
        for (const char* place : {"Place1", "Place2", "Place3", "Place4", "Place5"})
            if (Hands::Find(place)) {
                Hands::Tap(place);
                Frames(150);
                model.Firebugs += 10;
            }
    }
    void DoQuests() {
        // Goes through a copy, so completing a quest can't upset the loop.
        for (const auto& quest : std::vector(manager->QuestManager->GetActiveQuests())) {
            // The chance is drawn for open quests only. About one in five is left undone, so that
            // the nodes are also tried with nothing owed.
            if (quest->QuestComplete || Perhaps(5)) continue;
            manager->QuestManager->CompleteCurrentQuest(quest->ContentID);
            ++model.QuestsDone;
        }
    }
    void CollectQuestRewards() {
        // Goes by index and fetches the list each time, because OpenCaches may quit and return,
        // after which the old list belongs to a past session.
        for (std::size_t i = 0; i < manager->QuestManager->GetActiveQuests().size(); ++i) {
            const auto quest = manager->QuestManager->GetActiveQuests()[i];
            // Read before the tap, which is what settles the debt.
            const bool owed = quest->QuestComplete && quest->NeedToGiveReward;
            Platform::Object& node = Platform::Resources::Get().Load<Platform::Template>("Prefabs/UI/Quest/MapNode")->Instantiate();
            node.SetActive(true);
            // Bound to the screen of this moment. That is why each quest gets a new node: the
            // screen may have been replaced since the last one.
            node.Get<MapNodeButton>()->Setup({}, quest, *board,
                                             Platform::Bind<&ExperienceRewardCanvasController::DailyQuestReward>(screen.Get()));
            Frames(2);
            EXPECT_EQ(Hands::Find("questCompleteButton") != nullptr, owed);
            if (owed) {
                Hands::Tap("questCompleteButton");
                Frames(3);
                ++model.Caches;
            }
            // Removed before the caches are opened, since quitting there destroys the screen this
            // button is bound to.
            node.Destroy();
            OpenCaches();
        }
    }
    void OpenCaches() {
        // Stops at the first failure, as every comparison after it would be off as well.
        while (model.Caches > 0 && !HasFailure()) {
            ASSERT_TRUE(Await("satchelButton"));
            // Up to 99 frames, so that a quit falls at different moments.
            Frames(static_cast<int>(chance() % 100));
            // Quitting before the cache is opened must not lose it. Further down the game is quit
            // after opening and before claiming, and then the same cache has to come again.
            if (Perhaps(6)) QuitAndReturn();
            OpenCache();
            if (Perhaps(6)) {
                QuitAndReturn();
                OpenCache();
            }
            // Has to come before the claim, while the amounts are still on the screen, and after
            // any quitting, so that what is shown last is what counts.
            Count();
            Hands::Tap("claimButton");
            Frames(3);
            Compare("after a cache");
            Frames(400);  // a new rank is celebrated
        }
    }
    void Count() {
        --model.Caches;
        model.Firebugs += std::stoi(Hands::Describe(*Hands::Find("firebugAmount")).Text);
        // The basic experience comes before that of the gifts. As Earn drops what is left over at
        // a new rank, another order could give another result.
        model.Earn(std::stoi(Hands::Describe(*Hands::Find("experienceAmount")).Text));
        for (const ExtraReward* gift : Gifts()) {
            if (gift->RewardType == Type::Firebugs) model.Firebugs += std::stoi(gift->rewardAmountText->text);
            if (gift->RewardType == Type::Extra_Experience) model.Earn(std::stoi(gift->rewardAmountText->text));
        }
    }

    std::mt19937 chance;
    Model model;
    Platform::Ref<Platform::Object> board;
    Platform::Ref<ExperienceRewardCanvasController> screen;
    Platform::Ref<FirebugCollectableController> firebugs;
};

TEST_P(AWeek, AddsUpToTheLast) {
    // The game's own chance gets the same seed, so a parameter settles both the caches and the
    // player's whims.
    Platform::Random::Get().Seed(GetParam());
    Enter();
    // On the fourth day nobody plays; on the sixth the clock is set back.
    for (const int day : {0, 1, 2, 4, 5, 3, 5, 6}) {
        // The hour lies between 9 and 16. The clock is set before quitting, so the new session
        // begins on the new day.
        Platform::Clock::Get().Set(DateTime(2020, 6, 15 + day, 9 + static_cast<int>(chance() % 8)));
        QuitAndReturn();
        manager->QuestManager->RefreshQuests();
        const auto todays = manager->QuestManager->GetActiveQuests();
        ASSERT_EQ(todays.size(), 3u);
        // Holds for day 5 too, which comes round a second time after the clock was set back to day
        // 3.
        for (const auto& quest : todays) EXPECT_FALSE(quest->QuestComplete) << "each day has new ones";
        DoQuests();
        CatchFirebugs();
        CollectQuestRewards();
        Compare("day " + std::to_string(day));
        if (HasFailure()) return;
    }
    // Makes sure that the week reached new ranks at all; otherwise that part of the model would go
    // untested.
    EXPECT_GT(model.Rank, 1);
}
INSTANTIATE_TEST_SUITE_P(Played, AWeek, testing::Values(1, 2, 3));

// --- Firebugs that change hands ---

class Transfers : public Rewards {
protected:
    int Shown() const { return std::stoi(Hands::Describe(*Hands::Find("CurrencyText")).Text); }
    // Seconds until its result.
    float Run(int amount, bool incoming, int each) {
        // The last argument is what a single flying firebug is worth, so 40 with 10 each makes
        // four of them.
        const auto transfer = std::make_shared<CurrencyTransferAnimationTask>(amount, Platform::Vector3(960, 300, 0), incoming, each);
        bool done = false;
        transfer->Execute([&] { done = true; });
        int frames = 0;
        for (; !done && frames < 900; ++frames) {
            Frames(1);
            // Noted in every frame while the counter is there, because it is gone by the time the
            // transfer can be judged.
            if (Hands::Find("CurrencyText")) lastShown = Shown();
        }
        EXPECT_TRUE(done);
        Frames(3);
        EXPECT_FALSE(Hands::Find("CurrencyText"));
        return static_cast<float>(frames) / 60;
    }
    int lastShown = 0;
};

TEST_F(Transfers, TheCounterCountsAlongAndEndsByItself) {
    Run(5, true, 1);
    EXPECT_EQ(lastShown, Firebugs()) << "what comes in is there before";
    Run(40, false, 10);
    // The wallet still holds the 40, as the transfer only shows them leaving and doesn't take
    // them.
    EXPECT_EQ(lastShown, Firebugs() - 40);
}

TEST_F(Transfers, TooFewForOneToFlyIsOverAtOnce) {
    EXPECT_LT(Run(0, true, 1), 1.5f);
    // Four don't make up one worth five, so nothing flies and the result must come within 90
    // frames.
    EXPECT_LT(Run(4, true, 5), 1.5f);
}
