#pragma once

#include "engine/framework/tasks/AbstractTask.h"
#include "platform/core/Maths.h"

namespace Game {

// Shows firebugs on their way into the wallet, or out of it. What comes in is in the wallet before, what goes out leaves it when this has
// ended.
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
