#include "game/map/OlvaneMapState.h"

#include "engine/services/audio/AudioDefines.h"
#include "engine/services/audio/AudioTasks.h"
#include "game/level/runtime/LoadSceneTask.h"
#include "game/level/screens/DavidUdezuState.h"
#include "game/map/OlvaneMapCanvasController.h"
#include "game/players/account/RecruitState.h"
#include "game/players/account/RegisterState.h"
#include "game/settings/SettingsCanvasController.h"

namespace Game {

REGISTER_GAME_STATE(OlvaneMapState)

std::shared_ptr<Engine::TaskChain> OlvaneMapState::GetInitialisationTasks(Engine::Data initData) {
    auto chain = AbstractGameState::GetInitialisationTasks(std::move(initData));
    chain->Add(CreateLoadAssetsTask({Engine::AudioDefines::Music::OlvaneTheme}));
    chain->AddTaskDelegate([this] {
        const auto theme = GetLoadedObject<Platform::SoundClip>(Engine::AudioDefines::Music::OlvaneTheme);
        return std::make_shared<Engine::PlayLoopingAudioTask>(theme, Engine::AudioChannelType::Music);
    });
    chain->Add(std::make_shared<LoadSceneTask>("OlvaneMapStateScene"));
    map = &CreateController<OlvaneMapCanvasController>();
    chain->Add(map->GetInitialisationTasks());
    settings = &CreateController<SettingsCanvasController>();
    chain->Add(settings->GetInitialisationTasks());
    AddEventListener(OlvaneMapCanvasController::STORIES_CLICKED, Platform::Bind(this, [this] { SetNextState<DavidUdezuState>(); }));
    AddEventListener(OlvaneMapCanvasController::REGISTER_CLICKED, Platform::Bind(this, [this] { SetNextState<RegisterState>(); }));
    AddEventListener(OlvaneMapCanvasController::FRIENDS_CLICKED, Platform::Bind(this, [this] { SetNextState<RecruitState>(); }));
    return chain;
}

std::shared_ptr<Engine::TaskChain> OlvaneMapState::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractGameState::GetActivationTasks(std::move(activationData));
    chain->Add(map->GetActivationTasks());
    chain->Add(settings->GetActivationTasks());
    return chain;
}

}  // namespace Game
