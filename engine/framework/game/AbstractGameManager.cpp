#include "engine/framework/game/AbstractGameManager.h"

#include <set>
#include <typeindex>

#include "engine/framework/debug/DebugManager.h"
#include "engine/framework/game/AbstractGameState.h"
#include "engine/framework/game/AbstractLoadingController.h"
#include "engine/framework/game/Guarded.h"
#include "engine/framework/input/InputManager.h"
#include "engine/services/analytics/AnalyticsClient.h"
#include "engine/services/assets/AssetDatabase.h"
#include "engine/services/assets/UnloadUnusedAssetsTask.h"
#include "engine/services/audio/AudioManager.h"
#include "engine/services/commerce/CommerceManager.h"
#include "engine/services/config/AppSettings.h"
#include "engine/services/config/Properties.h"
#include "engine/services/devices/LocalNotificationService.h"
#include "engine/services/web/ProfileSaveService.h"
#include "engine/services/web/ShippedMedia.h"
#include "engine/services/web/TransactionProcessor.h"
#include "engine/services/web/WebConnectivityUtility.h"
#include "platform/core/Guard.h"
#include "platform/core/Log.h"
#include "platform/net/HttpClient.h"
#include "platform/render/PictureFile.h"
#include "platform/resources/Resources.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/Scenes.h"

namespace Engine {
namespace {

Platform::Ref<AbstractGameManager>& CurrentManager() {
    static Platform::Ref<AbstractGameManager> manager;
    return manager;
}

// Those that are still there; what one of them throws costs the others nothing.
void ForEach(const std::vector<Platform::Ref<AbstractGameComponent>>& components, auto visit) {
    for (const auto& component : components)
        if (component) Platform::Guard(component->Type().Name, [&] { visit(*component); });
}

// Makes a chain and runs it, then `goOn`. What fails on the way, in the making too, ends in `fail` with the steps that led there.
void Run(AbstractGameManager* manager, const std::function<std::shared_ptr<TaskChain>()>& make, std::function<void()> goOn,
         std::function<void(const std::string& trace)> fail) {
    const auto attempt = [fail](const std::function<void()>& work) {
        try {
            work();
        } catch (const std::exception& fault) {
            fail(fault.what());
        }
    };
    std::shared_ptr<TaskChain> chain;
    attempt([&] { chain = make(); });
    if (!chain) return;
    chain->Execute(Platform::Bind(manager, [attempt, goOn] { attempt(goOn); }),
                   Platform::Bind(manager, [fail, raw = chain.get()] { fail(raw->FaultTrace); }));
}

}  // namespace

REGISTER_COMPONENT(AbstractGameManager)

AbstractGameManager::AbstractGameManager()
    : ProfileSaveService(std::make_shared<Engine::ProfileSaveService>()),
      WebServiceTransactionProcessor(std::make_shared<VornWebServiceTransactionProcessor>()) {}

AbstractGameManager::~AbstractGameManager() {
    delete CurrentGameState.Get();  // with its screens: else they would listen to the next game's events
    for (AbstractController* controller : buried) delete controller;
}

AbstractGameManager& AbstractGameManager::Current() {
    if (!CurrentManager()) CurrentManager() = Platform::Scenes::Get().FindFirst<AbstractGameManager>();
    if (!CurrentManager()) throw std::logic_error("There is no game manager in the scene.");
    return *CurrentManager();
}

// --- Start ---

void AbstractGameManager::OnCreated() {
    CurrentManager() = this;
    Initialize();
}

void AbstractGameManager::OnStart() {
    DebugManager::Get().Initialise();
    std::set<std::type_index> types;
    for (Platform::Component* component : Owner().Components())
        if (auto* service = dynamic_cast<AbstractGameComponent*>(component)) {
            if (!types.insert(typeid(*service)).second) throw std::logic_error("The game manager carries two " + service->Type().Name);
            gameComponents.push_back(service);
        }
    AssetDatabase = GetGameComponent<Engine::AssetDatabase>();
    InputManager = GetGameComponent<Engine::InputManager>();
    AudioManager = GetGameComponent<Engine::AudioManager>();
    CommerceManager = GetGameComponent<Engine::CommerceManager>();
    GlobalEntities = GetGameComponent<Engine::GlobalEntities>();
    LocalNotificationService = GetGameComponent<Engine::LocalNotificationService>();
    UserList = std::make_shared<Engine::UserList>();

    const auto show = [this] {
        Properties::Get().ParseGlobalValues();
        Platform::HttpClient::Get().AnswerHere = ShippedMedia::Answer;
        ParseGameConfig();
        loadingController = dynamic_cast<AbstractLoadingController*>(&AbstractController::CreateController(LoadingControllerType(), *this));
        Initialize();
        WebConnectivityUtility::Instance().Initialise(Properties::Get().WebServiceUrl);
        return loadingController->GetInitialiseAndActivateTasks({}, std::make_shared<LoadingArgs>(true));
    };
    Run(
        this, show, [this] { StartBootstrap(); }, [this](const std::string& trace) { FailStart(trace); });
}

void AbstractGameManager::StartBootstrap() {
    const auto start = [this] {
        auto chain = GetBootstrapTasks();
        chain->ProgressChanged += Platform::Bind<&AbstractLoadingController::UpdateProgress>(loadingController.Get());
        return chain;
    };
    Run(
        this, start, [this] { OnGameManagerInitialised(); }, [this](const std::string& trace) { FailStart(trace); });
}

void AbstractGameManager::FailStart(const std::string& trace) {
    Platform::Log::Error("The game can't start: " + trace);
    ShowFault(trace);
}

std::shared_ptr<TaskChain> AbstractGameManager::GetBootstrapTasks() {
    auto chain = std::make_shared<TaskChain>(this, std::vector<TaskPointer>(), true, true);
    chain->TaskName = "Bootstrap";
    for (const auto& component : gameComponents) chain->Add(component->GetInitialisationTasks());
    return chain;
}

void AbstractGameManager::OnGameManagerInitialised() {
    AppSettings = CreateAppSettings();
    Platform::Guard("the settings", [this] { AppSettings->LoadOrRecover(); });  // those of a new installation do, too
    AppSettings->ApplySettings(*this);
    AddApplicationFocusListener(this, Platform::Bind<&AbstractGameManager::FocusListener>(this));
    Analytics().StartSession();
    if (!next.Type) next = {GameStateNamed(StartingGameState), {}, {}, true};
    RegisterUserChangeEvents();
    IsInitialised = true;
}

// --- Players ---

void AbstractGameManager::OnPaused(bool paused) {
    Analytics().HandlePause(paused);
    pauseListeners.Call(paused);
}

void AbstractGameManager::OnFocus(bool focused) {
    Analytics().HandleFocus(focused);
    focusListeners.Call(focused);
}

void AbstractGameManager::OnQuit() {
    Analytics().HandleQuit();
}

AnalyticsClient& AbstractGameManager::Analytics() {
    return AnalyticsClient::Instance();
}

std::shared_ptr<User> AbstractGameManager::CreateUser(std::shared_ptr<UserDescriptor> descriptor) const {
    return std::make_shared<Engine::User>(nullptr, std::move(descriptor));
}

void AbstractGameManager::SetCurrentUser(std::shared_ptr<Engine::User> user) {
    if (!user) throw std::invalid_argument("There must be a player; see RemoveCurrentUser.");
    User = std::move(user);
    UserList->LastActiveUserID = User->ID();
    WebServiceTransactionProcessor->SetAccount(User->Descriptor);
    UserSelected.Raise(*std::shared_ptr(User));
}

void AbstractGameManager::RemoveCurrentUser() {
    User = nullptr;
    WebServiceTransactionProcessor->SetAccount(nullptr);
}

void AbstractGameManager::SaveLocally() {
    if (User) User->Save();  // first: the list must never name a player without a file
    UserList->Save();
}

std::shared_ptr<AppSettings> AbstractGameManager::CreateAppSettings() {
    return std::make_shared<Engine::AppSettings>();
}

// --- Frames and steps ---

void AbstractGameManager::FrameUpdate() {
    for (AbstractController* controller : std::exchange(buried, {})) delete controller;

    const float dt = Platform::Time::Delta() * playbackSpeed;
    DebugManager::Get().Update(dt);
    if (IsInitialised) ForEach(gameComponents, [dt](AbstractGameComponent& component) { component.GameUpdate(dt); });
    WebConnectivityUtility::Instance().Update(dt);
    focusListeners.RemoveRequested();
    pauseListeners.RemoveRequested();
}

void AbstractGameManager::FixedStepUpdate() {
    const float dt = Platform::Loop::STEP * playbackSpeed;
    if (IsInitialised) {
        InputState& input = InputManager->InputState;
        ForEach(gameComponents, [&](AbstractGameComponent& component) {
            component.ProcessInput(input);
            if (!component.IsGone()) component.GameFixedUpdate(dt);
        });
        if (!isLoading) {
            if (CurrentGameState) Guarded(*CurrentGameState, [&] { CurrentGameState->ProcessInput(input); });
            if (CurrentGameState) Guarded(*CurrentGameState, [&] { CurrentGameState->GameUpdate(dt); });
            if (next.Type) BeginSwitch();
        }
        InputManager->Clear();
    }
    if (LoadingScreenActive()) Guarded(*loadingController, [&] { loadingController->GameUpdate(dt); });
    Platform::Guard("a listener to the game's steps", [&] { GameUpdate.Raise(dt); });
    TimerManager.Update(dt);
}

void AbstractGameManager::AfterFrameUpdate() {
    const float dt = Platform::Time::Delta() * playbackSpeed;
    if (IsInitialised) {
        ForEach(gameComponents, [dt](AbstractGameComponent& component) { component.GameLateUpdate(dt); });
        if (!isLoading && CurrentGameState)
            Guarded(*CurrentGameState, [&] {
                CurrentGameState->GameLateUpdate(dt);
                if (CurrentGameState) CurrentGameState->DebugDraw();
            });
    }
    if (LoadingScreenActive()) Guarded(*loadingController, [&] { loadingController->GameLateUpdate(dt); });
    Platform::Guard("a listener to the game's frames", [&] { GameLateUpdate.Raise(dt); });
    DebugManager::Get().Draw();
}

bool AbstractGameManager::LoadingScreenActive() const {
    return loadingController && loadingController->IsActive;
}

void AbstractGameManager::Bury(AbstractController& controller) {
    buried.push_back(&controller);
}

// --- Switching states ---

void AbstractGameManager::SetNextState(ControllerType type, Data data, TaskPointer additionalTask, bool displayLoadScreen) {
    next = {std::move(type), std::move(data), std::move(additionalTask), displayLoadScreen};
}

void AbstractGameManager::BeginSwitch() {
    isLoading = true;
    if (std::exchange(loadingScreenFades, false)) {  // it would be gone before the next state is there
        loadingController->AbortAnimations();
        loadingController->Deactivate();
    }
    if (!next.DisplayLoadScreen || LoadingScreenActive()) return TearDownAndBuild();
    const auto cover = [this] { return loadingController->GetActivationTasks(std::make_shared<LoadingArgs>(false)); };
    const auto covered = [this] {
        loadingController->Activated.Raise(loadingController.Get());
        TearDownAndBuild();
    };
    Run(this, cover, covered, [this](const std::string& trace) { FailSwitch(nullptr, trace); });
}

void AbstractGameManager::TearDownAndBuild() {
    // Later requests must not reach into this switch: they are dropped when it completes.
    current = std::exchange(next, {});
    // The old state goes, whatever fails on its way out.
    AbstractGameState* ended = CurrentGameState.Get();
    if (ended) {
        Guarded(*ended, [&] { ended->Deactivate(); });
        Guarded(*ended, [&] { ended->Destroy(); });
        CurrentGameState = nullptr;
    }
    Platform::Guard("the end of a state", [&] { OnGameStateEnded(ended); });

    const auto coming = std::make_shared<AbstractGameState*>(nullptr);  // once it is made
    const auto build = [this, coming] {
        AbstractGameState& state = dynamic_cast<AbstractGameState&>(AbstractController::CreateController(current.Type, *this));
        *coming = &state;
        auto chain = std::make_shared<TaskChain>(this);
        chain->TaskName = "Switch to " + current.Type.Name();
        chain->Add(std::make_shared<UnloadUnusedAssetsTask>());
        chain->Add(state.GetInitialisationTasks(current.Data));
        chain->AddTaskDelegate([this, &state] { return state.GetActivationTasks(current.Data); });
        chain->AddFunctionCallTask([this, &state] { CurrentGameState = &state; });
        if (current.AdditionalTask) chain->Add(current.AdditionalTask);
        return chain;
    };
    Run(
        this, build, [this, coming] { CompleteSwitch(**coming); },
        [this, coming](const std::string& trace) { FailSwitch(*coming, trace); });
}

void AbstractGameManager::CompleteSwitch(AbstractGameState& state) {
    if (current.DisplayLoadScreen) {
        loadingScreenFades = true;
        loadingController->ForceToTop();
        loadingController->FadeOut(state.LoadingScreenDelay, state.LoadingScreenFadeTime,
                                   Platform::Bind<&AbstractGameState::OnLoadingScreenFadeStarted>(&state),
                                   Platform::Bind<&AbstractGameManager::OnLoadingScreenFaded>(this));
    }
    if (next.Type)
        Platform::Log::Warning("The request for " + next.Type.Name() + " came while " + current.Type.Name() + " was built: dropped.");
    isLoading = false;
    current = next = {};
}

void AbstractGameManager::OnLoadingScreenFaded() {
    loadingScreenFades = false;
    loadingController->Deactivate();
    Platform::LetPicturesRest();  // many are for popups that may never be opened
    if (CurrentGameState) CurrentGameState->ReleaseLeftovers();
    if (CurrentGameState) CurrentGameState->OnLoadingScreenFadeComplete();
    LoadingScreenFadeComplete.Raise();
}

void AbstractGameManager::OnGameStateEnded(AbstractGameState* state) {
    Platform::Guard("a listener to the end of a state", [&] { GameStateEnded.Raise(state); });  // saving still follows
}

// Never an endless loading screen: the player hears of it and gets a way back.
void AbstractGameManager::FailSwitch(AbstractGameState* halfBuilt, const std::string& trace) {
    if (!current.Type) current = next;  // the loading screen itself has failed; the old state still stands
    Platform::Log::Error("No switch to " + current.Type.Name() + ": " + trace);
    if (halfBuilt) {
        Guarded(*halfBuilt, [&] { halfBuilt->Destroy(); });
        CurrentGameState = nullptr;
    }
    const ControllerType failed = current.Type;
    current = next = {};
    isLoading = false;
    ShowFault(trace);
    if (const ControllerType recovery = RecoveryState(failed)) SetNextState(recovery);
}

// --- Application notices ---

void AbstractGameManager::FlagListeners::Add(Platform::Referable* owner, FlagListener listener) {
    // Removed and added again within one frame: the new listener takes the place of the old one.
    const bool removalPending = std::erase(toRemove, Platform::Ref<Platform::Referable>(owner)) > 0;
    const auto known = std::find_if(entries.begin(), entries.end(), [&](const Entry& entry) { return entry.Owner == owner; });
    if (known == entries.end())
        entries.push_back({owner, std::move(listener)});
    else if (removalPending)
        known->Listener = std::move(listener);
}

void AbstractGameManager::FlagListeners::RemoveRequested() {
    for (const auto& owner : std::exchange(toRemove, {})) std::erase_if(entries, [&](const Entry& entry) { return entry.Owner == owner; });
}

void AbstractGameManager::FlagListeners::Call(bool flag) const {
    for (const Entry& entry : std::vector(entries))
        if (entry.Owner) entry.Listener(flag);
}

// --- Routines ---

void AbstractGameManager::TriggerRoutine(std::function<Platform::Routine()> factory, std::function<void()> onComplete) {
    if (!onComplete) {
        StartRoutine(std::move(factory));
        return;
    }
    const Platform::RoutineHandle handle = StartRoutine(std::move(factory));
    StartRoutine([this, handle, onComplete] { return CallWhenDone(handle, onComplete); });
}

Platform::Routine AbstractGameManager::CallWhenDone(Platform::RoutineHandle routine, std::function<void()> onComplete) {
    const auto done = [routine] { return routine.Done(); };
    if (!routine.Done()) co_await Platform::Until(done);
    onComplete();
}

}  // namespace Engine
