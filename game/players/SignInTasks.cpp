#include "game/players/SignInTasks.h"

#include <algorithm>
#include <boost/describe/enum_to_string.hpp>

#include "engine/framework/tasks/FunctionCallTask.h"
#include "engine/framework/tasks/TaskDelegate.h"
#include "engine/framework/tasks/WaitTasks.h"
#include "engine/services/analytics/AnalyticEvents.h"
#include "engine/services/analytics/AnalyticsClient.h"
#include "engine/services/commerce/CommerceManager.h"
#include "engine/services/config/Properties.h"
#include "engine/services/localisation/Localisation.h"
#include "engine/services/users/LoadLocalUserTask.h"
#include "engine/services/users/SyncUserTask.h"
#include "engine/services/web/ContactTasks.h"
#include "engine/services/web/TransactionProcessor.h"
#include "engine/services/web/WebConnectivityUtility.h"
#include "engine/services/web/WebSession.h"
#include "game/characters/ClothingTasks.h"
#include "game/data/profile/VornProfile.h"
#include "game/data/tasks/ContentTasks.h"
#include "game/data/tasks/NotificationTasks.h"
#include "game/home/trophies/TrophyUnlockManager.h"
#include "game/hub/PullNewDonationsTask.h"
#include "game/hub/tasks/PostTasks.h"
#include "game/manager/GameConfig.h"
#include "game/manager/GameManager.h"
#include "platform/core/Log.h"

namespace Game {
namespace {

// They are made anew, as the stories are now.
void RemoveUnplayed(VUVData& stories) {
    const VUVData saved = stories;
    for (const auto& [id, state] : saved.BPMs)
        if (state->PlayedCount == 0) stories.BPMs.Remove(id);
}

// What the service answers to a player's firebugs is kept with the player.
void StartSendingTransactions() {
    Engine::VornWebServiceTransactionProcessor& processor = *GameManager::Current().WebServiceTransactionProcessor;
    if (processor.IsProcessing) return;
    const Engine::Endpoints& endpoints = Engine::Properties::Get().Endpoints;
    for (const std::string& endpoint : {endpoints.FirebugsTransaction, endpoints.DonateFirebugs})
        processor.RegisterEndpointResponseHandler(endpoint, [](const std::shared_ptr<Engine::WebServiceTransaction>& transaction) {
            if (transaction->Refused) return;
            GameManager::Current().Profile().WalletTransactions.StoreTransaction(Engine::JsonOrNone(transaction->Response));
        });
    for (const std::string& endpoint : {endpoints.CreatePost, endpoints.DonateFirebugs})
        processor.RegisterEndpointResponseHandler(endpoint, [](const std::shared_ptr<Engine::WebServiceTransaction>& transaction) {
            if (transaction->Refused) HandleRefusedCall(transaction);
        });
    processor.BeginProcessing();
}

}  // namespace

void ReportPlayer(const Engine::User& user) {
    using namespace Engine;
    namespace Of = AnalyticPeopleProperties;
    AnalyticsClient& analytics = AnalyticsClient::Instance();
    const std::string id = std::to_string(user.ID());
    const std::string installed = dynamic_cast<const VornProfile&>(*user.Profile).InstallDate.ToText();
    analytics.Identify(AnalyticEvents::UPDATE_OPERATION_ADD, {{Of::TOTAL_PLAY_SESSIONS, "1"}});
    analytics.Identify(id, {{"display_name", user.DisplayName()},
                            {"gender", user.Gender()},
                            {"user_id", id},
                            {"version", Properties::Get().Version},
                            {Of::DATE_OF_INSTALL, installed.substr(0, installed.find(' '))}});
    analytics.BeginTimer(Of::PLAY_PRESSED_TIME, [](double seconds) {
        AnalyticsClient::Instance().Identify(AnalyticEvents::UPDATE_OPERATION_ADD, {{Of::TOTAL_PLAY_TIME, std::to_string(seconds / 60)}});
    });
    const char* language = boost::describe::enum_to_string(Localisation::Get().ActiveLanguage, "");
    analytics.LogEvent(AnalyticEvents::CHOOSE_LANGUAGE, AnalyticEvents::LANGUAGE_TYPE, language);
    analytics.Identify("account_type", {{"account_type", "release"}});
}

// --- CreateUserTask ---

void CreateUserTask::RunTask() {
    Game::GameManager& manager = Game::GameManager::Current();
    const auto descriptor = manager.UserList->CreateNewUserDescriptor();
    const auto user = manager.CreateUser(descriptor);
    avatarSelection.Dress(user);
    manager.UserList->AddUser(descriptor);
    // On a full disk the child plays all the same, and hears of it at the first save of the game.
    Platform::Guard("saving the new player", [&] {
        user->Save();
        manager.UserList->Save();
    });
    NotifyResult("User Created.", user);
}

void CreateNewUserTask::RunTask() {
    Game::GameManager& manager = Game::GameManager::Current();
    const auto descriptor = manager.UserList->CreateNewUserDescriptor();
    manager.UserList->AddUser(descriptor);
    const auto user = manager.CreateUser(descriptor);
    std::make_shared<Engine::LoadLocalUserTask>(user)->Execute([&manager, user] { manager.SetCurrentUser(user); });
    NotifyResult("User Created.", user);
}

// --- ProfileSetupTask ---

ProfileSetupTask::ProfileSetupTask() : TaskChain(nullptr) {
    const auto call = [&](const char* name, auto step) {
        AddFunctionCallTask([step] { step(Game::GameManager::Current(), Game::GameManager::Current().Profile()); }, true, 0, name);
    };
    using Manager = Game::GameManager;
    call("LinkCommerceToInventory",
         [](Manager& manager, VornProfile&) { manager.User->Inventory.LinkToProducts(*manager.CommerceManager); });
    call("RemoveUnplayedBPMs", [](Manager&, VornProfile& profile) { RemoveUnplayed(profile.VUVData); });
    call("PopulateProfileWithBPMs",
         [](Manager& manager, VornProfile& profile) { profile.VUVData.PopulateProfile(*manager.GameDefinitions); });
    call("ListenToRank",
         [](Manager& manager, VornProfile& profile) { profile.RankData.OnLevelUp += Platform::Bind<&Manager::RankUp>(&manager); });
}

// --- LoadUserTask ---

// A synchronisation that was slow may have brought the file more since the card was made.
void LoadUserTask::RunTask() {
    user->Load();
    if (user->IsRegisteredUser()) return Synchronise();
    Load([this] { NotifyResult("User Loaded."); });
}

// First of all: what was played on another device would be lost with the next save here.
void LoadUserTask::Synchronise() {
    const auto sync = std::make_shared<Engine::SyncUserTask>(user->Username(), user->Descriptor->Password(), user);
    const float patience = Engine::WebConnectivityUtility::Instance().IsOnline ? PATIENCE_ONLINE : PATIENCE;
    AddUtilityComponent<Engine::WaitForTime>().WaitForSeconds([sync] { sync->Abort(); }, patience);
    const auto synchronised = [this] { Load([this] { NotifyResult("User Loaded."); }); };
    const auto failed =
        Platform::Bind(this, [this](const Engine::Data& data) { Load([this, data] { NotifyAbort("Login attempt aborted.", data); }); });
    sync->Execute(Platform::Bind(this, synchronised), failed, failed);
}

// The last player's session ends here. The new one's begins when the profile is ready, and not with the first thing that is saved.
void LoadUserTask::Load(std::function<void()> report) {
    if (!Engine::WebSession::Get().IsOpenFor(*user->Descriptor)) Engine::WebSession::Get().Close();
    const auto loaded = [this, report] {
        std::make_shared<SignInTask>(user)->Execute();
        report();
    };
    PrepareProfile()->Execute(Platform::Bind(this, loaded), Platform::Bind(this, [this](const Engine::Data& data) {
                                  NotifyFault("User could not be logged in.", data);
                              }));
}

Engine::TaskPointer LoadUserTask::PrepareProfile() const {
    auto chain = std::make_shared<Engine::TaskChain>(nullptr);
    const auto call = [&](const char* name, std::function<void()> step) { chain->AddFunctionCallTask(std::move(step), true, 0, name); };
    call("SetCurrentUser", [user = user] { Game::GameManager::Current().SetCurrentUser(user); });
    chain->Add(std::make_shared<AddDefaultContentTask>());
    call("PayForGifts", PayForGifts);
    chain->Add(std::make_shared<ProfileSetupTask>());
    call("CheckFinishedStories", [] { Game::GameManager::Current().TrophyManager->CheckFinishedStories(); });
    call("Transactions", StartSendingTransactions);  // whoever makes the account later: they go out as soon as there is one
    return chain;
}

// --- SignInTask ---

bool SignInTask::StillPlays() const {
    return GameManager().User == user;
}

void SignInTask::RunTask() {
    if (user->IsOfflineUser()) return RegisterAsGuest();
    Engine::WebSession::Get().IsOpenFor(*user->Descriptor) ? HandleLoggedIn() : Login();
}

void SignInTask::RegisterAsGuest() {
    const bool isFirst = user->IsOfflineUser();
    hasNewAccount = true;
    const auto registered = Platform::Bind(this, [this, isFirst] {
        if (!StillPlays() || !user->IsGuestUser()) return NotifyAbort("Somebody else plays, or the player is registered.", {});
        if (isFirst) {
            ReportPlayer(*user);  // had no account when the game was opened
            const std::string firebugs = std::to_string(GameConfig::RewardValues.AccountRegistration.Firebugs);
            std::make_shared<AddNotificationTask>(
                Notification("Register", "Register now and get " + firebugs + " free firebugs", NotificationType::Register, ""))
                ->Execute();
        }
        // A registration that has begun meanwhile would lose its session, and the player's record would go to the guest's account.
        if (Engine::WebSession::Get().Current() != session) return NotifyAbort("The player signs in otherwise.", {});
        Login();
    });
    // See WebSession::Want for the next time.
    const auto offline = Platform::Bind(this, [this] { NotifyResult("The player stays offline."); });
    std::make_shared<Engine::RegisterGuestUserTask>(user)->Execute(registered, offline, offline);
    session = Engine::WebSession::Get().Current();
}

// Who is refused plays on, too: what is here exists nowhere else. A guest whom the service no longer knows becomes another one.
void SignInTask::Login() {
    const auto aborted = [this](const Engine::Data& data) { NotifyAbort("Login attempt aborted.", data); };
    const auto refused = [this, aborted](const Engine::Data& data) {
        const bool isForgotten = user->IsGuestUser() && !hasNewAccount && StillPlays() && Engine::IsUnknownAccount(data);
        isForgotten ? RegisterAsGuest() : aborted(data);
    };
    std::make_shared<Engine::LoginTask>(user)->Execute(Platform::Bind<&SignInTask::HandleLoggedIn>(this), Platform::Bind(this, refused),
                                                       Platform::Bind(this, aborted));
}

void SignInTask::HandleLoggedIn() {
    if (!StillPlays()) return NotifyAbort("Somebody else plays.", {});
    const auto done = Platform::Bind(this, [this] { NotifyResult("Signed in."); });
    std::make_shared<PostUserLoginTask>(user)->Execute(done, done, done);
}

// --- PostUserLoginTask ---

PostUserLoginTask::PostUserLoginTask(UserPointer given) : TaskChain(nullptr), user(std::move(given)) {
    const auto call = [](std::function<void()> step) { return [step] { return std::make_shared<Engine::FunctionCallTask>(step); }; };
    AddStep("Transactions", call(StartSendingTransactions));
    AddStep("Followers", call([] { std::make_shared<CreateNewFollowerNotificationsTask>()->Execute(); }));
    if (user->ContactList.FollowAgain) FollowAgain();
    AddStep("Followed", call([] { std::make_shared<Engine::GetFollowingContactsTask>()->Execute(); }));
    AddStep("Donations", [user = user] { return std::make_shared<PullNewDonationsTask>(user); });
    AddStep("Old donations",
            call([] { GameManager::Current().Profile().NotificationData.RemoveNotificationsOfType(NotificationType::Donation); }));
    AddStep("New donations", [] { return std::make_shared<CreateNewDonationNotificationsTask>(); });
    AddStep("Clothes", [user = user] { return std::make_shared<Home::SaveClothingOnlineTask>(user->Clothes); });
}

// A service that has begun anew may know somebody else by the same number, or the player.
void PostUserLoginTask::FollowAgain() {
    user->ContactList.Following.Remove(user->ID());
    const Engine::ContactList::Contacts followed = user->ContactList.Following;
    for (const auto& [id, contact] : followed)
        AddStep("Following again", [contact = contact] { return std::make_shared<Engine::FollowUserTask>(contact); });
    AddStep("Whom the player follows", [user = user] {
        const auto list = std::make_shared<Engine::GetFollowingContactsTask>();
        list->OnResult += [user](const auto&) { user->ContactList.FollowAgain = false; };
        return list;
    });
    for (const auto& [id, contact] : followed)
        AddStep("Somebody else", [this, contact = contact]() -> Engine::TaskPointer {
            const auto* found = user->ContactList.Following.Find(contact->ID);
            if (found && (*found)->Name != contact->Name) return std::make_shared<Engine::UnfollowUserTask>(*found);
            return std::make_shared<Engine::FunctionCallTask>([] {});
        });
}

void PostUserLoginTask::RunTask() {
    user->Login();
    TaskChain::RunTask();
}

void PostUserLoginTask::AddStep(const std::string& name, std::function<Engine::TaskPointer()> make) {
    const auto step = std::make_shared<Engine::TaskDelegate>([this, make]() -> Engine::TaskPointer {
        if (GameManager().User != user) throw std::runtime_error("somebody else plays");
        return make();
    });
    step->OnFault += [name, raw = step.get()] { Platform::Log::Warning("After the sign-in, " + name + ": " + raw->FaultTrace); };
    Add(step, false);
}

}  // namespace Game
