#pragma once

#include <map>

#include "engine/framework/fsm/FiniteStateMachine.h"
#include "engine/framework/game/AbstractController.h"
#include "engine/ui/dialogs/ModalDialogController.h"
#include "game/unopened/square/CommunityHubStates.h"

namespace Game {

class CommunityHubBridge;

// Leads the camera through the square: whoever wants to go on gives a command. Initialised with the scene's CommunityHubBridge.
class CommunityFiniteStateMachineController : public Engine::AbstractController {
public:
    using States = CommunityHubStates;
    using Commands = CommunityFiniteStateMachineCommands;

    using AbstractController::AbstractController;

    std::map<Commands, States> ConditionalCommandStates;  // before these, given there, the player is asked
    bool IsAwaitingDialogResponse = false;
    bool HasBeenStarted = false;
    Platform::Event<States, States> OnStageChange;  // from, to

    States CurrentState() const { return stateMachine->CurrentState(); }
    bool IsTransitioning() const { return stateMachine->IsTransitioning(); }
    Platform::Event<States, States>& OnTransitionBegin() { return stateMachine->OnTransitionBegin; }

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

    // Places the camera there at once.
    void Begin(States initialState);
    // Nothing happens on the way, while the player is asked, or when no such way leads on from here.
    void IssueCommand(Commands command);

private:
    void CreateStateMachine();
    void AskFirst(Commands command, const std::shared_ptr<Engine::ModalDialogArgs>& question);

    Platform::Ref<CommunityHubBridge> hubBridge;
    std::map<States, Platform::Ref<Platform::Object>> transitionDestinations;
    std::unique_ptr<QUEX::FSM::FiniteStateMachine<States>> stateMachine;
};

}  // namespace Game
