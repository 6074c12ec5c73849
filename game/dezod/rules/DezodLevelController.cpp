/*
 * Runs one level: it creates the controllers below it, finds the level in the scene, and passes
 * what the pegs report on to the objectives, the canvas and the feedback. Initialisation has to
 * come first, as it creates the children that activation uses; activation finds the level and sets
 * up its objectives, and only OnGameStart connects the level's events to the counting. From then
 * on each event goes to three listeners, for the objective, the special objective and failing. A
 * turn ends when the firebug is lost or caught, which clears the queued pegs and shuffles the
 * objectives. The flag gameOver is shared by the endings and silences some of the feedback.
 */
#include "game/dezod/rules/DezodLevelController.h"

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/services/audio/AudioDefines.h"
#include "engine/services/audio/AudioManager.h"
#include "game/dezod/DezodCameraController.h"
#include "game/dezod/level/DezodLevelBehaviour.h"
#include "game/dezod/rules/ObjectiveListener.h"
#include "game/dezod/rules/ObjectiveShuffler.h"
#include "game/dezod/rules/PegRemover.h"
#include "game/dezod/screens/DezodGameCanvasController.h"
#include "game/dezod/screens/DezodLevelFeedbackCanvasController.h"
#include "platform/scene/Scenes.h"

using namespace Engine;
using Platform::Bind;
using Platform::Vector2;

namespace Game::Dezod {

static const AssetID CAUGHT = AudioDefines::SoundFX::RecaptureFeedback;

DezodLevelController::DezodLevelController(AbstractGameManager& gameManager, AbstractController* parent)
    : AbstractController(gameManager, parent) {
    // A lost and a caught firebug both end the turn; they differ in the feedback, which is the
    // number of balls left or the word that it was captured.
    OnFirebugDestroyed += Bind<&DezodLevelController::EndTurn>(this);
    OnFirebugDestroyed += Bind<&DezodLevelController::ShowBallFeedback>(this);
    OnFirebugRecaptured += Bind<&DezodLevelController::ShowCaptured>(this);
    OnFirebugRecaptured += Bind<&DezodLevelController::EndTurn>(this);
}

// --- The level comes ---

std::shared_ptr<TaskChain> DezodLevelController::GetInitialisationTasks(Data cameraController) {
    // Read before the argument is moved into the base call below, and kept for the screen edges
    // that are needed later.
    dezodCameraController = &cameraController.As<DezodCameraController>();
    auto chain = AbstractController::GetInitialisationTasks(std::move(cameraController));
    const auto add = [&]<class T>(Platform::Ref<T>& child) {
        // The child is created only when the chain gets to this task, and its Ref is empty until
        // then. The lambda refers to the member itself, so the controller has to outlive the
        // chain.
        chain->AddTaskDelegate([this, &child] {
            child = &CreateController<T>();
            return child->GetInitialisationTasks();
        });
    };
    add(objectRemover);
    add(gameCanvasController);
    add(objective);
    add(specialObjective);
    add(fail);
    add(objectiveShuffler);
    add(feedbackController);
    // The sound has to be loaded before ShowCaptured or HandleFirebugSaved asks for it.
    chain->Add(CreateLoadAssetsTask({CAUGHT}));
    return chain;
}

std::shared_ptr<TaskChain> DezodLevelController::GetActivationTasks(Data rightEdge) {
    // Taken out before the argument is moved away in the next line.
    const auto place = rightEdge.As<Vector2>();
    auto chain = AbstractController::GetActivationTasks(std::move(rightEdge));
    // This has to be the first of the level's own tasks: it fills levelBehaviour and LevelData,
    // which the later ones read. They are wrapped in lambdas so that they read them when their
    // turn comes and not while the chain is being built.
    chain->AddFunctionCallTask([this, place] { FindLevel(place); });
    chain->AddTaskDelegate([this] { return SetupObjectivesTask(); });
    chain->AddTaskDelegate([this] { return objectRemover->GetActivationTasks(); });
    chain->AddTaskDelegate([this] { return objectiveShuffler->GetActivationTasks(); });
    chain->AddTaskDelegate([this] { return feedbackController->GetActivationTasks(); });
    chain->AddFunctionCallTask([this] { ChooseObjectives(); });
    chain->AddTaskDelegate([this] {
        const Vector2 leftEdge = dezodCameraController->GetScreenEdgeInWorldSpace(Anchor::AnchorType::Left);
        return gameCanvasController->GetActivationTasks(
            std::make_shared<DezodGameCanvasArgs>(LevelData, Platform::Vector3(leftEdge, 1), *dezodCameraController->DezodCamera()));
    });
    return chain;
}

void DezodLevelController::FindLevel(Vector2 rightEdge) {
    levelBehaviour = Platform::Scenes::Get().FindFirst<DezodLevelBehaviour>();
    // Everything after this uses the level without a check, so a scene without one stops here.
    if (!levelBehaviour) throw std::runtime_error("The scene has no DezodLevelBehaviour.");
    levelBehaviour->Owner().Transform.SetPosition({rightEdge, 1});
    // The pegs' sounds come out of the level through this callback and reach the audio manager in
    // PlayAudioClip.
    levelBehaviour->OnRequestPlayAudio = Bind<&DezodLevelController::PlayAudioClip>(this);
    LevelData = levelBehaviour->LevelData();
}

std::shared_ptr<TaskChain> DezodLevelController::SetupObjectivesTask() {
    const DezodLevelData& level = LevelData;
    auto chain = std::make_shared<TaskChain>(this);
    const auto add = [&](ObjectiveListener& listener, EventType type, int amount) {
        // Each listener gets the type of event it counts and the amount it needs from the level's
        // data.
        chain->Add(listener.GetActivationTasks(std::make_shared<ObjectiveListenerArgs>(type, amount)));
    };
    add(*specialObjective, level.SpecialObjective, level.SpecialObjectiveAmount);
    add(*objective, level.Objective, level.ObjectiveAmount);
    add(*fail, level.Fail, level.FailAmount);
    return chain;
}

void DezodLevelController::ChooseObjectives() {
    levelBehaviour->SetObjectives(LevelData.ObjectiveAmount);
    // The listeners have their required amounts by now, so the canvas can show the starting counts
    // before any event has come.
    ShowObjective();
    ShowSpecialObjective();
    // The remover's queue marks the combo: a queued peg raises its start, and the destruction of
    // the queued ones its end.
    objectRemover->OnQueuedObject += Bind(this, [this] { OnComboStarted.Raise(); });
    objectRemover->OnQueuedObjectsDestroyed += Bind(this, [this] { OnComboEnded.Raise(); });
}

void DezodLevelController::PlaceAtScreenEdges() {
    const auto edge = [this](Anchor::AnchorType anchor) {
        return Platform::Vector3(dezodCameraController->GetScreenEdgeInWorldSpace(anchor), 1);
    };
    // The level hangs on the right edge and the canvas on the left, both at depth 1, as activation
    // placed them; calling this again fits them to changed edges.
    levelBehaviour->Owner().Transform.SetPosition(edge(Anchor::AnchorType::Right));
    gameCanvasController->RootTransform->Owner().Transform.SetPosition(edge(Anchor::AnchorType::Left));
}

void DezodLevelController::Deactivate() {
    AbstractController::Deactivate();
    // There is no level yet if activation never got as far as FindLevel.
    if (levelBehaviour) levelBehaviour->Owner().Destroy();
}

// --- The game's course. Before its start nothing counts. ---

void DezodLevelController::OnGameStart() {
    levelBehaviour->OnObjectRemovalRequest += Bind<&PegRemover::QueueObject>(objectRemover.Get());
    levelBehaviour->OnEventReceieved += Bind<&DezodLevelController::HandleLevelEventRecieved>(this);
    objective->OnObjectiveIncremented += Bind<&DezodLevelController::ShowObjective>(this);
    specialObjective->OnObjectiveIncremented += Bind<&DezodLevelController::ShowSpecialObjective>(this);
    fail->OnObjectiveCompleted += Bind<&DezodLevelController::HandleFailCompleted>(this);
    levelBehaviour->OnLevelChanged += Bind(this, [this] { OnLevelUpdated.Raise(); });
    // The level starts only after all the handlers above are bound, so that they also hear what it
    // raises while starting.
    levelBehaviour->OnGameStart();
    // The number shown is the one last given to HandleFirebugsRemaining, so that has to be called
    // before the start if the first ball is to be announced.
    ShowBallFeedback();
}

void DezodLevelController::OnGamePaused() {
    levelBehaviour->HandleGamePaused();
}
void DezodLevelController::OnGameUnpaused() {
    levelBehaviour->HandleGameUnpaused();
}
void DezodLevelController::OnGameEnded() {
    levelBehaviour->OnGameEnded();
}

// --- What pegs report. Failing counts before winning. ---

void DezodLevelController::HandleLevelEventRecieved(EventType eventType) {
    objective->HandleEvent(eventType);
    specialObjective->HandleEvent(eventType);
    fail->HandleEvent(eventType);
    if (eventType == EventType::FreeFirebug) IncreaseFirebugs.Raise(1);
    // Checked after both objectives have seen the event, so the very event that completes the
    // second one also ends the level.
    CheckObjectivesCompleted();
}

void DezodLevelController::HandleFailCompleted() {
    gameOver = true;
    OnFailComplete.Raise();
}

void DezodLevelController::CheckObjectivesCompleted() {
    // Both have to be complete; either one alone changes nothing here.
    if (!objective->Completed() || !specialObjective->Completed()) return;
    gameOver = true;
    OnObjectivesComplete.Raise();
}

void DezodLevelController::ShowObjective() {
    gameCanvasController->SetObjective(objective->Count, objective->Required);
}
void DezodLevelController::ShowSpecialObjective() {
    gameCanvasController->SetSpecialObjective(specialObjective->Count, specialObjective->Required);
}

// --- Turns ---

void DezodLevelController::HandleFirebugShot(int remainingFirebugs) {
    // The shuffle begun at the end of the last turn is brought to its end before the new shot
    // counts.
    objectiveShuffler->Finish();
    HandleFirebugsRemaining(remainingFirebugs);
}

void DezodLevelController::EndTurn() {
    // The pegs hit in this turn are handed to removal before new objectives are shuffled among the
    // level's objects.
    objectRemover->DestroyObjects();
    objectiveShuffler->Shuffle(levelBehaviour->Owner());
}

void DezodLevelController::ShowCaptured() {
    if (!gameOver) feedbackController->ShowFeedback("captured", CAUGHT);
}

void DezodLevelController::HandleFirebugSaved() {
    feedbackController->ShowFeedback("saved", CAUGHT);
}

void DezodLevelController::HandleFirebugsRemaining(int remainingFirebugs) {
    gameCanvasController->SetBallsRemaining(remainingFirebugs);
    // Kept for ShowBallFeedback, which runs later, when the turn is over.
    firebugsRemaining = remainingFirebugs;
}

void DezodLevelController::ShowBallFeedback() {
    // Only the last three balls are announced: 3 asks for 3xBall, while 4 or 0 shows nothing.
    if (!gameOver && firebugsRemaining >= 1 && firebugsRemaining <= 3)
        feedbackController->ShowFeedback(std::to_string(firebugsRemaining) + "xBall");
}

void DezodLevelController::PlayAudioClip(const std::shared_ptr<Platform::SoundClip>& clip, float volume) {
    gameManager.AudioManager->PlayOneOffAudio(AudioChannelType::SFX, clip, volume);
}

}  // namespace Game::Dezod
