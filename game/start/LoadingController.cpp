/*
 * Runs the loading screen: initialisation loads the canvas and looks up its parts by name, and
 * activation picks the container, sets a hint, shows the root and fades it in. While it is shown,
 * the icons turn on each late update and UpdateProgress fills the bar. FadeOut blends it away, and
 * Deactivate stops the turning.
 */
#include "game/start/LoadingController.h"

#include "engine/framework/utils/NodeUtils.h"
#include "engine/ui/tween/PlayAnimationTask.h"
#include "game/data/definitions/GameDefinitions.h"
#include "game/manager/GameManager.h"
#include "platform/screen/Canvas.h"
#include "platform/screen/Image.h"
#include "platform/screen/InputReceiver.h"

namespace Game::UICanvasNames {
const Engine::AssetID LoadingScreen = "Prefabs/UI/Canvas/LoadingCanvas";
}

using Engine::NodeUtils::GetComponentNamed;
using Engine::NodeUtils::SearchChildren;

namespace Game {

std::shared_ptr<Engine::TaskChain> LoadingController::GetInitialisationTasks(Engine::Data initData) {
    auto chain = AbstractLoadingController::GetInitialisationTasks(std::move(initData));
    chain->Add(CreateLoadAssetsTask({UICanvasNames::LoadingScreen}), false);
    // Comes after the load task, because InitialiseUI asks whether the canvas has been loaded.
    chain->AddFunctionCallTask([this] { InitialiseUI(); });
    return chain;
}

// Every way through the game leads over this screen: without its canvas it is a plain dark one.
Platform::Object& LoadingController::MakePlainCanvas() {
    using Platform::Object;
    Object& root = CreateEmptyRootElement("LoadingCanvas").Owner();
    root.Get<Platform::Canvas>()->sortingOrder = 100;
    root.Add<Platform::InputReceiver>();
    root.Add<Platform::Image>().color = {0.11f, 0.17f, 0.37f, 1};
    // These names must match those that InitialiseUI looks up, or its pointers would find nothing.
    for (const char* name : {"Default", "Intro", "LoadingIcon", "LoadingIconFade"}) Object::MakeElement(name, &root);
    Object::MakeElement("Hint", &root).Add<Engine::LocalisedText>();
    // Invisible, but there, so that UpdateProgress needs no special case for the plain canvas.
    Object::MakeElement("ProgressBar", &root).Add<Platform::Image>().color.A = 0;
    SetRootTransformActive(false);
    return root;
}

void LoadingController::InitialiseUI() {
    const bool isThere = GetLoadedObject(UICanvasNames::LoadingScreen) != nullptr;
    Platform::Object& root = isThere ? InstantiateRootElement(UICanvasNames::LoadingScreen) : MakePlainCanvas();
    defaultContainer = SearchChildren(&root, "Default");
    introContainer = SearchChildren(&root, "Intro");
    loaderHint = GetComponentNamed<Engine::LocalisedText>(root, "Hint");
    loaderIcon = SearchChildren(&root, "LoadingIcon");
    loaderIconFade = SearchChildren(&root, "LoadingIconFade");
    progressBar = GetComponentNamed<Platform::Image>(root, "ProgressBar");
    progressBar->fillAmount = 0;
}

std::shared_ptr<Engine::TaskChain> LoadingController::GetActivationTasks(Engine::Data activationData) {
    // Read before the data is moved into the base call below. Without data it counts as no intro.
    const bool isIntro = activationData && activationData.As<Engine::LoadingArgs>().IsIntro;
    auto chain = AbstractLoadingController::GetActivationTasks(std::move(activationData));
    chain->AddFunctionCallTask([this, isIntro] { ActivateUI(isIntro); });
    chain->AddFunctionCallTask([this] { SetupFactoid(); });
    chain->AddFunctionCallTask([this] { Show(); });
    // The fade follows Show, since the root is inactive until then.
    chain->AddTaskDelegate(
        [this] { return std::make_shared<Engine::PlayAnimationTask>(Engine::Tween::Fade(&RootTransform->Owner(), FADE_IN_TIME, 0, 1)); });
    return chain;
}

void LoadingController::ActivateUI(bool isIntro) {
    defaultContainer->SetActive(!isIntro);
    introContainer->SetActive(isIntro);
}

void LoadingController::SetupFactoid() {
    const LoadingFactoids& hints = AsGameManager(gameManager).GameDefinitions->LoadingFactoids;
    if (!hints.IsLoaded) {
        // Cleared, so that no earlier hint or placeholder stays on the screen.
        loaderHint->text.clear();
        return;
    }
    const LoadingHintDefinition hint = hints.GetRandomHintDefinition();
    loaderHint->SetLocalisedTextIDAndGroup(hint.HintLocalisedID, hint.HintLocalisedFilePath);
}

void LoadingController::Show() {
    SetRootTransformActive(true);
    ForceToTop();
    // Deactivate has to remove this same binding, or the icons would go on turning.
    gameManager.GameLateUpdate += Platform::Bind<&LoadingController::UpdateAnimation>(this);
}

void LoadingController::UpdateAnimation(float dt) {
    // A frame longer than ANIM_FIXED_DT counts only as that long, so the icons do not jump after a
    // stall.
    loaderAnimTimer += std::min(dt, ANIM_FIXED_DT) * LOADER_ANIM_SPEED;
    for (const auto& icon : {loaderIcon, loaderIconFade}) icon->Transform.SetEuler({0, 0, loaderAnimTimer});
}

void LoadingController::UpdateProgress(float progress) {
    // The bar never runs backwards: at 0.6, a report of 0.4 leaves it at 0.6.
    progressBar->fillAmount = std::max(progressBar->fillAmount, progress);
}

void LoadingController::FadeOut(float delay, float fadeTime, Callback onFadeStarted, Callback onComplete) {
    // With a delay of 0.5 and a fadeTime of 0.3, onFadeStarted is called after 0.5 s and
    // onComplete after about 0.8 s.
    CreateAndRegisterAnimationSequence()
        .Wait(delay)
        .Call([onFadeStarted] { onFadeStarted(); })
        .FadeTo(&RootTransform->Owner(), fadeTime, 0)
        .Play(std::move(onComplete));
}

void LoadingController::Deactivate() {
    gameManager.GameLateUpdate -= Platform::Bind<&LoadingController::UpdateAnimation>(this);
    AbstractLoadingController::Deactivate();
}

}  // namespace Game
