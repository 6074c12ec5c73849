#include "game/hall/HallOfMemoryState.h"

#include "engine/framework/tasks/LoadSceneTask.h"
#include "engine/services/audio/AudioManager.h"
#include "game/data/EntryArgs.h"
#include "game/data/definitions/ContentDefines.h"
#include "game/hall/TimelineCanvasController.h"
#include "game/hall/ring/CarouselController.h"
#include "game/manager/WaysOut.h"

namespace Game {

REGISTER_GAME_STATE(HallOfMemoryState)

std::shared_ptr<Engine::TaskChain> HallOfMemoryState::GetInitialisationTasks(Engine::Data initData) {
    auto chain = AbstractGameState::GetInitialisationTasks(std::move(initData));
    chain->Add(std::make_shared<Engine::LoadSceneTask>(ContentDefines::SceneNames::HALL_OF_MEMORY));
    carouselController = &CreateController<CarouselController>();
    chain->Add(carouselController->GetInitialisationTasks());
    timelineCanvasController = &CreateController<TimelineCanvasController>();
    chain->Add(timelineCanvasController->GetInitialisationTasks(carouselController.Get()));
    AddEventListener(TimelineCanvasController::CLOSE_STATE, Platform::Bind(this, [this] { WaysOut::ToOlvane(gameManager); }));
    return chain;
}

std::shared_ptr<Engine::TaskChain> HallOfMemoryState::GetActivationTasks(Engine::Data activationData) {
    const Engine::Data args = activationData.Is<TimelineStateArgs>() ? activationData : Engine::Data();
    auto chain = AbstractGameState::GetActivationTasks(std::move(activationData));
    chain->Add(carouselController->GetActivationTasks(args));
    chain->Add(timelineCanvasController->GetActivationTasks(args));
    return chain;
}

void HallOfMemoryState::Deactivate() {
    AbstractGameState::Deactivate();
    gameManager.AudioManager->StopAllAudio();
}

}  // namespace Game
