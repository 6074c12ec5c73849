#include "game/level/screens/VUVObjectiveCanvasController.h"

#include "game/level/player/UserInput.h"
#include "game/level/runtime/VUVManager.h"
#include "game/level/screens/OrbPickupCanvasController.h"
#include "game/level/screens/VuvSelectorController.h"
#include "game/ui/UIDefines.h"
#include "platform/scene/RegisterComponent.h"

namespace Game::UICanvasNames {
const Engine::AssetID VUVObjectiveCanvas = "VUV/UI/VUVObjectiveCanvas";
}

using namespace Engine;

namespace Game {

REGISTER_COMPONENT(VUVObjectiveCanvasElements)

std::shared_ptr<TaskChain> VUVObjectiveCanvasController::GetInitialisationTasks(Data initData) {
    auto chain = AbstractCanvasController::GetInitialisationTasks(std::move(initData));
    std::vector<AssetID> assets = {UICanvasNames::VUVObjectiveCanvas};
    for (const auto& [objective, icon] : UIDefines::OBJECTIVE_LARGE_ICONS) assets.push_back(icon);
    chain->Add(CreateLoadAssetsTask(std::move(assets)));
    return chain;
}

std::shared_ptr<TaskChain> VUVObjectiveCanvasController::GetActivationTasks(Data activationData) {
    activationData.As<VUVObjectiveCanvasArgs>();
    args = activationData.Shared<VUVObjectiveCanvasArgs>();
    auto chain = AbstractCanvasController::GetActivationTasks(std::move(activationData));
    if (args->IsTutorialActive) {
        chain->AddFunctionCallTask([this] { HandleGameStart(false); });
        return chain;
    }
    chain->AddFunctionCallTask([this] {
        ShowControls(false);
        VUVManager::Instance()->OrbPickupCanvas->HideCanvas();
        SetupUI();
    });
    return chain;
}

void VUVObjectiveCanvasController::SetupUI() {
    elements = InstantiateRootElement(UICanvasNames::VUVObjectiveCanvas).Get<VUVObjectiveCanvasElements>();
    AddButtonListener(elements->touchArea.Get(), Platform::Bind(this, [this] { HandleGameStart(true); }));

    const VUVChapterDefinition& chapter = *args->ChapterDefinition;
    const VUVPlaythroughState* playthrough = args->ChapterState ? args->ChapterState->PlaythroughState.get() : nullptr;
    const auto progress = [&](int reached, int all) { return std::to_string(playthrough ? reached : 0) + "/" + std::to_string(all); };
    elements->objectiveItemLeft.progress->text =
        std::to_string(chapter.ExperienceReward) + Localisation::Get().GetTranslation(VuvSelectorController::XP_LOCALISATION_ID);
    elements->objectiveItemMiddle.progress->text =
        progress(playthrough ? playthrough->NumOrbsCollected() : 0, static_cast<int>(chapter.Orbs.size()));
    elements->objectiveItemMiddle.icon->Sprite = elements->orb;
    elements->objectiveItemRight.progress->text =
        progress(playthrough ? playthrough->NumObjectivesCompleted() : 0, chapter.Objective.requiredCount);
    elements->objectiveItemRight.icon->Sprite =
        GetLoadedObject<Platform::Sprite>(UIDefines::OBJECTIVE_LARGE_ICONS.at(chapter.Objective.id));
    FadeIn(FADE_IN_DELAY);
}

bool VUVObjectiveCanvasController::IsMissionCompleted(const VUVChapterDefinition& chapter, const VUVChapterState* chapterState) {
    return VuvSelectorController::IsMissionCompleted(chapter, chapterState);
}

void VUVObjectiveCanvasController::ShowControls(bool shown) const {
    UIInput* controls = VUVManager::Instance()->UserInput->UIInput.get();
    if (!controls) return;
    shown ? controls->UIFadeIn() : controls->UIFadeOut();
}

void VUVObjectiveCanvasController::HandleGameStart(bool withCard) {
    if (std::exchange(gameStarted, true)) return;
    const std::shared_ptr<OrbPickupCanvasController> orbs = VUVManager::Instance()->OrbPickupCanvas;
    ShowControls(true);
    orbs->ShowCanvas();
    args->OnTouchAreaClickedAction();
    if (withCard)
        FadeOut(0, Platform::Bind<&VUVObjectiveCanvasController::Deactivate>(this));
    else
        orbs->HideCanvas();
}

// --- Fades ---

void VUVObjectiveCanvasController::FadeIn(float delay, Callback onFinished) {
    fadeIn = true;
    StartFade(delay, std::move(onFinished));
}
void VUVObjectiveCanvasController::FadeOut(float delay, Callback onFinished) {
    fadeOut = true;
    StartFade(delay, std::move(onFinished));
}
void VUVObjectiveCanvasController::StartFade(float delay, Callback onFinished) {
    fadeTimer = FADE_DURATION;
    delayTimer = delay;
    fadeFinishedCallback = std::move(onFinished);
}

void VUVObjectiveCanvasController::GameUpdate(float dt) {
    if (delayTimer > 0) {
        delayTimer -= dt;
        return;
    }
    if (!fadeIn && !fadeOut) return;
    if (fadeTimer > 0) {
        fadeTimer -= dt;
        const float left = fadeTimer / FADE_DURATION;
        elements->canvasGroup->alpha = std::clamp(fadeIn ? 1 - left : left, 0.0f, 1.0f);
        return;
    }
    elements->canvasGroup->alpha = fadeIn ? 1 : 0;
    fadeIn = fadeOut = false;
    const Callback finished = fadeFinishedCallback;
    finished();
}

}  // namespace Game
