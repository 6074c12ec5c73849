/*
 * Makes a controller for each phase when the tutorial starts, then runs them one at a time. The
 * number of finished phases, kept in the player's profile, doubles as the index of the current
 * one, so the list keeps its length even when a phase fails. A phase that ends raises the count,
 * is destroyed and starts its successor, and the game is saved.
 */
#include "game/tutorial/TutorialManager.h"

#include "game/data/profile/VornProfile.h"
#include "game/manager/GameManager.h"
#include "game/manager/WaysOut.h"
#include "game/tutorial/TutorialPhases.h"
#include "platform/core/Log.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

using Engine::AbstractController;
using Engine::SequentialPhaseController;

REGISTER_COMPONENT(TutorialManager)

TutorialManager::TutorialManager() : PhaseFactories(AllTutorialPhases()) {}

std::shared_ptr<Engine::TaskChain> TutorialManager::GetInitialisationTasks() {
    auto chain = AbstractGameComponent::GetInitialisationTasks();
    // Null until this task has run, and GetActivationTasks reads it while building its chain.
    chain->AddFunctionCallTask([this] { gameManager = Owner().Get<GameManager>(); });
    chain->AddFunctionCallTask([this] { Deinitialise(); });
    return chain;
}

// --- Starting ---

std::shared_ptr<Engine::TaskChain> TutorialManager::GetActivationTasks() {
    auto chain = std::make_shared<Engine::TaskChain>(this);
    chain->TaskName = "Tutorial";
    chain->AddFunctionCallTask([this] { TakeProfile(); });
    // Read while the chain is built, not when it runs. With nothing left to show, the chain still
    // takes the profile and so clears the phases of an earlier run.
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
    // Shares ownership of the whole profile while pointing at the part inside it, so the data
    // can't vanish under a running phase.
    tutorialData = {gameManager->User->Profile, &gameManager->Profile().TutorialData};
}

// All phases are made at once, with every canvas that they need: hidden, until their turn. One that can't be made is left out.
Engine::TaskPointer TutorialManager::SetupAndGetInitTasks() {
    auto chain = std::make_shared<Engine::TaskChain>(this);
    for (const PhaseFactory& makePhase : PhaseFactories) {
        auto& phase = AbstractController::CreateController<SequentialPhaseController>(*gameManager, nullptr);
        tutorialControllers.emplace_back(&phase);
        // A failed phase leaves an empty reference in its slot, so the later ones keep their
        // index.
        const auto leaveOut = Platform::Bind(&phase, [&phase](const Engine::Data&) { phase.Destroy(); });
        const auto make = [&] {
            const auto tasks = phase.GetInitialisationTasks(makePhase(*this));
            tasks->OnFault += leaveOut;
            chain->Add(tasks, false);
        };
        // A factory may throw at once, as the first does without its story; a fault while the
        // tasks run goes to leaveOut instead.
        try {
            make();
        } catch (const std::exception& fault) {
            Platform::Log::Error("A phase of the tutorial can't be made: " + std::string(fault.what()));
            phase.Destroy();
        }
    }
    return chain;
}

void TutorialManager::Deinitialise() {
    // The list is emptied before anything is destroyed, and the handler comes off first, so
    // tearing down can't count a phase as done or start another.
    for (const auto& phase : std::exchange(tutorialControllers, {})) {
        if (!phase) continue;
        phase->Deactivated -= Platform::Bind<&TutorialManager::OnPhaseEnded>(this);
        phase->Destroy();
    }
}

// --- From phase to phase ---

SequentialPhaseController* TutorialManager::CurrentTutorial() const {
    // Without a player the index is the list's length, which gives none.
    const std::size_t index = tutorialData ? tutorialData->PhasesComplete : tutorialControllers.size();
    return index < tutorialControllers.size() ? tutorialControllers[index].Get() : nullptr;
}

void TutorialManager::OnPhaseEnded(AbstractController* finished) {
    ++tutorialData->PhasesComplete;
    finished->Deactivated -= Platform::Bind<&TutorialManager::OnPhaseEnded>(this);
    finished->Destroy();
    ActivateNextTutorial();
}

// Who was interrupted is led from the city to the first story again; whoever has won its first chapter meanwhile only comes back to the
// city.
void TutorialManager::Resume() {
    int& done = tutorialData->PhasesComplete;
    const bool isBack = done > 0 && HasWonTheFirstChapter(gameManager->Profile().VUVData);
    // Left at 4 without the win, the count falls to 1, the second phase; with it, it becomes 6,
    // the seventh. A count of 0 stays.
    done = isBack ? PHASES_TO_THE_FIRST_STORY : std::min(done, 1);
    ActivateNextTutorial();
    // The seventh phase only waits for the city and doesn't go there itself, so the switch has to
    // come from here.
    if (isBack) WaysOut::BackToOlvane(*gameManager);
}

// A phase that can't be shown counts as done: nobody waits for it.
void TutorialManager::ActivateNextTutorial() {
    while (!CurrentTutorial() && tutorialData->PhasesComplete < std::ssize(tutorialControllers)) ++tutorialData->PhasesComplete;
    ShowSpireAnimaion = tutorialData->PhasesComplete > 2;
    if (SequentialPhaseController* phase = CurrentTutorial()) {
        phase->Deactivated += Platform::Bind<&TutorialManager::OnPhaseEnded>(this);
        const auto tasks = phase->GetActivationTasks();
        // raw, not the shared pointer: a chain owned by its own handler would keep itself alive.
        tasks->Execute({}, Platform::Bind(phase, [this, phase, raw = tasks.get()](const Engine::Data&) {
                           Platform::Log::Error("The tutorial goes on without one of its phases: " + raw->FaultTrace);
                           OnPhaseEnded(phase);
                       }));
        // phase may be destroyed by now and is only compared. Leaving here also skips a save,
        // which the nested call has done.
        if (phase != CurrentTutorial()) return;  // it is over already, and the next one has been announced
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
    // The phases' GameUpdate runs at the fixed step here.
    if (auto* phase = CurrentTutorial()) phase->GameUpdate(dt);
}

void TutorialManager::GameLateUpdate(float dt) {
    AbstractGameComponent::GameLateUpdate(dt);
    if (auto* phase = CurrentTutorial()) phase->GameLateUpdate(dt);
}

}  // namespace Game
