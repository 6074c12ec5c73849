#include "engine/services/web/WebServiceTransaction.h"

#include <algorithm>
#include <random>

#include "engine/services/persistence/PersistedRecord.h"
#include "platform/core/Files.h"
#include "platform/core/Guard.h"

using Platform::Files;
using Platform::JsonNode;

namespace Engine {
namespace {

constexpr const char* QUEUE_FILE = "WaitingCalls.json";

}  // namespace

PERSISTED_RECORD(WebServiceTransaction)
PERSISTED_RECORD(WebServiceTransactionQueue)

void WebServiceTransaction::FromWWWForm(const Platform::Form& form) {
    PostData = form.Body();
    PostHeaders = JsonNode::Object();
    for (const auto& [name, value] : form.Headers()) PostHeaders.Set(name, value);
}

// An answer may be lost, and then the call goes out again: by its key the service knows it.
static std::string NewKey() {
    std::random_device chance;  // not the game's own source, which can repeat itself
    std::string key;
    for (int i = 0; i < 4; ++i) key += std::to_string(chance());
    return key;
}

void WebServiceTransactionQueue::Add(Entry transaction) {
    if (!transaction->PostHeaders) transaction->PostHeaders = JsonNode::Object();
    transaction->PostHeaders.Set("Idempotency-Key", NewKey());
    TransactionQueue.push_back(std::move(transaction));
    Save();
}

void WebServiceTransactionQueue::Remove(const Entry& transaction) {
    std::erase(TransactionQueue, transaction);
    Save();
    if (Account && !transaction->BodyFile.empty()) std::filesystem::remove(Folder() / transaction->BodyFile);
}

// A queue that can't be written still sends what it holds. Without a folder, the player has been deleted.
void WebServiceTransactionQueue::Save() {
    if (!Account || !std::filesystem::exists(Account->CacheDirectory())) return;
    Platform::Guard("saving the waiting calls", [this] {
        std::filesystem::create_directories(Folder());
        WebServiceTransactionQueue kept;
        for (const Entry& transaction : TransactionQueue) {
            if (transaction->PostData && transaction->BodyFile.empty()) KeepBody(*transaction);
            kept.TransactionQueue.push_back(transaction);
        }
        kept.RootPersistable::Save(Folder() / QUEUE_FILE);
    });
}

void WebServiceTransactionQueue::KeepBody(WebServiceTransaction& transaction) const {
    int number = 1;
    while (std::filesystem::exists(Folder() / ("body" + std::to_string(number)))) ++number;
    transaction.BodyFile = "body" + std::to_string(number);
    Files::Write(Folder() / transaction.BodyFile, *transaction.PostData);
}

bool WebServiceTransactionQueue::Load() {
    TransactionQueue.clear();
    Filepath = Folder() / QUEUE_FILE;
    if (!WasPreviouslySaved()) return false;
    LoadOrRecover();
    for (const Entry& transaction : TransactionQueue)
        if (!transaction->BodyFile.empty())
            Platform::Guard("a waiting call's body",
                            [&] { transaction->PostData = Files::Read(Files::Inside(Folder(), transaction->BodyFile)); });
    std::erase_if(TransactionQueue, [](const Entry& call) { return !call->BodyFile.empty() && !call->PostData; });
    return true;
}

}  // namespace Engine
