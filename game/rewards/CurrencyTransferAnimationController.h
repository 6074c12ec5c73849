#pragma once

#include "engine/framework/game/AbstractCanvasController.h"

namespace Engine {
class FlyingFirebugController;
}

namespace Game {

class CurrencyIndicatorController;

struct CurrencyTransferAnimationArgs : Engine::Args {
    CurrencyTransferAnimationArgs(int amount, Platform::Vector3 position, Platform::Callback<void()> onComplete, bool incoming,
                                  int currencyPerVisual)
        : Amount(amount), Position(position), OnComplete(std::move(onComplete)), Incoming(incoming), CurrencyPerVisual(currencyPerVisual) {}
    int Amount;                  // firebugs
    Platform::Vector3 Position;  // where they come from, or go to
    Platform::Callback<void()> OnComplete;
    bool Incoming;          // into the wallet
    int CurrencyPerVisual;  // that each flying one stands for; at least 1
};

// Firebugs fly into the wallet, or out of it, and the counter counts along. The wallet itself is the caller's matter: what comes in is
// there already, so that nobody loses it.
class CurrencyTransferAnimationController : public Engine::AbstractCanvasController {
public:
    static constexpr const char* CURRENCY_TRANSFER_CANVAS_NAME = "CurrencyTransferCanvas";
    static constexpr float FIREBUG_ANIMATION_SPAWN_DURATION = 2;  // seconds in which all have left
    static constexpr float FIREBUG_ANIMATION_SPEED = 1;           // screen heights a second

    CurrencyTransferAnimationController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    void SetupUI();
    void OnCurrencyBarAnimationComplete();
    void OnFirebugSpawned();
    void OnFirebugArrived();
    void Finish();

    std::shared_ptr<CurrencyTransferAnimationArgs> args;
    int visualFirebugsPendingArrival = 0;
    CurrencyIndicatorController& currencyIndicatorController;
    Engine::FlyingFirebugController& flyingFirebugController;
};

}  // namespace Game
