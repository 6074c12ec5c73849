#include "services/web/TransactionProcessor.h"

#include "services/web/WebServiceTask.h"
#include "services/web/WebSession.h"

namespace Engine {

void VornWebServiceTransactionProcessor::ProcessTransaction(Transaction transaction) {
    Queue->Add(std::move(transaction));
    SendNext();
}

void VornWebServiceTransactionProcessor::BeginProcessing() {
    IsProcessing = true;
    SendNext();
}

void VornWebServiceTransactionProcessor::SetAccount(std::shared_ptr<UserDescriptor> account) {
    if (account && Queue->Account == account) return;
    Queue = std::make_shared<WebServiceTransactionQueue>(std::move(account));
    if (Queue->Account) Queue->Load();
}

void VornWebServiceTransactionProcessor::RegisterEndpointResponseHandler(const std::string& identifier, Handler handler) {
    eventSystem.AddEventListener(identifier, [handler](const Data& data) { handler(data.As<Transaction>()); });
}

void VornWebServiceTransactionProcessor::SendNext() {
    if (!IsProcessing || currentTransaction || Queue->Count() == 0) return;
    if (Queue->Account && !WebSession::Get().IsOpenFor(*Queue->Account)) return;
    currentTransaction = Queue->TransactionQueue.front();
    const auto task = std::make_shared<WebServiceTask<HttpAnswer>>(currentTransaction);
    task->OnResult += [transaction = currentTransaction](const HttpAnswer& answer) { transaction->Response = answer; };
    task->Execute(Platform::Bind(this, [this, queue = Queue, transaction = currentTransaction] { OnAnswered(queue, transaction); }),
                  Platform::Bind(this, [this, transaction = currentTransaction](const Data& data) { OnFailed(transaction, data); }));
}

void VornWebServiceTransactionProcessor::OnAnswered(const std::shared_ptr<WebServiceTransactionQueue>& queue, const Transaction& transaction) {
    queue->Remove(transaction);
    Platform::Guard(transaction->Endpoint, [&] {
        BaseEvent answered(transaction->Identifier, Data(transaction));
        if (queue == Queue && !transaction->Identifier.empty()) eventSystem.HandleEvent(answered);
    });
    currentTransaction = nullptr;
    SendNext();
}

void VornWebServiceTransactionProcessor::OnFailed(const Transaction& transaction, const Data& data) {
    constexpr int UNAUTHORISED = 401;
    const HttpAnswer* answer = data.TryAs<HttpAnswer>();
    transaction->Refused = answer && *answer && (*answer)->Status < 500 && (*answer)->Status != UNAUTHORISED;
    currentTransaction = nullptr;
    Queue->Save();
}

}  // namespace Engine
