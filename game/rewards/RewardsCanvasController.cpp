/*
 * Shows a reward and, after a tap on the claim button, plays its flight to the currency bar
 * without paying anything itself. Activation makes sure there is a bar, readies the controller of
 * the flying firebugs and resets the counters. That controller then reports starts and arrivals:
 * starts lower the number on the popup, arrivals raise the one on the bar. The last arrival ends
 * the claim and destroys the popup. The task at the end opens the popup and hands it to its
 * caller.
 */
#include "game/rewards/RewardsCanvasController.h"

#include <algorithm>

#include "engine/framework/tasks/WaitTasks.h"
#include "engine/ui/firebugs/FlyingFirebugController.h"
#include "game/data/profile/VornProfile.h"
#include "game/manager/GameManager.h"
#include "game/rewards/CurrencyIndicatorController.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/Canvas.h"

namespace Game::UICanvasNames {
const Engine::AssetID RewardCacheCanvas = "Prefabs/UI/Canvas/RewardCacheCanvas";
}

namespace Game {

using Platform::Bind;

REGISTER_COMPONENT(RewardsCanvasElements)

RewardsCanvasController::RewardsCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
    : Screen(gameManager, parent, UICanvasNames::RewardCacheCanvas) {}

std::shared_ptr<Engine::TaskChain> RewardsCanvasController::GetActivationTasks(Engine::Data activationData) {
    auto chain = Screen::GetActivationTasks(std::move(activationData));
    if (!CurrencyIndicatorController::Instance()) {
        auto& bar = CreateController<CurrencyIndicatorController>();
        chain->Add(bar.GetInitialiseAndActivateTasks({}, true));
        chain->AddFunctionCallTask([&bar] {  // over this one, which the flying firebugs lift
            bar.RootTransform->Owner().Get<Platform::Canvas>()->sortingOrder = Engine::FlyingFirebugController::SORT_ORDER + 1;
        });
    }
    flyingFirebugController = &CreateController<Engine::FlyingFirebugController>();
    // Built only when the chain gets here: the icon and the bar may have no position to read while
    // this method runs.
    chain->AddTaskDelegate([this] {
        const auto flight = std::make_shared<Engine::FlyingFirebugControllerArgs>(
            RootTransform.Get(), elements->firebugIcon->Owner().Transform.Position(),
            CurrencyIndicatorController::Instance()->FirebugIconPosition(), FLYING_FIREBUG_DURATION);
        return flyingFirebugController->GetInitialiseAndActivateTasks({}, flight);
    });
    return chain;
}

void RewardsCanvasController::ActivateUI() {
    // A reward of 25 sends 25 firebugs, one of 130 sends 60.
    flying = std::min(args->Amount, MOST_FIREBUGS);
    spawned = arrived = 0;
    elements->descriptionText->text = args->Description;
    elements->amountText->text = std::to_string(args->Amount);
    elements->claimButton->interactable = true;
    AddButtonListener(elements->claimButton, [this] { HandleClaimButtonClicked(); });
}

void RewardsCanvasController::HandleClaimButtonClicked() {
    elements->claimButton->interactable = false;
    // With nothing to fly no arrival would end the claim. This also keeps AmountOf from dividing
    // by zero.
    if (flying <= 0) return CompleteRewardClaim();
    // Both handlers are in place before the queue is filled, so that the first start counts.
    flyingFirebugController->OnFirebugSpawned += Bind<&RewardsCanvasController::HandleFirebugControllerFirebugSpawned>(this);
    flyingFirebugController->OnFirebugArrived += Bind<&RewardsCanvasController::HandleFirebugControllerFirebugArrived>(this);
    flyingFirebugController->QueueFirebugsToSpawn(flying, FLYING_FIREBUG_SPAWN_INTERVAL);
}

// Rounds down on the running total, not per firebug, so nothing is lost at the end. Of 130 with 60
// flying, one stands for 2, 30 for 65 and 60 for the whole 130. The product is taken in 64 bits,
// as the amount times 60 may not fit an int.
int RewardsCanvasController::AmountOf(int firebugs) const {
    return static_cast<int>(std::int64_t{args->Amount} * firebugs / flying);
}

void RewardsCanvasController::HandleFirebugControllerFirebugSpawned() {
    elements->amountText->text = std::to_string(args->Amount - AmountOf(++spawned));
}

void RewardsCanvasController::HandleFirebugControllerFirebugArrived() {
    ++arrived;
    // The wallet isn't changed here: the bar runs ahead of it by what has landed. Without a bar
    // the arrivals still count, and the claim still ends.
    if (auto* bar = CurrencyIndicatorController::Instance())
        bar->SetCurrencyAmount(gameManager.User->Wallet.Currency() + AmountOf(arrived));
    if (arrived < flying) return;
    flyingFirebugController->OnFirebugSpawned.Clear();
    flyingFirebugController->OnFirebugArrived.Clear();
    CompleteRewardClaim();
}

void RewardsCanvasController::CompleteRewardClaim() {
    AsGameManager(gameManager).Profile().NotificationData.RemoveNotificationsOfType(NotificationType::Donation);
    // The click listener or arrival event that led here is still running, so the popup stays until
    // the frame is over.
    std::make_shared<Engine::WaitTillEndOfFrameTask>()->Execute(Bind<&RewardsCanvasController::Destroy>(this));
}

// --- CreateRewardsPopupTask ---

CreateRewardsPopupTask::CreateRewardsPopupTask(Engine::AbstractController& parentController, std::string description, int amount,
                                               Platform::Callback<void()> popupClosedCallback)
    : parentController(&parentController),
      args(std::make_shared<RewardsScreenArgs>(std::move(description), amount)),
      popupClosedCallback(std::move(popupClosedCallback)) {}

void CreateRewardsPopupTask::RunTask() {
    auto& popup = parentController->CreateController<RewardsCanvasController>();
    popup.GetInitialiseAndActivateTasks({}, args)->Execute(
        Bind(this,
             [this, &popup] {
                 // The listener gets its own copy of the callback, as the popup may outlive this
                 // task. It is attached before the result goes out, so whoever receives the popup
                 // may close it at once.
                 if (popupClosedCallback) popup.Deactivated += [closed = popupClosedCallback] { closed(); };
                 NotifyResult("Rewards popup created", &popup);
             }),
        Bind(this, [this](const Engine::Data& fault) { NotifyFault("The rewards popup can't be shown", fault); }));
}

}  // namespace Game
