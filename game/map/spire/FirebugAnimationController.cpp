#include "game/map/spire/FirebugAnimationController.h"

#include "engine/ui/firebugs/FlyingFirebugController.h"
#include "game/data/profile/VornProfile.h"
#include "game/manager/GameConfig.h"
#include "game/manager/GameManager.h"
#include "game/manager/WaysOut.h"
#include "game/map/spire/FirebugCollectionTutorialCanvasController.h"
#include "game/map/spire/FirebugSwirlSpawner.h"
#include "platform/physics/Collider.h"
#include "platform/physics/Physics.h"
#include "platform/render/Camera.h"
#include "platform/scene/ProjectSettings.h"

namespace Game {

using Platform::Bind;

std::shared_ptr<Engine::TaskChain> FirebugAnimationController::GetInitialisationTasks(Engine::Data initData) {
    auto chain = AbstractWorldController::GetInitialisationTasks(std::move(initData));
    uiFirebugController = &CreateController<Engine::FlyingFirebugController>();
    chain->Add(uiFirebugController->GetInitialisationTasks());
    firebugTutorialController = &CreateController<FirebugCollectionTutorialCanvasController>();
    chain->Add(firebugTutorialController->GetInitialisationTasks());
    return chain;
}

std::shared_ptr<Engine::TaskChain> FirebugAnimationController::GetActivationTasks(Engine::Data activationData) {
    constexpr float UI_FIREBUG_DURATION = 0.5f, UI_FIREBUG_SCALE = 0.8f;
    auto chain = AbstractWorldController::GetActivationTasks(std::move(activationData));
    const Platform::Vector3 corner = {0, 0, 0};
    chain->Add(uiFirebugController->GetActivationTasks(
        std::make_shared<Engine::FlyingFirebugControllerArgs>(nullptr, corner, corner, UI_FIREBUG_DURATION, UI_FIREBUG_SCALE)));
    chain->AddFunctionCallTask([this] { Setup(); });
    return chain;
}

void FirebugAnimationController::Setup() {
    constexpr int CURRENCY_PER_FIREBUG = 20;
    uiFirebugController->OnFirebugArrived += Bind<&FirebugAnimationController::HandleUIFirebugArrived>(this);
    firebugSpawner = World()->Owner().GetBelow<FirebugSwirlSpawner>();
    firebugSpawner->OnAllFirebugsArrivedInOrbit += Bind<&FirebugAnimationController::HandleAllFirebugsArrivedInOrbit>(this);
    firebugSpawner->Begin(std::max(GameConfig::RewardValues.BiblePlayModule.Firebugs / CURRENCY_PER_FIREBUG, 1));
    BubbleEventUp(REQUEST_DISPLAY_CURRENCY_BAR);
}

void FirebugAnimationController::HandleAllFirebugsArrivedInOrbit() {
    if (AsGameManager(gameManager).Profile().TutorialData.FireBugCollectionTutorialComplete) {
        firebugCollectionEnabled = true;
        return;
    }
    firebugTutorialController->Deactivated += Bind(this, [this] { HandleTutorialClosed(); });
    firebugTutorialController->Activate();
}

void FirebugAnimationController::HandleTutorialClosed() {
    firebugCollectionEnabled = true;
    AsGameManager(gameManager).Profile().TutorialData.FireBugCollectionTutorialComplete = true;
}

// --- Catching ---

void FirebugAnimationController::ProcessInput(Engine::InputState& input) {
    AbstractWorldController::ProcessInput(input);
    if (!firebugCollectionEnabled) return;
    const Platform::Camera& camera = *World()->MainCamera;
    const std::uint32_t layers = Platform::ProjectSettings::Get().LayerMask({"Firebug"});
    for (const Engine::GameTouch* touch : input.GameTouches) {
        if (!touch->IsDown()) continue;
        const Platform::Ray ray = camera.RayThrough(touch->TouchPosition);
        if (const auto hit = Platform::Physics::Get().Raycast(ray.Origin, ray.Direction, camera.far, layers))
            HandleFirebugCollected(hit.Collider->Owner());
    }
}

void FirebugAnimationController::HandleFirebugCollected(Platform::Object& firebug) {
    Platform::Vector3 place = World()->MainCamera->WorldToScreen(firebug.Transform.Position());
    place.z = 0;
    uiFirebugController->SpawnFirebug(place);
    firebugSpawner->Remove(firebug);
}

void FirebugAnimationController::HandleUIFirebugArrived() {
    if (++firebugsArrivedAtCurrencyBar == firebugSpawner->TotalBugs()) HandleAllFirebugsCollected();
}

void FirebugAnimationController::HandleAllFirebugsCollected() {
    AsGameManager(gameManager).Profile().QuestData.ActivateFirebugs(true);
    WaysOut::ToOlvane(gameManager);
    Deactivate();
}

}  // namespace Game
