#include "game/players/choice/UserSelectController.h"

#include "engine/framework/tasks/TimeLimitTask.h"
#include "engine/services/analytics/AnalyticEvents.h"
#include "engine/services/analytics/AnalyticsClient.h"
#include "engine/services/users/PlayerFiles.h"
#include "engine/services/users/SyncUserTask.h"
#include "engine/services/web/WebConnectivityUtility.h"
#include "game/manager/GameManager.h"
#include "game/players/AuthorizationState.h"
#include "game/players/choice/UserSelectWorld.h"
#include "platform/core/Files.h"
#include "platform/core/Log.h"

namespace Game {
namespace {

constexpr float LONGEST_SYNCHRONISATION = 3;  // seconds that the list waits for a slow service
constexpr float LONGEST_QUESTION = 1;         // seconds that it waits to hear whether there is one

// The game starts faster than it is known.
class WaitForConnectivityTask : public Engine::AbstractTask<Engine::Data> {
protected:
    void RunTask() override {
        GameManager().TriggerRoutine([] { return Wait(); }, [this, keep = self] { NotifyResult(); });
    }

private:
    static Platform::Routine Wait() {
        const auto known = [] { return Engine::WebConnectivityUtility::Instance().IsKnown; };
        if (!known()) co_await Platform::Until(known);
    }
};

}  // namespace

// --- Life ---

std::shared_ptr<Engine::TaskChain> UserSelectController::GetInitialisationTasks(Engine::Data initData) {
    auto chain = Screen::GetInitialisationTasks(std::move(initData));
    const auto& users = gameManager.UserList->KnownUsers;
    if (std::any_of(users.begin(), users.end(), [](const auto& user) { return user->IsRegisteredUser(); }))
        chain->Add(std::make_shared<Engine::TimeLimitTask>(std::make_shared<WaitForConnectivityTask>(), LONGEST_QUESTION));
    chain->AddTaskDelegate([this] { return SynchroniseUsers(); });
    return chain;
}

void UserSelectController::SetupUI() {
    world = InstantiateObject(USER_SELECT_WORLD_PATH).Get<UserSelectWorldBehaviour>();
    world->Owner().SetActive(false);
}

void UserSelectController::ActivateUI() {
    using namespace Engine;
    AnalyticsHelper::AnalyticEvent(AnalyticEvents::USER_SELECT,
                                   {{AnalyticEvents::FIRST_SESSION, gameManager.UserList->AppUseCount == 1 ? "True" : "False"}});
    world->Owner().SetActive(true);
    SetupUserSelectList();
    AddButtonListener(elements->parentPageButton, [this] { ShowParentPage.Raise(); });
}

void UserSelectController::Deactivate() {
    const bool wasActive = IsActive;
    AbstractCanvasController::Deactivate();
    if (!wasActive) return;
    Clear();
    world->Owner().SetActive(false);
}

void UserSelectController::Clear() {
    loadedKnownUsers.clear();
    elements->DestroyContent();
    world->DestroyContent();
}

void UserSelectController::RefreshUsers() {
    Clear();
    SetupUserSelectList();
}

// --- With the web service ---

void UserSelectController::SanitizeUserList(Engine::UserList& users) {
    std::vector<std::shared_ptr<Engine::UserDescriptor>> kept;
    for (const auto& user : users.KnownUsers) {
        const auto same = std::ranges::find(kept, user->UserID, [](const auto& other) { return other->UserID; });
        if (same == kept.end())
            kept.push_back(user);
        else if (user->State > (*same)->State)
            *same = user;
    }
    users.SetKnownUsers(std::move(kept));
}

// Brings the registered players' records up to what they did on other devices.
Engine::TaskPointer UserSelectController::SynchroniseUsers() {
    const auto chain = std::make_shared<Engine::TaskChain>(this);
    if (!Engine::WebConnectivityUtility::Instance().IsOnline) return chain;
    SanitizeUserList(*gameManager.UserList);
    LoadLocalUsers();
    for (const auto& user : loadedKnownUsers)
        if (user->IsRegisteredUser())
            chain->Add(std::make_shared<Engine::SyncUserTask>(user->Username(), user->Descriptor->Password(), user), false);
    return std::make_shared<Engine::TimeLimitTask>(chain, LONGEST_SYNCHRONISATION);
}

// --- The list ---

// Whose file can't be read is left out, and the file left alone: the others can play. When the disk is at fault, it may be there again at
// the next start.
void UserSelectController::LoadLocalUsers() {
    loadedKnownUsers.clear();
    diskFails = false;
    for (const auto& descriptor : std::vector(gameManager.UserList->KnownUsers)) try {
            const auto user = CreateUser(descriptor);
            user->Load();
            loadedKnownUsers.push_back(user);
        } catch (const std::exception& fault) {
            diskFails = diskFails || dynamic_cast<const std::system_error*>(&fault);
            Platform::Log::Error("The player " + std::to_string(descriptor->UserID) + " can't be loaded: " + fault.what());
        }
}

void UserSelectController::SetupUserSelectList() {
    LoadLocalUsers();
    const bool isDamaged = std::ranges::any_of(loadedKnownUsers, &Engine::User::IsDamaged);
    if (diskFails || isDamaged)
        AsGameManager(gameManager)
            .ShowMessage(diskFails ? "interface.USER_SELECT.PLAYER_UNREADABLE" : "interface.USER_SELECT.PLAYER_DAMAGED");
    for (const auto& user : loadedKnownUsers) AddUser(user);
    gameManager.TriggerRoutine([screen = elements] { return UserSelectElements::ShowFirst(screen); });
    if (loadedKnownUsers.size() >= MAX_USERS) return;
    elements->CreateEmpty(Platform::Bind(this, [this] { BubbleEventUp(AuthorizationState::MOVE_TO_LOGIN); }),
                          Platform::Bind(this, [this] { BubbleEventUp(AuthorizationState::MOVE_TO_CREATE_CHARACTER); }));
}

// Another folder may have come to the place of the players', with somebody else in it: nobody is deleted who wasn't seen.
static bool IsAsShown(const Engine::User& user) {
    return !Platform::Files::Get().IsFolderReplaced() ||
           Engine::PlayerFiles::Read(user.Filepath)["TimestampString"].Text() == user.TimestampString.value_or("");
}

void UserSelectController::AddUser(const std::shared_ptr<Engine::User>& user) {
    const auto play = [this, user] {
        Engine::AnalyticsHelper::AnalyticEvent(Engine::AnalyticEvents::USER_PLAY_CLICKED);
        BubbleEventUp(AuthorizationState::SELECT_USER, user);
    };
    const auto remove = [this, user] {
        IsAsShown(*user) ? BubbleEventUp(AuthorizationState::DELETE_USER, user->Descriptor) : RefreshUsers();
    };
    elements->AddUser(*user, world->CreateCharacterRenderer(*user), Platform::Bind(this, play), Platform::Bind(this, remove));
}

}  // namespace Game
