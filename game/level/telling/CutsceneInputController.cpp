/*
 * Turns taps, the jump key and the key C into progress of the cutscene on the same object. The
 * timeline's Paused event opens a wait for the player, OnFrame gathers a press and a release, and
 * ContinueCutscene closes the wait and plays on. Skipping raises the loop's time scale and answers
 * pauses for talk at once, until the cutscene finishes, pauses for another reason or this
 * component stops running.
 */
#include "game/level/telling/CutsceneInputController.h"

#include "game/level/telling/NPCManager.h"
#include "platform/input/Input.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/Pointer.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(CutsceneInputController)

void CutsceneInputController::OnCreated() {
    cutscene = Owner().Get<CutsceneTimeline>();
    cutscene->Paused += Bind<&CutsceneInputController::HandlePaused>(this);
    cutscene->Finished += Bind(this, [this] {
        finished = true;
        EndSkipping();
    });
}

bool CutsceneInputController::Skippable() const {
    return cutscene && cutscene->Started() && !finished;
}

void CutsceneInputController::HandlePaused(CutsceneTimeline::PauseReason reason) {
    if (reason != CutsceneTimeline::PauseReason::PausedToTalk) return EndSkipping();  // it was broken off
    if (skipped) {
        NPCManager::Clear();
        return ContinueCutscene();
    }
    waits = true;
    pressed = false;
    playCooldown = PLAY_COOLDOWN_DURATION;
}

void CutsceneInputController::OnStep() {
    if (playCooldown > 0) playCooldown -= Time::Delta();
}

// A tap on a button is no answer.
void CutsceneInputController::OnFrame() {
    if (Loop::Get().TimeScale() == 0) return;  // the camera for pictures is open
    const Input& input = Input::Get();
    if (input.Released("C")) SkipCutscene();
    pressed |= input.PointerWentDown() || input.WentDown("Jump");
    const bool released = (input.PointerReleased() && !Pointer::Get().IsOverScreen()) || input.Released("Jump");
    if (pressed && released && waits && playCooldown <= 0) ContinueCutscene();
}

void CutsceneInputController::ContinueCutscene() {
    waits = false;
    NPCManager::RemoveBubbles();
    cutscene->Play();
}

void CutsceneInputController::SkipCutscene() {
    // The exchange is reached only when Skippable holds, so a refused call doesn't mark the
    // cutscene as skipped. A second call returns here too.
    if (!Skippable() || std::exchange(skipped, true)) return;
    Loop::Get().SetTimeScale(SKIPPING_SPEED);
    ContinueCutscene();
}

void CutsceneInputController::EndSkipping() {
    waits = false;
    // The time scale goes back to 1 only if skipping had changed it; a scale that somebody else
    // has set stays.
    if (std::exchange(skipped, false)) Loop::Get().SetTimeScale(1);
}

// Also when the level is left in the middle.
void CutsceneInputController::OnRunningChanged() {
    if (!Running()) EndSkipping();
}

}  // namespace Game
