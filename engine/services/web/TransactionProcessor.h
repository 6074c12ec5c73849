#pragma once

#include <memory>
#include <string>

#include "engine/framework/events/EventSystem.h"
#include "engine/services/web/WebServiceTransaction.h"

namespace Engine {

// Tells of answered calls, by their identifiers.
using WebServiceTransactionEventSystem = AbstractEventSystem<BaseEvent>;

// Sends what players do to the web service, one call after another. A call that fails stays first, and goes out again with the next one,
// with the next connection and before the community asks for news; one that the service will never take leaves the queue.
// Each player has a queue of their own: calls are sent only while that player plays and is signed in.
class VornWebServiceTransactionProcessor : public Platform::Referable {
public:
    using Transaction = std::shared_ptr<WebServiceTransaction>;
    using Handler = Platform::Callback<void(Transaction)>;

    Platform::Event<> Rested;  // nothing is under way any more: all is sent, or the service has failed
    bool IsProcessing = false;
    std::shared_ptr<WebServiceTransactionQueue> Queue = std::make_shared<WebServiceTransactionQueue>();

    VornWebServiceTransactionProcessor();

    void ProcessTransaction(Transaction transaction);
    void BeginProcessing();
    void EndProcessing() { IsProcessing = false; }
    void SendNext();  // when there is one, and none under way
    bool IsSending() const { return currentTransaction != nullptr; }

    // The queue of whoever plays from now on; none: nobody.
    void SetAccount(std::shared_ptr<UserDescriptor> account);
    void SetQueue(std::shared_ptr<WebServiceTransactionQueue> queue) { Queue = std::move(queue); }

    // Called with answered and with refused calls of that identifier, while the player who made them still plays.
    void RegisterEndpointResponseHandler(const std::string& identifier, Handler handler);

private:
    void Tell(const Transaction& transaction);
    void OnAnswered();
    void OnFailed(const std::shared_ptr<const Platform::HttpResponse>& answer);

    WebServiceTransactionEventSystem eventSystem;
    Transaction currentTransaction;                            // at most one is under way
    std::shared_ptr<WebServiceTransactionQueue> currentQueue;  // where it waits
    bool isAsked = false;                                      // to send the next one, since it went out
};

}  // namespace Engine
