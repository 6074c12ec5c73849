#include "engine/services/web/TransactionProcessor.h"

#include "engine/services/web/WebServiceTask.h"
#include "engine/services/web/WebSession.h"

namespace Engine {

VornWebServiceTransactionProcessor::VornWebServiceTransactionProcessor() {
    WebSession::Get().Opened += Platform::Bind<&VornWebServiceTransactionProcessor::SendNext>(this);
}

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
    // Read again, a call under way would go out twice.
    const bool underWay = account && currentQueue && currentQueue->Account == account;
    Queue = underWay ? currentQueue : std::make_shared<WebServiceTransactionQueue>(std::move(account));
    if (Queue->Account && !underWay) Queue->Load();
    SendNext();
}

void VornWebServiceTransactionProcessor::RegisterEndpointResponseHandler(const std::string& identifier, Handler handler) {
    eventSystem.AddEventListener(NamedEvent<Transaction>(identifier), std::move(handler));
}

void VornWebServiceTransactionProcessor::SendNext() {
    isAsked = currentTransaction != nullptr;
    if (!IsProcessing || currentTransaction || Queue->Count() == 0) return;
    if (!Queue->Account || !WebSession::Get().IsOpenFor(*Queue->Account)) return;
    currentQueue = Queue;
    currentTransaction = Queue->TransactionQueue.front();
    const auto failed = [this](const Data& data) {
        const HttpAnswer* answer = data.TryAs<HttpAnswer>();
        OnFailed(answer ? *answer : nullptr);
    };
    std::make_shared<WebServiceTask<HttpAnswer>>(currentTransaction)
        ->Execute(Platform::Bind<&VornWebServiceTransactionProcessor::OnAnswered>(this), Platform::Bind(this, failed));
}

void VornWebServiceTransactionProcessor::OnAnswered(const HttpAnswer& answer) {
    const Transaction transaction = std::exchange(currentTransaction, nullptr);
    const auto queue = std::exchange(currentQueue, nullptr);
    transaction->Response = answer;
    queue->Remove(transaction);
    Platform::Guard(transaction->Endpoint, [&] {
        BaseEvent answered(NamedEvent<Transaction>(transaction->Identifier), transaction);
        if (queue == Queue && !transaction->Identifier.empty()) eventSystem.HandleEvent(answered);
    });
    SendNext();
}

void VornWebServiceTransactionProcessor::OnFailed(const HttpAnswer& answer) {
    constexpr int UNAUTHORISED = 401;
    currentTransaction->Refused = answer && answer->Status < 500 && answer->Status != UNAUTHORISED;
    currentTransaction = nullptr;
    const auto queue = std::exchange(currentQueue, nullptr);
    queue->Save();
    if (isAsked) SendNext();  // there is another call, another player or another session by now
}

}  // namespace Engine
