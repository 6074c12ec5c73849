// Accounts against the stand-in of the web service: what both sides know afterwards.
#include <atomic>
#include <random>

#include "engine/services/users/SyncUserTask.h"
#include "engine/services/web/ContactTasks.h"
#include "engine/services/web/ProfileSaveService.h"
#include "game/characters/ClothingTasks.h"
#include "game/data/profile/VaZuridIVEUser.h"
#include "game/data/tasks/NotificationTasks.h"
#include "game/data/tasks/RecruitTasks.h"
#include "game/players/SignInTasks.h"
#include "platform/core/Clock.h"
#include "platform/devices/Credentials.h"
#include "support/AnotherDevice.h"
#include "support/CommunityGame.h"

using namespace Engine;
using Mood = CommunityService::Mood;
using Platform::JsonNode;

// Each test starts with a running game and, from Play(), a new player without an account in
// manager->User. The helpers work on whoever that member holds at the moment of the call, so a
// test that swaps it decides whose record is uploaded or looked up.
class Accounts : public CommunityGame {
protected:
    Accounts() {
        Start();
        Play();
    }

    void BecomeGuest() { ASSERT_EQ(Run(std::make_shared<RegisterGuestUserTask>(manager->User)).Kind, "result"); }
    // Goes by way of a guest, whose account then gets the name. The password is "sesame" for every
    // name registered here, which the tests rely on when they sign in.
    void BecomeRegistered(const std::string& name) {
        BecomeGuest();
        ASSERT_EQ(Run(std::make_shared<RegisterUserTask>(name, "sesame", manager->User, "")).Kind, "result");
    }
    // SaveNow doesn't mean that the copy has arrived, so this waits for WhenDone; without that,
    // Account() could still show the copy from before.
    void Upload() {
        manager->ProfileSaveService->SaveNow(*manager->User);
        bool done = false;
        manager->ProfileSaveService->WhenDone([&] { done = true; });
        EXPECT_TRUE(Wait([&] { return done; }));
    }
    // What the service keeps of who plays.
    CommunityService::Json Account() { return community->State()["accounts"][std::to_string(manager->User->ID())]; }
};

TEST_F(Accounts, AGuestGetsANameAndKeepsTheAccount) {
    manager->User->SetProfilePictureID(3);
    BecomeGuest();
    const int id = manager->User->ID();
    EXPECT_TRUE(manager->User->IsGuestUser());
    EXPECT_EQ(Account()["stickerId"], 3);
    EXPECT_FALSE(std::filesystem::exists(folder / "data/-1.json"));

    const auto taken = Run(std::make_shared<RegisterUserTask>("mi", "sesame", manager->User, ""));
    ASSERT_EQ(taken.Kind, "fault");
    const JsonNode errors = JsonOrNone(taken.Data.As<HttpAnswer>());
    EXPECT_EQ(errors["errors"]["user"]["username"].Text(), "At least three letters");
    EXPECT_TRUE(manager->User->IsGuestUser());

    EXPECT_EQ(Run(std::make_shared<RegisterUserTask>("mair", "sesame", manager->User, "")).Kind, "result");
    EXPECT_EQ(manager->User->ID(), id);
    EXPECT_EQ(Account()["username"], "mair");
    OpenService("service");  // it starts again, and still knows the player
    EXPECT_EQ(Run(std::make_shared<LoginTask>(manager->User)).Kind, "result");
}

TEST_F(Accounts, AGuestWhomTheServiceHasLostCanStillRegister) {
    BecomeGuest();
    manager->User->Wallet.AddCurrency(40);
    // A service opened under a new name knows no accounts, unlike one opened again under its old
    // name. The guest's number and password mean nothing to it, yet registering must succeed and
    // the 40 stay.
    OpenService("another");
    ASSERT_EQ(Run(std::make_shared<RegisterUserTask>("mair", "sesame", manager->User, "")).Kind, "result");
    EXPECT_EQ(Account()["username"], "mair");
    EXPECT_EQ(manager->User->Wallet.Currency(), 40);
}

// The keyring is locked, or the disk fails for a moment.
TEST_F(Accounts, WhosePasswordCantBeReadJustNowKeepsTheAccount) {
    // Read gives nothing, as when the password exists but can't be got at. A task that took this
    // for a missing password might store a new one over it, which Store reports as a failure.
    struct Locked : Platform::Credentials {
        std::optional<std::string> Read(int) const override { return std::nullopt; }
        void Store(int, const std::string&) override { ADD_FAILURE() << "a password is lost"; }
    };
    BecomeGuest();
    const int id = manager->User->ID();
    WebSession::Get().Close();
    {
        // Nothing is handed over: the object counts as the credentials in use from here to the
        // closing brace.
        const Locked locked;
        EXPECT_EQ(Run(std::make_shared<Game::SignInTask>(manager->User)).Kind, "abort");
        EXPECT_EQ(Run(std::make_shared<RegisterUserTask>("mair", "sesame", manager->User, "")).Kind, "fault");
    }
    EXPECT_EQ(Run(std::make_shared<Game::SignInTask>(manager->User)).Kind, "result");
    EXPECT_EQ(manager->User->ID(), id);
}

TEST_F(Accounts, ANumberThatIsGivenTwiceCostsNobodyTheirGame) {
    BecomeRegistered("mair");
    const auto mair = manager->User->Descriptor;
    manager->User->Wallet.AddCurrency(40);
    manager->SaveLocally();
    // Looks at the file and not only at objects in memory: a new user is loaded from mair's
    // record. The list must still give the very same descriptor for the number, not an equal one.
    const auto isUntouched = [&] {
        const auto saved = manager->CreateUser(mair);
        saved->Load();
        return manager->UserList->GetUserFromId(mair->UserID) == mair && saved->Wallet.Currency() == 40 && mair->Username == "mair";
    };
    const std::function<TaskPointer()> ways[] = {[&] { return std::make_shared<RegisterGuestUserTask>(manager->User); },
                                                 [&] { return std::make_shared<RegisterUserTask>("joel", "sesame", manager->User, ""); },
                                                 [&] { return std::make_shared<SyncUserTask>("joel", "sesame"); }};
    for (int way = 0; way < 3; ++way) {
        // The third way stays with the service of the second, where "joel" was asked for. The
        // player must remain offline after each fault: taking the number would put two players on
        // one record.
        if (way < 2) OpenService("another" + std::to_string(way));  // its first player has mair's number
        Play();
        EXPECT_EQ(Run(ways[way]()).Kind, "fault") << way;
        EXPECT_TRUE(manager->User->IsOfflineUser());
        EXPECT_TRUE(isUntouched()) << way;
    }
    EXPECT_EQ(Run(ways[0]()).Kind, "result") << "with the next number";
}

// A cache on the way may mind no cookies.
TEST_F(Accounts, WhatIsNoCopyOfThisPlayerIsNotTakenOver) {
    BecomeRegistered("mair");
    manager->User->Wallet.AddCurrency(40);
    manager->SaveLocally();
    const std::string own = R"("Descriptor": {"id": ")" + std::to_string(manager->User->ID()) + R"("}, )";
    // The first copy bears a foreign number, the second bears none, and both end in a fault. The
    // third is this player's, but -5 is no possible amount: signing in succeeds, and the copy's
    // wallet is left out.
    const std::pair<std::string, const char*> COPIES[] = {
        {R"("Descriptor": {"id": "5"}, "Wallet": {"Currency": "1", "TotalCurrencyCollected": "90"})", "fault"},
        {R"("Wallet": {"Currency": "1", "TotalCurrencyCollected": "90"})", "fault"},
        {own + R"("Wallet": {"Currency": "-5", "TotalCurrencyCollected": "90"})", "result"}};
    for (const auto& [copy, outcome] : COPIES) {
        // Swaps only answers without "username", which are taken for profile copies, so the
        // sign-in itself still gets the true answer. The date in 2090 makes the copy newer than
        // the record here, so its age can't be why it is turned down.
        community->SetWay([copy = copy](const std::string& answer) {
            const bool isCopy = answer.find("username") == answer.npos;
            return isCopy ? R"({"data": {"TimestampString": "01/01/2090 00:00:00", )" + copy + "}}" : answer;
        });
        EXPECT_EQ(Run(std::make_shared<SyncUserTask>("mair", "sesame", manager->User)).Kind, outcome) << copy;
        EXPECT_EQ(manager->User->Wallet.Currency(), 40) << copy;
    }
}

// The service may have given a child another name, or the child's number to another child.
TEST_F(Accounts, WhoGotANewNameSignsInByHandAndNobodyElse) {
    BecomeRegistered("mair");
    manager->User->Wallet.AddCurrency(40);
    const auto who = manager->User->Descriptor;
    const auto signIn = [&] {
        who->Username = "before";
        manager->UserList->Save();
        return Run(std::make_shared<SyncUserTask>("mair", "sesame")).Kind;
    };
    manager->SaveLocally();
    Upload();
    manager->RemoveCurrentUser();
    // Gives the copy another install date, ten characters long like the one it replaces. Number
    // and name still fit, so the date is what tells that this record is another child's.
    community->SetWay([](std::string answer) {
        const std::string begun = R"("InstallDate":")";
        if (const auto at = answer.find(begun); at != answer.npos) answer.replace(at + begun.size(), 10, "01/01/2020");
        return answer;
    });
    EXPECT_EQ(signIn(), "fault");
    EXPECT_EQ(who->Username, "before");
    // An empty function lets the answers through unchanged. Now the dates agree, so the known
    // player gets the new name, with no second entry in the list and the 40 kept.
    community->SetWay({});
    EXPECT_EQ(signIn(), "result");
    EXPECT_EQ(who->Username, "mair");
    ASSERT_EQ(manager->UserList->KnownUsers.size(), 1u);
    const auto loaded = manager->CreateUser(who);
    loaded->Load();
    EXPECT_EQ(loaded->Wallet.Currency(), 40);
}

TEST_F(Accounts, WhoIsDeletedDuringTheSignInComesFromTheService) {
    BecomeRegistered("mair");
    manager->SaveLocally();
    Upload();
    const int id = manager->User->ID();
    manager->User->Descriptor->Username = "before";
    manager->RemoveCurrentUser();
    std::atomic<bool> asked = false, deleted = false;
    // Holds back the first answer with an install date, and what follows it, until the player has
    // been deleted. Once set, asked stays true, so the wait below can't miss it.
    community->SetWay([&](std::string answer) {
        asked = asked || answer.find("InstallDate") != answer.npos;
        while (asked && !deleted) std::this_thread::yield();
        return answer;
    });
    bool done = false;
    std::make_shared<SyncUserTask>("mair", "sesame")->Execute([&] { done = true; });
    EXPECT_TRUE(Wait([&] { return asked.load(); }));
    // Must come before deleted is set: that lets the answer go, and it has to find the player
    // already gone. Then only the service's copy can bring the player back.
    manager->UserList->RemoveKnownUserData(id);
    deleted = true;
    EXPECT_TRUE(Wait([&] { return done; }));
    EXPECT_TRUE(manager->UserList->ContainsUser(id));
}

// They are registered, and the service has another password for them, or has begun anew.
TEST_F(Accounts, WhoIsRefusedTypesNameAndPasswordAgain) {
    BecomeRegistered("mair");
    manager->User->Wallet.AddCurrency(40);
    const auto type = [&](const char* password) { return Run(std::make_shared<RegisterUserTask>("mair", password, manager->User, "")); };
    for (const bool isLost : {false, true}) {
        if (isLost) OpenService("another");
        manager->User->Descriptor->SetPassword("the old one");
        WebSession::Get().Close();
        EXPECT_TRUE(manager->HasAccount());
        EXPECT_EQ(Run(std::make_shared<LoginTask>(manager->User)).Kind, "fault");
        EXPECT_FALSE(manager->HasAccount());
        // Where mair is known, the fault carries a JsonNode; where the account is gone, it carries
        // something else. With "sesame" both rounds end well, by signing in or by registering
        // anew.
        EXPECT_EQ(type(isLost ? "?" : "wrong").Data.Is<JsonNode>(), !isLost);
        EXPECT_EQ(type("sesame").Kind, "result");
        EXPECT_TRUE(manager->HasAccount());
        EXPECT_EQ(Account()["username"], "mair");
        EXPECT_EQ(manager->User->Wallet.Currency(), 40);
    }
}

TEST_F(Accounts, AWrongAnswerCostsOnlyItself) {
    BecomeGuest();
    const auto answer = [&](const char* text) { community->SetWay([text](const std::string&) { return text; }); };
    // Of the four entries only Luka's can be used: the first has no number for an id, the second
    // is no object, and the third has a 5 where clothes belong. One bad entry must not cost the
    // whole list.
    answer(R"([{"id": "x"}, 7, {"id": 4, "ClothingData": {"clothes": 5}}, {"id": 3, "displayName": "Luka"}])");
    ASSERT_EQ(Run(std::make_shared<GetFollowersTask>()).Kind, "result");
    auto& followers = manager->User->ContactList.Followers;
    ASSERT_EQ(followers.Size(), 1u);
    const auto outfit = followers.begin()->second->ClothingData = std::make_shared<ClothingData>("Avatar_Male");
    answer("{}");
    EXPECT_EQ(Run(std::make_shared<Game::Home::GetUserClothesTask>(3)).Kind, "fault");
    EXPECT_EQ(followers.begin()->second->ClothingData, outfit) << "the one that was known";
    answer(R"({"user": {"rewards_cache": 2000000000}})");
    const auto awards = std::make_shared<Game::GetOutfitUserTask>();
    int caches = 0;
    awards->OnResult += [&](const Game::OutfitInformation& information) { caches = information.amountRewardCaches; };
    Run(awards);
    EXPECT_EQ(caches, 10) << "the others at the next visits";
    EXPECT_EQ(TakeFaults().size(), 1u);
}

TEST_F(Accounts, OnTheWayToALogInPageNobodyHasHeardACall) {
    // Answers before any route is looked at, so every request is sent on elsewhere, as a network
    // with its own log-in page does. The redirect must not pass for a success.
    server->Routes().set_pre_routing_handler([](const httplib::Request&, httplib::Response& response) {
        response.set_redirect("http://127.0.0.1/welcome");
        return httplib::Server::HandlerResponse::Handled;
    });
    EXPECT_EQ(Run(std::make_shared<WebServiceTask<HttpAnswer>>(Properties::Get().Endpoints.CreatePost)).Kind, "fault");
}

// The player has signed out, come back and played on; or nobody plays.
TEST_F(Accounts, ALateRegistrationKeepsWhatWasPlayedSince) {
    BecomeGuest();
    const auto who = manager->User->Descriptor;
    for (const bool playing : {true, false}) {
        who->State = UserState::Guest;
        // The task is given the user object of this moment. Play(who) then puts another one in its
        // place, and the 40 are in that one and in the file, so a late answer that saved the old
        // object would wipe them out.
        const auto task = std::make_shared<RegisterUserTask>("mair", "sesame", manager->User, "");
        bool done = false;
        task->Execute([&] { done = true; });
        Play(who);
        manager->User->Wallet.AddCurrency(40);
        manager->SaveLocally();
        if (!playing) manager->RemoveCurrentUser();
        ASSERT_TRUE(Wait([&] { return done; }));
        const auto saved = manager->CreateUser(who);
        saved->Load();
        EXPECT_TRUE(saved->IsRegisteredUser());
        // The first round ends with 40. The second loads these and adds 40 more, which makes 80.
        EXPECT_EQ(saved->Wallet.Currency(), playing ? 40 : 80);
    }
}

TEST_F(Accounts, AGuestWhoseRegistrationWasNeverAnsweredSignsInByHand) {
    BecomeGuest();
    manager->User->Wallet.AddCurrency(40);
    const auto who = manager->User->Descriptor;
    // Unheard means that the service does what it is asked and the answer is lost: it now knows
    // mair, while the device still has a guest.
    community->Now = Mood::Unheard;
    Run(std::make_shared<RegisterUserTask>("mair", "sesame", manager->User, ""));
    community->Now = Mood::Well;
    manager->SaveLocally();
    manager->RemoveCurrentUser();

    // No user is passed, so the task has to find out by itself that mair is the guest already
    // known here, and go on with that record and its 40.
    ASSERT_EQ(Run(std::make_shared<SyncUserTask>("mair", "sesame")).Kind, "result");
    const auto loaded = manager->CreateUser(manager->UserList->GetUserFromId(who->UserID));
    loaded->Load();
    EXPECT_TRUE(loaded->IsRegisteredUser());
    EXPECT_EQ(loaded->Descriptor->Username, "mair");
    EXPECT_EQ(loaded->Wallet.Currency(), 40);
}

TEST_F(Accounts, ARegistrationWhoseAnswerWasLostIsFoundAtTheNextSignIn) {
    BecomeGuest();
    const int id = manager->User->ID();
    community->Now = Mood::Unheard;
    EXPECT_EQ(Run(std::make_shared<RegisterUserTask>("mair", "sesame", manager->User, "")).Kind, "fault");
    EXPECT_TRUE(manager->User->IsGuestUser());
    EXPECT_EQ(Account()["username"], "mair");
    // Neither this attempt nor the next, which is refused aloud, may push out the memory of the
    // first one, whose name the service did take.
    EXPECT_EQ(Run(std::make_shared<RegisterUserTask>("mi", "sesame", manager->User, "")).Kind, "fault") << "refused, and unheard again";
    community->Now = Mood::Well;
    EXPECT_EQ(Run(std::make_shared<RegisterUserTask>("m", "sesame", manager->User, "")).Kind, "fault") << "too short a name";
    WebSession::Get().Close();  // the game ends, and starts again
    // The account has a new name and password by now, so the task has to try what was sent before,
    // and then keep the password that worked.
    EXPECT_EQ(Run(std::make_shared<LoginTask>(manager->User)).Kind, "result");
    EXPECT_TRUE(manager->User->IsRegisteredUser());
    EXPECT_EQ(manager->User->ID(), id);
    EXPECT_TRUE(WebSession::Get().IsOpenFor(*manager->User->Descriptor));
    WebSession::Get().Close();
    EXPECT_EQ(Run(std::make_shared<LoginTask>(manager->User)).Kind, "result") << "with the new password alone";

    // The game ended before that was written.
    manager->User->Descriptor->SetPassword("the guest's");
    // Rebuilds that moment: the old password is stored, and the registration is still noted as
    // sent. Signing in with the old one must lead to the noted one and store it.
    SentRegistration::Keep(*manager->User->Descriptor, {SentRegistration{"mair", "sesame"}});
    EXPECT_EQ(Run(std::make_shared<SyncUserTask>("mair", "the guest's", manager->User)).Kind, "result");
    EXPECT_EQ(manager->User->Descriptor->Password(), "sesame");
}

// The name was taken, but nobody could say so.
TEST_F(Accounts, ARegistrationThatWasNeverHeardGivesNobodyElsesAccount) {
    BecomeRegistered("mair");
    const int mair = manager->User->ID();
    manager->RemoveCurrentUser();
    Play();
    BecomeGuest();
    // Absent means that the request never arrives. The device can't tell this from a lost answer,
    // so it may still try "mair" with "sesame" later.
    community->Now = Mood::Absent;
    EXPECT_EQ(Run(std::make_shared<RegisterUserTask>("mair", "sesame", manager->User, "")).Kind, "fault");
    community->Now = Mood::Well;
    // With a wrong name of its own the guest is refused, and the pair left to try opens the other
    // player's account. Its number isn't the guest's, so it must not be taken.
    manager->User->Descriptor->Username = "forgotten";
    EXPECT_EQ(Run(std::make_shared<LoginTask>(manager->User)).Kind, "fault");
    EXPECT_TRUE(manager->User->IsGuestUser());
    EXPECT_TRUE(manager->UserList->ContainsUser(mair));
    EXPECT_FALSE(WebSession::Get().IsOpenFor(*manager->User->Descriptor));
}

TEST_F(Accounts, RefusalsAreFaultsAndSilenceIsAnAbort) {
    BecomeGuest();
    manager->User->Descriptor->SetPassword("forgotten");
    // For a sign-in the two must differ: a fault means that the service has said no, an abort that
    // nothing was learned about the account.
    const auto refused = Run(std::make_shared<LoginTask>(manager->User));
    EXPECT_EQ(refused.Kind, "fault");
    EXPECT_EQ(refused.Data.As<JsonNode>()["errors"]["user"].Text(), "This name or password is not right.");

    community->Now = Mood::Absent;
    EXPECT_EQ(Run(std::make_shared<LoginTask>(manager->User)).Kind, "abort");
    EXPECT_EQ(Run(std::make_shared<GetFollowersTask>()).Kind, "fault");
    community->Now = Mood::Nonsense;  // with status 200
    EXPECT_EQ(Run(std::make_shared<SyncUserTask>("guest5", "?")).Kind, "abort");
    EXPECT_EQ(Run(std::make_shared<GetFollowersTask>()).Kind, "fault");
    manager->User->Descriptor->State = UserState::Offline;
    EXPECT_EQ(Run(std::make_shared<RegisterGuestUserTask>(manager->User)).Kind, "fault");
}

TEST_F(Accounts, WhoGotANewNameSignsInByItNextTime) {
    BecomeRegistered("mair");
    const std::string id = std::to_string(manager->User->ID());
    // The copy has the right number and a later date, so it passes for this player's, but it holds
    // the old name. What the player has just signed in with must win.
    community->SetWay([id](const std::string& answer) {
        const bool isCopy = answer.find("username") == answer.npos;
        return isCopy
                   ? R"({"data": {"Descriptor": {"id": ")" + id + R"(", "username": "before"}, "TimestampString": "01/01/2090 00:00:00"}})"
                   : answer;
    });
    EXPECT_EQ(Run(std::make_shared<SyncUserTask>("mair", "sesame", manager->User)).Kind, "result");
    EXPECT_EQ(manager->User->Descriptor->Username, "mair");
}

// The service has begun anew, and a sister has registered by the same name and password.
TEST_F(Accounts, SomebodyElsesSessionIsNotOpened) {
    BecomeRegistered("mair");
    // Name and password are accepted, but the answer names account 4 and not this player's. Both
    // tasks must end in a fault and leave no session open for the player.
    community->SetWay([](const std::string&) { return R"({"user": {"id": 4, "username": "mair"}})"; });
    EXPECT_EQ(Run(std::make_shared<LoginTask>(manager->User)).Kind, "fault");
    EXPECT_FALSE(WebSession::Get().IsOpenFor(*manager->User->Descriptor));
    EXPECT_EQ(Run(std::make_shared<SyncUserTask>("mair", "sesame", manager->User)).Kind, "fault");
    EXPECT_FALSE(WebSession::Get().IsOpenFor(*manager->User->Descriptor));
}

// A guest has got a name meanwhile. Taken for a forgotten one, it would get another account, and lose its pictures.
TEST_F(Accounts, ALateRefusalSaysNothingAboutTheAccount) {
    BecomeGuest();
    manager->User->Descriptor->SetPassword("the guest's before");
    std::string outcome;
    std::make_shared<LoginTask>(manager->User)
        ->Execute([&] { outcome = "result"; }, [&] { outcome = "fault"; }, [&] { outcome = "abort"; });
    // Begins anew before the answer is looked at, so the refusal belongs to a sign-in that is
    // over. It must end as an abort, as a fault would count against the account.
    WebSession::Get().Begin();
    ASSERT_TRUE(Wait([&] { return !outcome.empty(); }));
    EXPECT_EQ(outcome, "abort");
}

// The newer record counts, wherever it is.
TEST_F(Accounts, RecordsOfTwoDevicesComeTogether) {
    BecomeRegistered("mair");
    const int id = manager->User->ID();
    manager->User->Wallet.AddCurrency(40);
    manager->SaveLocally();
    Upload();
    const int saved = manager->User->Wallet.Currency();
    EXPECT_EQ(Account()["profile"].dump().find("sesame"), std::string::npos) << "the password went along";

    // Another device: the account is new there.
    manager->UserList->RemoveKnownUserData(id);
    // With the player removed here, this device knows as little as a new one; the record and its
    // currency can come only from the service's copy.
    auto outcome = Run(std::make_shared<SyncUserTask>("mair", "sesame"));
    ASSERT_EQ(outcome.Kind, "result");
    auto user = manager->CreateUser(manager->UserList->GetUserFromId(id));
    user->Load();
    EXPECT_EQ(user->Wallet.Currency(), saved);
    EXPECT_TRUE(user->IsRegisteredUser());
    EXPECT_EQ(user->Descriptor->Password(), "sesame");

    // Played here an hour later: this record goes up.
    Platform::Clock::Get().Set(Platform::DateTime::Now() + Platform::DateTime::HOUR);
    // The clock went ahead before this save, so the record here is the newer one, and syncing must
    // keep saved + 1 and not fetch saved.
    user->Wallet.AddCurrency(1);
    user->Save();
    manager->SetCurrentUser(user);
    ASSERT_EQ(Run(std::make_shared<SyncUserTask>("mair", "sesame", user)).Kind, "result");
    EXPECT_EQ(user->Wallet.Currency(), saved + 1);
    Upload();
    EXPECT_EQ(Account()["profile"]["Wallet"]["Currency"], std::to_string(saved + 1));

    // Signing in by hand on a device that knows the account keeps what was played there.
    user->Wallet.AddCurrency(1);
    Platform::Clock::Get().Set(Platform::DateTime::Now() + Platform::DateTime::HOUR);
    user->Save();
    ASSERT_EQ(Run(std::make_shared<SyncUserTask>("mair", "sesame")).Kind, "result");
    EXPECT_EQ(manager->UserList->KnownUsers.size(), 1u);
    user->Load();
    EXPECT_EQ(user->Wallet.Currency(), saved + 2);
}

// Both are played on, and the connection of the one on which nothing was won comes back last. There may be none again at its next start.
TEST_F(Accounts, WhatAnotherDeviceHasWonStays) {
    // Two rounds that differ in whether the service can be reached at the next start. The second
    // needs a name of its own, as the first has taken "mair".
    for (const Mood atStart : {Mood::Well, Mood::Absent}) {
        const std::string name = atStart == Mood::Well ? "mair" : "joel";
        Play();
        BecomeRegistered(name);
        manager->SaveLocally();
        Upload();
        const auto idle = manager->User;
        const auto other = manager->CreateUser(std::make_shared<UserDescriptor>(*idle->Descriptor));
        other->Load();
        ASSERT_EQ(Run(std::make_shared<SyncUserTask>(name, "sesame", other)).Kind, "result");
        const auto later = [] { Platform::Clock::Get().Set(Platform::DateTime::Now() + Platform::DateTime::HOUR); };
        later();
        {
            // Only has to exist while the currency is added, so that the 500 count as won on
            // another device than this one.
            const AnotherDevice device;
            other->Wallet.AddCurrency(500);
        }
        other->UpdateTimestamp();
        manager->User = other;
        Upload();
        manager->User = idle;
        std::string won = std::to_string(other->Wallet.Currency());
        ASSERT_EQ(Account()["profile"]["Wallet"]["Currency"], won);

        later();
        // The idle record is now the later one but lacks the 500. If the newer simply replaced the
        // older, they would be lost; wallet and videos have to be brought together from both.
        manager->Profile().VideosWatched = 7;
        ASSERT_EQ(Run(std::make_shared<LoginTask>(idle)).Kind, "result");
        manager->SaveLocally();
        Upload();
        EXPECT_EQ(Account()["profile"]["Wallet"]["Currency"], won);
        const auto next = manager->CreateUser(idle->Descriptor);
        next->Load();
        next->Wallet.AddCurrency(7);
        won = std::to_string(other->Wallet.Currency() + 7);
        community->Now = atStart;
        // In the second round this start learns nothing, and the sign-in afterwards has to bring
        // the records together. The 7 won since loading must be there on top of the other device's
        // sum, just once.
        EXPECT_EQ(Run(std::make_shared<SyncUserTask>(name, "sesame", next)).Kind, atStart == Mood::Well ? "result" : "abort");
        community->Now = Mood::Well;
        manager->User = next;
        ASSERT_EQ(Run(std::make_shared<LoginTask>(next)).Kind, "result");
        Upload();
        EXPECT_EQ(Account()["profile"]["Wallet"]["Currency"], won);
        EXPECT_EQ(Account()["profile"]["Profile"]["VideosWatched"], "7") << "and what was done here";
    }
}

// Three devices in turns, with a connection or without one. Some games break off, and what wasn't saved is gone.
TEST_F(Accounts, WhatIsWonAndUsedOnThreeDevicesAddsUp) {
    BecomeRegistered("mair");
    const int id = manager->User->ID();
    const auto feed = manager->CommerceManager->GetProductByID("AnimalFeed");
    // Enough that the currency can't run out: 30 games of at most 12 deeds with 8 used in each
    // take 2880, and the six games at the end 48 more.
    manager->User->Wallet.AddCurrency(5000);
    manager->User->Inventory.AddItem(feed, 1000);
    manager->SaveLocally();
    Upload();
    using Sums = std::pair<int, int>;  // of firebugs and feed
    const auto sums = [&] { return Sums(manager->User->Wallet.Currency(), manager->User->Inventory.AmountOf(*feed)); };
    Sums saved = sums();

    std::mt19937 chance(7);
    const auto play = [&](int device, bool isOnline, int deeds) {
        // These two last as long as the call: a folder and a device for each number, so that files
        // written in one game are found again when the same device has its next turn.
        const Platform::Files files(folder / std::to_string(device));
        const Platform::Device itself;
        std::filesystem::create_directories(files.DataFolder);
        Platform::Clock::Get().Set(Platform::DateTime::Now() + Platform::DateTime::HOUR);
        manager->UserList = std::make_shared<UserList>();
        manager->UserList->Load();
        WebSession::Get().Close();
        community->Now = isOnline ? Mood::Well : Mood::Absent;
        // A device that doesn't know the player yet can't begin without a connection; its game is
        // left out, and saved stays as it was.
        if (!manager->UserList->ContainsUser(id) && Run(std::make_shared<SyncUserTask>("mair", "sesame")).Kind != "result") return;
        const auto user = manager->CreateUser(manager->UserList->GetUserFromId(id));
        user->Load();
        Run(std::make_shared<SyncUserTask>("mair", "sesame", user));
        manager->SetCurrentUser(user);
        // Begins with the sum over all devices, not with what this wallet shows, which may lack
        // what others have won when there is no connection.
        Sums now = saved;
        for (int deed = 0; deed <= deeds; ++deed) {
            // Saves before deeds 0, 5 and 10, so what follows the last save is lost on purpose.
            // With deeds = 7 the loop runs from 0 to 7, saves at 0 and 5, and deeds 5, 6 and 7
            // don't count.
            if (deed % 5 == 0) {
                manager->SaveLocally();
                Upload();
                saved = now;
            }
            const int won = static_cast<int>(chance() % 9), used = static_cast<int>(chance() % 9);
            user->Wallet.AddCurrency(won);
            user->Wallet.RemoveCurrency(used);
            user->Inventory.AddItem(feed, used);
            user->Inventory.RemoveItem(*feed, won);
            now = {now.first + won - used, now.second + used - won};
        }
    };
    for (int game = 0; game < 30; ++game) play(static_cast<int>(chance() % 3), chance() % 3 != 0, static_cast<int>(chance() % 12));
    // Twice round with a connection: the first round sends what a device still kept to itself, the
    // second lets each meet what the others sent. Every game here has one more deed after its
    // save, which is lost.
    for (const int device : {0, 1, 2, 0, 1, 2}) play(device, true, 0);
    const auto kept = manager->CreateUser(manager->User->Descriptor);
    kept->FromJson(JsonNode::Parse(Account()["profile"].dump()));
    EXPECT_EQ(Sums(kept->Wallet.Currency(), kept->Inventory.AmountOf(*feed)), saved);
}

// The copy there is this device's own, and nobody else's news.
TEST_F(Accounts, WhatIsPlayedBeforeTheConnectionComesIsSent) {
    BecomeRegistered("mair");
    manager->SaveLocally();
    Upload();
    const int id = manager->User->ID();
    WebSession::Get().Close();  // the game ends, and starts again
    manager->UserList->Load();
    Play(manager->UserList->GetUserFromId(id));
    // Won before any sign-in, so the record here is ahead of the service's copy, which came from
    // this same device. Taking that copy as another's news would lose the 5.
    manager->User->Wallet.AddCurrency(5);
    manager->SaveLocally();
    ASSERT_EQ(Run(std::make_shared<LoginTask>(manager->User)).Kind, "result");
    Upload();
    EXPECT_EQ(Account()["profile"]["Wallet"]["Currency"], std::to_string(manager->User->Wallet.Currency()));
}

// And the first time after that they play without a connection.
TEST_F(Accounts, WhoseFilesAreLostGetsTheServicesCopy) {
    BecomeRegistered("mair");
    manager->User->Wallet.AddCurrency(40);
    manager->SaveLocally();
    Upload();
    const auto who = manager->User->Descriptor;
    for (const char* content : {"", "no record", R"({"Descriptor": {"displayName": "mair", )"}) {
        WebSession::Get().Close();  // the game ends
        // An earlier copy may lie beside the record, and with it the loss could be made good
        // before the service is asked.
        std::filesystem::remove(who->SaveFilepath().string() + ".earlier");
        std::ofstream(who->SaveFilepath()) << content;
        Play(who);
        EXPECT_EQ(manager->User->Wallet.Currency(), 0) << content;
        // Saves an empty wallet later than the service's copy. Its 0 comes from the lost file and
        // not from spending, so the 40 have to come back.
        manager->SaveLocally();
        ASSERT_EQ(Run(std::make_shared<LoginTask>(manager->User)).Kind, "result");
        Upload();
        const auto next = manager->CreateUser(who);
        next->Load();
        ASSERT_EQ(Run(std::make_shared<SyncUserTask>("mair", "sesame", next)).Kind, "result");
        EXPECT_EQ(next->Wallet.Currency(), 40) << content;
        manager->User = next;
        Upload();
    }
    TakeFaults();
}

// On a journey to the west, or after a clock that was ahead once.
TEST_F(Accounts, WhatWasWonBeforeTheClockWentBackIsKept) {
    BecomeRegistered("mair");
    manager->SaveLocally();
    Upload();
    // Two hours back, so the record with the 7 bears an earlier time than the copy without them.
    // Times alone would choose the copy.
    Platform::Clock::Get().Set(Platform::DateTime::Now() - 2 * Platform::DateTime::HOUR);
    manager->User->Wallet.AddCurrency(7);
    const int won = manager->User->Wallet.Currency();
    manager->SaveLocally();
    ASSERT_EQ(Run(std::make_shared<SyncUserTask>("mair", "sesame", manager->User)).Kind, "result");
    EXPECT_EQ(manager->User->Wallet.Currency(), won);
    Upload();
    EXPECT_EQ(Account()["profile"]["Wallet"]["Currency"], std::to_string(won));
}

// The service has lost the account, and the game ends before the next one follows anybody.
TEST_F(Accounts, FriendsAreFollowedAgainWithAnotherAccount) {
    BecomeGuest();
    const auto suggested = std::make_shared<GetMostPopularUsersTask>();
    std::vector<ContactPointer> players;
    suggested->OnResult += [&](const std::vector<ContactPointer>& found) { players = found; };
    ASSERT_EQ(Run(suggested).Kind, "result");
    ASSERT_EQ(Run(std::make_shared<FollowUserTask>(players.at(1))).Kind, "result");
    // The service gives the number of a friend, and the name, to the player.
    const int next = community->State()["lastId"].get<int>() + 1;
    const auto friendOfTheirs = std::make_shared<Contact>(next, "", 0);
    manager->User->ContactList.Following[next] = friendOfTheirs;
    BecomeGuest();
    ASSERT_EQ(manager->User->ID(), next);
    friendOfTheirs->Name = manager->User->DisplayName();
    manager->SaveLocally();
    // Goes through the file, as the wish to follow again has to outlast the end of the game.
    const auto saved = manager->CreateUser(manager->User->Descriptor);
    saved->Load();
    manager->SetCurrentUser(saved);
    // The second sign-in shows that the first one settled it: the friend stays, and FollowAgain
    // isn't set again.
    for (int signIn = 0; signIn < 2; ++signIn) {
        ASSERT_EQ(Run(std::make_shared<Game::SignInTask>(saved)).Kind, "result");
        EXPECT_TRUE(saved->ContactList.Following.Find(players[1]->ID));
        EXPECT_FALSE(saved->ContactList.Following.Find(next)) << "nobody follows themselves";
        EXPECT_FALSE(saved->ContactList.FollowAgain);
    }
}

TEST_F(Accounts, FollowingShowsOnBothSides) {
    BecomeGuest();
    ASSERT_EQ(Run(std::make_shared<Game::CreateNewFollowerNotificationsTask>()).Kind, "result");
    const auto news = manager->Profile().NotificationData.GetNotificationsOfType(Game::NotificationType::NewFollower);
    ASSERT_EQ(news.size(), 1u);
    EXPECT_EQ(news.front()->NotificationDescription, "Mair followed you!");
    ASSERT_EQ(Run(std::make_shared<Game::CreateNewFollowerNotificationsTask>()).Kind, "result");
    EXPECT_EQ(manager->Profile().NotificationData.GetNotificationsOfType(Game::NotificationType::NewFollower).size(), 1u) << "told once";
    const auto suggested = std::make_shared<GetMostPopularUsersTask>();
    std::vector<ContactPointer> players;
    suggested->OnResult += [&](const std::vector<ContactPointer>& found) { players = found; };
    ASSERT_EQ(Run(suggested).Kind, "result");
    ASSERT_GE(players.size(), 3u) << "the inhabitants";
    ASSERT_EQ(Run(std::make_shared<FollowUserTask>(players[1])).Kind, "result");
    ASSERT_EQ(Run(std::make_shared<GetFollowingContactsTask>()).Kind, "result");
    ASSERT_EQ(manager->User->ContactList.Following.Size(), 1u);
    EXPECT_EQ(manager->User->ContactList.Following.begin()->second->Name, players[1]->Name);
    EXPECT_TRUE(manager->User->ContactList.Following.begin()->second->FollowingUser);

    const auto shown = std::make_shared<Game::VaZuridIVEUser>(players[1]);
    ASSERT_EQ(Run(std::make_shared<Game::GetHUBUserTask>(shown)).Kind, "result");
    const CommunityService::Json now = community->State();
    const auto count = [](const CommunityService::Json& list, auto matches) { return std::count_if(list.begin(), list.end(), matches); };
    // The second entry of a pair is the one who is followed.
    EXPECT_EQ(shown->NumFollowers, count(now["follows"], [&](const auto& pair) { return pair[1] == players[1]->ID; }));
    EXPECT_EQ(shown->NumCreations, count(now["posts"], [&](const auto& post) { return post["user"] == players[1]->ID; }));
    // Keeps the comparison above from being met by two zeros.
    EXPECT_GT(shown->NumCreations, 0);
    ASSERT_EQ(Run(std::make_shared<UnfollowUserTask>(players[1])).Kind, "result");
    EXPECT_TRUE(manager->User->ContactList.Following.Empty());
}
