#include "game/players/AuthorizationState.h"

#include "engine/ui/pages/UpdateClientCanvasController.h"
#include "game/data/profile/VornProfile.h"
#include "game/data/tasks/FirebugTasks.h"
#include "game/manager/GameConfig.h"
#include "game/manager/GameManager.h"
#include "game/manager/WaysOut.h"
#include "game/players/AuthorizationCanvasController.h"
#include "game/players/SignInTasks.h"
#include "game/players/account/LoginCanvasController.h"
#include "game/players/account/ParentPageCanvasController.h"
#include "game/players/account/RecoveryCanvasController.h"
#include "game/players/choice/UserSelectController.h"
#include "game/players/creation/CharacterCreationController.h"
#include "game/tutorial/TutorialManager.h"

namespace Game {
namespace {

// Whoever did so before there was a tutorial knows the way.
bool HasFinishedAChapter(const VUVData& stories) {
    const auto isFinished = [](const auto& chapter) { return chapter.second->PlaythroughState->MissionComplete; };
    return std::ranges::any_of(stories.BPMs, [&](const auto& story) {
        return story.first != TutorialManager::FIRST_PLAY_MODULE_ID && std::ranges::any_of(story.second->Chapters, isFinished);
    });
}

// A screen that one can play without may have failed to load: then the one before it stays.
bool IsThere(const Engine::AbstractCanvasController& screen) {
    if (!screen.RootTransform) GameManager::Current().ShowMessage("interface.GENERIC.SOMETHING_WENT_WRONG");
    return screen.RootTransform != nullptr;
}

}  // namespace

REGISTER_GAME_STATE(AuthorizationState)

// --- Life ---

std::shared_ptr<Engine::TaskChain> AuthorizationState::GetInitialisationTasks(Engine::Data initData) {
    auto chain = AbstractGameState::GetInitialisationTasks(std::move(initData));
    const auto add = [&]<class T>(Platform::Ref<T>& screen, bool isNeeded) {
        screen = &CreateController<T>();
        chain->Add(screen->GetInitialisationTasks(), isNeeded);
    };
    add(authorizationCanvasController, true);
    add(userSelect, true);
    userSelect->CreateUser = [this](const auto& descriptor) { return gameManager.CreateUser(descriptor); };
    add(characterCreationController, true);
    // One can play without these.
    add(loginController, false);
    add(recoveryController, false);
    add(parentPageCanvasController, false);
    chain->AddFunctionCallTask([this] { ListenToScreens(); });
    return chain;
}

void AuthorizationState::ListenToScreens() {
    const auto on = [this](const auto& event, auto handler) { AddEventListener(event, Platform::Bind(this, std::move(handler))); };
    on(MOVE_TO_LOGIN, [this] { HandleLoginClicked(); });
    on(MOVE_TO_CREATE_CHARACTER, [this] { MoveToCharacterCreation(); });
    on(MOVE_TO_USER_SELECT, [this] { HandleLoginSuccessful(); });
    on(SELECT_USER, [this](const UserPointer& user) { HandlePlay(user); });
    on(DELETE_USER, [this](const std::shared_ptr<Engine::UserDescriptor>& user) { HandleDeleteUser(user); });
    on(CREATED_USER, [this](const UserPointer& user) { HandlePlay(user); });
    on(MOVE_TO_RECOVERY, [this] { HandleRecoveryClicked(); });
    on(Engine::UpdateClientCanvasController::EXIT_UPDATE_WARNING, [this] { HandleActivation(); });
    on(EXIT_CHARACTER_CREATE, [this] { HandleCreationCancelled(); });
    for (auto* event : {&userSelect->ShowParentPage, &characterCreationController->ShowParentPage, &recoveryController->ShowParentPage})
        *event += Platform::Bind(this, [this] { parentPageCanvasController->Activate(); });
}

std::shared_ptr<Engine::TaskChain> AuthorizationState::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractGameState::GetActivationTasks(std::move(activationData));
    chain->Add(authorizationCanvasController->GetActivationTasks());
    chain->AddFunctionCallTask([this] { AsGameManager(gameManager).TutorialManager->Deinitialise(); });
    chain->AddFunctionCallTask([this] { gameManager.RemoveCurrentUser(); });
    chain->AddFunctionCallTask([this] { HandleActivation(); });
    return chain;
}

// --- From screen to screen ---

void AuthorizationState::HandleActivation() {
    if (!gameManager.UserList->KnownUsers.empty())
        userSelect->Activate();
    else if (!characterCreationController->IsActive)
        characterCreationController->Activate();
}

void AuthorizationState::HandleLoginClicked() {
    if (!IsThere(*loginController)) return;
    userSelect->Deactivate();
    recoveryController->Deactivate();
    characterCreationController->Deactivate();
    loginController->Activate();
}

// Also after its back button.
void AuthorizationState::HandleLoginSuccessful() {
    loginController->Deactivate();
    HandleActivation();
}

void AuthorizationState::HandleRecoveryClicked() {
    if (!IsThere(*recoveryController)) return;
    loginController->Deactivate();
    recoveryController->Activate();
}

void AuthorizationState::MoveToCharacterCreation() {
    userSelect->Deactivate();
    characterCreationController->Activate();
}

void AuthorizationState::HandleCreationCancelled() {
    characterCreationController->Deactivate();
    userSelect->Activate();
}

void AuthorizationState::HandleDeleteUser(const std::shared_ptr<Engine::UserDescriptor>& descriptor) {
    gameManager.UserList->RemoveKnownUserData(descriptor->UserID);
    if (gameManager.UserList->KnownUsers.empty())
        MoveToCharacterCreation();
    else
        userSelect->RefreshUsers();
}

// --- Signing in ---

// A player's first firebugs come once, even if the game in which the player was made has broken off before.
void AuthorizationState::HandlePlay(const UserPointer& user) {
    authorizationCanvasController->HandleContactingServer();
    userSelect->Deactivate();
    const auto play = Platform::Bind(this, [this, user] {
        if (user->Wallet.TotalCurrencyCollected() == 0)
            std::make_shared<ReceiveFirebugsTransactionTask>("StartingCurrency", GameConfig::DefaultInventoryValues.Currency)->Execute();
        MoveToOlvane(user);
    });
    const auto failed = Platform::Bind(this, [this] {
        BackToUserSelect();
        AsGameManager(gameManager).ShowMessage("interface.USER_SELECT.PLAYER_UNREADABLE");
    });
    std::make_shared<LoadUserTask>(user)->Execute(play, failed, play);
}

void AuthorizationState::BackToUserSelect() {
    gameManager.RemoveCurrentUser();
    authorizationCanvasController->CancelContactingServer();
    if (characterCreationController->IsActive) characterCreationController->Deactivate();
    userSelect->Activate();
}

// A new player is led round; the others find the question of the day, once a day, and the city.
void AuthorizationState::MoveToOlvane(const UserPointer& user) {
    if (user->IsOnlineUser()) ReportPlayer(*user);
    GameManager& game = AsGameManager(gameManager);
    TutorialData& tutorial = game.Profile().TutorialData;
    const bool knowsTheWay = tutorial.PhasesComplete == 0 && HasFinishedAChapter(game.Profile().VUVData);
    if (knowsTheWay || !TutorialManager::Wanted) tutorial.Skip();
    if (!TutorialManager::Wanted) game.Profile().OneTimeEventData.AddOneTimeEventID(Engine::OneTimeEventID::UpgradeRoomOnboarding);
    if (tutorial.IsTutorialActive())
        game.TutorialManager->GetActivationTasks()->Execute();  // leads on by itself
    else if (TutorialManager::Wanted && game.Profile().DailyQuestionData.CanShowQuestion())
        WaysOut::To(game, "DailyQuestionState");
    else
        WaysOut::BackToOlvane(game);
}

}  // namespace Game
