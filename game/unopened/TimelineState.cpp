/*
 * Hosts the timeline's canvas as a game state of its own. The controller is created with the
 * state, its tasks are added to the state's chains, and its closing event leads to the map.
 */
#include "game/unopened/TimelineState.h"

#include "game/manager/WaysOut.h"

namespace Game {

REGISTER_GAME_STATE(TimelineState)

TimelineState::TimelineState(Engine::AbstractGameManager& gameManager, AbstractController* parent)
    : AbstractGameState(gameManager, parent), timelineCanvasController(&CreateController<TimelineCanvasController>()) {
    AddEventListener(TimelineCanvasController::CLOSE_STATE, Platform::Bind(this, [this] { WaysOut::ToOlvane(this->gameManager); }));
}

std::shared_ptr<Engine::TaskChain> TimelineState::GetInitialisationTasks(Engine::Data initData) {
    auto chain = AbstractGameState::GetInitialisationTasks(std::move(initData));
    chain->Add(timelineCanvasController->GetInitialisationTasks());
    return chain;
}

std::shared_ptr<Engine::TaskChain> TimelineState::GetActivationTasks(Engine::Data activationData) {
    // Picked out before activationData is moved into the base call. Data of another type is
    // replaced by empty data, so the canvas gets either TimelineStateArgs or nothing.
    const Engine::Data args = activationData.Is<TimelineStateArgs>() ? activationData : Engine::Data();
    auto chain = AbstractGameState::GetActivationTasks(std::move(activationData));
    chain->Add(timelineCanvasController->GetActivationTasks(args));
    return chain;
}

}  // namespace Game
