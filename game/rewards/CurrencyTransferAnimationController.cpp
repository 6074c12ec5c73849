#include "game/rewards/CurrencyTransferAnimationController.h"

#include "engine/ui/firebugs/FlyingFirebugController.h"
#include "game/rewards/CurrencyIndicatorController.h"
#include "platform/render/Graphics.h"
#include "platform/screen/Canvas.h"

namespace Game {

CurrencyTransferAnimationController::CurrencyTransferAnimationController(Engine::AbstractGameManager& gameManager,
                                                                         AbstractController* parent)
    : AbstractCanvasController(gameManager, parent),
      currencyIndicatorController(CreateController<CurrencyIndicatorController>()),
      flyingFirebugController(CreateController<Engine::FlyingFirebugController>()) {}

std::shared_ptr<Engine::TaskChain> CurrencyTransferAnimationController::GetInitialisationTasks(Engine::Data initData) {
    auto chain = AbstractCanvasController::GetInitialisationTasks(std::move(initData));
    chain->AddFunctionCallTask([this] { SetupUI(); });
    chain->Add(currencyIndicatorController.GetInitialisationTasks());
    chain->Add(flyingFirebugController.GetInitialisationTasks());
    return chain;
}

void CurrencyTransferAnimationController::SetupUI() {
    constexpr int BELOW_THE_COUNTER = 8;
    Platform::RectTransform& root = CreateEmptyRootElement(CURRENCY_TRANSFER_CANVAS_NAME);
    root.SetSize(Platform::Graphics::Get().ScreenSize());
    root.Owner().Get<Platform::Canvas>()->sortingOrder = BELOW_THE_COUNTER;
    root.Owner().Add<Platform::Image>().color = {0, 0, 0, 0.5f};
}

std::shared_ptr<Engine::TaskChain> CurrencyTransferAnimationController::GetActivationTasks(Engine::Data activationData) {
    activationData.As<CurrencyTransferAnimationArgs>();
    args = activationData.Shared<CurrencyTransferAnimationArgs>();
    if (args->Incoming) currencyIndicatorController.OnTheirWay = args->Amount;
    auto chain = AbstractCanvasController::GetActivationTasks(std::move(activationData));
    chain->Add(flyingFirebugController.GetActivationTasks());
    chain->Add(currencyIndicatorController.GetActivationTasks(true));
    chain->AddFunctionCallTask([this] { OnCurrencyBarAnimationComplete(); });
    return chain;
}

// Too few for a single one to fly: there is nothing to wait for.
void CurrencyTransferAnimationController::OnCurrencyBarAnimationComplete() {
    const int count = visualFirebugsPendingArrival = args->Amount / std::max(1, args->CurrencyPerVisual);
    if (count <= 0) return Finish();
    const Platform::Vector3 point = args->Position, bar = currencyIndicatorController.FirebugIconPosition();
    flyingFirebugController.SetStartPosition(args->Incoming ? point : bar);
    flyingFirebugController.SetEndPosition(args->Incoming ? bar : point);
    flyingFirebugController.SetFlightDuration(glm::length(bar - point) /
                                              (Platform::Graphics::Get().ScreenSize().y * FIREBUG_ANIMATION_SPEED));
    flyingFirebugController.OnFirebugArrived += Platform::Bind<&CurrencyTransferAnimationController::OnFirebugArrived>(this);
    if (!args->Incoming)
        flyingFirebugController.OnFirebugSpawned += Platform::Bind<&CurrencyTransferAnimationController::OnFirebugSpawned>(this);
    flyingFirebugController.QueueFirebugsToSpawn(count, FIREBUG_ANIMATION_SPAWN_DURATION / static_cast<float>(count));
}

void CurrencyTransferAnimationController::OnFirebugSpawned() {
    currencyIndicatorController.AdjustCurrencyAmount(-args->CurrencyPerVisual);
}

void CurrencyTransferAnimationController::OnFirebugArrived() {
    if (args->Incoming) currencyIndicatorController.AdjustCurrencyAmount(args->CurrencyPerVisual);
    if (--visualFirebugsPendingArrival == 0) Finish();
}

void CurrencyTransferAnimationController::Finish() {
    flyingFirebugController.OnFirebugArrived.Clear();
    flyingFirebugController.OnFirebugSpawned.Clear();
    currencyIndicatorController.AnimateAway(args->OnComplete);
}

}  // namespace Game
