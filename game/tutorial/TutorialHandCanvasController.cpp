/*
 * Points a hand at an element of another screen during a tutorial phase. The phase number picks
 * the canvas at initialisation, and the hand and the place are then looked up in it by name.
 * Activation positions them once and starts the hand's animation; from then on each late update
 * positions them again, so they follow a target that moves, appears or vanishes. With a finish
 * callback the canvas also offers a way to go on.
 */
#include "game/tutorial/TutorialHandCanvasController.h"

#include "platform/animation/Animator.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/Button.h"

namespace Game::UICanvasNames {
// The number in the constant's name counts, not the path: some paths carry a topic instead.
const Engine::AssetID TutorialPhase3 = "Prefabs/UI/Canvas/TutorialPhaseSpireCanvas";
const Engine::AssetID TutorialPhase4 = "Prefabs/UI/Canvas/TutorialPhase4Canvas";
const Engine::AssetID TutorialPhase5 = "Prefabs/UI/Canvas/TutorialPhase5Canvas";
const Engine::AssetID TutorialPhase6 = "Prefabs/UI/Canvas/TutorialPhase6Canvas";
const Engine::AssetID TutorialPhase7 = "Prefabs/UI/Canvas/TutorialPhaseFirebugCanvas";
const Engine::AssetID TutorialPhase8 = "Prefabs/UI/Canvas/TutorialPhaseVigilorsCanvas";
const Engine::AssetID TutorialPhase9 = "Prefabs/UI/Canvas/TutorialPhaseMultipleCanvas";
const Engine::AssetID TutorialPhase10 = "Prefabs/UI/Canvas/TutorialPhaseOptionsCanvas";
}  // namespace Game::UICanvasNames

namespace Game {

REGISTER_COMPONENT(TutorialScreenContinue)

namespace {

constexpr int FIRST_PHASE = 3;
// The order has to follow the phases without a gap, since the index is the phase minus 3: phase 3
// gives 0 and phase 10 gives 7. Phase 11 would give 8, which equals the size and throws below, as
// does phase 2 with -1.
const Engine::AssetID* const CANVASES[] = {&UICanvasNames::TutorialPhase3, &UICanvasNames::TutorialPhase4, &UICanvasNames::TutorialPhase5,
                                           &UICanvasNames::TutorialPhase6, &UICanvasNames::TutorialPhase7, &UICanvasNames::TutorialPhase8,
                                           &UICanvasNames::TutorialPhase9, &UICanvasNames::TutorialPhase10};

}  // namespace

std::shared_ptr<Engine::TaskChain> TutorialHandCanvasController::GetInitialisationTasks(Engine::Data initData) {
    const int index = initData.As<TutorialHandCanvasControllerArgs>().Phase - FIRST_PHASE;
    if (index < 0 || index >= std::ssize(CANVASES))
        throw std::invalid_argument("No hand points in phase " + std::to_string(index + FIRST_PHASE));
    // Chosen before the base makes its tasks, because the canvas depends on the phase and isn't
    // known at construction.
    canvas = *CANVASES[index];
    return Screen::GetInitialisationTasks(std::move(initData));
}

void TutorialHandCanvasController::SetupUI() {
    hand = RootTransform->Owner().Find("Hand");
    place = RootTransform->Owner().Find("Place");
}

void TutorialHandCanvasController::ActivateUI() {
    auto* goOn = RootTransform->Owner().Get<TutorialScreenContinue>();
    // Without a callback there is nothing to go on to, so neither the continue component nor the
    // place gets a listener.
    if (!goOn || !args->OnFinishCallback) return;
    goOn->Setup(args->OnFinishCallback);
    AddButtonListener(place->Get<Platform::Button>(), [this, goOn] {
        // A press on the place counts only while the continue button could be pressed too, so it
        // can't be used to finish sooner.
        if (goOn->continueButton->interactable) args->OnFinishCallback();
    });
}

std::shared_ptr<Engine::TaskChain> TutorialHandCanvasController::GetActivationTasks(Engine::Data activationData) {
    auto chain = Screen::GetActivationTasks(std::move(activationData));
    chain->OnResult += Platform::Bind(this, [this] {
        // The hand is put on its target before the trigger is set, so the animation doesn't begin
        // somewhere else.
        Point();
        if (auto* animator = hand ? hand->Get<Platform::Animator>() : nullptr) animator->SetTrigger(args->Trigger);
    });
    return chain;
}

void TutorialHandCanvasController::GameLateUpdate(float dt) {
    Screen::GameLateUpdate(dt);
    Point();
}

// The element may still be on its way: until it is there, nothing points to it. A hint can be read all the same.
void TutorialHandCanvasController::Point() {
    if (!hand || !args->Target) return;
    const Platform::RectTransform* target = args->Target->GetComponentRectTransform();
    // Being found isn't enough: an element that exists but isn't shown hides the hand as well.
    const bool isThere = target && target->Owner().Shown();
    for (const auto& what : {hand, place}) {
        if (!what) continue;
        what->SetActive(isThere);
        // Done for a hidden target too, so the position is right when it appears. A rect from
        // (100, 40) to (300, 80) gives (200, 60, 0).
        if (target) what->Transform.SetPosition(Platform::Vector3(target->WorldRect().Centre(), 0));
    }
    // A canvas without a callback is switched off as a whole while its target is away; one with a
    // callback stays on, so that the player can still finish it.
    if (!args->OnFinishCallback) elements->SetEnabled(isThere);
}

}  // namespace Game
