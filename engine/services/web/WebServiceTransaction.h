#pragma once

#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/services/persistence/RootPersistable.h"
#include "engine/services/users/UserDescriptor.h"
#include "platform/core/DateTime.h"
#include "platform/net/Form.h"
#include "platform/net/HttpResponse.h"

namespace Engine {

template <class T>
class WebServiceTask;

// A call that waits its turn in a player's queue.
class WebServiceTransaction : public BasePersistable, public std::enable_shared_from_this<WebServiceTransaction> {
public:
    WebServiceTransaction() = default;
    WebServiceTransaction(std::string endpoint, std::string identifier = {})
        : Endpoint(std::move(endpoint)), Identifier(std::move(identifier)) {}

    std::string Endpoint;    // below the web service's address
    std::string Identifier;  // of the event that is raised with the answer; none when it is empty
    Platform::DateTime TimeStamp = Platform::DateTime::Now();
    Platform::JsonNode JsonData;
    Platform::JsonNode PostHeaders;  // of PostData: {name: value}
    std::string BodyFile;            // where PostData lies beside the queue's file

    std::optional<std::string> PostData;  // a raw body, which wins over JsonData
    std::shared_ptr<const Platform::HttpResponse> Response;
    bool Refused = false;  // the service will never take it

    static constexpr const char* KEY = "Idempotency-Key";
    const std::string& Key() const { return PostHeaders[KEY].Text(); }  // its own, also in another file

    void FromWWWForm(const Platform::Form& form);
    // Sends it. The answer is in Response before anybody else hears of it.
    std::shared_ptr<WebServiceTask<std::shared_ptr<const Platform::HttpResponse>>> BuildTask();

    PERSISTED(WebServiceTransaction, BasePersistable, Endpoint, Identifier, TimeStamp, JsonData, PostHeaders, BodyFile)
};

// The waiting calls of one player, in order. They outlive the run of the game, in the player's folder.
class WebServiceTransactionQueue : public RootPersistable {
public:
    using Entry = std::shared_ptr<WebServiceTransaction>;

    // Without an account it is kept in memory only.
    explicit WebServiceTransactionQueue(std::shared_ptr<UserDescriptor> account = {}) : Account(std::move(account)) {}

    std::vector<Entry> TransactionQueue;
    std::shared_ptr<UserDescriptor> Account;

    void Add(Entry transaction);
    void Remove(const Entry& transaction);
    int Count() const { return static_cast<int>(TransactionQueue.size()); }

    using RootPersistable::Load;
    using RootPersistable::Save;
    void Save() override;
    bool Load() override;

    PERSISTED(WebServiceTransactionQueue, RootPersistable, TransactionQueue)

private:
    void KeepBody(WebServiceTransaction& transaction) const;
    std::filesystem::path Folder() const { return Account->CacheDirectory() / "WaitingCalls"; }
};

}  // namespace Engine
