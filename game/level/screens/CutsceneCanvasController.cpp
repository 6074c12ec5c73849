/*
 * Slides two bars in and out around a cutscene and offers a button for a selfie. OnCreated
 * prepares both movements once, Activate and Deactivate play them, and OnStep drives whichever is
 * playing. The button's visibility follows selfieAllowed, except while the selfie camera is in
 * use.
 */
#include "game/level/screens/CutsceneCanvasController.h"

#include "game/level/runtime/PlayModuleState.h"
#include "game/level/screens/VuvHudController.h"
#include "game/manager/GameManager.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RectTransform.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/Scenes.h"
#include "platform/screen/Button.h"
#include "platform/screen/Canvas.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(CutsceneCanvasController)

void CutsceneCanvasController::OnCreated() {
    constexpr int BELOW_SPEECH = -11;
    Owner().Get<Canvas>()->sortingOrder = BELOW_SPEECH;
    // Leaves before any movement is set up; the Shown checks in Activate and Deactivate keep the
    // empty sequences from playing.
    if (!Scenes::Get().FindFirst<GameManager>()) return Owner().SetActive(false);

    const float height = upperBorder->Size().y;
    const auto slide = [&](RectTransform& border, float way) {
        Object* bar = &border.Owner();
        // The bar's place in the prefab is the shown one. With a height of 100 the upper bar hides
        // 100 above it and the lower one 100 below, as both go by the upper bar's height.
        const Vector3 shown = bar->Transform.LocalPosition(), hidden = shown + Vector3(0, way, 0);
        moveInAnimSequence.Move(bar, SLIDE_TIME, hidden, shown);
        moveOutAnimSequence.Move(bar, SLIDE_TIME, shown, hidden);
        bar->Transform.SetLocalPosition(hidden);
    };
    slide(*upperBorder, height);
    slide(*lowerBorder, -height);
    if (selfieButton) selfieButton->Clicked += Bind<&CutsceneCanvasController::OnSelfieButtonPressed>(this);
    SetSelfieButtonActive(false);
}

void CutsceneCanvasController::Activate() {
    if (Owner().Shown()) moveInAnimSequence.Play();
}
void CutsceneCanvasController::Deactivate() {
    if (Owner().Shown()) moveOutAnimSequence.Play();
}

void CutsceneCanvasController::OnStep() {
    // No screen has these sequences registered, so they move only if they get their time here.
    for (auto* sequence : {&moveInAnimSequence, &moveOutAnimSequence})
        if (sequence->IsPlaying) sequence->GameUpdate(Time::Delta());
}

void CutsceneCanvasController::SetSelfieButtonActive(bool isActive) {
    selfieAllowed = isActive;
    ShowSelfieButton();
}
void CutsceneCanvasController::ShowSelfieButton() const {
    if (selfieButton) selfieButton->Owner().SetActive(selfieAllowed);
}

// The cutscene may be over when the camera closes.
void CutsceneCanvasController::OnSelfieButtonPressed() {
    // Hides the button but leaves selfieAllowed alone, so ShowSelfieButton can go by the latest
    // wish when it is called back.
    selfieButton->Owner().SetActive(false);
    const auto* state = dynamic_cast<PlayModuleState*>(GameManager::Current().CurrentGameState.Get());
    if (state) state->PlayHudController()->RequestSelfieCam(false, Bind<&CutsceneCanvasController::ShowSelfieButton>(this));
}

}  // namespace Game
