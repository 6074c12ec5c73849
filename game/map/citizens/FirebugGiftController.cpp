/*
 * Credits a gift of firebugs and lets the counter catch up as they fly in. Receive books and saves
 * the whole gift first, then queues the flight from the giver to the counter's icon. Until they
 * land, the number under way is subtracted from the displayed amount, and each arrival lowers that
 * number by one.
 */
#include "game/map/citizens/FirebugGiftController.h"

#include "engine/ui/firebugs/FlyingFirebugController.h"
#include "game/data/tasks/FirebugTasks.h"
#include "game/manager/GameConfig.h"
#include "game/manager/GameManager.h"
#include "game/rewards/CurrencyIndicatorController.h"
#include "platform/render/Camera.h"
#include "platform/scene/RectTransform.h"

namespace Game {

FirebugGiftController::FirebugGiftController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
    : AbstractController(gameManager, parent), currencyIndicatorController(&CreateController<CurrencyIndicatorController>()) {}

std::shared_ptr<Engine::TaskChain> FirebugGiftController::GetInitialisationTasks(Engine::Data initData) {
    // Taken before initData is moved on to the base class.
    flyingFirebugController = &initData.As<Engine::FlyingFirebugController>();
    auto chain = AbstractController::GetInitialisationTasks(std::move(initData));
    chain->Add(currencyIndicatorController->GetInitialisationTasks());
    return chain;
}

std::shared_ptr<Engine::TaskChain> FirebugGiftController::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractController::GetActivationTasks(std::move(activationData));
    chain->Add(currencyIndicatorController->GetActivationTasks(false));
    // The counter is placed in a task behind the indicator's own activation tasks, as it needs the
    // indicator's objects.
    chain->AddFunctionCallTask([this] {
        Platform::RectTransform& counter = *currencyIndicatorController->RootTransform->Owner().Child("LeftContainer")->Rect();
        counter.SetAnchors({1, 1}, {1, 1});  // in the corner where the map has it
        counter.SetAnchoredPosition({-175, -84});
        flyingFirebugController->OnFirebugArrived += Platform::Bind(this, [this] {
            --firebugsOnTheirWay;
            UpdateCounter();
        });
    });
    return chain;
}

void FirebugGiftController::Receive(Platform::Vector3 giver) {
    constexpr float INTERVAL = 0.1f;  // seconds between two
    const int gift = GameConfig::RewardValues.GenerousCitizen.Firebugs;
    // Booking and saving come before the flight, so leaving the district midway costs the player
    // nothing.
    std::make_shared<ReceiveFirebugsTransactionTask>(WalletDefines::Sender::GenerousCitizen, gift)->Execute();
    AsGameManager(gameManager).Save();
    // Added, not set, because an earlier gift may still be flying. It has to precede
    // UpdateCounter, or the counter would jump to the full amount at once.
    firebugsOnTheirWay += gift;
    UpdateCounter();
    // The giver's place is in the world, while the flight runs on the screen.
    flyingFirebugController->SetStartPosition(Platform::Camera::Main()->WorldToScreen(giver));
    flyingFirebugController->SetEndPosition(currencyIndicatorController->FirebugIconPosition());
    flyingFirebugController->QueueFirebugsToSpawn(gift, INTERVAL);
}

void FirebugGiftController::UpdateCounter() {
    // With 100 in the wallet and a gift of 5, the wallet holds 105 and the counter still shows
    // 100. After two arrivals it shows 105 - 3 = 102, and after the fifth 105.
    currencyIndicatorController->SetCurrencyAmount(gameManager.User->Wallet.Currency() - firebugsOnTheirWay);
}

}  // namespace Game
