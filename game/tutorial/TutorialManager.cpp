#include "game/tutorial/TutorialManager.h"

#include "game/data/profile/VornProfile.h"
#include "game/manager/GameManager.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

using Engine::AbstractController;
using Engine::SequentialPhaseController;

REGISTER_COMPONENT(TutorialManager)

std::shared_ptr<Engine::TaskChain> TutorialManager::GetInitialisationTasks() {
    auto chain = AbstractGameComponent::GetInitialisationTasks();
    chain->AddFunctionCallTask([this] { gameManager = Owner().Get<GameManager>(); });
    chain->AddFunctionCallTask([this] { Deinitialise(); });
    return chain;
}

// --- Starting ---

std::shared_ptr<Engine::TaskChain> TutorialManager::GetActivationTasks() {
    auto chain = std::make_shared<Engine::TaskChain>();
    chain->TaskName = "Tutorial";
    chain->AddFunctionCallTask([this] { TakeProfile(); });
    if (!gameManager->Profile().TutorialData.IsTutorialActive()) return chain;
    const auto phases = std::make_shared<std::vector<Platform::Ref<SequentialPhaseController>>>();
    chain->AddTaskDelegate([this, phases] {
        const Engine::TaskPointer tasks = SetupAndGetInitTasks();
        *phases = tutorialControllers;
        return tasks;
    });
    chain->AddFunctionCallTask([this, phases] {
        if (*phases == tutorialControllers) Resume();  // else it was ended or started again meanwhile
    });
    return chain;
}

void TutorialManager::TakeProfile() {
    Deinitialise();
    OnNextTutorialPhase.Clear();
    tutorialData = {gameManager->User->Profile, &gameManager->Profile().TutorialData};
}

// All phases are made at once, with every canvas that they need: hidden, until their turn.
Engine::TaskPointer TutorialManager::SetupAndGetInitTasks() {
    auto chain = std::make_shared<Engine::TaskChain>();
    for (const PhaseFactory& makePhase : PhaseFactories) {
        auto& phase = AbstractController::CreateController<SequentialPhaseController>(*gameManager, nullptr);
        tutorialControllers.emplace_back(&phase);
        chain->Add(phase.GetInitialisationTasks(makePhase(*this)));
    }
    return chain;
}

void TutorialManager::Deinitialise() {
    for (const auto& phase : std::exchange(tutorialControllers, {})) {
        if (!phase) continue;
        phase->Deactivated -= Platform::Bind<&TutorialManager::OnPhaseEnded>(this);
        phase->Destroy();
    }
}

// --- From phase to phase ---

SequentialPhaseController* TutorialManager::CurrentTutorial() const {
    const std::size_t index = tutorialData ? tutorialData->PhasesComplete : tutorialControllers.size();
    return index < tutorialControllers.size() ? tutorialControllers[index].Get() : nullptr;
}

void TutorialManager::OnPhaseEnded(AbstractController* finished) {
    ++tutorialData->PhasesComplete;
    finished->Deactivated -= Platform::Bind<&TutorialManager::OnPhaseEnded>(this);
    finished->Destroy();
    ActivateNextTutorial();
}

void TutorialManager::Resume() {
    if (tutorialData->PhasesComplete > 1) tutorialData->PhasesComplete = 1;
    ActivateNextTutorial();
}

void TutorialManager::ActivateNextTutorial() {
    ShowSpireAnimaion = tutorialData->PhasesComplete > 2;
    if (SequentialPhaseController* phase = CurrentTutorial()) {
        phase->Deactivated += Platform::Bind<&TutorialManager::OnPhaseEnded>(this);
        phase->Activate();
        OnNextTutorialPhase.Raise(tutorialData->PhasesComplete);
    } else {
        ShowSpireAnimaion = false;
        OnNextTutorialPhase.Raise(-1);
    }
    gameManager->Save();
}

// --- Frames ---

void TutorialManager::GameFixedUpdate(float dt) {
    AbstractGameComponent::GameFixedUpdate(dt);
    if (auto* phase = CurrentTutorial()) phase->GameUpdate(dt);
}

void TutorialManager::GameLateUpdate(float dt) {
    AbstractGameComponent::GameLateUpdate(dt);
    if (auto* phase = CurrentTutorial()) phase->GameLateUpdate(dt);
}

}  // namespace Game
