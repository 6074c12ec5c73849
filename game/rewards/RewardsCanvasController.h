#pragma once

#include "engine/framework/game/Screen.h"
#include "platform/screen/Button.h"
#include "platform/screen/Text.h"

namespace Engine {
class FlyingFirebugController;
}

namespace Game {

struct RewardsScreenArgs : Engine::Args {
    RewardsScreenArgs(std::string description, int amount) : Description(std::move(description)), Amount(amount) {}
    std::string Description;
    int Amount;  // firebugs
};

class RewardsCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> claimButton;
    Platform::Ref<Platform::Text> amountText, descriptionText;
    Platform::Ref<Platform::RectTransform> firebugIcon;
    COMPONENT(RewardsCanvasElements, Platform::Component, claimButton, amountText, descriptionText, firebugIcon)
};

// Firebugs that wait to be claimed fly to the currency bar, one by one; then it closes. They are paid by who opened it.
class RewardsCanvasController : public Engine::Screen<RewardsCanvasElements, RewardsScreenArgs> {
public:
    static constexpr float FLYING_FIREBUG_SPAWN_INTERVAL = 0.05f;  // seconds
    static constexpr float FLYING_FIREBUG_DURATION = 1.5f;         // seconds
    static constexpr int MOST_FIREBUGS = 60;                       // that fly; of a larger reward each stands for several

    RewardsCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    void ActivateUI() override;
    void HandleClaimButtonClicked();
    void HandleFirebugControllerFirebugSpawned();
    void HandleFirebugControllerFirebugArrived();
    void CompleteRewardClaim();

    int AmountOf(int firebugs) const;  // what so many of those that fly stand for

    int flying = 0;  // firebugs that stand for the reward
    int spawned = 0, arrived = 0;
    Platform::Ref<Engine::FlyingFirebugController> flyingFirebugController;
};

// Opens the popup. `popupClosedCallback` comes when it has closed.
class CreateRewardsPopupTask : public Engine::AbstractTask<Platform::Ref<RewardsCanvasController>> {
public:
    CreateRewardsPopupTask(Engine::AbstractController& parentController, std::string description, int amount,
                           Platform::Callback<void()> popupClosedCallback = {});

protected:
    void RunTask() override;

private:
    Platform::Ref<Engine::AbstractController> parentController;
    std::shared_ptr<RewardsScreenArgs> args;
    Platform::Callback<void()> popupClosedCallback;
};

}  // namespace Game
