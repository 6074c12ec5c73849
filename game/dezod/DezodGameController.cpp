/*
 * Builds the parts of one game in sequence, wires them to each other by events and decides when
 * play starts, pauses and ends. Initialisation loads the shared bridge and creates the child
 * controllers; activation places them, connects them, loads the firebugs and shows the briefing.
 * Play begins when the briefing is deactivated. From then on launcher and level talk through the
 * events connected here, until a win, a failure or a departure cuts them. The flag isOver is
 * shared by the endings and the pause, which it blocks.
 */
#include "game/dezod/DezodGameController.h"

#include "game/data/profile/VornProfile.h"
#include "game/dezod/DezodCameraController.h"
#include "game/dezod/DezodState.h"
#include "game/dezod/launcher/FirebugLauncherBehaviour.h"
#include "game/dezod/launcher/FirebugLauncherController.h"
#include "game/dezod/rules/DezodLevelController.h"
#include "game/dezod/screens/DezodCelebrationCanvasController.h"
#include "game/dezod/screens/DezodFailCanvasController.h"
#include "game/dezod/screens/DezodGameCanvasController.h"
#include "game/dezod/screens/DezodIntroductionCanvasController.h"
#include "game/dezod/screens/DezodPauseCanvasController.h"
#include "game/dezod/screens/DezodTutorialController.h"
#include "game/manager/GameManager.h"
#include "platform/render/Graphics.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

using namespace Engine;
using Platform::Bind;

namespace Game::Dezod {

REGISTER_COMPONENT(DezodBridge)

// --- Everything comes together ---

std::shared_ptr<TaskChain> DezodGameController::GetInitialisationTasks(Data initData) {
    // The calls below only queue work on this chain; the children do not exist yet when the method
    // returns.
    auto chain = AbstractController::GetInitialisationTasks(std::move(initData));
    AddEventListener(DezodGameCanvasController::PAUSE, Bind<&DezodGameController::HandleGamePause>(this));
    AddEventListener(DezodState::RETURN_TO_OLVANE, Bind(this, [this] { EndPlay(); }));  // a firebug may still fly
    // Each is made when its turn comes, and finds what came before it.
    const auto add = [&]<class T>(Platform::Ref<T>& child, std::function<Data()> initData = {}) {
        // The task runs after this method has returned, so initData is captured by value. The
        // reference to child stays good because each one passed is a member of this controller.
        chain->AddTaskDelegate([this, &child, initData] {
            child = &CreateController<T>();
            return child->GetInitialisationTasks(initData ? initData() : Data());
        });
    };
    // A function and not a value: the template can be fetched only after the load task below has
    // run, so the tasks call it when their turn comes.
    const auto bridge = [this]() -> DezodBridge& {
        return *GetLoadedObject<Platform::Template>(DEZOD_BRIDGE_ASSET_PATH)->Root().Get<DezodBridge>();
    };
    chain->Add(CreateLoadAssetsTask({DEZOD_BRIDGE_ASSET_PATH}));
    // Loaded before any child is made; the briefing and the failure screen read from it later.
    chain->AddFunctionCallTask([this] { gameDefinitions.Load(); });
    add(firebugLauncher, [bridge] { return bridge().firebugLauncher.Get(); });
    add(cameraController, [bridge] { return bridge().dezodCamera.Get(); });
    // Needs the camera controller as its data, so it must come after the line that creates it.
    // Swapped, the Ref would still be empty when this function is called.
    add(levelController, [this] { return cameraController.Get(); });
    add(celebrationController);
    add(introductionController);
    add(failController);
    add(pauseCanvasController);
    add(dezodTutorialController);
    return chain;
}

std::shared_ptr<TaskChain> DezodGameController::GetActivationTasks(Data activationData) {
    auto chain = AbstractController::GetActivationTasks(std::move(activationData));
    // Called inside the delegates below and not while the chain is built, because the camera it
    // measures with is cloned by the first of these tasks.
    const auto edge = [this](Anchor::AnchorType anchor) { return cameraController->GetScreenEdgeInWorldSpace(anchor); };
    chain->AddTaskDelegate([this] { return cameraController->GetActivationTasks(); });
    chain->AddTaskDelegate([this, edge] { return firebugLauncher->GetActivationTasks(edge(Anchor::AnchorType::Left)); });
    chain->AddTaskDelegate([this, edge] { return levelController->GetActivationTasks(edge(Anchor::AnchorType::Right)); });
    // Connected before SetupGame, so that whatever the launcher raises while it is being loaded
    // already reaches the level.
    chain->AddFunctionCallTask([this] { HookUpControllerEvents(); });
    chain->AddFunctionCallTask([this] { SetupGame(); });
    // A delegate again, since LevelData is to be read only after the level's own activation has
    // run.
    chain->AddTaskDelegate([this] { return PostLevelTasks(); });
    return chain;
}

// Connects both directions: the launcher reports what becomes of its firebugs, and the level
// answers with extra firebugs, combos and updates for the aim. What could change the outcome has
// to be cut again in EndPlay, so a new connection here usually needs a line there.
void DezodGameController::HookUpControllerEvents() {
    FirebugLauncherController& launcher = *firebugLauncher;
    DezodLevelController& level = *levelController;
    launcher.OnFirebugDestroyed += Bind<&DezodLevelController::HandleFirebugDestroyed>(&level);
    launcher.OnFirebugsShot += Bind<&DezodLevelController::HandleFirebugShot>(&level);
    launcher.OnFirebugSaved += Bind<&DezodLevelController::HandleFirebugSaved>(&level);
    launcher.OnFirebugsChanged += Bind<&DezodLevelController::HandleFirebugsRemaining>(&level);
    launcher.OnFirebugRecaptured += Bind(this, [this] { HandleFirebugRecaptured(); });
    launcher.OnFirebugsDepleted += Bind<&DezodGameController::HandleFirebugsDepleted>(this);
    level.IncreaseFirebugs += Bind<&FirebugLauncherController::IncreaseFirebugs>(&launcher);
    level.OnLevelUpdated += Bind<&FirebugLauncherController::UpdateAimAssist>(&launcher);
    level.OnObjectivesComplete += Bind<&DezodGameController::HandleObjectivesComplete>(this);
    level.OnFailComplete += Bind<&DezodGameController::HandleFailComplete>(this);
    level.OnComboStarted += Bind<&FirebugLauncherController::HandleComboStarted>(&launcher);
    level.OnComboEnded += Bind<&FirebugLauncherController::HandleComboEnded>(&launcher);
    // Closing the briefing is what starts play; there is no separate start event.
    introductionController->Deactivated += Bind(this, [this] { HandleGameStarted(); });
    // Assigned and not added: resuming has a single handler.
    pauseCanvasController->OnResume = Bind<&DezodGameController::HandleGameUnpaused>(this);
}

void DezodGameController::SetupGame() {
    const float talent = AsGameManager(gameManager).Profile().AttributeData.GetStatIncrease(AttributeType::FirebugFavourite);
    // The cast drops the fraction of the bonus: 10 firebugs and a bonus of 1.9 make 11.
    firebugLauncher->LoadFirebugs(levelController->LevelData.Firebugs + static_cast<int>(talent));
    // Off while the briefing is up; HandleGameStarted turns it on.
    firebugLauncher->SetAimAssistActive(false);
}

std::shared_ptr<TaskChain> DezodGameController::PostLevelTasks() {
    // Set before the activation tasks are asked for, so that the briefing has the definitions from
    // its first task on. It receives a pointer to the member, which therefore has to outlive its
    // use there.
    introductionController->Definitions = &gameDefinitions;
    return introductionController->GetActivationTasks(levelController->LevelData);
}

// The window may have another shape now.
void DezodGameController::GameLateUpdate(float dt) {
    AbstractController::GameLateUpdate(dt);
    const float width = Platform::Graphics::Get().ScreenSize().x;
    // The stored width starts at 0, so the first frame with a real width places everything too.
    // After that the exchange stores the new width and returns early while nothing has changed,
    // for example 1920 after 1920.
    if (std::exchange(screenWidth, width) == width) return;
    levelController->PlaceAtScreenEdges();
    firebugLauncher->PlaceAt(cameraController->GetScreenEdgeInWorldSpace(Anchor::AnchorType::Left));
}

// --- Play ---

void DezodGameController::HandleGameStarted() {
    if (!IsActive) return;  // the briefing ends with the state that was left
    // Play starts once: a later deactivation of the same screen must not come here again.
    introductionController->Deactivated.Clear();
    levelController->OnGameStart();
    firebugLauncher->OnGameResumed();
    firebugLauncher->SetAimAssistActive(true);
    // Comes last, when level and launcher are already running, because the tutorial is given the
    // launcher to work with.
    if (!AsGameManager(gameManager).Profile().DezodTutorialData.InstructionalPhaseCompleted) BeginTutorial();
}

void DezodGameController::BeginTutorial() {
    dezodTutorialController->Deactivated += Bind(this, [this] {
        // Counts as done only if it closes while the game is still active. Whoever leaves in the
        // middle of it gets it again next time.
        if (IsActive) AsGameManager(gameManager).Profile().DezodTutorialData.InstructionalPhaseCompleted = true;
    });
    dezodTutorialController->Activate({}, firebugLauncher.Get());
}

void DezodGameController::HandleGamePause() {
    // No pause once play has ended, when an end screen may be up, and no second one on top of the
    // first.
    if (isOver || pauseCanvasController->IsActive) return;
    levelController->OnGamePaused();
    firebugLauncher->OnGamePaused();
    pauseCanvasController->Activate();
    // Stops scaled time for the whole loop, not just for this game. DezodState sets it back to 1
    // when it is deactivated, so leaving from the pause does not freeze what follows.
    Platform::Loop::Get().SetTimeScale(0);
}

void DezodGameController::HandleGameUnpaused() {
    pauseCanvasController->Deactivate();
    levelController->OnGameUnpaused();
    firebugLauncher->OnGameResumed();
}

void DezodGameController::HandleFirebugRecaptured() {
    levelController->HandleFirebugRecaptured();
}

// --- Play ends ---

// What the launcher gives back still counts.
void DezodGameController::HandleGameOver() {
    // Set first, so that a pause asked for during the calls below is already refused.
    isOver = true;
    // Has to precede EndPlay: the connections are still there, and what the launcher raises in
    // this call reaches the level.
    firebugLauncher->HandleGameOver();
    levelController->OnGameEnded();
    EndPlay();
}

// Nobody wins or loses any more.
void DezodGameController::EndPlay() {
    // Reached in two ways: through HandleGameOver, and directly when the player returns to Olvane,
    // in which case no end screen is shown.
    isOver = true;
    // With both sides silent, neither a firebug still in the air nor a late objective can bring
    // about a second ending. OnFirebugSaved is left connected.
    firebugLauncher->OnFirebugDestroyed.Clear();
    firebugLauncher->OnFirebugsShot.Clear();
    firebugLauncher->OnFirebugsChanged.Clear();
    firebugLauncher->OnFirebugRecaptured.Clear();
    firebugLauncher->OnFirebugsDepleted.Clear();
    levelController->IncreaseFirebugs.Clear();
    levelController->OnLevelUpdated.Clear();
    levelController->OnObjectivesComplete.Clear();
    levelController->OnFailComplete.Clear();
    levelController->OnComboStarted.Clear();
    levelController->OnComboEnded.Clear();
}

void DezodGameController::HandleObjectivesComplete() {
    // Before the celebration, so that emptying the launcher from here on no longer arrives at
    // HandleFirebugsDepleted and turns the win into a failure.
    HandleGameOver();
    celebrationController->Activate({}, firebugLauncher.Get());
}

void DezodGameController::HandleFailComplete() {
    // The level itself says which of its conditions was broken; running out of firebugs has a
    // fixed reason instead.
    ShowFailure(levelController->LevelData.Fail);
}
void DezodGameController::HandleFirebugsDepleted() {
    ShowFailure(EventType::FirebugsDepleted);
}

void DezodGameController::ShowFailure(EventType reason) {
    // Play is cut before the card appears, so a second cause of failure in the same moment cannot
    // open another one.
    HandleGameOver();
    failController->Activate({}, std::make_shared<DezodFailCanvasArgs>(gameDefinitions.GetEventDefinition(reason)));
}

}  // namespace Game::Dezod
