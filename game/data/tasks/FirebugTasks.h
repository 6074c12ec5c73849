#pragma once

#include <string>

#include "engine/framework/tasks/AbstractTask.h"
#include "game/data/profile/WalletTransactions.h"

namespace Game {

// Changes the wallet, and tells the web service when it is this player's turn.
class AbstractFirebugTransactionTask : public Engine::AbstractTask<bool> {
public:
    AbstractFirebugTransactionTask(std::string sender, std::string receiver, int amount)
        : sender(std::move(sender)), receiver(std::move(receiver)), amount(amount) {}

protected:
    void RunTask() override;

    std::string sender, receiver;  // see WalletDefines; one of them is the player, and empty
    int amount;
};

class ReceiveFirebugsTransactionTask : public AbstractFirebugTransactionTask {
public:
    ReceiveFirebugsTransactionTask(std::string sender, int amount) : AbstractFirebugTransactionTask(std::move(sender), "", amount) {}

protected:
    void RunTask() override;
};

// What the wallet can't pay is not told.
class SpendFirebugsTransactionTask : public AbstractFirebugTransactionTask {
public:
    SpendFirebugsTransactionTask(std::string receiver, int amount) : AbstractFirebugTransactionTask("", std::move(receiver), amount) {}

protected:
    void RunTask() override;
};

}  // namespace Game
