/*
 * Creates the film's player from the arguments in the init data, hands it a callback that leaves
 * for the map, and starts it from the loading screen's callback. Initialisation must come first,
 * because the later steps use the player that it creates.
 */
#include "game/unopened/VideoState.h"

#include "game/manager/WaysOut.h"

namespace Game::Theatre {

REGISTER_GAME_STATE(VideoState)

VideoState::VideoState(Engine::AbstractGameManager& gameManager, AbstractController* parent) : AbstractGameState(gameManager, parent) {
    LoadingScreenFadeTime = 0;
}

std::shared_ptr<Engine::TaskChain> VideoState::GetInitialisationTasks(Engine::Data initData) {
    // Passed as a copy, not moved, because the film's arguments are still read from it below.
    auto chain = AbstractGameState::GetInitialisationTasks(initData);
    film = &CreateController<PlayVideoController>();
    chain->Add(film->GetInitialisationTasks(initData.As<VideoStateChangeArgs>().VideoPlayerArgs));
    return chain;
}

std::shared_ptr<Engine::TaskChain> VideoState::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractGameState::GetActivationTasks(std::move(activationData));
    const auto leave = Platform::Bind(this, [this] { WaysOut::ToOlvane(gameManager); });
    chain->Add(film->GetActivationTasks(std::make_shared<VideoControllerArgs>(leave)));
    return chain;
}

}  // namespace Game::Theatre
