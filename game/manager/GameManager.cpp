#include "game/manager/GameManager.h"

#include "engine/framework/debug/DebugManager.h"
#include "engine/framework/game/AbstractGameState.h"
#include "engine/framework/utils/OneTimeEventManager.h"
#include "engine/services/analytics/AnalyticEvents.h"
#include "engine/services/analytics/AnalyticsClient.h"
#include "engine/services/audio/AudioTasks.h"
#include "engine/services/commerce/CommerceManager.h"
#include "engine/services/devices/PlatformCamera.h"
#include "engine/services/localisation/Localisation.h"
#include "engine/services/web/ProfileSaveService.h"
#include "engine/services/web/WebSession.h"
#include "engine/ui/dialogs/DisplayMessageController.h"
#include "game/characters/CharacterPackages.h"
#include "game/data/definitions/GameDefinitions.h"
#include "game/data/inventory/InventoryManager.h"
#include "game/data/profile/VornProfile.h"
#include "game/data/quests/QuestManager.h"
#include "game/data/tasks/ContentTasks.h"
#include "game/developer/DebugMenuListener.h"
#include "game/developer/LevelTrial.h"
#include "game/home/trophies/TrophyUnlockManager.h"
#include "game/hub/creation/CreatePrayerPrefabTask.h"
#include "game/hud/RankedUpController.h"
#include "game/manager/DebugNotifications.h"
#include "game/manager/GameConfig.h"
#include "game/manager/ProfileStickers.h"
#include "game/manager/VornAppSettings.h"
#include "game/start/LoadingController.h"
#include "game/start/SplashScreen.h"
#include "game/tutorial/TutorialManager.h"
#include "platform/core/Log.h"
#include "platform/scene/ProjectSettings.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/Scenes.h"
#include "platform/screen/Canvas.h"

namespace Game {

REGISTER_COMPONENT(GameManager)

// --- Start ---

void GameManager::OnCreated() {
    if (ForDevelopers) Owner().Add<DebugMenuListener>();
    AbstractGameManager::OnCreated();
}

void GameManager::Initialize() {
    GameDefinitions = std::make_shared<Game::GameDefinitions>();
    QuestManager = std::make_shared<Game::QuestManager>(*this);
    TrophyManager = std::make_shared<TrophyUnlockManager>(*this);
    InventoryManager = std::make_shared<Game::InventoryManager>(*this);
    InventoryProductDefinitionManager = std::make_shared<Game::InventoryProductDefinitionManager>(*this);
    OneTimeEventManager = std::make_shared<Engine::OneTimeEventManager>(
        [this]() -> Engine::IOneTimeEventRecord& { return Profile().OneTimeEventData; }, [this] { Save(); });
    ProfileStickers = GetGameComponent<Game::ProfileStickers>();
    CharacterPackages = GetGameComponent<Home::CharacterPackages>();
    PlatformCamera = GetGameComponent<Engine::PlatformCameraComponent>();
    DebugNotifications = std::make_shared<Game::DebugNotifications>(*this);
    TutorialManager = GetGameComponent<Game::TutorialManager>();
}

void GameManager::ParseGameConfig() {
    GameConfig::ParseGlobalValues();
}

std::shared_ptr<Engine::AppSettings> GameManager::CreateAppSettings() {
    return std::make_shared<VornAppSettings>();
}

Engine::ControllerType GameManager::LoadingControllerType() const {
    return Engine::ControllerType::Of<LoadingController>();
}

std::shared_ptr<Engine::TaskChain> GameManager::GetBootstrapTasks() {
    using namespace Engine;
    auto chain = AbstractGameManager::GetBootstrapTasks();
    chain->AddFunctionCallTask([] { Analytics().InitializeAsync()->Execute(); });  // nobody waits for it
    AnalyticsHelper::AnalyticEvent(AnalyticEvents::SPLASH_SCREEN_START);
    chain->Add(std::make_shared<SetChannelVolumesTask>());
    chain->AddFunctionCallTask([this] { UserList->Load(); }, true, 0, "GetUserList");
    chain->AddTaskDelegate([this] { return GameDefinitions->GetLoadStaticContentTasks(); });
    AnalyticsHelper::AnalyticEvent(AnalyticEvents::SPLASH_SCREEN_END);
    chain->AddFunctionCallTask([this] { DeactivateSplashScreen(); });
    chain->Add(GameDefinitions->GetLoadContentItemsTasks());
    chain->Add(std::make_shared<BuildContentProductsTask>());
    chain->Add(std::make_shared<MarkPermanentTask>());
    chain->Add(std::make_shared<CreatePrayerPrefabTask>());
    return chain;
}

void GameManager::DeactivateSplashScreen() {
    if (auto* logos = Platform::Scenes::Get().FindFirst<SplashScreen>()) logos->Deactivate();
}

void GameManager::SetStartingState() {
    SetNextState(Engine::GameStateNamed("AuthorizationState"));
}

void GameManager::OnGameManagerInitialised() {
    SetStartingState();
    AbstractGameManager::OnGameManagerInitialised();
    LevelTrial::Begin(*this);
}

void GameManager::RegisterUserChangeEvents() {
    UserSelected += Platform::Bind<&Game::QuestManager::HandleUserChanged>(QuestManager.get());
    UserSelected += Platform::Bind<&TrophyUnlockManager::HandleUserChanged>(TrophyManager.get());
    UserSelected += Platform::Bind<&Game::InventoryManager::HandleUserChanged>(InventoryManager.get());
    UserSelected += Platform::Bind<&GameManager::UnlockedGiftRewards>(this);
    UserSelected += Platform::Bind(this, [this] { toldOfFailedSave = false; });  // each child hears of it
    UserRegistered += Platform::Bind<&TrophyUnlockManager::CheckUserRegistered>(TrophyManager.get());
    // Also when the answer comes after the player has left the form.
    UserRegistered += [](Engine::User& user) {
        dynamic_cast<VornProfile&>(*user.Profile).NotificationData.RemoveNotification(NotificationType::Register, "");
    };
    Engine::WebSession::Get().AccountReplaced += Platform::Bind(this, [](Engine::User& user) {
        dynamic_cast<VornProfile&>(*user.Profile).BeginAccount();
        user.ContactList.FollowAgain = true;
    });
}

// --- Faults ---

void GameManager::ShowFault(const std::string&) {
    ShowMessage("interface.GENERIC.SOMETHING_WENT_WRONG", Platform::Bind(this, [this] {
                    if (!CurrentGameState && !IsLoading()) StartAgain();
                }));
}

// From the first scene on, as if the program had just been opened.
void GameManager::StartAgain() {
    for (Platform::Object* root : Platform::Scenes::Get().AllRoots()) root->Destroy();
    Engine::Localisation::Get().Clear();
    Platform::Scenes::Get().Load(Platform::ProjectSettings::Get().FirstScene);
}

void GameManager::ShowMessage(const std::string& textID, Platform::Callback<void()> onClose) {
    using Query = Engine::LocalisationLookupQuery;
    auto& message = Engine::AbstractController::CreateController<Engine::DisplayMessageController>(*this, nullptr);
    const auto args = std::make_shared<Engine::DisplayMessageController::Args>(Query(""), Query(textID), Query("interface.GENERIC.OK"));
    message.OnClose += std::move(onClose);
    message.GetInitialiseAndActivateTasks(args)->Execute(Platform::Bind(&message, [&message] {
        constexpr int ABOVE_THE_LOGOS = 130;
        message.RootTransform->Owner().Get<Platform::Canvas>()->sortingOrder = ABOVE_THE_LOGOS;
    }));
}

Engine::ControllerType GameManager::RecoveryState(const Engine::ControllerType& failed) {
    const Engine::ControllerType map = Engine::GameStateNamed("OlvaneMapState"), start = Engine::GameStateNamed("AuthorizationState");
    if (User && failed != map) return map;
    return failed == start ? Engine::ControllerType() : start;
}

// --- What the device offers ---

void GameManager::CheckWebcamPermission(Answer webcamValid, bool forceCheck) {
    PlatformCamera->Camera.CheckWebcamPermission(std::move(webcamValid), forceCheck);
}

void GameManager::CheckInternetConnection(Answer internetValid, bool forceCheck) {
    TriggerRoutine([=] { return Engine::PermissionsController::CheckInternetConnection(internetValid, forceCheck); });
}

// --- Saving ---

void GameManager::SaveLocally() {
    try {
        AbstractGameManager::SaveLocally();
        if (AppSettings) AppSettings->Save();
        toldOfFailedSave = false;
    } catch (const std::exception& fault) {
        // The old files stand, and the next save writes everything.
        Platform::Log::Error(std::string("The game could not be saved: ") + fault.what());
        if (!std::exchange(toldOfFailedSave, true)) ShowMessage("interface.GENERIC.SAVE_FAILED");
    }
}

void GameManager::SaveRemotely() {
    if (User) ProfileSaveService->SaveNow(*User);
}

void GameManager::Save() {
    SaveLocally();
    SaveRemotely();
}

void GameManager::OnGameStateEnded(Engine::AbstractGameState* state) {
    AbstractGameManager::OnGameStateEnded(state);
    if (User) Save();
}

// Before the start is complete, the list of players may not have been read: an empty one would take its place.
void GameManager::OnQuit() {
    AbstractGameManager::OnQuit();
    if (IsInitialised) Save();
}

// --- The player ---

bool GameManager::IsActive(Engine::DebugType type) {
    return type != Engine::DebugType::Default;
}

VornProfile& GameManager::Profile() const {
    if (!User) throw std::logic_error("Nobody plays yet.");
    return dynamic_cast<VornProfile&>(*User->Profile);
}

bool GameManager::HasAccount() const {
    return User->IsRegisteredUser() && !Engine::WebSession::Get().IsRefused(*User->Descriptor);
}

std::shared_ptr<Engine::User> GameManager::CreateUser(std::shared_ptr<Engine::UserDescriptor> descriptor) const {
    return std::make_shared<Engine::User>(std::make_shared<VornProfile>(GameDefinitions), std::move(descriptor));
}

void GameManager::FireBugGamePlayed() {
    TrophyManager->HandleGameOfFirebugsPlayed(++Profile().FireBugGamesPlayed);
}
void GameManager::VideoWatched() {
    TrophyManager->HandleVideoWatched(++Profile().VideosWatched);
}
void GameManager::HandleSentPost() {
    TrophyManager->HandleSentPost(++Profile().PostsSent);
}

void GameManager::QuestCompleted() {
    TrophyManager->HandleQuestCompleted();
}
void GameManager::PersonalityQuizCompleted() {
    TrophyManager->HandleFinishPersonalityQuiz();
}
void GameManager::FactualQuizCompleted() {
    TrophyManager->HandleFinishFactualQuiz();
}

static void GiveRankReward(GameManager& gameManager, const std::string& reward) {
    gameManager.InventoryManager->AddItems(reward, 1, false);
    const auto product = gameManager.CommerceManager->GetProductByID(reward);
    if (product && product->Type == ContentDefines::ContentType::QUIZ)  // its place shows that there is something new
        gameManager.Profile().NotificationData.AddNotification(std::make_shared<Notification>(*product));
}

void GameManager::RankUp(const RankDefinition& rankDefinition) {
    if (CurrentGameState) CurrentGameState->CreateController<RankedUpController>().GetInitialiseAndActivateTasks()->Execute();
    if (rankDefinition.StatPointAllocation > 0) Profile().AttributeData.AwardAttributePoints(rankDefinition.StatPointAllocation);
    for (const std::string& reward : rankDefinition.RankRewards) {
        try {
            GiveRankReward(*this, reward);
        } catch (const std::exception& fault) {
            Platform::Log::Error("The reward " + reward + " can't be given: " + fault.what());
        }
    }
    Save();
}

void GameManager::UpdateRewards(const std::string& reward) {
    User->RecruitFriendRewards.UpdateRewards(reward);
    TrophyManager->CheckFriendReward();
}

GameManager::Products GameManager::GetRewards(const std::vector<std::string>& rewards, const Engine::CommerceManager& commerceManager) {
    Products products;
    for (const std::string& reward : rewards) products.push_back(commerceManager.GetProductByID(reward));
    return products;
}

void GameManager::UnlockedGiftRewards() {
    constexpr int HAIR_COLOURS = 9, CLOTHING_COLOURS = 10;
    const bool* given = UserList->AlreadyInstalledGifts.Find(Engine::UserList::COLOUR_PACK_UNLOCK);
    if (!given || !*given) return;
    std::vector<std::string> colours;
    for (int i = 1; i <= HAIR_COLOURS; ++i) colours.push_back("HairColor" + std::to_string(i));
    for (int i = 1; i <= CLOTHING_COLOURS; ++i) colours.push_back("ClothingColor" + std::to_string(i));
    bool added = false;
    for (const auto& colour : GetRewards(colours, *CommerceManager)) {
        if (!colour || User->Inventory.GetItemByID(colour->ID)) continue;
        InventoryManager->AddItems(colour->ID, 1, false);
        added = true;
    }
    if (added) Save();
}

}  // namespace Game
