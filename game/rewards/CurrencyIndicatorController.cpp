#include "game/rewards/CurrencyIndicatorController.h"

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/ui/tween/PlayAnimationTask.h"
#include "platform/render/Graphics.h"
#include "platform/scene/RegisterComponent.h"

namespace Game::UICanvasNames {
const Engine::AssetID CurrencyBar = "Prefabs/UI/Canvas/BlueCurrencyBar";
}

namespace Game {

REGISTER_COMPONENT(CurrencyIndicatorElements)

static Platform::Ref<CurrencyIndicatorController>& Shown() {
    static Platform::Ref<CurrencyIndicatorController> shown;
    return shown;
}

static Platform::Vector3 ScreenHeight() {
    return {0, Platform::Graphics::Get().ScreenSize().y, 0};
}

CurrencyIndicatorController::CurrencyIndicatorController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
    : Screen(gameManager, parent, UICanvasNames::CurrencyBar) {}

CurrencyIndicatorController* CurrencyIndicatorController::Instance() {
    return Shown().Get();
}

std::shared_ptr<Engine::TaskChain> CurrencyIndicatorController::GetActivationTasks(Engine::Data activationData) {
    auto chain = Screen::GetActivationTasks(std::move(activationData));
    if (*args) chain->AddTaskDelegate([this] { return std::make_shared<Engine::PlayAnimationTask>(GetEnterAnimation()); });
    chain->AddFunctionCallTask([this] { Shown() = this; });
    return chain;
}

void CurrencyIndicatorController::ActivateUI() {
    gameManager.User->Wallet.OnCurrencyAmountChanged += Platform::Bind<&CurrencyIndicatorController::UpdateLabelToCurrencyAmount>(this);
    UpdateLabelToCurrencyAmount();
}

void CurrencyIndicatorController::UpdateLabelToCurrencyAmount() {
    SetCurrencyAmount(gameManager.User->Wallet.Currency() - OnTheirWay);
}

void CurrencyIndicatorController::SetCurrencyAmount(int amount) {
    currencyAmount = amount;
    CurrencyText().text = std::to_string(amount);
}

Engine::AnimationPointer CurrencyIndicatorController::GetEnterAnimation() {
    SetRootTransformActive(true);
    Platform::Object& container = elements->LeftContainer->Owner();
    container.Transform.SetLocalPosition(container.Transform.LocalPosition() + ScreenHeight());
    const auto slide = std::make_shared<Engine::AnimationSequence>();
    slide->MoveRelative(&container, ANIMATION_TIME, -ScreenHeight());
    return slide;
}

void CurrencyIndicatorController::AnimateAway(Callback onComplete) {
    CreateAndRegisterAnimationSequence()
        .MoveRelative(&elements->LeftContainer->Owner(), ANIMATION_TIME, ScreenHeight())
        .Play(Platform::Bind(this, [this, onComplete = std::move(onComplete)] {
            const Platform::Ref<CurrencyIndicatorController> self = this;
            onComplete();
            if (self) self->Deactivate();
        }));
}

void CurrencyIndicatorController::Deactivate() {
    Screen::Deactivate();
    if (gameManager.User)
        gameManager.User->Wallet.OnCurrencyAmountChanged -= Platform::Bind<&CurrencyIndicatorController::UpdateLabelToCurrencyAmount>(this);
    Shown() = nullptr;
}

}  // namespace Game
