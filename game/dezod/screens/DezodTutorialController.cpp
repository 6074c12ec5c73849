#include "game/dezod/screens/DezodTutorialController.h"

#include "game/dezod/launcher/FirebugLauncherController.h"
#include "platform/scene/RegisterComponent.h"

namespace Game::UICanvasNames {
const Engine::AssetID DezodTutorialOneCanvas = "Dezod/UI/Tutorial/DezodTutorialOneCanvas";
const Engine::AssetID DezodTutorialTwoCanvas = "Dezod/UI/Tutorial/DezodTutorialTwoCanvas";
}  // namespace Game::UICanvasNames

using namespace Engine;
using Platform::Bind;

namespace Game::Dezod {

REGISTER_COMPONENT(DezodTutorialCanvasElements)

// --- One phase ---

std::shared_ptr<TaskChain> DezodTutorialCanvasController::GetActivationTasks(Data launcher) {
    firebugLauncher = &launcher.As<FirebugLauncherController>();
    return Screen::GetActivationTasks(std::move(launcher));
}

void DezodTutorialCanvasController::ActivateUI() {
    AddButtonListener(elements->ContinueButton, [this] { HandleTap(); });
}

void DezodTutorialCanvasController::GameUpdate(float dt) {
    Screen::GameUpdate(dt);
    timer += dt;
}

void DezodTutorialCanvasController::HandleTap() {
    constexpr float SECONDS = 0.5f;
    if (timer <= CLOSE_DELAY_DURATION || std::exchange(closing, true)) return;
    elements->ContinueButton->interactable = false;
    CreateAndRegisterAnimationSequence().Fade(&RootTransform->Owner(), SECONDS, 1, 0).Play(Bind(this, [this] { Deactivate(); }));
}

// --- Aiming ---

DezodTutorialOneCanvasController::DezodTutorialOneCanvasController(AbstractGameManager& gameManager, AbstractController* parent)
    : DezodTutorialCanvasController(gameManager, parent, UICanvasNames::DezodTutorialOneCanvas) {}

void DezodTutorialOneCanvasController::ActivateUI() {
    DezodTutorialCanvasController::ActivateUI();
    firebugLauncher->canShoot = false;
}

void DezodTutorialOneCanvasController::GameUpdate(float dt) {
    DezodTutorialCanvasController::GameUpdate(dt);
    if (timer > READY_DURATION && firebugLauncher->IsHeld() && !std::exchange(indicatorsFadedOut, true)) FadeIndicatorsOut();
}

void DezodTutorialOneCanvasController::FadeIndicatorsOut() {
    constexpr float SECONDS = 0.25f;
    Platform::Object* goOn = &elements->ContinueButton->Owner();  // until now the finger aims there, too
    CreateAndRegisterAnimationSequence()
        .Activate(goOn, true)
        .FadeTo(goOn, SECONDS, 1)
        .FadeTo(&elements->IndicatorContainer->Owner(), SECONDS, 0)
        .Play();
}

// --- Shooting ---

DezodTutorialTwoCanvasController::DezodTutorialTwoCanvasController(AbstractGameManager& gameManager, AbstractController* parent)
    : DezodTutorialCanvasController(gameManager, parent, UICanvasNames::DezodTutorialTwoCanvas) {}

void DezodTutorialTwoCanvasController::ActivateUI() {
    DezodTutorialCanvasController::ActivateUI();
    firebugLauncher->canShoot = true;
    firebugLauncher->OnFirebugsShot += Bind(this, [this] { Deactivate(); });
}

// --- All of them ---

DezodTutorialController::DezodTutorialController(AbstractGameManager& gameManager, AbstractController* parent)
    : AbstractController(gameManager, parent),
      phases{&CreateController<DezodTutorialOneCanvasController>(), &CreateController<DezodTutorialTwoCanvasController>()} {}

std::shared_ptr<TaskChain> DezodTutorialController::GetActivationTasks(Data launcher) {
    firebugLauncherController = &launcher.As<FirebugLauncherController>();
    auto chain = AbstractController::GetActivationTasks(std::move(launcher));
    chain->AddFunctionCallTask([this] { CreatePhase(); });
    return chain;
}

void DezodTutorialController::CreatePhase() {
    DezodTutorialCanvasController& phase = *phases[currentPhase];
    phase.Deactivated += Bind<&DezodTutorialController::HandlePhaseComplete>(this);
    phase.GetInitialiseAndActivateTasks({}, firebugLauncherController.Get())->Execute();
}

void DezodTutorialController::HandlePhaseComplete() {
    if (!IsActive) return;  // the game was left
    ++currentPhase;
    currentPhase < phases.size() ? CreatePhase() : Deactivate();
}

}  // namespace Game::Dezod
