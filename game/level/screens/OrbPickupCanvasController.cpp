/*
 * Counts collected orbs on a small canvas that glows when one arrives. OrbCollected waits for the
 * flight, CountUp raises the number and lights the canvas, and a timer leads to FadeOutCanvas.
 * Timers and animation both move only through FixedUpdate, so the owner has to keep calling it.
 */
#include "game/level/screens/OrbPickupCanvasController.h"

#include "platform/resources/Resources.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/SceneFile.h"
#include "platform/screen/OpacityGroup.h"

using Engine::Tween::Fade;
using Engine::Tween::Scale;
using Platform::Bind;

namespace Game {

REGISTER_COMPONENT(OrbPickupCanvasElements)

OrbPickupCanvasController::OrbPickupCanvasController() {
    Platform::Object& canvas = Platform::Template::InstantiateFrom(CANVAS_FILEPATH);
    canvas.Get<Platform::OpacityGroup>()->alpha = ORB_CANVAS_FADED_ALPHA;
    canvasElements = canvas.Get<OrbPickupCanvasElements>();
    OrbTarget = canvasElements->orbTarget;
    SetNumber(0);
}

void OrbPickupCanvasController::SetNumber(int numCollected) {
    numOrbsCollected = numCollected;
    canvasElements->orbCountText->text = std::to_string(numCollected);
}

void OrbPickupCanvasController::OrbCollected() {
    if (!hidden) timers.RequestTimer(ORB_CANVAS_START_DELAY, Bind<&OrbPickupCanvasController::CountUp>(this))->Start();
}

void OrbPickupCanvasController::CountUp() {
    // Comes before the check, so an orb still in flight when the canvas was hidden is counted all
    // the same.
    SetNumber(numOrbsCollected + 1);
    if (hidden) return;
    // Only the first orb of a row starts the glow; those that follow while it is lit just prolong
    // it.
    if (std::exchange(fadedOut, false)) Play(ORB_CANVAS_GLOW_DURATION, 1, GLOW_SCALE);
    // The old timer has to go, or it would dim the canvas too early for the newest orb.
    timers.CancelTimer(fadeOutTimer);
    fadeOutTimer = timers.RequestTimer(ORB_CANVAS_GLOW_DURATION, Bind<&OrbPickupCanvasController::FadeOutCanvas>(this));
    fadeOutTimer->Start();
}

void OrbPickupCanvasController::FadeOutCanvas() {
    fadedOut = true;
    Play(ORB_CANVAS_GLOW_DURATION, ORB_CANVAS_FADED_ALPHA, 1);
}

void OrbPickupCanvasController::ShowCanvas() {
    timers.CancelTimer(fadeOutTimer);
    hidden = false;
    Play(SHOW_DURATION, ORB_CANVAS_FADED_ALPHA, 1);
}

void OrbPickupCanvasController::HideCanvas() {
    // Otherwise a glow that ends now would fade the hidden canvas back in to 0.6.
    timers.CancelTimer(fadeOutTimer);
    hidden = true;
    Play(SHOW_DURATION, 0, 1);
}

// From how it looks now, in place of what moves.
void OrbPickupCanvasController::Play(float duration, float alpha, float scale) {
    Platform::Object &canvas = canvasElements->Owner(), &container = canvasElements->container->Owner();
    currentAnimation = std::make_shared<Engine::ParallelAnimationSequence>();
    // Starting from the present alpha and scale avoids a jump when a movement is cut off halfway.
    currentAnimation->Add({Fade(&canvas, duration, Engine::Tween::GetAlpha(canvas), alpha),
                           Scale(&container, duration, container.Transform.LocalScale(), Platform::Vector3(scale))});
    currentAnimation->Play();
}

void OrbPickupCanvasController::FixedUpdate(float dt) {
    timers.Update(dt);
    if (currentAnimation && currentAnimation->IsPlaying) currentAnimation->GameUpdate(dt);
}

void OrbPickupCanvasController::Destroy() {
    if (canvasElements) canvasElements->Owner().Destroy();
}

}  // namespace Game
