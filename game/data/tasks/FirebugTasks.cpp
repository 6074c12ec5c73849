/*
 * Books firebugs in the wallet and reports them to the web service. Both derived tasks change the
 * wallet first and then call the base's RunTask, which builds a JSON record and hands it to the
 * transaction processor. The result is given without a look at how the service took the record.
 */
#include "game/data/tasks/FirebugTasks.h"

#include "engine/services/config/Properties.h"
#include "engine/services/web/TransactionProcessor.h"
#include "game/manager/GameManager.h"

using Platform::JsonNode;

namespace Game {

void AbstractFirebugTransactionTask::RunTask() {
    using Fields = Engine::Properties::Fields;
    const std::string message = "Firebug transaction [" + sender + "->" + receiver + ":" + std::to_string(amount) + "]";
    if (amount == 0) return NotifyResult(message + " - Not sent as amount is zero");
    const std::string& endpoint = Engine::Properties::Get().Endpoints.FirebugsTransaction;
    const auto transaction = std::make_shared<Engine::WebServiceTransaction>(endpoint, endpoint);
    transaction->JsonData = JsonNode::Object();
    // The empty side is the player, and its field is left out of the JSON altogether.
    if (!sender.empty()) transaction->JsonData.Set(Fields::Sender, sender);
    if (!receiver.empty()) transaction->JsonData.Set(Fields::Receiver, receiver);
    transaction->JsonData.Set(Fields::Amount, amount);
    GameManager().WebServiceTransactionProcessor->ProcessTransaction(transaction);
    NotifyResult(message);
}

void ReceiveFirebugsTransactionTask::RunTask() {
    GameManager().User->Wallet.AddCurrency(amount);
    AbstractFirebugTransactionTask::RunTask();
}

void SpendFirebugsTransactionTask::RunTask() {
    // Returning here keeps an unpaid amount from being reported. It ends as a result, not as a
    // fault.
    if (!GameManager().User->Wallet.AttemptTransaction(amount)) return NotifyResult("The wallet can't pay " + std::to_string(amount));
    AbstractFirebugTransactionTask::RunTask();
}

}  // namespace Game
