#pragma once

#include <functional>

#include "engine/framework/game/AbstractGameComponent.h"
#include "engine/framework/game/PhaseControllers.h"
#include "game/data/profile/TutorialData.h"

namespace Game {

class GameManager;

// Leads a new player through the game's first steps, phase by phase. The phases belong to no game state: they live through every switch,
// and this component drives them. The profile counts what is done; a tutorial that was left in the middle goes on from the second phase.
class TutorialManager : public Engine::AbstractGameComponent {
public:
    static constexpr const char* FIRST_PLAY_MODULE_ID = "tutorial_vuv";  // the story of the first phase,
    static constexpr int TUTORIAL_VUV_CHAPTER_INDEX = 0;                 // and its chapter

    inline static bool Wanted = true;  // off: everybody goes straight to the city

    using PhaseFactory = std::function<std::shared_ptr<Engine::PhaseControllerArgs>(TutorialManager&)>;
    std::vector<PhaseFactory> PhaseFactories;  // in order, see TutorialPhases.h; called anew for every player

    TutorialManager();

    Platform::Event<int> OnNextTutorialPhase;  // the phase that begins, counted from 0; -1 at the end. Emptied whenever the tutorial starts
    bool ShowSpireAnimaion = false;            // from the fourth phase on

    // The phase that runs, or none.
    Engine::SequentialPhaseController* CurrentTutorial() const;
    // Announces the current phase again, for a screen that came after it began.
    void HideUICallback() { OnNextTutorialPhase.Raise(tutorialData->PhasesComplete); }

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks() override;
    // Starts it for the current player, where that one stands; nothing happens when there is nothing left to show.
    std::shared_ptr<Engine::TaskChain> GetActivationTasks();
    void Deinitialise() override;  // ends it without a word
    void GameFixedUpdate(float dt) override;
    void GameLateUpdate(float dt) override;

    COMPONENT(TutorialManager, AbstractGameComponent)

private:
    void TakeProfile();
    Engine::TaskPointer SetupAndGetInitTasks();
    void Resume();
    void ActivateNextTutorial();
    void OnPhaseEnded(Engine::AbstractController* finished);

    Platform::Ref<GameManager> gameManager;
    std::shared_ptr<TutorialData> tutorialData;  // of the player; none before the first start
    std::vector<Platform::Ref<Engine::SequentialPhaseController>> tutorialControllers;
};

}  // namespace Game
