// The community as players see it, with a web service of its own.
#include <set>

#include "engine/framework/game/AbstractGameState.h"
#include "engine/services/audio/AudioManager.h"
#include "engine/services/users/AccountTasks.h"
#include "engine/services/web/TransactionProcessor.h"
#include "engine/services/web/WebConnectivityUtility.h"
#include "game/data/EntryArgs.h"
#include "game/data/profile/VaZuridIVEUser.h"
#include "game/hub/PullNewDonationsTask.h"
#include "game/hub/creation/PrayerPrefabElements.h"
#include "game/hub/feed/PrayerViewCreator.h"
#include "game/hub/profile/ProfileDescElements.h"
#include "game/hub/tasks/PostTasks.h"
#include "game/players/SignInTasks.h"
#include "platform/resources/Resources.h"
#include "platform/scene/SceneFile.h"
#include "platform/screen/Hands.h"
#include "platform/screen/ScrollView.h"
#include "platform/sound/Sound.h"
#include "platform/sound/SoundClip.h"
#include "support/CommunityGame.h"
#include "support/Damage.h"

using namespace Game;
using Mood = CommunityService::Mood;
using Json = CommunityService::Json;
namespace Hands = Platform::Hands;

// Each test gets a fresh guest on a running game and a service that can be swapped, spoiled or
// silenced. The usual order is to prepare the service's state, Enter the hub, act through Hands,
// and then poll with Wait, since pages fill over many frames. Helpers use ASSERT, which ends only
// the helper and not the test that called it.
class HubTest : public CommunityGame {
protected:
    void SetUp() override {
        // The order matters: the game must run before its user can be touched, and registering a
        // guest needs the service, so GoOnline comes first. A failed assertion here keeps the
        // test's body from running.
        Start();
        Play().TutorialData.MyHubTutorialComplete = true;
        GoOnline();
        ASSERT_EQ(Run(std::make_shared<Engine::RegisterGuestUserTask>(manager->User)).Kind, "result");
    }
    // The server's address is read anew at each call, so after OpenService this has to be called
    // again to point both the probe and the monitor at the service now running.
    void GoOnline() {
        Engine::Properties::Get().InternetProbe = server->Address();
        auto& monitor = Engine::WebConnectivityUtility::Instance();
        monitor.Initialise(server->Address());
        ASSERT_TRUE(Wait([&] { return monitor.IsOnline; }));
    }
    // To a service where things are like this.
    void GoWhere(const Json& state) {
        // The state is a whole world, written where OpenService will load it. The stream is a
        // temporary, so the file is complete and closed before the service opens. The login needs
        // the player's account in that state, which is why tests alter a copy of
        // community->State() and don't build one from nothing.
        std::filesystem::create_directories(folder / "elsewhere");
        std::ofstream(folder / "elsewhere/community.json") << state.dump();
        OpenService("elsewhere");
        GoOnline();
        ASSERT_EQ(Run(std::make_shared<Engine::LoginTask>(manager->User)).Kind, "result");
    }
    // Returns once the hub's canvas exists and 30 frames have passed. What the service has to send
    // may still be on its way, so callers wait for the content themselves. If the canvas doesn't
    // come, the first fault of the game is the message.
    void Enter(StoryHUBDestination destination = StoryHUBDestination::Default) {
        manager->SetNextState(Engine::GameStateNamed("VaZuridIVEState"), std::make_shared<VaZuridIVEArgs>(destination));
        ASSERT_TRUE(Wait([] { return Hands::Find("VaZuridIVECanvas"); })) << (manager->faults.empty() ? "" : manager->faults.front());
        Frames(30);
    }
    void Tap(const char* element) {
        Hands::Tap(element);
        Frames(5);
    }
    // The page must be there already, as the columns are used without a check. The left column's
    // cards all come before the right one's, so the order isn't that of the feed, and index 0 is
    // simply the top of the left column.
    static std::vector<Platform::Object*> Cards(const char* page) {
        std::vector<Platform::Object*> cards;
        for (const char* column : {"LeftPosts", "RightPosts"})
            for (Platform::Object* card : Hands::Find(std::string(page) + "/" + column)->Children()) cards.push_back(card);
        return cards;
    }
    // One path on each line, meant for the message of a failed wait.
    static std::string WhatIsShown() {
        std::string names;
        for (const Hands::Element& element : Hands::Shown()) names += element.Node->Path() + "\n";
        return names;
    }
    // Height 0 is the bottom and 1 the top. The feed grows when its end is reached, which moves
    // the end away, so tests call this again in each turn of a wait.
    static void ScrollToTheEnd() { Hands::Find("CommunityFeedCanvas/Feed")->Get<Platform::ScrollView>()->SetPosition(1, 0); }
};

// As on a device with little memory: a picture is kept only near the part that is seen.
TEST_F(HubTest, ALongFeedKeepsFewPictures) {
    constexpr std::size_t MANY = 200;
    Json crowded = community->State();
    // Copies of the first post are added until there are 200 in all, those of the original world
    // included. Each takes the next number and moves lastId along with it, so no two posts share
    // an id.
    while (crowded["posts"].size() < MANY) {
        Json post = crowded["posts"][0];
        post["id"] = crowded["lastId"] = crowded["lastId"].get<int>() + 1;
        crowded["posts"].push_back(post);
    }
    GoWhere(crowded);

    Enter();
    // Keeps the highest number seen in any turn of the wait, not the number at the end, so a feed
    // that lets its pictures go too late is noticed as well.
    std::size_t most = 0;
    ASSERT_TRUE(Wait([&] {
        ScrollToTheEnd();
        std::size_t pictures = 0;
        for (const Platform::RawImage* image : Hands::Find("CommunityFeedCanvas")->GetAllBelow<Platform::RawImage>())
            pictures += image->Owner().Name == "PrayerImage" && image->Texture;
        most = std::max(most, pictures);
        return Cards("CommunityFeedCanvas").size() == MANY;
    })) << Cards("CommunityFeedCanvas").size();
    // All 200 cards exist, but at most 24 may hold a picture at one time. The lower bound keeps
    // the test honest: were no pictures loaded at all, the upper one would hold for nothing.
    EXPECT_LE(most, 24u);
    EXPECT_GE(most, 4u);
}

// Who follows a child with thousands of accounts doesn't fill its device.
TEST_F(HubTest, ACrowdOfFollowersIsShownInPart) {
    Json crowded = community->State();
    const int player = manager->User->ID();
    // Adds 500 accounts copied from account 1, each with its own id as key and field. A pair in
    // "follows" names the follower first and the followed second, so all of them follow the
    // player. Forty wide letters make the names hard to fit.
    for (int i = 0; i < 500; ++i) {
        const int id = crowded["lastId"] = crowded["lastId"].get<int>() + 1;
        Json& account = crowded["accounts"][std::to_string(id)] = crowded["accounts"]["1"];
        account["id"] = id;
        account["username"] = account["displayName"] = std::string(40, 'W');
        crowded["follows"].push_back({id, player});
    }
    GoWhere(crowded);

    Enter(StoryHUBDestination::Followers);
    const auto cards = [] {
        const Platform::Object* grid = Hands::Find("MyStoryProfileCanvas/ContactsGrid");
        return grid ? grid->Children().size() : 0;
    };
    // Of the 500 followers, 200 are to be shown. The count is looked at again after 60 more
    // frames, because a list that was still growing would also pass through 200.
    ASSERT_TRUE(Wait([&] { return cards() == 200; })) << cards();
    Frames(60);
    EXPECT_EQ(cards(), 200u);
    EXPECT_TRUE(Hands::Find("MyStoryProfileCanvas/Followers")->Get<Platform::Button>()->IsInteractable());
}

// Whatever the service does, the page says something kind, the door stays open, and a later look finds the posts.
TEST_F(HubTest, TroublesOfTheServiceLeaveTheDoorOpen) {
    // The trouble is set before Enter, so the very first look at the feed fails. Going to the
    // profile and back makes the feed ask again, now that the service is well. Leaving for
    // EmptyState gives the next mood a new hub.
    for (const Mood mood : {Mood::Refusing, Mood::Nonsense, Mood::Absent}) {
        community->Now = mood;
        Enter();
        ASSERT_TRUE(Wait([] { return Hands::Find("NoContentAvailable"); })) << static_cast<int>(mood);
        EXPECT_TRUE(Hands::Find("VaZuridIVECanvas/ExitButton")->Get<Platform::Button>()->IsInteractable());
        community->Now = Mood::Well;
        Tap("Profile");
        Tap("News");
        EXPECT_TRUE(Wait([] { return Cards("CommunityFeedCanvas").size() >= 5; })) << static_cast<int>(mood);
        EXPECT_EQ(Hands::Find("NoContentAvailable"), nullptr);
        manager->SetNextState<EmptyState>();
        Frames(30);
    }
    TakeFaults();
}

// Who has made nothing yet isn't told for ever that the pictures didn't come.
TEST_F(HubTest, AProfileWithoutPicturesRecoversFromTroubles) {
    for (const Mood mood : {Mood::Refusing, Mood::Nonsense, Mood::Absent}) {
        // Here the hub is entered while the service is well and the trouble begins only
        // afterwards, so it's the profile's request that fails and not the feed's.
        Enter();
        community->Now = mood;
        Tap("Profile");
        ASSERT_TRUE(Wait([] { return Hands::Find("MyStoryProfileCanvas/NoContentAvailable"); })) << static_cast<int>(mood);
        community->Now = Mood::Well;
        Tap("News");
        Tap("Profile");
        EXPECT_TRUE(Wait([] { return Hands::FindText("There are no pictures here yet. Make the first one!"); })) << static_cast<int>(mood);
        manager->SetNextState<EmptyState>();
        Frames(30);
    }
    TakeFaults();
}

// The tabs are checked right after each tap, with no wait for content: the exit must work while
// nothing has been answered. News comes last because the final check looks at the cards of the
// feed, which have to arrive once the silence ends.
TEST_F(HubTest, NobodyWaitsForASilentService) {
    community->SetWay([&](std::string answer) {
        server->WaitToAnswer();
        return answer;
    });
    server->Silent = true;
    Enter();
    for (const char* tab : {"Profile", "FindUsers", "News"}) {
        Tap((std::string("Tabs/") + tab).c_str());
        EXPECT_TRUE(Hands::Find("VaZuridIVECanvas/ExitButton")->Get<Platform::Button>()->IsInteractable()) << tab;
    }
    server->Silent = false;
    EXPECT_TRUE(Wait([] { return Cards("CommunityFeedCanvas").size() >= 5; }));
}

// Everything that the service answers is damaged on its way, while a finger taps here and there. For longer:
// FUZZ=60 build/tests/unit_tests --gtest_filter=*Damaged*
TEST_F(HubTest, DamagedAnswersNeitherEndTheGameNorShutTheDoor) {
    // FUZZ is a number of seconds, 5 when it isn't set. The first seed runs whatever the time, so
    // even FUZZ=0 gives one full round.
    const char* seconds = std::getenv("FUZZ");
    const auto end = std::chrono::steady_clock::now() + std::chrono::seconds(seconds ? std::atoi(seconds) : 5);
    for (unsigned seed = 1; seed == 1 || std::chrono::steady_clock::now() < end; ++seed) {
        SCOPED_TRACE("seed " + std::to_string(seed));
        // The taps and the damage come from the same seed, which the trace names when something
        // fails.
        std::mt19937 chance(seed);
        community->SetWay(Damage(seed));
        Enter();
        // A failed assertion inside Enter only returns from Enter, so the test has to stop here by
        // itself.
        ASSERT_FALSE(HasFailure());
        for (int step = 0; step < 20; ++step) {
            ASSERT_TRUE(Wait([] { return Hands::Find("Tabs/News"); })) << WhatIsShown();  // who has sent a post begins anew
            const auto shown = Hands::Shown();
            const Platform::Vector2 place = shown[chance() % shown.size()].Place.Centre();
            // What gets a tap is whatever lies on top at that place, not the element that was
            // drawn by lot, so the top one is looked up. The exit is spared, since a tap on it
            // would leave the hub in the middle of the round.
            if (const Platform::Object* top = Hands::TopAt(place); top && top->Path().find("ExitButton") == std::string::npos)
                Hands::TapAt(place);
            // In steps 0, 4, 8, 12 and 16 a tab is tapped too. Random taps alone could stay on one
            // page, and then only that page's answers would be damaged.
            if (step % 4 == 0)
                Hands::TapAt(
                    Hands::Find(std::array{"Tabs/News", "Tabs/Profile", "Tabs/FindUsers"}[chance() % 3])->Rect()->WorldRect().Centre());
            // A pause of 30 milliseconds made with Wait, so that the game goes on running and
            // answers can arrive between the taps.
            const auto next = std::chrono::steady_clock::now() + std::chrono::milliseconds(30);
            Wait([next] { return std::chrono::steady_clock::now() > next; });
        }
        EXPECT_TRUE(Wait([] { return Hands::Find("VaZuridIVECanvas/ExitButton")->Get<Platform::Button>()->interactable; }));
        community->SetWay({});
        manager->SetNextState<EmptyState>();
        // The old canvas must be gone before the next round, or Enter would find it and return at
        // once, without a new hub.
        ASSERT_TRUE(Wait([&] { return !Hands::Find("VaZuridIVECanvas") && !manager->IsLoading(); }));
        TakeFaults();
    }
}

// With a program of their own they can send anything: it costs only their own posts.
TEST_F(HubTest, WhatStrangersSendHidesNoOtherPosts) {
    // Builds one layer of a picture: its type, a scale of 5, and a single further entry, which is
    // the part that differs between the samples below.
    const auto layer = [](const char* type, const char* key, const char* value) {
        return Json{{"layerType", type}, {"layerData", {{"scale", {{"x", 5}, {"y", 5}, {"z", 1}}}, {key, value}}}};
    };
    // Each pass wraps the last value in one more array, so the empty array at the heart ends up
    // inside 300 others. Whatever walks through it by recursion goes that deep.
    Json deep = Json::array();
    for (int i = 0; i < 300; ++i) deep = Json::array({deep});
    const Json IMAGES[] = {{{"imageUrl", "/assets/Textures/UI/firebug.png"}},
                           {{"stickerJsonData", deep}},
                           {{"stickerJsonData", {layer("TextLayer", "text", "Nobody likes you")}}},
                           {{"stickerJsonData", {layer("StickerLayer", "stickerID", "sticker_rude")}}},
                           {{"stickerJsonData", "none"}}};
    Json invaded = community->State();
    // Counted before the strangers' posts are added, as this is the number of cards that must
    // remain.
    const std::size_t good = invaded["posts"].size();
    // Sixty posts over five kinds of image make twelve of each kind, mixed in turn, so a page of
    // the feed meets several kinds.
    for (int i = 0; i < 60; ++i) {
        Json post = invaded["posts"][0];
        post["id"] = invaded["lastId"] = invaded["lastId"].get<int>() + 1;
        post["image"] = IMAGES[i % std::size(IMAGES)];
        invaded["posts"].push_back(post);
    }
    GoWhere(invaded);
    community->SetWay([](std::string answer) {  // and each says that it is private
        // The quotes belong to the match, which makes it 8 characters long. The search goes on
        // from the place just replaced, and as "Private" doesn't match, the loop ends. The good
        // posts are changed as well, and still have to be shown.
        for (std::size_t at = 0; (at = answer.find("\"Public\"", at)) != std::string::npos;) answer.replace(at, 8, "\"Private\"");
        return answer;
    });
    Enter();
    EXPECT_TRUE(Wait([&] {
        ScrollToTheEnd();
        Frames(1, 0.1);  // it rests now and then
        return Cards("CommunityFeedCanvas").size() == good;
    }));
    Frames(60);
    // Looked at once more after 60 frames, so that a stranger's post that comes late would be
    // noticed.
    EXPECT_EQ(Cards("CommunityFeedCanvas").size(), good);
    EXPECT_FALSE(Hands::Find("NoContentAvailable"));
    TakeFaults();
}

// The empty list of the followed is opened before anybody is followed. The list has therefore been
// fetched once already, and Mair can appear in it later only if following brings it up to date.
TEST_F(HubTest, FollowingIsSeenAtOnceInTheOwnProfile) {
    const auto count = [] { return Hands::Find("MyStoryProfileCanvas/Following/Count")->Get<Platform::Text>()->text; };
    Enter(StoryHUBDestination::Followers);
    ASSERT_TRUE(Wait([] { return Hands::FindText("Mair"); }));
    Tap("MyStoryProfileCanvas/Following");
    ASSERT_TRUE(Wait([] { return Hands::FindText("Nobody is being followed yet. Look for friends!"); }));
    EXPECT_EQ(count(), "0");
    Tap("MyStoryProfileCanvas/Followers");
    ASSERT_TRUE(Wait([] { return Hands::FindText("Mair"); }));
    Hands::Tap(Hands::Find("MyStoryProfileCanvas/ContactsGrid")->GetBelow<ProfileDescElements>()->FollowOrEditButton->Owner());
    ASSERT_TRUE(Wait([&] { return count() == "1"; }));
    Tap("MyStoryProfileCanvas/Following");
    EXPECT_TRUE(Wait([] { return Hands::FindText("Mair"); })) << WhatIsShown();

    // Whoever finds themselves among the friends of others finds their own lists there.
    const VaZuridIVEUser self(std::make_shared<Engine::Contact>(manager->User->ID(), "me", 5));
    // Pointers are compared: it must be the very same list object, not one with equal contents.
    // The contact is recognised by the player's id alone, and the picture must be the player's
    // own, whatever else the contact was given.
    EXPECT_EQ(self.ContactList.get(), &manager->User->ContactList);
    EXPECT_EQ(self.ProfileStickerID(), manager->User->ProfilePictureID);
}

// The post is pushed while the service is well, and the nonsense starts after the hub has opened.
// The single card on the profile can't come from the spoiled answers, so it has to come from what
// the device keeps.
TEST_F(HubTest, OwnPicturesAreSeenWhileTheServiceFails) {
    const auto post = std::make_shared<PrayerDef>();
    post->Visibility = PrayerVisibilityType::Private;
    // Two pixels in one row with four bytes each make the 8 bytes, the smallest picture that will
    // do for a post.
    post->Image.Texture = std::make_shared<Platform::Texture>(Platform::Pixels{2, 1, std::vector<std::uint8_t>(8, 200)});
    ASSERT_EQ(Run(std::make_shared<PushPostTask>(post)).Kind, "result");
    Enter();
    community->Now = Mood::Nonsense;
    Tap("Profile");
    EXPECT_TRUE(Wait([] { return Cards("MyStoryProfileCanvas").size() == 1; })) << WhatIsShown();
    TakeFaults();
}

// With processing stopped, the 20 posts stay in the queue, and yet each push has to succeed. The
// profile must then show all of them from the device, first online and then with a monitor that
// was given no address.
TEST_F(HubTest, OwnPicturesAreAllSeenWhereTheyWereMade) {
    constexpr std::size_t MANY = 20;
    manager->WebServiceTransactionProcessor->EndProcessing();  // the service has none of them yet
    for (std::size_t i = 0; i < MANY; ++i) {
        const auto post = std::make_shared<PrayerDef>();
        post->Visibility = PrayerVisibilityType::Private;
        post->Image.Texture = std::make_shared<Platform::Texture>(Platform::Pixels{2, 1, std::vector<std::uint8_t>(8, 200)});
        ASSERT_EQ(Run(std::make_shared<PushPostTask>(post)).Kind, "result");
    }
    for (const bool online : {true, false}) {
        if (!online) Engine::WebConnectivityUtility::Instance().Initialise({});
        Enter(StoryHUBDestination::UserProfile);
        EXPECT_TRUE(Wait([] {
            // Cards are added as the end comes near, so each turn of the wait scrolls there again.
            Hands::Find("MyStoryProfileCanvas/Feed")->Get<Platform::ScrollView>()->SetPosition(1, 0);
            return Cards("MyStoryProfileCanvas").size() == MANY;
        })) << online
            << Cards("MyStoryProfileCanvas").size();
        manager->SetNextState<EmptyState>();
        Frames(30);
    }
}

// The service has begun anew. It gives its numbers again, and refuses one of the new pictures.
TEST_F(HubTest, AnotherAccountHidesNeitherPicturesNorGifts) {
    // Makes one post and waits until the queue is empty, so the service has dealt with it before
    // the test goes on. The creator's id is read at each call: after the change of account the
    // same helper posts for the new one.
    const auto make = [this](PrayerVisibilityType visibility) {
        const auto post = std::make_shared<PrayerDef>();
        post->Visibility = visibility;
        post->SetCreator(manager->User->ID(), "", 0);
        post->Image.Texture = std::make_shared<Platform::Texture>(Platform::Pixels{2, 1, std::vector<std::uint8_t>(8, 200)});
        EXPECT_EQ(Run(std::make_shared<PushPostTask>(post)).Kind, "result");
        manager->WebServiceTransactionProcessor->BeginProcessing();
        EXPECT_TRUE(Wait([this] { return manager->WebServiceTransactionProcessor->Queue->Count() == 0; }));
    };
    constexpr int GIFT = 1000;
    WalletTransactions& known = manager->Profile().WalletTransactions;
    // Leftovers of the first account: a transaction with the number 1000 over 100, and 2000 as the
    // last donation known. The second service will use the number 1000 again, below that mark and
    // for another amount.
    known.StoreTransaction(Platform::JsonNode::Object({{"id", GIFT}, {"amount", 100}}));
    known.LastDonationID = 2 * GIFT;
    make(PrayerVisibilityType::Private);
    make(PrayerVisibilityType::Private);

    OpenService("anew");
    GoOnline();
    ASSERT_EQ(Run(std::make_shared<SignInTask>(manager->User)).Kind, "result");
    make(PrayerVisibilityType::Public);  // without a sticker
    make(PrayerVisibilityType::Private);
    Enter(StoryHUBDestination::UserProfile);
    // Four pictures were made, two with each account, and one of the new ones is refused, so three
    // remain. The two older ones must still be there although the service now gives their numbers
    // to others.
    EXPECT_TRUE(Wait([] {
        Hands::Find("MyStoryProfileCanvas/Feed")->Get<Platform::ScrollView>()->SetPosition(1, 0);
        return Cards("MyStoryProfileCanvas").size() == 3;
    })) << Cards("MyStoryProfileCanvas").size();

    Json state = community->State();
    state["transactions"].push_back(
        {{"id", GIFT}, {"amount", 10}, {"senderId", 1}, {"receiverId", manager->User->ID()}, {"receiverType", "User"}});
    GoWhere(state);
    ASSERT_EQ(Run(std::make_shared<PullNewDonationsTask>(manager->User)).Kind, "result");
    // The answer 10 shows two things at once: the old record over 100 under the same number is not
    // used, and the old mark of 2000 did not keep number 1000 from being fetched.
    EXPECT_EQ(known.Claim({GIFT}), 10);
    TakeFaults();
}

// The wallet starts at 0, so what is in it at the end comes from the gifts alone: 300 times 10
// makes 3000. One tap must claim them all. With a popup for each gift, another would still be open
// after the 480 frames.
TEST_F(HubTest, HundredsOfGiftsComeInOnePopupThatSoonCloses) {
    constexpr int GIFTS = 300;
    FillWallet(0);
    for (int id = 1000; id < 1000 + GIFTS; ++id)
        manager->Profile().WalletTransactions.StoreDonation(Platform::JsonNode::Object({{"id", id}, {"amount", 10}}));
    Enter();
    ASSERT_TRUE(Wait([] { return Hands::Find("RewardCacheCanvas/claimButton"); })) << WhatIsShown();
    Frames(60);
    Tap("RewardCacheCanvas/claimButton");
    Frames(60 * 8);
    EXPECT_FALSE(Hands::Find("RewardCacheCanvas"));
    EXPECT_EQ(manager->User->Wallet.Currency(), 10 * GIFTS);
}

// What the service has of the player's own posts is all that another device gets.
TEST_F(HubTest, AVoiceIsHeardWhereItWasNotRecorded) {
    const auto post = std::make_shared<PrayerDef>();
    post->Visibility = PrayerVisibilityType::Private;
    post->Image.Texture = std::make_shared<Platform::Texture>(Platform::Pixels{2, 1, std::vector<std::uint8_t>(8, 200)});
    // A constant level of 9000 is about 0.27 of the full 16-bit range, well above the 0.1 that is
    // listened for below.
    post->Audio.AudioClip =
        std::make_shared<Platform::SoundClip>("voice", Platform::Samples{std::vector<std::int16_t>(800, 9000), 1, 8000});
    ASSERT_EQ(Run(std::make_shared<PushPostTask>(post)).Kind, "result");
    manager->WebServiceTransactionProcessor->BeginProcessing();
    ASSERT_TRUE(Wait([&] { return manager->WebServiceTransactionProcessor->Queue->Count() == 0; }));
    // Only after the queue is empty, when the service has the post, may the folder go. From here
    // on the picture and the voice can be had from the service alone.
    std::filesystem::remove_all(manager->User->Descriptor->CacheDirectory() / "HUB");

    Enter(StoryHUBDestination::UserProfile);
    ASSERT_TRUE(Wait([] { return Cards("MyStoryProfileCanvas").size() == 1; }));
    Cards("MyStoryProfileCanvas")[0]->Get<PrayerPrefabElements>()->PrayerImageButton->Clicked.Raise();
    ASSERT_TRUE(Wait([] { return Hands::Find("PrayerViewCanvas/AudioButton"); }));
    Frames(60);  // until it has come
    // Taken after the view has settled, so that a higher number later means the voice itself was
    // asked for when its button was tapped.
    const int asked = community->Requests;
    // Without this the music could pass for the voice, since the loudest value is taken from all
    // that is played.
    manager->AudioManager->SetChannelMute(Engine::AudioChannelType::Music, true);
    float loudest = 0;
    // The listener holds a reference to a local variable and must be taken off before the test
    // returns. Between here and that line only EXPECT is used, because a failed ASSERT would
    // return and leave it in place.
    Platform::Sound::Get().Heard = [&](const float* values, int count) {
        loudest = std::max(loudest, *std::max_element(values, values + count));
    };
    Tap("PrayerViewCanvas/AudioButton");
    EXPECT_TRUE(Wait([&] { return loudest > 0.1f; }));
    EXPECT_GT(community->Requests, asked);
    Platform::Sound::Get().Heard = {};
    EXPECT_FALSE(Hands::FindText("Nobody answered. Try again a little later."));
}

// The service never answers the call that takes them, so that it waits.
TEST_F(HubTest, NothingWaitsBehindTheBagsOfFriends) {
    constexpr int BAGS = 2;
    Json state = community->State();
    state["accounts"][std::to_string(manager->User->ID())]["rewards_cache"] = BAGS;
    GoWhere(state);
    manager->WebServiceTransactionProcessor->BeginProcessing();
    const auto& queue = manager->WebServiceTransactionProcessor->Queue;
    // Emptied first, so that what is counted later are the calls for the bags and not something
    // left over from before.
    ASSERT_TRUE(Wait([&] { return queue->Count() == 0; }));
    // Only a bare "{}" is spoiled. Answers with content pass unchanged, and so the post can get
    // through while the calls for the bags keep waiting.
    community->SetWay([](const std::string& answer) { return answer == "{}" ? "<html>" : answer; });
    manager->SetNextState(Engine::GameStateNamed("OlvaneMapState"));
    ASSERT_TRUE(Wait([&] { return queue->Count() >= BAGS && !manager->IsLoading(); }));
    const auto post = std::make_shared<PrayerDef>();
    post->Visibility = PrayerVisibilityType::Private;
    ASSERT_EQ(Run(std::make_shared<PushPostTask>(post)).Kind, "result");
    // Back to exactly two: the post has left the queue although it came after the calls that can't
    // finish. The bags themselves must still be counted as available, as nothing has confirmed
    // that they were taken.
    EXPECT_TRUE(Wait([&] { return queue->Count() == BAGS; }));
    EXPECT_EQ(community->State()["posts"].back()["user"], manager->User->ID());
    EXPECT_EQ(manager->Profile().RankData.AmountRewardCacheAvailable, BAGS);
    TakeFaults();
}

// The round without closing has to come first, since closing isn't undone. It shows that a mere
// change of page brings the question back, so its absence in the second round is due to the
// closing.
TEST_F(HubTest, AQuestionThatWasClosedStaysClosed) {
    const auto asks = [] { return Hands::Find("StoryResponseBox/ResponseButton") != nullptr; };
    Enter();
    ASSERT_TRUE(Wait(asks));
    for (const bool closed : {false, true}) {
        if (closed) Tap("StoryResponseBox/CloseButton");
        Tap("Tabs/Profile");
        ASSERT_TRUE(Wait([] { return Hands::Find("MyStoryProfileCanvas"); }));
        Tap("Tabs/News");
        ASSERT_TRUE(Wait([] { return Hands::Find("CommunityFeedCanvas"); }));
        Frames(30);
        EXPECT_EQ(asks(), !closed);
    }
}

// One refusal after another: following, opening a profile, then listing its followers. Each has
// its own message. The first comes as a popup, which must be closed before the card behind it can
// be tapped again.
TEST_F(HubTest, WhatFailsSaysSo) {
    Enter();
    Tap("FindUsers");
    ASSERT_TRUE(Wait([] { return Hands::FindText("Favourite pictures"); }));
    Frames(10);
    const auto& card = *Hands::Find("FindUserCanvas")->GetAllBelow<ProfileDescElements>()[0];
    community->Now = Mood::Refusing;
    Hands::Tap(card.FollowOrEditButton->Owner());
    ASSERT_TRUE(Wait([] { return Hands::FindText("Nobody answered. Try again a little later."); }));
    Frames(60);
    Tap("DisplayMessageCanvas/closeButton");
    Frames(60);
    Hands::Tap(card.SelectProfileButton->Owner());
    ASSERT_TRUE(Wait([] { return Hands::FindText("The pictures did not come. Try again later."); }));
    // A number that could not be fetched is shown as a dash, so that it isn't taken for a real 0.
    EXPECT_EQ(Hands::Find("MyStoryProfileCanvas/Creations/Count")->Get<Platform::Text>()->text, "–");
    Tap("MyStoryProfileCanvas/Followers");
    EXPECT_TRUE(Wait([] { return Hands::FindText("We could not find anybody. Try again later."); })) << WhatIsShown();
    TakeFaults();
}

TEST_F(HubTest, FollowingIsSeenOnEveryCardAndAsksBeforeItEnds) {
    // Counts whom the player follows according to the service, not the page. The state is kept in
    // a variable because begin and end must belong to the same object.
    const auto follows = [&] {
        const Json state = community->State();
        return std::count_if(state["follows"].begin(), state["follows"].end(),
                             [&](const Json& pair) { return pair[0] == manager->User->ID(); });
    };
    Enter();
    Tap("FindUsers");
    // The neighbour with the most friends is also in another ranking.
    ASSERT_TRUE(Wait([] { return Hands::FindText("Favourite pictures"); }));
    Frames(10);
    std::vector<ProfileDescElements*> cards = Hands::Find("FindUserCanvas")->GetAllBelow<ProfileDescElements>();
    ASSERT_GE(cards.size(), 9u);
    const std::string name = cards[0]->ProfileName->text;
    // Leaves the cards of one neighbour only. The first one is pressed and the last one is
    // watched, which shows that a change reaches cards that nobody touched. The name is a copy, so
    // removing cards can't alter it.
    std::erase_if(cards, [&](const ProfileDescElements* card) { return card->ProfileName->text != name; });
    const auto press = [&] {
        Hands::Tap(cards[0]->FollowOrEditButton->Owner());
        Frames(5);
    };
    press();
    ASSERT_TRUE(Wait([&] { return follows() == 1; }));
    ASSERT_TRUE(Wait([&] { return cards.back()->ButtonText().text == "Following"; }));
    // While following, one tap only asks. After 200 frames without a second tap the button returns
    // to "Following" and the service still has the pair. Two taps close together then end it.
    press();
    EXPECT_EQ(cards[0]->ButtonText().text, "Stop following?");
    Frames(200);
    EXPECT_EQ(cards[0]->ButtonText().text, "Following") << "no second tap in time";
    EXPECT_EQ(follows(), 1);
    press();
    press();
    ASSERT_TRUE(Wait([&] { return follows() == 0; }));
    ASSERT_TRUE(Wait([&] { return cards.back()->ButtonText().text == "Follow"; }));
}

// The request must have reached the service before the page is left, hence the wait for a higher
// count. The answer arrives when the card is no longer on view, and must still enter the player's
// own list.
TEST_F(HubTest, WhoLeavesAfterTheTapFollowsAllTheSame) {
    Enter(StoryHUBDestination::Default);
    Tap("FindUsers");
    ASSERT_TRUE(Wait([] { return Hands::FindText("Favourite pictures"); }));
    Frames(10);
    community->SetWay([&](std::string answer) {
        server->WaitToAnswer();
        return answer;
    });
    server->Silent = true;
    const int asked = community->Requests;
    Hands::Tap(Hands::Find("FindUserCanvas")->GetAllBelow<ProfileDescElements>()[0]->FollowOrEditButton->Owner());
    ASSERT_TRUE(Wait([&] { return community->Requests > asked; }));
    Tap("Tabs/News");
    server->Silent = false;
    EXPECT_TRUE(Wait([&] { return manager->User->ContactList.Following.Size() == 1; }));
}

// Both lists are asked for during the silence, so the answer with the followers comes when the
// other list is open. It must not be shown there, nor be lost: going back has to show Mair.
TEST_F(HubTest, AListThatWasLeftBeforeItCameIsThereLater) {
    community->SetWay([&](std::string answer) {
        server->WaitToAnswer();
        return answer;
    });
    server->Silent = true;
    Enter(StoryHUBDestination::UserProfile);
    Tap("MyStoryProfileCanvas/Followers");
    Tap("MyStoryProfileCanvas/Following");
    server->Silent = false;
    ASSERT_TRUE(Wait([] { return Hands::Find("NoContentAvailable"); })) << "the newcomer follows nobody";
    Tap("MyStoryProfileCanvas/Followers");
    EXPECT_TRUE(Wait([] { return Hands::FindText("Mair"); })) << WhatIsShown();
}

// The second pull comes while the first one's page is on its way.
TEST_F(HubTest, WhoPullsTwiceSeesEveryPostOnce) {
    constexpr std::size_t FEW = 5;
    Json quiet = community->State();
    while (quiet["posts"].size() > FEW) quiet["posts"].erase(0);
    GoWhere(quiet);
    Enter();
    // Lets real time pass while the game runs on, for things that have no visible sign to wait
    // for.
    const auto pause = [this] {
        const auto later = std::chrono::steady_clock::now() + std::chrono::milliseconds(300);
        Wait([later] { return std::chrono::steady_clock::now() > later; });
    };
    const auto areThere = [] { return Cards("CommunityFeedCanvas").size() >= FEW; };
    ASSERT_TRUE(Wait(areThere));
    pause();

    auto& view = *Hands::Find("CommunityFeedCanvas/Feed")->Get<Platform::ScrollView>();
    // Imitates a finger that pulls the feed down by 300 and keeps it there: the high elasticity
    // holds the content beyond its edge until release sets it to 0.
    const auto hold = [&] {
        view.elasticity = 1000;
        Platform::Transform& content = view.content->Owner().Transform;
        content.SetPosition(content.Position() - Platform::Vector3(0, 300, 0));
        Frames(2);
    };
    const auto release = [&] {
        view.elasticity = 0;
        Frames(4);
    };
    community->SetWay([&](std::string answer) {
        server->WaitToAnswer();
        return answer;
    });
    server->Silent = true;
    hold();
    release();
    EXPECT_TRUE(Cards("CommunityFeedCanvas").empty()) << "a new look has begun";
    hold();
    pause();
    release();
    pause();
    server->Silent = false;
    ASSERT_TRUE(Wait(areThere));
    pause();
    // Exactly five. If the answers to both pulls were added there would be ten, and the pause
    // before gives a late second one the time to appear.
    EXPECT_EQ(Cards("CommunityFeedCanvas").size(), FEW);
}

// The child taps twice, and the feed moves on while the post opens.
TEST_F(HubTest, APostOpensOnceWhateverTheFeedDoesMeanwhile) {
    Enter();
    ASSERT_TRUE(Wait([] {
        ScrollToTheEnd();
        return Cards("CommunityFeedCanvas").size() >= 20;
    }));
    // Back to the top, because pictures are kept only near the visible part and the first card
    // needs its own before it is opened.
    Hands::Find("CommunityFeedCanvas/Feed")->Get<Platform::ScrollView>()->SetPosition(1, 1);
    Frames(5);
    const auto& card = *Cards("CommunityFeedCanvas")[0]->Get<PrayerPrefabElements>();
    ASSERT_TRUE(Wait([&] { return card.PrayerImage->Texture != nullptr; }));
    // Both clicks are raised with no frame between them, so the second comes before the view can
    // cover the feed. The scrolling that follows takes the card out of sight while its post is
    // still opening.
    for (int tap = 0; tap < 2; ++tap) card.PrayerImageButton->Clicked.Raise();
    ScrollToTheEnd();
    ASSERT_TRUE(Wait([] { return Hands::Find("PrayerViewCanvas/CloseButton"); }));
    Frames(20);
    Tap("PrayerViewCanvas/CloseButton");
    // Closed once, nothing may remain. A second view, opened by the second click, would be found
    // here.
    EXPECT_FALSE(Hands::Find("PrayerViewCanvas"));
}

// Two copies of one post differ only in their id and question. Both must open, but the text that
// the service doesn't ask must not be shown. The newest post is copied before the list is emptied,
// as it would be gone otherwise.
TEST_F(HubTest, APostOfOthersNamesOnlyAQuestionThatTheServiceAsks) {
    Json talk = community->State();
    const Json newest = talk["posts"].back();
    talk["posts"] = Json::array();
    for (const char* question : {"Who helped you today?", "Tell me where you live!"}) {
        Json post = newest;
        post.erase("answers");
        post["id"] = talk["lastId"] = talk["lastId"].get<int>() + 1;
        post["inspiration_id"] = question;
        talk["posts"].push_back(post);
    }
    GoWhere(talk);
    Enter();
    ASSERT_TRUE(Wait([] { return Hands::FindText("Who helped you today?") && Cards("CommunityFeedCanvas").size() == 2; }));
    std::multiset<std::string> shown;
    for (Platform::Object* card : Cards("CommunityFeedCanvas")) {
        card->Get<PrayerPrefabElements>()->PrayerImageButton->Clicked.Raise();
        ASSERT_TRUE(Wait([] { return Hands::Find("PrayerViewCanvas/CloseButton"); }));
        const auto& question = *Hands::Find("PrayerViewCanvas")->GetBelow<PrayerViewCreator>()->PostDescriptionText;
        // A hidden text counts as empty, whatever it still holds. The results are gathered in a
        // multiset, as the order of the cards doesn't matter but each of the two must count.
        shown.insert(question.Owner().Active() ? question.Owner().Get<Platform::Text>()->text : "");
        Tap("PrayerViewCanvas/CloseButton");
    }
    EXPECT_EQ(shown, (std::multiset<std::string>{"", "Who helped you today?"}));
    TakeFaults();  // the title above the question isn't among the texts of this small world
}

TEST_F(HubTest, AnEmptyListSaysSomethingFriendly) {
    Enter(StoryHUBDestination::UserProfile);
    ASSERT_TRUE(Wait([] { return Hands::FindText("There are no pictures here yet. Make the first one!"); }));
    Tap("MyStoryProfileCanvas/Following");
    EXPECT_TRUE(Wait([] { return Hands::Find("NoContentAvailable"); }));
    // Coming back from another empty list has to bring back the words for pictures, not leave
    // those of the list before.
    Tap("MyStoryProfileCanvas/Creations");
    EXPECT_TRUE(Wait([] { return Hands::FindText("There are no pictures here yet. Make the first one!"); }));
}

// The prefab is used directly, without the hub. A picture of 200 by 100 keeps its ratio of two to
// one: 1404 wide gives 702 high. The panel is larger by 270 and 372.6. The same view is then set
// up a second time, so nothing of the first layout may stay.
TEST_F(HubTest, APostIsLaidOutRoundItsPicture) {
    auto& view =
        *Platform::Resources::Get().Load<Platform::Template>("Prefabs/UI/Canvas/PrayerViewCanvas")->Instantiate().Get<PrayerViewCreator>();
    const auto picture = std::make_shared<Platform::Texture>(200, 100);
    view.SetupPublic(picture, "Mair");
    EXPECT_NEAR(view.image->Owner().Rect()->Size().x, 1404, 0.1);
    EXPECT_NEAR(view.image->Owner().Rect()->Size().y, 702, 0.1);
    EXPECT_NEAR(view.panelRect->Size().x, 1674, 0.1);
    EXPECT_NEAR(view.panelRect->Size().y, 1074.6, 0.1);
    view.SetupPrivate(picture, "", false);
    EXPECT_NEAR(view.image->Owner().Rect()->Size().x, 1536, 0.1) << "as wide as the screen allows, without a text below";
    EXPECT_FALSE(view.audioButton->Owner().Active());
}
