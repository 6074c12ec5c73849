#pragma once

#include "engine/framework/tasks/AbstractTask.h"
#include "platform/core/Maths.h"

namespace Game {

// Shows firebugs on their way into the wallet, or out of it. Whoever runs it changes the wallet when it has ended.
class CurrencyTransferAnimationTask : public Engine::AbstractTask<Engine::Data> {
public:
    CurrencyTransferAnimationTask(int amount, Platform::Vector3 position, bool incoming, int amountPerFirebug)
        : amount(amount), position(position), incoming(incoming), currencyPerFirebug(amountPerFirebug) {}

protected:
    void RunTask() override;

private:
    int amount;
    Platform::Vector3 position;  // at the far end of the flight, on the screen
    bool incoming;
    int currencyPerFirebug;
};

}  // namespace Game
