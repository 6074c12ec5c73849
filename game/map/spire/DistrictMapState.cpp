/*
 * Runs a district as a state of the game. Initialisation reads the arguments, then queues the
 * music, the canvases, the world and the firebugs; activation switches on all but the music, lays
 * the darkness over the camera and logs the visit. The world controller does the work for the
 * scene itself, and requests about it are passed on. Once the firebugs' spawn queue is depleted,
 * the camera controller is enabled.
 */
#include "game/map/spire/DistrictMapState.h"

#include "engine/services/audio/AudioDefines.h"
#include "engine/services/audio/AudioTasks.h"
#include "engine/ui/firebugs/FlyingFirebugController.h"
#include "game/manager/WaysOut.h"
#include "game/map/spire/CameraFeedbackCanvasController.h"
#include "game/map/spire/DistictWorldController.h"
#include "game/map/spire/DistrictDarknessOverlayCanvasController.h"

namespace Game {

using Engine::AudioDefines::Music::OlvaneTheme;

DistrictMapState::DistrictMapState(Engine::AbstractGameManager& gameManager, AbstractController* parent)
    : AbstractGameState(gameManager, parent) {
    // Holds unless the arguments bring a delay of their own.
    LoadingScreenDelay = 2;
}

std::shared_ptr<Engine::TaskChain> DistrictMapState::GetInitialisationTasks(Engine::Data initData) {
    const auto& args = initData.As<DistrictMapStateChangeArgs>();
    districtID = args.District;
    LoadingScreenDelay = args.Delay.value_or(LoadingScreenDelay);
    // Without a value in the arguments the present fade time stays.
    LoadingScreenFadeTime = args.FadeTime.value_or(LoadingScreenFadeTime);

    auto chain = AbstractGameState::GetInitialisationTasks(initData);
    chain->Add(CreateLoadAssetsTask({OlvaneTheme}), false);  // a city without music is still a city
    // The clip can be fetched only after the loading task above has run, so the choice is put off
    // until then. If there is no clip, an empty chain stands in, as a task has to be returned.
    chain->AddTaskDelegate([this]() -> Engine::TaskPointer {
        const auto theme = GetLoadedObject<Platform::SoundClip>(OlvaneTheme);
        if (!theme) return std::make_shared<Engine::TaskChain>(this);
        return std::make_shared<Engine::PlayLoopingAudioTask>(theme, Engine::AudioChannelType::Music);
    });
    darknessOverlayCanvasController = &CreateController<DistrictDarknessOverlayCanvasController>();
    cameraFeedbackController = &CreateController<CameraFeedbackCanvasController>();
    flyingFirebugController = &CreateController<Engine::FlyingFirebugController>();
    districtWorldController = &CreateController<DistictWorldController>();
    chain->Add(darknessOverlayCanvasController->GetInitialisationTasks());
    chain->Add(cameraFeedbackController->GetInitialisationTasks());
    chain->Add(districtWorldController->GetInitialisationTasks(districtID));
    chain->Add(flyingFirebugController->GetInitialisationTasks());
    // Changes nothing if the camera controller is already active.
    flyingFirebugController->OnSpawnQueueDepleted +=
        Platform::Bind(this, [this] { districtWorldController->SetCameraControllerEnabled(true); });
    return chain;
}

std::shared_ptr<Engine::TaskChain> DistrictMapState::GetActivationTasks(Engine::Data activationData) {
    constexpr float FLIGHT = 1;  // seconds
    const Platform::Vector3 nowhere = {0, 0, 0};
    auto chain = AbstractGameState::GetActivationTasks(std::move(activationData));
    chain->Add(GetHudControllerActivationTasks());
    chain->Add(flyingFirebugController->GetActivationTasks(
        std::make_shared<Engine::FlyingFirebugControllerArgs>(nullptr, nowhere, nowhere, FLIGHT)));
    // The id was stored at initialisation, as the activation data doesn't bring it.
    chain->Add(std::make_shared<Engine::LogFaithMetricEventTask>(Engine::FaithMetricDefines::DistrictEvent(districtID)));
    return chain;
}

std::shared_ptr<Engine::TaskChain> DistrictMapState::GetHudControllerActivationTasks() {
    auto chain = std::make_shared<Engine::TaskChain>(this);
    chain->Add(darknessOverlayCanvasController->GetActivationTasks());
    chain->Add(cameraFeedbackController->GetActivationTasks());
    chain->Add(districtWorldController->GetActivationTasks());
    // Put off to a task of its own, so that the camera is asked for only when the chain gets here,
    // after the tasks of the overlay and the world.
    chain->AddFunctionCallTask([this] { darknessOverlayCanvasController->Cover(districtWorldController->GetWorldCamera()); });
    return chain;
}

void DistrictMapState::SetWorldEnabled(bool enabled) {
    districtWorldController->SetWorldEnabled(enabled);
}

void DistrictMapState::ToOlvaneMap() {
    WaysOut::ToOlvane(gameManager);
}

void DistrictMapState::ActivateControllers(const std::vector<Engine::AbstractCanvasController*>& controllers) {
    // Those already active are left alone, so the list may be a mixed one.
    for (Engine::AbstractCanvasController* controller : controllers)
        if (!controller->IsActive) controller->Activate();
}

void DistrictMapState::DeactivateControllers(const std::vector<Engine::AbstractCanvasController*>& controllers) {
    // Likewise, only active ones are switched off.
    for (Engine::AbstractCanvasController* controller : controllers)
        if (controller->IsActive) controller->Deactivate();
}

}  // namespace Game
