#include "engine/framework/game/Screen.h"

namespace Engine {

std::shared_ptr<TaskChain> AbstractScreen::GetInitialisationTasks(Data initData) {
    TakeArgs(initData);
    auto chain = AbstractCanvasController::GetInitialisationTasks(std::move(initData));
    std::vector<AssetID> assets = furtherAssets;
    assets.push_back(canvas);
    chain->Add(CreateLoadAssetsTask(std::move(assets)));
    chain->AddFunctionCallTask([this] { MakeCanvas(); });
    return chain;
}

std::shared_ptr<TaskChain> AbstractScreen::GetActivationTasks(Data activationData) {
    TakeArgs(activationData);
    if (!HasArgs()) throw std::invalid_argument(Name() + " can't be shown without its arguments.");
    auto chain = AbstractCanvasController::GetActivationTasks(std::move(activationData));
    chain->AddFunctionCallTask([this] {
        if (!RootTransform) MakeCanvas();
        ActivateUI();
    });
    return chain;
}

void AbstractScreen::MakeCanvas() {
    TakeElements(InstantiateRootElement(canvas));
    SetupUI();
}

void AbstractScreen::AddButtonListener(const Platform::Ref<Platform::Button>& button, Callback click) {
    RemoveButtonListener(button.Get());  // of a showing that was broken off
    AddButtonListener(button.Get(), std::move(click));
}

void AbstractScreen::Fade(float from, float to, Callback onComplete) {
    CreateAndRegisterAnimationSequence().Fade(&RootTransform->Owner(), FADE_TIME, from, to).Play(std::move(onComplete));
}

}  // namespace Engine
