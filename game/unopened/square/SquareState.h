#pragma once

#include <map>

#include "engine/framework/game/AbstractGameState.h"
#include "game/unopened/square/CommunityHubStates.h"

namespace Game {

class CommunityFiniteStateMachineController;
class CommunityHubBridge;
class CommunityHubTitlebarCanvas;
class TutorialTransitionHandler;

// The community as a square of the city: its places are explained, then the player looks round, from one to the next.
class SquareState : public Engine::AbstractGameState {
public:
    // Commands that the player is asked about, and where. None: never.
    struct Args : Engine::Args {
        std::map<CommunityFiniteStateMachineCommands, CommunityHubStates> Conditions;
    };

    SquareState(Engine::AbstractGameManager& gameManager, AbstractController* parent);
    ~SquareState() override;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    void ExplainPlaces();
    void LookRound();
    void Announce(CommunityHubStates place, bool arrived);
    bool GoBack();
    bool Leave();

    CommunityFiniteStateMachineController& navigation;
    CommunityHubTitlebarCanvas& titleBar;
    Platform::Ref<CommunityHubBridge> bridge;
    std::unique_ptr<TutorialTransitionHandler> tutorial;
};

}  // namespace Game
