/*
 * Runs one prompt as a game state. Initialisation creates the screen, and activation looks the
 * prompt up by its id and hands it over.
 */
#include "game/quiz/PromptState.h"

#include "game/data/definitions/GameDefinitions.h"
#include "game/manager/GameManager.h"
#include "game/manager/WaysOut.h"
#include "game/quiz/MissionPromptCanvasController.h"

namespace Game {

REGISTER_GAME_STATE(PromptState)

std::shared_ptr<Engine::TaskChain> PromptState::GetInitialisationTasks(Engine::Data initData) {
    auto chain = AbstractGameState::GetInitialisationTasks(std::move(initData));
    promptController = &CreateController<MissionPromptCanvasController>();
    promptController->OnClose += Platform::Bind(this, [this] { WaysOut::ToOlvane(gameManager); });
    chain->Add(promptController->GetInitialisationTasks());
    return chain;
}

std::shared_ptr<Engine::TaskChain> PromptState::GetActivationTasks(Engine::Data activationData) {
    // Points into the definitions, not into activationData, so it outlives the move below.
    const auto* prompt = AsGameManager(gameManager).GameDefinitions->Prompts.Find(activationData.As<std::string>());
    // Thrown before the base is asked for its tasks, so an unknown id activates nothing.
    if (!prompt) throw std::out_of_range("There is no prompt \"" + activationData.As<std::string>() + "\".");
    auto chain = AbstractGameState::GetActivationTasks(std::move(activationData));
    // The flag is AddXPReward; Respond passes it on with the answer.
    chain->Add(promptController->GetActivationTasks(std::make_shared<PromptCanvasControllerArgs>(*prompt, true)));
    return chain;
}

}  // namespace Game
