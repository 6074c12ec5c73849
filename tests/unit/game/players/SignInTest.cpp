// From the choice of a player to the player who plays, with and without the web service.
#include "engine/services/analytics/AnalyticEvents.h"
#include "engine/services/analytics/AnalyticsClient.h"
#include "engine/services/users/AccountTasks.h"
#include "engine/services/web/ProfileSaveService.h"
#include "engine/services/web/TransactionProcessor.h"
#include "engine/services/web/WebConnectivityUtility.h"
#include "game/data/definitions/GameDefinitions.h"
#include "game/manager/GameConfig.h"
#include "game/players/AuthorizationState.h"
#include "game/players/SessionKeeper.h"
#include "game/players/SignInTasks.h"
#include "game/players/choice/UserSelectController.h"
#include "platform/core/Clock.h"
#include "platform/scene/Loop.h"
#include "platform/screen/Hands.h"
#include "support/CommunityGame.h"

using namespace Game;
using Engine::UserState;
using Mood = CommunityService::Mood;
namespace Hands = Platform::Hands;

// Takes players from their creation through sign-in to play, against a community service whose
// mood the tests set: well, absent, slow or refusing. NewPlayer makes a player on this device,
// LoadUserTask lets him play, and the sign-in may be answered only frames later, so tests wait for
// LoginAmount or another sign of it. FromFile reads a player again as after a restart, which shows
// only what was saved before. The user list, the web session and the service's accounts are shared
// state that many tests compare before and after. Other tests go through the cards of
// AuthorizationState and tap them.
class SignIn : public CommunityGame {
protected:
    void SetUp() override {
        // The keeper is in place before the game starts.
        manager->Owner().Add<SessionKeeper>();
        Start();
        // The service may hold accounts from the beginning, so tests compare with this number and
        // not with zero.
        accountsBefore = community->State()["accounts"].size();
    }

    UserPointer NewPlayer(const std::string& avatar = "Avatar_Male") {
        AvatarSelection selection;
        selection.CharacterID = avatar;
        selection.Body = {"Body_Olive", {}};
        selection.Clothes = {"B", {0.1f, 0.2f, 0.3f, 1}};
        selection.Head = {"Head_Olive", {}};
        selection.Hair = {"HairB", {}};
        UserPointer made;
        // The task has to call back before Execute returns, because the player is handed out in
        // the next line without any waiting.
        std::make_shared<CreateUserTask>(selection)->Execute([&](const UserPointer& user) { made = user; });
        return made;
    }
    // The new object shares the descriptor with the old one, so number, state and password are
    // common to both. Wallet, clothes and the rest come from the file, as they were last saved.
    UserPointer FromFile(const UserPointer& user) {
        const auto loaded = manager->CreateUser(user->Descriptor);
        loaded->Load();
        return loaded;
    }
    UserPointer Registered() {
        const UserPointer user = NewPlayer();
        Run(std::make_shared<LoadUserTask>(user));
        // The guest's sign-in is finished first, so that the registration below does not overlap
        // with it. Another test covers that overlap.
        EXPECT_TRUE(Wait([&] { return user->LoginAmount == 1; }));
        Run(std::make_shared<Engine::RegisterUserTask>("miriam", "sesame", user, ""));
        EXPECT_TRUE(user->IsRegisteredUser());
        manager->Save();
        return user;
    }
    // Takes all faults reported so far and expects each of them to contain the given words. A
    // fault of another kind still fails the test.
    void Forget(const std::string& part) {
        for (const std::string& line : TakeFaults()) EXPECT_NE(line.find(part), line.npos) << line;
    }

    std::size_t accountsBefore = 0;
};

TEST_F(SignIn, NewPlayersAreKeptWithTheirAvatars) {
    const UserPointer boy = NewPlayer(), girl = NewPlayer("Avatar_Female");
    EXPECT_EQ(boy->ID(), -1);
    // Players who have no account yet are numbered downwards from -1.
    EXPECT_EQ(girl->ID(), -2);
    EXPECT_EQ(boy->Gender() + girl->Gender(), "mf");
    const UserPointer loaded = FromFile(girl);
    EXPECT_EQ(loaded->Clothes.BaseAvatar, "Avatar_Female");
    EXPECT_EQ((*loaded->Clothes.Clothes.Find("clothes"))->ClothingItemID, "B");
    EXPECT_EQ(manager->UserList->KnownUsers.size(), 2u);
}

TEST_F(SignIn, ANewPlayerPlaysAtOnceAndIsTheServicesGuestSoon) {
    const UserPointer user = NewPlayer();
    community->Now = Mood::Absent;
    // A new player gets a result even though nobody answers, since the game does not wait for the
    // service here.
    EXPECT_EQ(Run(std::make_shared<LoadUserTask>(user)).Kind, "result");
    EXPECT_TRUE(user->Inventory.GetItemByID("jesus_and_the_fishermen_vuv"));
    EXPECT_TRUE(Wait([&] { return community->Requests > 0; }));
    Frames(20);
    EXPECT_TRUE(user->IsOfflineUser());
    Forget("No answer");

    community->Now = Mood::Well;
    const UserPointer again = FromFile(user);
    Run(std::make_shared<LoadUserTask>(again));
    // The unanswered try has not been counted, so the first answered sign-in makes this 1 and not
    // 2.
    EXPECT_TRUE(Wait([&] { return again->LoginAmount == 1; }));
    EXPECT_TRUE(again->IsGuestUser());
    EXPECT_EQ(manager->Profile().NotificationData.GetNotificationsOfType(NotificationType::Register).size(), 1u);
    EXPECT_TRUE(Wait([&] { return community->State().dump().find("HairB") != std::string::npos; })) << "others see the outfit";
}

TEST_F(SignIn, ANewPlayersFirstSessionIsReportedTooAndOnlyOnce) {
    struct Listener : Engine::IAnalyticsService {
        Engine::TaskPointer InitializeAsync() override { return nullptr; }
        void SetSuperProperty(const Engine::AnalyticsParameters&) override {}
        void LogEvent(const std::string& event, const Engine::AnalyticsParameters&) override {
            // The comparison adds 1 for the one event that counts and 0 for the others.
            sessions += event == Engine::AnalyticEvents::CHOOSE_LANGUAGE;
        }
        int sessions = 0;
    };
    const auto listener = std::make_shared<Listener>();
    auto& services = Engine::AnalyticsClient::Instance().Services;
    services.push_back(listener);
    const UserPointer user = NewPlayer();
    Run(std::make_shared<LoadUserTask>(user));
    EXPECT_TRUE(Wait([&] { return user->LoginAmount == 1; }));
    EXPECT_EQ(listener->sessions, 1);
    // Whoever had an account is reported when the game is opened, also if the service has forgotten it.
    user->Descriptor->SetPassword("");
    manager->Save();
    // With the session closed, the next load has to sign in anew instead of going on with the open
    // one.
    Engine::WebSession::Get().Close();
    Run(std::make_shared<LoadUserTask>(FromFile(user)));
    EXPECT_TRUE(Wait([&] { return manager->User->LoginAmount == 2; }));
    EXPECT_EQ(listener->sessions, 1);
    // The list of services outlives the test, so the listener is taken off again. It was added
    // last, which is why pop_back finds it.
    services.pop_back();
    Forget("somebody else plays");  // the first sign-in may have been under way still
}

// The guest's answer comes while the service is still busy with the registration.
TEST_F(SignIn, WhoRegistersBeforeTheGuestsAccountHasComeIsRegistered) {
    const auto& paths = Engine::Properties::Get().Endpoints;
    // The test raises this number while the server's threads read it, so it has to be atomic.
    std::atomic<int> answers = 0;
    server->Routes().set_pre_routing_handler([&](const httplib::Request& request, httplib::Response&) {
        // The guest's request is held until answers reaches 1 and the registration until it
        // reaches 2. Other paths get 0 and pass at once.
        const int turn = request.path == paths.Guest ? 1 : request.path == paths.UserRegistration ? 2 : 0;
        while (answers < turn) std::this_thread::sleep_for(std::chrono::milliseconds(1));
        // Unhandled sends the request on to the service's usual routes, so it is only delayed.
        return httplib::Server::HandlerResponse::Unhandled;
    });
    const UserPointer user = NewPlayer();
    Run(std::make_shared<LoadUserTask>(user));
    bool registered = false;
    std::make_shared<Engine::RegisterUserTask>("miriam", "sesame", user, "")->Execute([&] { registered = true; });
    answers = 1;
    EXPECT_TRUE(Wait([&] { return user->IsGuestUser(); }));
    // Gives the game a hundred short frames to act on the guest's answer while the registration is
    // still held back.
    Frames(100, 0.001);
    answers = 2;
    EXPECT_TRUE(Wait([&] { return registered; }));
    // The session has to belong to the registered player and not to the guest whose answer came
    // first.
    EXPECT_TRUE(Engine::WebSession::Get().IsOpenFor(*user->Descriptor));
    EXPECT_TRUE(Wait([&] { return user->LoginAmount == 1 && manager->WebServiceTransactionProcessor->IsProcessing; }));

    manager->Save();
    bool uploaded = false;
    manager->ProfileSaveService->WhenDone([&] { uploaded = true; });
    EXPECT_TRUE(Wait([&] { return uploaded; }));
    // Accounts are stored under the number as text. The player's present number has to lead to the
    // account with both the name and the uploaded profile.
    const auto account = community->State()["accounts"][std::to_string(user->ID())];
    EXPECT_EQ(account["username"], "miriam");
    EXPECT_TRUE(account["profile"].is_object()) << "it went to the guest's account";
}

TEST_F(SignIn, AnUnansweredSignInIsRepeated) {
    const auto save = [&] {
        // The missing answer may have marked the game as offline. Setting this back makes sure
        // that only the pause can hold the next try back.
        Engine::WebConnectivityUtility::Instance().IsOnline = true;
        manager->Save();
        // Two saves right after each other must still lead to one sign-in, which the number of
        // accounts shows at the end.
        manager->Save();
    };
    const UserPointer user = NewPlayer();
    community->Now = Mood::Absent;
    Run(std::make_shared<LoadUserTask>(user));
    EXPECT_TRUE(Wait([&] { return community->Requests == 1; }));
    save();
    Frames(20);
    EXPECT_EQ(community->Requests, 1) << "a moment later there is no better answer";
    // One frame as long as the whole pause, after which the next save may try again.
    Frames(1, Engine::WebSession::PAUSE);
    community->Now = Mood::Well;
    save();
    EXPECT_TRUE(Wait([&] { return user->LoginAmount == 1; }));
    EXPECT_TRUE(user->IsGuestUser());
    EXPECT_EQ(community->State()["accounts"].size(), accountsBefore + 1) << "once";
    Forget("No answer");
}

TEST_F(SignIn, NothingKeepsARegisteredPlayerFromPlaying) {
    const UserPointer user = Registered();
    // Each call plays a fresh object from the file under the given mood. "result" comes when the
    // service confirms the player, "abort" when he plays on with what is on this device.
    const auto outcome = [&](Mood mood) {
        community->Now = mood;
        return Run(std::make_shared<LoadUserTask>(FromFile(user))).Kind;
    };
    EXPECT_EQ(outcome(Mood::Well), "result");
    EXPECT_EQ(outcome(Mood::Absent), "abort");
    EXPECT_EQ(outcome(Mood::Refusing), "abort");
    const double start = Platform::Time::Real();
    EXPECT_EQ(outcome(Mood::Slow), "abort");
    // A slow service may hold the player up for PATIENCE at most, with a tenth of a second to
    // spare for the test itself.
    EXPECT_LT(Platform::Time::Real() - start, LoadUserTask::PATIENCE + 0.1);
    std::string& version = Engine::Properties::Get().Version;
    const std::string newest = std::exchange(version, "0.1");
    EXPECT_EQ(outcome(Mood::Well), "abort") << "an old game plays on";
    // The properties are shared, so the version has to be put back. Otherwise the next case would
    // abort because of the version and not the password.
    version = newest;
    // The descriptor is shared, so the player whom outcome() reads from the file has this password
    // too.
    user->Descriptor->SetPassword("forgotten");
    EXPECT_EQ(outcome(Mood::Well), "abort") << "with another password elsewhere, or forgotten by the service";
    EXPECT_EQ(manager->User->Descriptor, user->Descriptor);
    TakeFaults();
}

// It has begun anew, or the folder was copied to a computer without the passwords.
TEST_F(SignIn, AGuestWhomTheServiceDoesNotKnowBecomesAnotherOne) {
    const UserPointer user = NewPlayer();
    Run(std::make_shared<LoadUserTask>(user));
    EXPECT_TRUE(Wait([&] { return user->LoginAmount == 1; }));
    // An amount of his own shows later that the new guest keeps the old wallet.
    user->Wallet.AddCurrency(40);
    // Noted now, because the descriptor is shared and user->ID() gives the new number after the
    // second sign-in.
    const int before = user->ID();
    user->Descriptor->SetPassword("");
    manager->Save();
    Engine::WebSession::Get().Close();
    Run(std::make_shared<LoadUserTask>(FromFile(user)));
    EXPECT_TRUE(Wait([&] { return manager->User->LoginAmount == 2; }));
    EXPECT_NE(manager->User->ID(), before);
    EXPECT_TRUE(manager->User->IsGuestUser());
    EXPECT_EQ(manager->User->Wallet.Currency(), user->Wallet.Currency());
    // The new number replaces the old one in the list, and no second entry is added.
    EXPECT_EQ(manager->UserList->KnownUsers.size(), 1u);
    EXPECT_EQ(manager->Profile().NotificationData.GetNotificationsOfType(NotificationType::Register).size(), 1u);
    Forget("somebody else plays");  // the first sign-in may have been under way still
}

TEST_F(SignIn, WhatWasPlayedOnAnotherDeviceComesFirst) {
    const UserPointer here = Registered(), elsewhere = FromFile(here);
    // An hour later, the timestamp taken below is newer than the one in the file saved here.
    Platform::Clock::Get().Set(Platform::DateTime::Now() + Platform::DateTime::HOUR);
    elsewhere->Wallet.AddCurrency(500);
    elsewhere->UpdateTimestamp();
    // Sent to the web service without manager->Save(), as another device would do it.
    manager->ProfileSaveService->SaveNow(*elsewhere);
    bool uploaded = false;
    manager->ProfileSaveService->WhenDone([&] { uploaded = true; });
    EXPECT_TRUE(Wait([&] { return uploaded; }));

    EXPECT_EQ(Run(std::make_shared<LoadUserTask>(FromFile(here))).Kind, "result");
    // The 500 were added only to the other object, so they must have come by way of the service.
    EXPECT_EQ(manager->User->Wallet.Currency(), elsewhere->Wallet.Currency());
}

// Also two who registered with one name: the service had begun anew between them.
TEST_F(SignIn, EachNumberStaysOnceInTheListAndNobodysFilesGo) {
    Engine::UserList users;
    const auto add = [&](int id, const char* name, UserState state) {
        const auto user = std::make_shared<Engine::UserDescriptor>(id);
        user->Username = name;
        user->State = state;
        users.KnownUsers.push_back(user);
        // The two entries with number 4 share one file. Deleting the file of the dropped entry
        // would therefore take it from the one that stays.
        std::ofstream(user->SaveFilepath()) << "{}";
    };
    add(-1, "miriam", UserState::Offline);
    add(4, "anna", UserState::Guest);
    add(9, "miriam", UserState::Registered);
    add(4, "anna", UserState::Registered);
    UserSelectController::SanitizeUserList(users);
    std::vector<int> left;
    for (const auto& user : users.KnownUsers) left.push_back(user->UserID);
    // The second 4 is dropped and the first keeps its place, but with the better state: Guest and
    // Registered become one Registered. The two named miriam both stay, since their numbers
    // differ.
    EXPECT_EQ(left, (std::vector{-1, 4, 9}));
    EXPECT_TRUE(users.KnownUsers[1]->IsRegisteredUser());
    for (const int id : left) EXPECT_TRUE(std::filesystem::exists(Engine::UserDescriptor::SaveFilepath(id))) << id;
}

TEST_F(SignIn, MoreThanThreePlayersEachHaveACard) {
    for (int i = 0; i < 4; ++i) NewPlayer();
    manager->SetNextState<AuthorizationState>();
    ASSERT_TRUE(Wait([] { return Hands::Find("Place4/playButton"); }));
    // The four cards leave no place that offers a new player.
    EXPECT_FALSE(Hands::Find("createButton"));
    Frames(60);
    for (const char* name : {"Player", "Player 2", "Player 3", "Player 4"}) EXPECT_TRUE(Hands::FindText(name)) << name;
    Hands::Tap("Place1/playButton");
    // The cards keep the order in which the players were made, so the first one belongs to -1.
    EXPECT_TRUE(Wait([&] { return manager->User && manager->User->ID() == -1; }));
}

// While the cards are shown, the players' folder is moved away, and a sister's comes to its place.
TEST_F(SignIn, NobodyIsDeletedWhoseCardWasNotSeen) {
    NewPlayer();
    manager->SetNextState<AuthorizationState>();
    ASSERT_TRUE(Wait([] { return Hands::Find("Place1/deleteButton"); }));
    Frames(60);
    const auto data = folder / "data", sisters = folder / "sisters";
    // Copied before the sister is made, so the copy's list knows only -1.
    std::filesystem::copy(data, sisters, std::filesystem::copy_options::recursive);
    const auto sister = NewPlayer("Avatar_Female");
    // Her file takes the place of the first player's in the copy. Once the folders are exchanged,
    // number -1 is still in the list, but the game behind it is hers.
    std::filesystem::rename(sister->Filepath, sisters / "-1.json");
    std::filesystem::rename(data, folder / "away");
    std::filesystem::rename(sisters, data);
    const auto confirm = [this] {
        Hands::Tap("Place1/deleteButton");
        Frames(20);
        Hands::Tap("Place1/confirmDeleteButton");
        Frames(20);
        Engine::UserList next;
        // Reads the list anew from the disk, so the answer does not depend on what the game has in
        // memory.
        next.Load();
        return !next.ContainsUser(-1);
    };
    // The tapped card still showed the player who was moved away, so nobody may be deleted. The
    // second time her own card has been on the screen, and the same taps count.
    EXPECT_FALSE(confirm()) << "her card is shown first";
    EXPECT_TRUE(confirm());
}

TEST_F(SignIn, ADamagedFileKeepsNobodyFromPlaying) {
    const UserPointer whole = NewPlayer(), damaged = NewPlayer();
    // The temporary stream is closed at the end of this statement, so the broken text is on the
    // disk before the cards are loaded.
    std::ofstream(damaged->Descriptor->SaveFilepath()) << "{ half a";
    manager->SetNextState<AuthorizationState>();
    ASSERT_TRUE(Wait([] { return Hands::Find("Place2/playButton"); }));
    // The damaged player keeps the second card, and the offer of a new player moves to the third
    // place.
    EXPECT_TRUE(Hands::Find("Place3/createButton"));
    EXPECT_TRUE(Wait([] { return Hands::FindText("A player's game was damaged. All that we could save is still there."); }));
    std::string content;
    std::getline(std::ifstream(damaged->Descriptor->SaveFilepath()), content);
    EXPECT_EQ(content, "{ half a") << "somebody may still mend it";
    Forget("Not everything can be read");
}

TEST_F(SignIn, WhoCantBeReadJustNowIsMissed) {
    NewPlayer();
    const auto file = NewPlayer()->Descriptor->SaveFilepath();
    // A link can't be created under a name that is taken, so the real file goes first.
    std::filesystem::remove(file);
    std::filesystem::create_symlink("/proc/self/mem", file);  // opens, and can't be read
    manager->SetNextState<AuthorizationState>();
    ASSERT_TRUE(Wait([] { return Hands::Find("Place1/playButton"); }));
    // A file that can't be read gets another message than a damaged one, since it may be there
    // again at the next start.
    EXPECT_TRUE(Wait([] { return Hands::FindText("We could not find one of the players. Please close the game and open it again."); }));
    Forget("can't be loaded");
}

TEST_F(SignIn, TheFirstFirebugsComeOnce) {
    const UserPointer user = NewPlayer();  // and the game breaks off
    // The first round begins to play and is broken off. The second begins again with the same
    // player and must not add the starting currency once more.
    for (int time = 0; time < 2; ++time) {
        manager->SetNextState<AuthorizationState>();
        ASSERT_TRUE(Wait([] { return Hands::Find("Place1/playButton"); }));
        Frames(60);
        Hands::Tap("Place1/playButton");
        ASSERT_TRUE(Wait([] { return Hands::Find("pauseButton"); })) << "the tutorial begins with a level";
        // Compared with what is in the file, so the currency has to be saved by the time the level
        // is shown.
        EXPECT_EQ(FromFile(user)->Wallet.Currency(), GameConfig::DefaultInventoryValues.Currency);
    }
    Forget("DUPLICATE LOCALISATION REQUEST");  // by the same level
}

// A story's trophies are given when it is left.
TEST_F(SignIn, WhoClosedTheGameAtTheEndOfAStoryGetsItsTrophies) {
    const UserPointer user = NewPlayer();
    Run(std::make_shared<LoadUserTask>(user));
    VUVData& stories = manager->Profile().VUVData;
    // Plays the given number of chapters from the front, each with all orbs and every objective
    // met, so that nothing is lacking for the trophies.
    const auto play = [&](const std::string& id, std::size_t chapters) {
        const VUVDefinition& story = **manager->GameDefinitions->BPMs.Find(id);
        for (std::size_t i = 0; i < chapters; ++i) {
            const VUVChapterDefinition& chapter = *story.OrderedChapter[i];
            const auto playthrough = stories.StartNewPlaythrough(story, chapter);
            for (const std::string& orb : chapter.Orbs) playthrough->OrbsCollected[orb] = true;
            playthrough->Objective.assign(chapter.Objective.requiredCount, true);
            playthrough->NotifyComplete();
        }
    };
    const auto& fishermen = **manager->GameDefinitions->BPMs.Find("jesus_and_the_fishermen_vuv");
    play(fishermen.ID, fishermen.OrderedChapter.size());
    // Only one chapter of a second story, which must not show up among the trophies below.
    play("jesus_feeds_a_crowd_vuv", 1);
    // Noted before the reload, because giving the trophies afterwards must not count as another
    // play.
    const int plays = stories.Get(fishermen.ID)->PlayedCount;
    manager->Save();
    // The story has been played to its end but not left, so no trophy has been given yet.
    EXPECT_TRUE(manager->Profile().TrophyData.RecentlyAwardedTrophies.empty());

    Run(std::make_shared<LoadUserTask>(FromFile(user)));
    std::vector<std::string> won;
    for (const auto& trophy : manager->Profile().TrophyData.RecentlyAwardedTrophies) won.push_back(trophy->TrophyID);
    // The order counts too: the trophy for finishing comes before the one for completing.
    EXPECT_EQ(won, (std::vector{fishermen.ID + "_finish", fishermen.ID + "_complete"}));
    EXPECT_EQ(manager->Profile().VUVData.Get(fishermen.ID)->PlayedCount, plays) << "to look is not to play";
}

// Who played before there was a tutorial.
TEST_F(SignIn, WhoHasFinishedAChapterIsNotLedRound) {
    const UserPointer user = NewPlayer();
    Run(std::make_shared<LoadUserTask>(user));
    const VUVDefinition& story = **manager->GameDefinitions->BPMs.Find("jesus_and_the_fishermen_vuv");
    // Marks the first chapter as done directly, without NotifyComplete, and leaves the tutorial's
    // own data untouched.
    manager->Profile().VUVData.StartNewPlaythrough(story, *story.OrderedChapter.front())->MissionComplete = true;
    manager->Save();
    manager->SetNextState<AuthorizationState>();
    ASSERT_TRUE(Wait([] { return Hands::Find("Place1/playButton"); }));
    Frames(60);
    Hands::Tap("Place1/playButton");
    EXPECT_TRUE(Wait([] { return Hands::Find("DailyQuestionCanvas"); })) << "only the question of the day comes before the city";
    EXPECT_FALSE(manager->Profile().TutorialData.IsTutorialActive());
    Forget("somebody else plays");  // the first sign-in may have been under way still
}
