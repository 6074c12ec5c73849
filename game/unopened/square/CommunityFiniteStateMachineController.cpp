/*
 * Moves the main camera between the areas of the community hub by means of a state machine.
 * Initialisation ties each area to a camera that marks its place, activation builds the machine
 * from a fixed table, and Begin puts the camera at the first area and starts it. From then on
 * IssueCommand takes the commands, some of which are put to the player as a question before they
 * are carried out.
 */
#include "game/unopened/square/CommunityFiniteStateMachineController.h"

#include "game/unopened/square/CommunityHubBridge.h"
#include "game/unopened/square/CommunityHubStateCameraTransition.h"
#include "game/unopened/square/CommunityModalDialogInfo.h"
#include "platform/render/Camera.h"

using Platform::Bind;

namespace Game {

using enum CommunityHubStates;
using enum CommunityFiniteStateMachineCommands;

// Each row is one permitted move. Every area but Hub has its own Back, so from BookLeft three of
// them lead through Book and CreationArea to Hub.
static constexpr struct {
    CommunityHubStates From;
    CommunityFiniteStateMachineCommands Command;
    CommunityHubStates To;
} WAYS[] = {
    {Hub, GotoCreationArea, CreationArea},
    {Hub, GotoBillboard, Billboard},
    {Hub, GotoCommunityBoard, CommunityBoard},
    {Billboard, Back, Hub},
    {CommunityBoardFriendArea, Back, CommunityBoard},
    {CommunityBoardPublicArea, Back, CommunityBoard},
    {CreationArea, Back, Hub},
    {CommunityBoard, GotoPublicBoard, CommunityBoardPublicArea},
    {CommunityBoard, GotoFriendBoard, CommunityBoardFriendArea},
    {CommunityBoard, Back, Hub},
    {CreationArea, GotoEasel, Easel},
    {CreationArea, GotoBook, Book},
    {Easel, Back, CreationArea},
    {Book, Back, CreationArea},
    {Book, GotoBookLeft, BookLeft},
    {Book, GotoBookRight, BookRight},
    {BookLeft, Back, Book},
    {BookRight, Back, Book},
};

// The machine knows commands by name. Building and issuing both use this function, so the names
// agree; a value without a described name gives an empty string.
static std::string NameOf(CommunityFiniteStateMachineCommands command) {
    return boost::describe::enum_to_string(command, "");
}

std::shared_ptr<Engine::TaskChain> CommunityFiniteStateMachineController::GetInitialisationTasks(Engine::Data initData) {
    // The bridge is taken out before initData is moved on. It is not copied, so it must outlive
    // its use here.
    hubBridge = &initData.As<CommunityHubBridge>();
    // The keys also become the machine's states, and the table's goals are looked up with at(),
    // which throws for an area without an entry.
    transitionDestinations = {{Hub, hubBridge->hubCamera},
                              {Easel, hubBridge->easelCamera},
                              {Book, hubBridge->bookCamera},
                              {Billboard, hubBridge->boardCamera},
                              {BookLeft, hubBridge->bookLeftCamera},
                              {BookRight, hubBridge->bookRightCamera},
                              {CommunityBoardFriendArea, hubBridge->friendSectionCamera},
                              {CommunityBoardPublicArea, hubBridge->publicSectionCamera},
                              {CreationArea, hubBridge->creationAreaCamera},
                              {CommunityBoard, hubBridge->communityBoardCamera}};
    return AbstractController::GetInitialisationTasks(std::move(initData));
}

std::shared_ptr<Engine::TaskChain> CommunityFiniteStateMachineController::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractController::GetActivationTasks(std::move(activationData));
    // Runs while the chain is being built, not as one of its tasks, so the machine exists before
    // the chain is executed.
    CreateStateMachine();
    return chain;
}

void CommunityFiniteStateMachineController::CreateStateMachine() {
    std::vector<States> areas;
    for (const auto& [area, place] : transitionDestinations) areas.push_back(area);
    stateMachine = std::make_unique<QUEX::FSM::FiniteStateMachine<States>>(areas);
    for (const auto& [from, command, to] : WAYS)
        stateMachine->AddTransition(from, to, NameOf(command),
                                    std::make_shared<CommunityHubStateCameraTransition>(
                                        gameManager, from, to, hubBridge->mainCamera->Owner(), *transitionDestinations.at(to)));
}

void CommunityFiniteStateMachineController::Begin(States initialState) {
    // No transition leads into the first area, so the camera is set there directly.
    Platform::Transform& camera = hubBridge->mainCamera->Owner().Transform;
    camera.SetPosition(transitionDestinations.at(initialState)->Transform.Position());
    camera.SetRotation(transitionDestinations.at(initialState)->Transform.Rotation());
    // The listener belongs to the present machine. Another activation builds a new one, which
    // needs Begin again.
    stateMachine->OnChange(Bind(this, [this](States from, States to) { OnStageChange.Raise(from, to); }));
    stateMachine->Begin(initialState);
    HasBeenStarted = true;
}

void CommunityFiniteStateMachineController::IssueCommand(Commands command) {
    // Commands given during a camera move or an open question are dropped, not queued.
    if (IsTransitioning() || IsAwaitingDialogResponse) return;
    const auto condition = ConditionalCommandStates.find(command);
    // A command needs consent only in the one area listed for it; elsewhere it runs at once, as it
    // does when no question is found for it.
    const bool asks = condition != ConditionalCommandStates.end() && condition->second == CurrentState();
    if (const auto question = asks ? CommunityModalDialogInfo::Of(command) : nullptr) return AskFirst(command, question);
    stateMachine->IssueCommand(NameOf(command));
}

void CommunityFiniteStateMachineController::AskFirst(Commands command, const std::shared_ptr<Engine::ModalDialogArgs>& question) {
    IsAwaitingDialogResponse = true;
    auto& dialog = CreateController<Engine::ModalDialogController>();
    // Serves both buttons: commands are let through again and the dialog goes.
    const auto answered = Bind(this, [this, &dialog] {
        IsAwaitingDialogResponse = false;
        dialog.Destroy();
    });
    // Goes straight to the machine. IssueCommand would drop the command while an answer is
    // awaited, or else ask the same question again.
    dialog.OnConfirmButtonClicked += Bind(this, [this, command] { stateMachine->IssueCommand(NameOf(command)); });
    dialog.OnConfirmButtonClicked += answered;
    dialog.OnCancelButtonClicked += answered;
    dialog.GetInitialiseAndActivateTasks({}, question)->Execute();
}

}  // namespace Game
