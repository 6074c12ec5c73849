#include "engine/services/web/TransactionProcessor.h"

#include "engine/services/config/Properties.h"
#include "engine/services/web/WebConnectivityUtility.h"
#include "engine/services/web/WebServiceTask.h"
#include "engine/services/web/WebSession.h"
#include "platform/core/Log.h"

namespace Engine {
namespace {

// Without a session, or when the service is busy, the same call may do later.
bool IsRefusedForGood(const HttpAnswer& answer) {
    constexpr int UNAUTHORISED = 401, TIMEOUT = 408, TOO_MANY = 429;
    if (!answer || answer->Status < 400 || answer->Status >= 500) return false;
    return answer->Status != UNAUTHORISED && answer->Status != TIMEOUT && answer->Status != TOO_MANY;
}

}  // namespace

VornWebServiceTransactionProcessor::VornWebServiceTransactionProcessor() {
    const auto sendNext = Platform::Bind<&VornWebServiceTransactionProcessor::SendNext>(this);
    WebSession::Get().Opened += sendNext;
    WebConnectivityUtility::Instance().ToOnlineHandler += sendNext;
}

// While no web service is set up, only what a player has made waits for one: reports would pile up for years.
void VornWebServiceTransactionProcessor::ProcessTransaction(Transaction transaction) {
    if (!Properties::Get().HasWebService() && !transaction->PostData) return;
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
    currentTransaction->BuildTask()->Execute(Platform::Bind<&VornWebServiceTransactionProcessor::OnAnswered>(this),
                                             Platform::Bind(this, failed));
}

void VornWebServiceTransactionProcessor::OnAnswered() {
    const Transaction transaction = std::exchange(currentTransaction, nullptr);
    const auto queue = std::exchange(currentQueue, nullptr);
    queue->Remove(transaction);
    if (queue == Queue) Tell(transaction);
    SendNext();
    if (!currentTransaction) Rested.Raise();
}

void VornWebServiceTransactionProcessor::OnFailed(const HttpAnswer& answer) {
    const Transaction transaction = std::exchange(currentTransaction, nullptr);
    const auto queue = std::exchange(currentQueue, nullptr);
    transaction->Refused = IsRefusedForGood(answer);
    // Whoever has made it takes back what hangs on it before it is forgotten. For a player who has left, it is refused once more.
    if (transaction->Refused && queue == Queue) {
        Platform::Log::Warning("The web service refuses " + transaction->Endpoint + ": " + std::to_string(answer->Status));
        Tell(transaction);
        queue->Remove(transaction);
    }
    if (transaction->Refused || isAsked) SendNext();  // else there is no other call, player or session by now
    if (!currentTransaction) Rested.Raise();
}

void VornWebServiceTransactionProcessor::Tell(const Transaction& transaction) {
    if (transaction->Identifier.empty()) return;
    BaseEvent event(NamedEvent<Transaction>(transaction->Identifier), transaction);
    Platform::Guard(transaction->Endpoint, [&] { eventSystem.HandleEvent(event); });
}

}  // namespace Engine
