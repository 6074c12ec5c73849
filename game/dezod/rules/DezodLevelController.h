#pragma once

#include "engine/framework/game/AbstractController.h"
#include "game/dezod/rules/DezodLevelData.h"
#include "platform/sound/SoundClip.h"

namespace Game::Dezod {

class DezodCameraController;
class DezodGameCanvasController;
class DezodLevelBehaviour;
class DezodLevelFeedbackCanvasController;
class ObjectiveListener;
class ObjectiveShuffler;
class PegRemover;

// The rules of one level: what has to be hit, what ends it, and what happens between two shots. There is no score.
class DezodLevelController : public Engine::AbstractController {
public:
    DezodLevelController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    DezodLevelData LevelData;

    // For the game.
    Platform::Event<> OnObjectivesComplete, OnFailComplete;
    Platform::Event<> OnComboStarted, OnComboEnded;
    Platform::Event<> OnLevelUpdated;  // pegs have come, gone or moved
    Platform::Event<int> IncreaseFirebugs;
    Platform::Event<> OnFirebugDestroyed, OnFirebugRecaptured;  // each of them ends a turn

    void PlaceAtScreenEdges();
    void OnGameStart();
    void OnGamePaused();
    void OnGameUnpaused();
    void OnGameEnded();

    // From the launcher.
    void HandleFirebugShot(int remainingFirebugs);
    void HandleFirebugDestroyed() { OnFirebugDestroyed.Raise(); }
    void HandleFirebugRecaptured() { OnFirebugRecaptured.Raise(); }
    void HandleFirebugSaved();
    void HandleFirebugsRemaining(int remainingFirebugs);

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data cameraController = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data rightEdge = {}) override;
    void Deactivate() override;

private:
    void FindLevel(Platform::Vector2 rightEdge);
    std::shared_ptr<Engine::TaskChain> SetupObjectivesTask();
    void ChooseObjectives();
    void EndTurn();
    void ShowObjective();
    void ShowSpecialObjective();
    void ShowBallFeedback();
    void ShowCaptured();
    void HandleLevelEventRecieved(EventType eventType);
    void HandleFailCompleted();
    void CheckObjectivesCompleted();
    void PlayAudioClip(const std::shared_ptr<Platform::SoundClip>& clip, float volume);

    Platform::Ref<DezodLevelBehaviour> levelBehaviour;
    Platform::Ref<PegRemover> objectRemover;
    Platform::Ref<ObjectiveShuffler> objectiveShuffler;
    Platform::Ref<ObjectiveListener> objective, specialObjective, fail;
    Platform::Ref<DezodGameCanvasController> gameCanvasController;
    Platform::Ref<DezodLevelFeedbackCanvasController> feedbackController;
    Platform::Ref<DezodCameraController> dezodCameraController;
    bool gameOver = false;  // won or failed; not when the firebugs have run out
    int firebugsRemaining = 0;
};

}  // namespace Game::Dezod
