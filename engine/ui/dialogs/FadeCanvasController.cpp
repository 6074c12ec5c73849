/*
 * Drives two covers over the screen: one fades between two opacities on request, the other waits,
 * fades out and destroys itself. Both extend the task chains of their base classes, the first with
 * a task at the end, the second with a handler on the chain's result.
 */
#include "engine/ui/dialogs/FadeCanvasController.h"

#include "engine/framework/tasks/WaitTasks.h"
#include "platform/screen/Image.h"

namespace Engine {

// --- FadeCanvasController ---

std::shared_ptr<TaskChain> FadeCanvasController::GetActivationTasks(Data activationData) {
    auto chain = Screen::GetActivationTasks(std::move(activationData));
    // Stands behind the base's tasks, so whoever waits for the chain goes on only once the frame
    // has ended.
    chain->Add(std::make_shared<WaitTillEndOfFrameTask>());
    return chain;
}

AnimationSequence& FadeCanvasController::Fade(float from, float to) {
    // Only builds the sequence; FadeIn and FadeOut start it with Play. From 0 to 1 the cover
    // becomes opaque.
    return CreateAndRegisterAnimationSequence().Fade(&RootTransform->Owner(), args->Duration, from, to);
}

// --- WhiteCanvasController ---

void WhiteCanvasController::GetArgs(const Data& data) {
    args = data.Shared<WhiteCanvasArgs>();
    // Without fitting args the defaults hold. This runs for initialisation and again for
    // activation, and the later call decides what StartFade reads.
    if (!args) args = std::make_shared<WhiteCanvasArgs>();
}

std::shared_ptr<TaskChain> WhiteCanvasController::GetInitialisationTasks(Data initData) {
    // Has to come before initData is moved away in the next step.
    GetArgs(initData);
    auto chain = AbstractCanvasController::GetInitialisationTasks(std::move(initData));
    chain->AddFunctionCallTask([this] {
        Platform::Object& root = CreateEmptyRootElement("WhiteCanvas").Owner();
        root.Add<Platform::Image>();
        // Keeps the white from covering the screen between initialisation and activation.
        root.SetActive(false);
    });
    return chain;
}

std::shared_ptr<TaskChain> WhiteCanvasController::GetActivationTasks(Data activationData) {
    GetArgs(activationData);
    auto chain = AbstractCanvasController::GetActivationTasks(std::move(activationData));
    chain->OnResult += Platform::Bind<&WhiteCanvasController::StartFade>(this);
    return chain;
}

void WhiteCanvasController::StartFade() {
    // With the default args, OnFadeStarted comes after 1 second and Destroy after 1 + 2 = 3.
    CreateAndRegisterAnimationSequence()
        .Wait(args->Delay)
        .Call([this] { NotifyFadeStarted(); })
        .FadeTo(&RootTransform->Owner(), args->FadeTime, 0)
        .Play(Platform::Bind<&WhiteCanvasController::Destroy>(this));
}

}  // namespace Engine
