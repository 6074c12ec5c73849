/*
 * Runs the visit to the square: loading the scene, the intro, the tutorial, then free movement.
 * Each stage starts the next through an event: the intro's end calls ExplainPlaces, the tutorial's
 * end calls LookRound. From then on, notifiers send commands to the navigation, whose events come
 * back to Announce, which keeps the title, the back button and the scene's objects in step.
 */
#include "game/unopened/square/SquareState.h"

#include "engine/framework/tasks/LoadSceneTask.h"
#include "game/data/definitions/ContentDefines.h"
#include "game/manager/GameManager.h"
#include "game/manager/ProfileStickers.h"
#include "game/manager/WaysOut.h"
#include "game/unopened/square/CommunityFiniteStateMachineController.h"
#include "game/unopened/square/CommunityHubBridge.h"
#include "game/unopened/square/CommunityHubTitlebarCanvas.h"
#include "game/unopened/square/StateChangeRequestNotifier.h"
#include "platform/render/Camera.h"
#include "platform/scene/Scenes.h"

using Platform::Bind;

namespace Game {

REGISTER_GAME_STATE(SquareState)

SquareState::SquareState(Engine::AbstractGameManager& gameManager, AbstractController* parent)
    : AbstractGameState(gameManager, parent),
      navigation(CreateController<CommunityFiniteStateMachineController>()),
      titleBar(CreateController<CommunityHubTitlebarCanvas>()) {}

// Defined here because the header only declares TutorialTransitionHandler, and the unique_ptr
// needs the full type to delete it.
SquareState::~SquareState() = default;

std::shared_ptr<Engine::TaskChain> SquareState::GetInitialisationTasks(Engine::Data initData) {
    auto chain = AbstractGameState::GetInitialisationTasks(std::move(initData));
    chain->Add(std::make_shared<Engine::LoadSceneTask>(ContentDefines::SceneNames::COMMUNITY_HUB));
    // The bridge is part of the scene, so it can be looked up only when the load before it has
    // run; the delegate puts the search off until then.
    chain->AddTaskDelegate([this] {
        bridge = Platform::Scenes::Get().FindFirst<CommunityHubBridge>();
        return navigation.GetInitialisationTasks(bridge.Get());
    });
    chain->Add(titleBar.GetInitialisationTasks());
    return chain;
}

std::shared_ptr<Engine::TaskChain> SquareState::GetActivationTasks(Engine::Data activationData) {
    // Without Args the conditions stay as they were.
    if (const auto* args = activationData.TryAs<Args>()) navigation.ConditionalCommandStates = args->Conditions;
    auto chain = AbstractGameState::GetActivationTasks(std::move(activationData));
    chain->Add(titleBar.GetActivationTasks());
    chain->AddTaskDelegate([this] { return navigation.GetActivationTasks(); });
    chain->AddTaskDelegate([this] {
        // Shows the name of the hub with the back button off, since its handlers are set only in
        // LookRound.
        Announce(CommunityHubStates::Hub, false);
        bridge->profilePicture->Sprite = AsGameManager(gameManager).ProfileStickers->GetStickerOrFirst(gameManager.User->ProfilePictureID);
        bridge->profileName->text = gameManager.User->DisplayName();
        auto& intro = CreateController<StateIntroTransitionController>();
        intro.OnTransitionCompleted += Bind<&SquareState::ExplainPlaces>(this);
        return intro.GetInitialiseAndActivateTasks(bridge.Get());
    });
    return chain;
}

void SquareState::ExplainPlaces() {
    tutorial = std::make_unique<TutorialTransitionHandler>(gameManager, bridge->mainCamera->Owner(), bridge->tutorialStages,
                                                           bridge->tutorialPage->Owner(), *bridge->tutorialPage);
    tutorial->OnComplete += Bind<&SquareState::LookRound>(this);
    tutorial->Begin();
}

// The ways on are connected only now, so none of them can move the camera during the intro or the
// tutorial.
void SquareState::LookRound() {
    for (const auto& way : bridge->stateChangeNotifiers)
        way->OnStateChangeRequest += Bind<&CommunityFiniteStateMachineController::IssueCommand>(&navigation);
    navigation.OnTransitionBegin() += Bind(this, [this](CommunityHubStates, CommunityHubStates to) { Announce(to, false); });
    navigation.OnStageChange += Bind(this, [this](CommunityHubStates, CommunityHubStates to) { Announce(to, true); });
    // Order matters: GoBack refuses only at the Hub, and so Leave gets its turn only there.
    titleBar.CloseButtonHandlers = {[this] { return GoBack(); }, [this] { return Leave(); }};
    navigation.Begin(CommunityHubStates::Hub);
    // Turns on the hub's ways and the back button, which have been off since activation.
    Announce(CommunityHubStates::Hub, true);
}

// On the way there only its name is shown.
void SquareState::Announce(CommunityHubStates place, bool arrived) {
    titleBar.SetTitle(LocalisedStateNameProvider::GetLocalisedStateDisplayName(place));
    titleBar.SetButtonEnabled(arrived);
    bridge->ShowWhatIsAt(arrived ? place : CommunityHubStates::None);
}

bool SquareState::GoBack() {
    if (navigation.CurrentState() == CommunityHubStates::Hub) return false;
    // Counts as handled even if the command leads nowhere at the moment; otherwise the same press
    // would go on to Leave and end the visit.
    navigation.IssueCommand(CommunityFiniteStateMachineCommands::Back);
    return true;
}

bool SquareState::Leave() {
    WaysOut::ToOlvane(gameManager);
    return true;
}

}  // namespace Game
