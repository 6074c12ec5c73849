// Two children share a device, whose connection comes and goes. Whatever they do in whatever order, each keeps what is theirs, here and at
// the service.
#include <mutex>
#include <random>

#include "engine/services/users/SyncUserTask.h"
#include "engine/services/web/ProfileSaveService.h"
#include "engine/services/web/TransactionProcessor.h"
#include "game/data/inventory/InventoryManager.h"
#include "game/data/tasks/FirebugTasks.h"
#include "game/hub/tasks/PostTasks.h"
#include "game/players/SignInTasks.h"
#include "platform/core/Clock.h"
#include "support/CommunityGame.h"
#include "support/Damage.h"

using namespace Engine;
using Mood = CommunityService::Mood;

namespace {

// Earning and giving use the same amount, so one earned gift pays for exactly one given, and a
// balance is a multiple of this.
constexpr int GIFT = Game::DonateFirebugsToPostTask::AMOUNT_TO_DONATE;

// The test's own account of what a child did, kept apart from the game so that Compare can hold
// both the game and the service to it.
struct Child {
    std::shared_ptr<UserDescriptor> Who;
    std::vector<std::string> Earned, Posted;  // each by a name of its own
    int Gifts = 0;                            // to as many posts of the neighbours
};

}  // namespace

// Plays random orders of actions for two children and then compares the outcome with what each
// Child recorded. The actions from Earn to Give need somebody playing; SignOut, Synchronise,
// Restart and Kill leave nobody, so a Choose has to follow them.
class SharedDevice : public CommunityGame {
protected:
    void SetUp() override { Start(); }

    // --- What children do ---
    void Choose(Child& child) {
        // Choosing the child who already plays is thus a full sign-out, with a save and a fresh
        // load from the files.
        SignOut();
        const auto user = manager->CreateUser(child.Who);
        user->Load();
        playing = &child;
        Run(std::make_shared<Game::LoadUserTask>(user));
    }
    void SignOut() {
        // Lets the other actions sign out without asking first whether anybody plays.
        if (!playing) return;
        manager->Save();
        manager->RemoveCurrentUser();
        playing = nullptr;
    }
    void Register() {
        const auto isSignedIn = [this] { return WebSession::Get().IsOpenFor(*manager->User->Descriptor); };
        // Gives a session that is being opened up to 100 short rounds to arrive, but only while
        // the service is well, as otherwise the wait would be in vain.
        for (int i = 0; i < 100 && community->Now == Mood::Well && !isSignedIn(); ++i) {
            std::this_thread::sleep_for(std::chrono::microseconds(100));
            Frames(1, 0.001);
        }
        if (!manager->User->IsGuestUser()) return;
        const Mood before = community->Now;
        // The counter is shared with Earn and Post, so earlier actions decide which registrations
        // lose their answer. From 4 it goes to 5, which is odd: "child5" is registered and the
        // answer is lost. From 5 it goes to 6, and the mood stays as it was.
        if (++names % 2) community->Now = Mood::Unheard;  // with a session, but the answer is lost
        Run(std::make_shared<RegisterUserTask>("child" + std::to_string(names), "sesame", manager->User, ""));
        community->Now = before;
    }
    void Earn() {
        playing->Earned.push_back("gift" + std::to_string(++names));
        std::make_shared<Game::ReceiveFirebugsTransactionTask>(playing->Earned.back(), GIFT)->Execute();
        // The gift is already in the child's account, so it has to be in the files before a Kill
        // can follow.
        manager->SaveLocally();
    }
    void Post() {
        // Recorded before the service has answered, and whatever its mood. Compare therefore
        // demands that the post arrives in the end, even if the first attempts fail or a Kill
        // comes between.
        playing->Posted.push_back("post" + std::to_string(++names));
        Platform::Form form;
        form.AddText("post[visibility]", "Private");
        form.AddText("post[text]", playing->Posted.back());
        const auto call = std::make_shared<WebServiceTransaction>(Properties::Get().Endpoints.CreatePost);
        call->FromWWWForm(form);
        manager->WebServiceTransactionProcessor->ProcessTransaction(call);
    }
    void Give() {
        const auto post = std::make_shared<Game::PrayerDef>();
        // The number of gifts so far is also the index of the next post: the first gift goes to
        // post 0, the second to post 1. Since only a "result" raises it, a failed gift is tried on
        // the same post again.
        post->PostID = community->State()["posts"][playing->Gifts]["id"];
        if (Run(std::make_shared<Game::DonateFirebugsToPostTask>(post)).Kind == "result") ++playing->Gifts;
    }
    // As the choice of players does when it opens.
    void Synchronise() {
        SignOut();
        for (const Child& child : children) {
            const auto user = manager->CreateUser(child.Who);
            user->Load();
            // Guests are left out, and the check comes before the user name is dereferenced.
            if (user->IsRegisteredUser()) Run(std::make_shared<SyncUserTask>(*child.Who->Username, child.Who->Password(), user));
        }
    }
    // The game ends, and starts again.
    void Restart() {
        SignOut();
        // The old processor must finish sending before Begin replaces it. Kill leaves out this
        // wait and both saves, and that is the whole difference between the two.
        WaitForCalls();
        manager->UserList->Save();
        Begin();
    }
    // The battery is empty: only what is in the files counts, and no answer comes any more.
    void Kill() {
        manager->RemoveCurrentUser();
        // Set by hand, because SignOut would save first.
        playing = nullptr;
        WebSession::Get().Close();
        Begin();
    }
    // Stands for a fresh start of the program: a new processor and a user list read from the
    // files. Nobody may be playing when it is called.
    void Begin() {
        manager->WebServiceTransactionProcessor = std::make_shared<VornWebServiceTransactionProcessor>();
        manager->UserList = std::make_shared<UserList>();
        manager->UserList->Load();
        // The descriptors held so far belong to the old list, so each child is looked up again by
        // its id in the new one.
        for (Child& child : children) child.Who = manager->UserList->GetUserFromId(child.Who->UserID);
    }

    // Draws every choice from the given generator, so a seed repeats the same actions, though not
    // the exact timing of the calls.
    void PlayAnOrder(std::mt19937& chance) {
        for (Child& child : children) {
            child = {manager->UserList->CreateNewUserDescriptor(), {}, {}, 0};
            manager->UserList->AddUser(child.Who);
            // Both users and then the list are saved before the first step, as a Kill may come
            // early and leaves only the files.
            manager->CreateUser(child.Who)->Save();
        }
        manager->UserList->Save();
        constexpr int STEPS = 12;
        for (int step = 0; step < STEPS; ++step) {
            // Well stands twice among the six, so a change of mood brings a working service one
            // time in three.
            constexpr Mood MOODS[] = {Mood::Well, Mood::Well, Mood::Absent, Mood::Refusing, Mood::Nonsense, Mood::Unheard};
            Platform::Clock::Get().Set(Platform::DateTime::Now() + Platform::DateTime::MINUTE);
            const auto action = chance() % 11;
            trace += std::to_string(action) + " ";
            // With nobody playing, any number means Choose, which keeps the later branches from
            // using a null player. After a 4 (Restart), a drawn 7 chooses a child instead of
            // giving, although the trace still shows 7.
            if (!playing || action == 0)
                Choose(children[chance() % 2]);
            else if (action == 1)
                SignOut();
            else if (action == 2)
                community->Now = MOODS[chance() % std::size(MOODS)];
            else if (action == 3)
                Register();
            else if (action == 4)
                Restart();
            else if (action == 5)
                manager->Save();
            else if (action == 9)
                Synchronise();
            else if (action == 10)
                Kill();
            else if (action == 6)
                Post();
            else if (action == 7)
                Give();
            else
                Earn();
            // None, one or two frames, so that the next action may come before, during or after
            // the handling of an answer.
            Frames(static_cast<int>(chance() % 3), 0.001);
        }
    }

    // --- What is left of it ---
    void WaitForCalls() {
        bool uploaded = false;
        manager->ProfileSaveService->WhenDone([&] { uploaded = true; });
        // Waits until nothing is under way, not until the queue is empty: calls that failed may
        // still be waiting in it.
        EXPECT_TRUE(Wait([&] { return uploaded && !manager->WebServiceTransactionProcessor->IsSending(); }));
    }
    // Checks one child in the game and at the service. The service must be well by now, or the
    // queue could not run empty.
    void Compare(Child& child) {
        Choose(child);
        EXPECT_TRUE(Wait([&] {
            return WebSession::Get().IsOpenFor(*child.Who) && manager->WebServiceTransactionProcessor->Queue->Count() == 0;
        })) << trace;
        // Only now are all queued calls through, so this save uploads the final state that the
        // profile is checked against below.
        manager->Save();
        WaitForCalls();
        // Three earned and one given leave GIFT * (3 - 1), that is two gifts' worth.
        const int id = manager->User->ID(), firebugs = GIFT * (static_cast<int>(child.Earned.size()) - child.Gifts);
        EXPECT_GT(id, 0);
        EXPECT_EQ(manager->User->Wallet.Currency(), firebugs);

        const auto state = community->State();
        std::vector<std::string> earned, posted;
        for (const auto& one : state["transactions"])
            if (one["receiverId"] == id) earned.push_back(one["senderId"]);
        for (const auto& one : state["posts"])
            if (one["user"] == id) posted.push_back(one["text"]);
        // Whole lists are compared, so order and repeats count. If a call whose answer was lost
        // were booked twice, the service would hold gift1, gift1 against a single gift1 here.
        EXPECT_EQ(earned, child.Earned);
        EXPECT_EQ(posted, child.Posted);
        int gifts = 0;
        // Counts each time the id stands among a post's donors, so a donation booked twice shows
        // as well.
        for (const auto& post : state["posts"]) gifts += static_cast<int>(std::count(post["donors"].begin(), post["donors"].end(), id));
        EXPECT_EQ(gifts, child.Gifts);
        // Only registered users have their uploaded profile checked. It holds its numbers as text,
        // hence the conversions.
        if (manager->User->IsRegisteredUser()) {
            const auto& profile = state["accounts"][std::to_string(id)]["profile"];
            EXPECT_EQ(profile["Wallet"]["Currency"], std::to_string(firebugs));
            EXPECT_EQ(profile["Descriptor"]["id"], std::to_string(id));
        }
    }

    Child children[2];
    // Null while nobody is signed in; otherwise it points into children.
    Child* playing = nullptr;
    // Only ever counts up within a test, so names stay unique across its orders and both children.
    int names = 0;
    std::string trace;
};

TEST_F(SharedDevice, NothingIsMixedUpOrLost) {
    constexpr int ORDERS = 200;
    // Stops at the first order that fails, so its seed and trace are the ones reported.
    for (unsigned seed = 1; seed <= ORDERS && !HasFailure(); ++seed) {
        std::mt19937 chance(seed);
        trace = "Order " + std::to_string(seed) + ": ";
        OpenService("service" + std::to_string(seed));
        PlayAnOrder(chance);
        community->Now = Mood::Well;
        for (Child& child : children) Compare(child);
        EXPECT_FALSE(HasFailure()) << trace;
        TakeFaults();  // of a bad connection
        // SignOut saves, so it has to come before the removal, or it could write again what was
        // just removed.
        SignOut();
        for (Child& child : children) manager->UserList->RemoveKnownUserData(child.Who->UserID);
    }
}

// Numbers, names and whole records may be wrong in what the service says, or another player's.
TEST_F(SharedDevice, NoWrongAnswerTakesAGameAwayOrGivesItToSomebodyElse) {
    constexpr const char* TOKENS[] = {"AnimalFeed", "Cement"};  // what each child has, and the other one never gets
    constexpr int ORDERS = 40, STEPS = 12;
    for (unsigned seed = 1; seed <= ORDERS && !HasFailure(); ++seed) {
        std::mt19937 chance(seed);
        OpenService("liar" + std::to_string(seed));
        for (int i : {0, 1}) {
            children[i] = {manager->UserList->CreateNewUserDescriptor(), {}, {}, 0};
            manager->UserList->AddUser(children[i].Who);
            manager->CreateUser(children[i].Who)->Save();
            Choose(children[i]);
            // Each token is given and saved before the answers are tampered with, so both children
            // start from a sound state.
            manager->InventoryManager->AddItems(TOKENS[i], 1, false);
            SignOut();
        }
        Damage damage(seed);
        std::string before;
        std::mutex answers;  // they are made on the server's threads
        community->SetWay([&](const std::string& answer) {
            const std::lock_guard lock(answers);
            const std::string last = std::exchange(before, answer);
            // The seed fixes the kind of lie for the whole order: 3 repeats the previous answer,
            // which may have been meant for the other child, 4 damages each answer, and 5 passes
            // them on unchanged. The true answer is remembered in each case.
            return seed % 3 == 0 ? last : seed % 3 == 1 ? damage(answer) : answer;
        });
        for (int step = 0; step < STEPS; ++step) {
            Platform::Clock::Get().Set(Platform::DateTime::Now() + Platform::DateTime::MINUTE);
            const auto action = chance() % 5;
            if (!playing || action == 0)
                Choose(children[chance() % 2]);
            else if (action == 1)
                Run(std::make_shared<RegisterUserTask>("child" + std::to_string(++names), "sesame", manager->User, ""));
            else if (action == 2)
                Synchronise();
            else if (action == 3)
                OpenService("liar" + std::to_string(seed) + "anew");
            else
                Restart();
            Frames(3, 0.001);
        }
        SignOut();
        // The function refers to locals of this round, so it is taken away before they go out of
        // scope.
        community->SetWay({});
        for (int i : {0, 1}) {
            ASSERT_TRUE(children[i].Who) << seed;
            const auto user = manager->CreateUser(children[i].Who);
            // Loads from the files, without asking the service. For i = 0 the user must have
            // "AnimalFeed" and must not have "Cement", which is TOKENS[1 - 0].
            user->Load();
            EXPECT_TRUE(user->Inventory.GetItemByID(TOKENS[i])) << seed;
            EXPECT_FALSE(user->Inventory.GetItemByID(TOKENS[1 - i])) << seed;
        }
        TakeFaults();
        // Walks a copy, so that removing users cannot disturb the loop. It clears every known
        // user, not just the two children.
        for (const auto& user : std::vector(manager->UserList->KnownUsers)) manager->UserList->RemoveKnownUserData(user->UserID);
    }
}

TEST_F(SharedDevice, ACallThatFailsAfterItsPlayerCameBackGoesOutAgain) {
    Play();
    Run(std::make_shared<RegisterGuestUserTask>(manager->User));
    auto& calls = *manager->WebServiceTransactionProcessor;
    calls.BeginProcessing();
    // Earn needs a child to note its gift in; this one has no descriptor and serves for nothing
    // else.
    playing = &children[0];
    community->Now = Mood::Absent;
    Earn();
    ASSERT_TRUE(calls.IsSending());
    // No frames run during this sleep, so the failure is still unhandled when BeginProcessing is
    // called again. The call must then be sent anew and not be taken for one still under way.
    std::this_thread::sleep_for(std::chrono::milliseconds(100));  // refused by now, but nobody has heard of it yet
    community->Now = Mood::Well;
    calls.BeginProcessing();
    EXPECT_TRUE(Wait([&] { return calls.Queue->Count() == 0; }));
    TakeFaults();
}

TEST_F(SharedDevice, NothingOfADeletedPlayerComesBack) {
    Play();
    Run(std::make_shared<RegisterGuestUserTask>(manager->User));
    // Kept here because the user is gone after SignOut, while the paths are still needed for the
    // checks.
    const auto who = manager->User->Descriptor;
    manager->WebServiceTransactionProcessor->BeginProcessing();
    playing = &children[0];
    Earn();
    Earn();
    // Without a call under way, no late answer could bring anything back and the test would prove
    // nothing.
    EXPECT_TRUE(manager->WebServiceTransactionProcessor->IsSending());
    SignOut();
    manager->UserList->RemoveKnownUserData(who->UserID);
    // Lets the outstanding answers arrive after the removal; none of them may create the folder or
    // the save file again.
    WaitForCalls();
    EXPECT_FALSE(std::filesystem::exists(who->CacheDirectory()));
    EXPECT_FALSE(std::filesystem::exists(who->SaveFilepath()));
}
