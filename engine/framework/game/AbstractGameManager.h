#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/framework/game/AbstractGameComponent.h"
#include "engine/framework/game/ControllerType.h"
#include "engine/framework/game/GlobalEntities.h"
#include "engine/framework/utils/TimerManager.h"
#include "engine/services/analytics/FaithMetrics.h"
#include "engine/services/users/UserList.h"

namespace Engine {

class AbstractController;
class AbstractGameState;
class AbstractLoadingController;
class AnalyticsClient;
class AppSettings;
class AssetDatabase;
class AudioManager;
class CommerceManager;
class InputManager;
class LocalNotificationService;
class ProfileSaveService;
class VornWebServiceTransactionProcessor;

// The one object that the platform drives: it starts the game, runs its components and the current state, and switches states.
//
//   frame:  listeners' removal, GameUpdate of the components
//   step:   input and fixed update of the components, then of the current state; a requested switch begins; timers
//   late:   late updates of the components and the state
class AbstractGameManager : public Platform::Component {
public:
    AbstractGameManager();
    ~AbstractGameManager() override;

    // The one of this game; throws when there is none.
    static AbstractGameManager& Current();

    float playbackSpeed = 1;        // factor on every time that is handed out
    std::string StartingGameState;  // used only when nothing has requested a first state

    bool IsInitialised = false;
    Platform::Ref<Engine::InputManager> InputManager;
    Platform::Ref<Engine::AudioManager> AudioManager;
    Platform::Ref<Engine::AssetDatabase> AssetDatabase;
    Platform::Ref<Engine::CommerceManager> CommerceManager;
    Platform::Ref<Engine::GlobalEntities> GlobalEntities;
    Platform::Ref<Engine::LocalNotificationService> LocalNotificationService;
    std::shared_ptr<Engine::AppSettings> AppSettings;
    std::shared_ptr<Engine::User> User;  // who plays; none before a player is chosen
    std::shared_ptr<Engine::UserList> UserList;
    Platform::Ref<AbstractGameState> CurrentGameState;
    Engine::TimerManager TimerManager;

    RezodAvorivoService RezodAvorivo;
    std::shared_ptr<Engine::ProfileSaveService> ProfileSaveService;
    std::shared_ptr<VornWebServiceTransactionProcessor> WebServiceTransactionProcessor;

    Platform::Event<Engine::User&> UserSelected;  // also when it is the same one again
    Platform::Event<Engine::User&> UserRegistered;
    Platform::Event<AbstractGameState*> GameStateEnded;  // torn down already; none before the first state
    Platform::Event<float> GameLateUpdate;
    Platform::Event<float> GameUpdate;  // every fixed step
    Platform::Event<> LoadingScreenFadeComplete;

    template <class T>
    T* GetGameComponent() const {
        for (const auto& component : gameComponents)
            if (T* found = dynamic_cast<T*>(component.Get())) return found;
        return nullptr;
    }

    static AnalyticsClient& Analytics();

    // With an empty profile of the game's kind; the player's file is not read yet.
    virtual std::shared_ptr<Engine::User> CreateUser(std::shared_ptr<UserDescriptor> descriptor) const;
    void SetCurrentUser(std::shared_ptr<Engine::User> user);
    void RemoveCurrentUser();

    // Carried out at the next fixed step. The last request before it counts; one made while the new state is being built is dropped.
    template <class T>
    void SetNextState(Data data = {}, TaskPointer additionalTask = {}, bool displayLoadScreen = true) {
        SetNextState(ControllerType::Of<T>(), std::move(data), std::move(additionalTask), displayLoadScreen);
    }
    void SetNextState(ControllerType type, Data data = {}, TaskPointer additionalTask = {}, bool displayLoadScreen = true);
    bool IsLoading() const { return isLoading; }

    // One listener an owner; removals are carried out at the end of the frame's update.
    using FlagListener = Platform::Callback<void(bool)>;
    void AddApplicationPauseListener(Platform::Referable* owner, FlagListener listener) { pauseListeners.Add(owner, std::move(listener)); }
    void RemoveApplicationPauseListener(Platform::Referable* owner) { pauseListeners.Remove(owner); }
    void AddApplicationFocusListener(Platform::Referable* owner, FlagListener listener) { focusListeners.Add(owner, std::move(listener)); }
    void RemoveApplicationFocusListener(Platform::Referable* owner) { focusListeners.Remove(owner); }

    // Its first part runs at once. For what must outlive the caller.
    void TriggerRoutine(std::function<Platform::Routine()> routineFactory, std::function<void()> onComplete = {});

    // A destroyed controller, freed when no pass can be running.
    void Bury(AbstractController& controller);

    // --- For the concrete game manager ---
    virtual void Initialize() {}  // runs twice: when this is created and when it starts
    virtual std::shared_ptr<TaskChain> GetBootstrapTasks();
    virtual void OnGameManagerInitialised();
    virtual void FrameUpdate();
    virtual void FixedStepUpdate();
    virtual void AfterFrameUpdate();
    virtual void OnGameStateEnded(AbstractGameState* state);
    virtual void FocusListener(bool) {}
    virtual void RegisterUserChangeEvents() {}         // once, when the start is complete
    virtual void UpdateRewards(const std::string&) {}  // what the web service has given to the player
    virtual void SaveLocally();                        // the list of players, and who plays
    virtual void Save() { SaveLocally(); }
    virtual std::shared_ptr<Engine::AppSettings> CreateAppSettings();
    virtual void ParseGameConfig() {}

    void OnCreated() override;
    void OnStart() override;
    void OnFrame() override { FrameUpdate(); }
    void OnStep() override { FixedStepUpdate(); }
    void OnLate() override { AfterFrameUpdate(); }
    void OnPaused(bool paused) override;
    void OnFocus(bool focused) override;
    void OnQuit() override;

    COMPONENT(AbstractGameManager, Platform::Component, playbackSpeed, StartingGameState)

protected:
    // The game's own loading screen.
    virtual ControllerType LoadingControllerType() const = 0;
    // The start or a switch has failed: tell the player. `trace` names the steps that led there.
    virtual void ShowFault(const std::string& trace) = 0;
    // Where to go when a state could not be built; none = stay at the message.
    virtual ControllerType RecoveryState(const ControllerType& failed) = 0;

    Platform::Ref<AbstractLoadingController> loadingController;

private:
    class FlagListeners {
    public:
        void Add(Platform::Referable* owner, FlagListener listener);
        void Remove(Platform::Referable* owner) { toRemove.push_back(owner); }
        void RemoveRequested();
        void Call(bool flag) const;

    private:
        struct Entry {
            Platform::Ref<Platform::Referable> Owner;
            FlagListener Listener;
        };
        std::vector<Entry> entries;
        std::vector<Platform::Ref<Platform::Referable>> toRemove;
    };
    // What SetNextState asked for.
    struct Request {
        ControllerType Type;
        Engine::Data Data;
        TaskPointer AdditionalTask;
        bool DisplayLoadScreen = false;
    };

    Platform::Routine CallWhenDone(Platform::RoutineHandle routine, std::function<void()> onComplete);
    void StartBootstrap();
    void BeginSwitch();
    void TearDownAndBuild();
    void CompleteSwitch(AbstractGameState& state);
    void OnLoadingScreenFaded();
    void FailStart(const std::string& trace);
    void FailSwitch(AbstractGameState* halfBuilt, const std::string& trace);
    bool LoadingScreenActive() const;

    std::vector<Platform::Ref<AbstractGameComponent>> gameComponents;
    Request next, current;  // asked for; being carried out
    bool isLoading = false;
    bool loadingScreenFades = false;
    FlagListeners pauseListeners, focusListeners;
    std::vector<AbstractController*> buried;
};

}  // namespace Engine
