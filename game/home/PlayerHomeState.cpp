/*
 * Builds the task chains that load the home's scene and bring up a screen for the home and for
 * each kind of room. The controllers are created at once, while the chain is being put together,
 * but their tasks wait in it behind the loading of the scene. Activation later goes through the
 * same children.
 */
#include "game/home/PlayerHomeState.h"

#include "engine/framework/tasks/LoadSceneTask.h"
#include "engine/services/assets/UnloadUnusedAssetsTask.h"
#include "game/data/definitions/ContentDefines.h"
#include "game/home/PlayerHomeCanvasController.h"
#include "game/home/selfies/SelfieRoomCanvasController.h"
#include "game/home/talents/TalentsRoomCanvasController.h"
#include "game/home/trophies/TrophyRoomCanvasController.h"
#include "game/home/wardrobe/WardrobeRoomCanvasController.h"

namespace Game {

REGISTER_GAME_STATE(PlayerHomeState)

std::shared_ptr<Engine::TaskChain> PlayerHomeState::GetInitialisationTasks(Engine::Data initData) {
    auto chain = AbstractGameState::GetInitialisationTasks(std::move(initData));
    // Must come ahead of the screens' tasks, since PlayerHomeCanvasController looks for its camera
    // in this scene.
    chain->Add(std::make_shared<Engine::LoadSceneTask>(ContentDefines::SceneNames::PLAYER_HOME));
    CreateController<PlayerHomeCanvasController>();  // the first: it puts the camera in its place
    CreateController<SelfieRoomCanvasController>();
    CreateController<TalentsRoomCanvasController>();
    CreateController<TrophyRoomCanvasController>();
    CreateController<WardrobeRoomCanvasController>();
    for (AbstractController* screen : Children()) chain->Add(screen->GetInitialisationTasks());
    return chain;
}

std::shared_ptr<Engine::TaskChain> PlayerHomeState::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractGameState::GetActivationTasks(std::move(activationData));
    // The base class's tasks come first, then those of the screens in the order of Children().
    for (AbstractController* screen : Children()) chain->Add(screen->GetActivationTasks());
    return chain;
}

// Above all the avatar that isn't the player's.
void PlayerHomeState::ReleaseLeftovers() {
    // Run directly and not through a chain; nothing here keeps hold of the task once Execute
    // returns.
    std::make_shared<Engine::UnloadUnusedAssetsTask>()->Execute();
}

}  // namespace Game
