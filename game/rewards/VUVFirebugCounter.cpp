/*
 * Slides a counter in and out and raises its number one by one towards the wallet's balance. Show
 * and Hide set the state and queue callbacks; OnFrame does the moving and calls them on arrival. A
 * payment by the collector starts a count, which ends by asking the counter to hide.
 */
#include "game/rewards/VUVFirebugCounter.h"

#include "game/manager/GameManager.h"
#include "game/rewards/FirebugCollectableController.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/Scenes.h"

using namespace Platform;

namespace Game {

namespace {

// The list is emptied before the calls, so a callback may queue another without disturbing the
// loop.
void CallAll(std::vector<VUVFirebugCounter::Done>& waiting) {
    for (const auto& call : std::exchange(waiting, {})) call();
}

}  // namespace

REGISTER_COMPONENT(VUVFirebugCounter)

void VUVFirebugCounter::OnCreated() {
    const auto* manager = Scenes::Get().FindFirst<GameManager>();
    if (!manager || !manager->User) return;
    wallet = &manager->User->Wallet;
    lastBalance = wallet->Currency();
    ShowBalance();
}

void VUVFirebugCounter::ShowBalance() {
    counterText->text = std::to_string(lastBalance);
}

void VUVFirebugCounter::SetCollector(FirebugCollectableController& collector) {
    collector.OnCollectFirebug += Bind<&VUVFirebugCounter::OnPaid>(this);
    collector.MoveCollectionPoint(*displayingPosition);
}

void VUVFirebugCounter::OnPaid() {
    UpdateFirebugDisplayWithDelay(Bind(this, [this] { Hide(); }));
}

void VUVFirebugCounter::Show(Done onShowComplete) {
    if (state == CounterState::Displayed) return onShowComplete();
    if (onShowComplete) showComplete.push_back(std::move(onShowComplete));
    state = CounterState::Displaying;
}

void VUVFirebugCounter::Hide(Done onHideComplete) {
    if (state != CounterState::Displaying && state != CounterState::Displayed) return;
    if (onHideComplete) hideComplete.push_back(std::move(onHideComplete));
    // While somebody waits in showComplete it goes on sliding in; the payment that follows hides
    // it.
    if (showComplete.empty()) state = CounterState::Hiding;
}

// Part of the way each frame; true when it is there.
bool VUVFirebugCounter::MoveTo(const RectTransform& place) {
    constexpr float SPEED = 6;  // ways a second
    const Vector2 target = place.AnchoredPosition(), from = container->AnchoredPosition();
    // At 60 frames a second this is a tenth of the rest each frame. The clamp makes a frame longer
    // than a sixth of a second land on the target, not beyond it.
    const Vector2 now = from + (target - from) * std::clamp(Time::Delta() * SPEED, 0.0f, 1.0f);
    container->SetAnchoredPosition(now);
    return glm::length(target - now) < 1;
}

void VUVFirebugCounter::OnFrame() {
    if (state == CounterState::Displaying && MoveTo(*displayingPosition)) {
        // Set before the calls, so a callback that hides the counter finds it displayed.
        state = CounterState::Displayed;
        CallAll(showComplete);
    } else if (state == CounterState::Hiding && MoveTo(*hiddenPosition)) {
        state = CounterState::Hidden;
        CallAll(hideComplete);
    }
}

void VUVFirebugCounter::UpdateFirebugDisplayWithDelay(Done onComplete) {
    StartRoutine([this, onComplete] { return Count(onComplete); });
}

// From 40 to 50 takes ten steps, half a second, then one more second to read it. The balance is
// read anew at each step, so a payment made meanwhile is counted too.
Routine VUVFirebugCounter::Count(Done onComplete) {
    while (wallet && lastBalance < wallet->Currency()) {
        ++lastBalance;
        ShowBalance();
        co_await Seconds(DIGIT_UPDATE_DELAY);
    }
    co_await Seconds(1);
    onComplete();
}

}  // namespace Game
