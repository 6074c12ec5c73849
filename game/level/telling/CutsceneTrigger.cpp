/*
 * Leads a cutscene through its stages from Waiting to Over. TriggerCutsceneToStart takes control
 * from the player, OnStep lets the delay run out, StartCutscene sends the camera off, and the
 * camera's callback starts the timeline. A normal end and a breaking off both run through
 * OnCutsceneFinished, which returns camera, control, screen and sound. The stage is checked on the
 * way, so that a late or second callback has no effect.
 */
#include "game/level/telling/CutsceneTrigger.h"

#include "game/level/goals/AreaCompleteDispatcher.h"
#include "game/level/player/PlayerController.h"
#include "game/level/player/UserInput.h"
#include "game/level/runtime/AmbientSounds.h"
#include "game/level/runtime/VUVMainCamera.h"
#include "game/level/runtime/VUVManager.h"
#include "game/level/screens/CutsceneCanvasController.h"
#include "game/level/screens/OrbPickupCanvasController.h"
#include "game/level/telling/NPCManager.h"
#include "platform/physics/Collider.h"
#include "platform/resources/Resources.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/SceneFile.h"
#include "platform/scene/Scenes.h"
#include "platform/timeline/CutsceneTimeline.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(CutsceneTrigger)

void CutsceneTrigger::OnCreated() {
    if (Cutscene) {
        name = Cutscene->Owner().Name;
        Cutscene->Optimize();
    }
    if (bordered) {
        const auto canvas = Resources::Get().Load<Template>(UICanvasNames::CutsceneCanvas.StringID);
        cutsceneCanvasController = canvas->Instantiate().Get<CutsceneCanvasController>();
    }
    if (const Object* sounds = Scenes::Get().Find("Ambient Sounds")) ambientSounds = sounds->Get<AmbientSounds>();
}

void CutsceneTrigger::OnStart() {
    if (Cutscene) Cutscene->Finished += Bind<&CutsceneTrigger::OnCutsceneFinished>(this);
    // Behind the celebration nobody runs on.
    for (auto* end : Scenes::Get().FindAll<AreaCompleteDispatcher>()) end->AreaComplete += Bind(this, [this] { IsEndOfScene = true; });
}

// --- It begins ---

void CutsceneTrigger::OnTriggerEnter(Collider& other) {
    if (StartMethod == StartMethods::OnTrigger && other.Owner().Tag == "Player") TriggerCutsceneToStart();
}

// Who came here dead and is revived here hasn't seen it yet.
void CutsceneTrigger::OnTriggerStay(Collider& other) {
    // This comes again and again while the player stays. After a successful start the stage is no
    // longer Waiting, and further calls return early.
    OnTriggerEnter(other);
}

void CutsceneTrigger::TriggerCutsceneToStart() {
    if (stage != Stage::Waiting || !Cutscene || Cutscene->Playing()) return;
    // The stage changes only after the player has accepted. A refusal leaves it at Waiting, so
    // that a later call can try again.
    if (!VUVManager::Instance()->Player->StartWatchingCutscene()) return;
    stage = Stage::Delayed;
    CutsceneTransitionInStarted();
}

void CutsceneTrigger::OnStep() {
    // The time is added up only in Delayed, because && stops before it otherwise. With a Delay of
    // 1 and steps of 0.25 seconds the cutscene starts on the fourth step.
    if (stage == Stage::Delayed && (currentTime += Time::Delta()) >= Delay) StartCutscene();
    // Without this the player would stay without control if the cutscene went away and sent no
    // Finished.
    if (IsPlaying() && !(Cutscene && Cutscene->Running())) BreakOff();
}

void CutsceneTrigger::StartCutscene() {
    VUVMainCamera& camera = *VUVMainCamera::Instance();
    // Set before Fusion gets the callback, which returns unless the stage is Arriving.
    stage = Stage::Arriving;
    // Kept before the flight begins: ReturnCamera falls back on it when the player is in no
    // camera's area.
    lastGamePlayCamera = camera.CurrentCamera;
    camera.HoldsAreas = true;
    camera.Fusion(*startCamera, Bind<&CutsceneTrigger::TransitionIntoCutsceneComplete>(this));
    const VUVManager& level = *VUVManager::Instance();
    level.UserInput->UIInput->UIFadeOut();
    level.OrbPickupCanvas->HideCanvas();
    FrameScreen(true);
}

void CutsceneTrigger::TransitionIntoCutsceneComplete() {
    // The flight may end after the cutscene was broken off. Then the stage is Over and the
    // timeline must not start any more.
    if (stage != Stage::Arriving) return;
    stage = Stage::Playing;
    CutsceneStarted(name);
    if (cutsceneCanvasController) cutsceneCanvasController->SetSelfieButtonActive(true);
    if (Cutscene) Cutscene->Play();
}

// --- It ends ---

// In the middle: this or the cutscene was hidden or destroyed.
void CutsceneTrigger::BreakOff() {
    const VUVManager* level = VUVManager::Instance();
    if (!IsPlaying() || !level) return;  // when the whole level goes there is nothing to give back
    if (Cutscene) Cutscene->Pause();
    NPCManager::RemoveBubbles();
    // Listeners to CutsceneComplete therefore hear of a cutscene that was broken off as well as of
    // one that ran to its end.
    OnCutsceneFinished();
}

void CutsceneTrigger::OnRunningChanged() {
    // What is gone for good is left to OnDestroyed, which also reports the end of the transition.
    if (!Running() && !IsGone()) BreakOff();
}

void CutsceneTrigger::OnDestroyed() {
    if (!IsPlaying() || !VUVManager::Instance()) return;
    BreakOff();
    CutsceneTransitionOutComplete();  // nobody would tell it later
}

void CutsceneTrigger::OnCutsceneFinished() {
    if (!IsPlaying()) return;
    // Read before the stage is overwritten. In Delayed the camera hasn't left yet, so there is no
    // flight back and its event goes out at once. The stage becomes Over before any event, so that
    // a listener that leads back here is stopped by the first check.
    const bool wasFilmed = stage != Stage::Delayed;
    stage = Stage::Over;
    wasFilmed ? ReturnCamera() : CutsceneTransitionOutComplete();
    // At the end of a scene the player's control, the interface and the orb canvas stay away; the
    // camera, the bars and the sound are still returned.
    if (!IsEndOfScene) ReturnControl();
    FrameScreen(false);
    CutsceneComplete(name);
}

void CutsceneTrigger::ReturnCamera() {
    VUVMainCamera& camera = *VUVMainCamera::Instance();
    camera.HoldsAreas = false;
    // The player may have slid or fallen into another area meanwhile.
    VUVCamera* area = camera.AreaOfPlayer() ? camera.AreaOfPlayer() : lastGamePlayCamera.Get();
    if (!TransitionOut || !area) return;
    // The trigger may be destroyed during the flight, so the callback belongs to the camera and
    // checks its Ref to the trigger before using it.
    const auto back = Bind(&camera, [self = Ref<CutsceneTrigger>(this)] {
        if (self) self->CutsceneTransitionOutComplete();
    });
    camera.Fusion(*area, back);
}

void CutsceneTrigger::ReturnControl() const {
    const VUVManager& level = *VUVManager::Instance();
    level.Player->LeavingCutscene();
    level.UserInput->UIInput->UIFadeIn();
    level.UserInput->ClearJumpRequest();  // what the player pressed meanwhile is no jump
    level.OrbPickupCanvas->ShowCanvas();
}

void CutsceneTrigger::FrameScreen(bool framed) const {
    if (cutsceneCanvasController) {
        framed ? cutsceneCanvasController->Activate() : cutsceneCanvasController->Deactivate();
        // The button leaves together with the bars, but it doesn't come with them:
        // TransitionIntoCutsceneComplete shows it once the camera has arrived.
        if (!framed) cutsceneCanvasController->SetSelfieButtonActive(false);
    }
    if (ambientSounds) framed ? ambientSounds->Set2D() : ambientSounds->Set3D();
}

}  // namespace Game
