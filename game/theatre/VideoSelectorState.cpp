/*
 * Builds the theatre's state out of three controllers: the hall, the screen on which films are
 * chosen and a small canvas whose close button leads out. Initialisation creates all three, then
 * lines up the scene, the hall and the two canvases in one chain. The film screen is initialised
 * with the bridge that the hall hands over, so the hall has to come before it.
 */
#include "game/theatre/VideoSelectorState.h"

#include "engine/framework/tasks/LoadSceneTask.h"
#include "game/data/definitions/ContentDefines.h"
#include "game/manager/WaysOut.h"
#include "game/theatre/TheaterBridge.h"
#include "game/theatre/TheaterController.h"
#include "game/theatre/VideoSelectorCanvasController.h"

namespace Game::UICanvasNames {
const Engine::AssetID TheaterCanvas = "Prefabs/UI/Canvas/TheaterCanvas";
}

namespace Game::Theatre {

REGISTER_GAME_STATE(VideoSelectorState)

TheaterCanvasController::TheaterCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
    : Screen(gameManager, parent, UICanvasNames::TheaterCanvas) {}

void TheaterCanvasController::ActivateUI() {
    AddButtonListener(elements->closeButton, [this] { WaysOut::ToOlvane(gameManager); });
}

std::shared_ptr<Engine::TaskChain> VideoSelectorState::GetInitialisationTasks(Engine::Data initData) {
    // The base gets a copy, because the same data is moved on to the hall below.
    auto chain = AbstractGameState::GetInitialisationTasks(initData);
    theaterController = &CreateController<TheaterController>();
    videoSelectorCanvasController = &CreateController<VideoSelectorCanvasController>();
    theaterCanvasController = &CreateController<TheaterCanvasController>();
    chain->Add(std::make_shared<Engine::LoadSceneTask>(ContentDefines::SceneNames::THEATRE_OF_THE_SAGA));
    chain->Add(theaterController->GetInitialisationTasks(std::move(initData)));
    // The lambda puts off the call to Bridge() until the chain asks for this step. A direct call
    // would run while the chain is still being built, before the hall's own tasks.
    chain->AddTaskDelegate([this] { return videoSelectorCanvasController->GetInitialisationTasks(theaterController->Bridge()); });
    chain->Add(theaterCanvasController->GetInitialisationTasks());
    return chain;
}

std::shared_ptr<Engine::TaskChain> VideoSelectorState::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractGameState::GetActivationTasks(std::move(activationData));
    chain->Add(videoSelectorCanvasController->GetActivationTasks());
    chain->Add(theaterCanvasController->GetActivationTasks());
    chain->Add(theaterController->GetActivationTasks());
    return chain;
}

}  // namespace Game::Theatre
