#include "engine/services/web/WebServiceTransaction.h"

#include <algorithm>
#include <random>

#include "engine/services/config/Properties.h"
#include "engine/services/persistence/PersistedRecord.h"
#include "engine/services/web/WebServiceTask.h"
#include "platform/core/Files.h"
#include "platform/core/Guard.h"

using Platform::Files;
using Platform::JsonNode;

namespace Engine {
namespace {

constexpr const char* QUEUE_FILE = "WaitingCalls.json";

// Of calls that lie on the disk only the first has its body in memory, too: the pictures and recordings of a long time without a network
// would fill it. One that has lost its body is dropped.
void KeepOnlyFirstBody(std::vector<WebServiceTransactionQueue::Entry>& calls, const std::filesystem::path& folder) {
    for (std::size_t i = 1; i < calls.size(); ++i)
        if (!calls[i]->BodyFile.empty()) calls[i]->PostData.reset();
    const auto isComplete = [](const WebServiceTransaction& call) { return call.PostData || call.BodyFile.empty(); };
    while (!calls.empty() && !isComplete(*calls.front())) {
        WebServiceTransaction& first = *calls.front();
        Platform::Guard("a waiting call's body", [&] { first.PostData = Files::Read(Files::Inside(folder, first.BodyFile)); });
        if (!isComplete(first)) calls.erase(calls.begin());
    }
}

}  // namespace

PERSISTED_RECORD(WebServiceTransaction)
PERSISTED_RECORD(WebServiceTransactionQueue)

void WebServiceTransaction::FromWWWForm(const Platform::Form& form) {
    PostData = form.Body();
    PostHeaders = JsonNode::Object();
    for (const auto& [name, value] : form.Headers()) PostHeaders.Set(name, value);
}

std::shared_ptr<WebServiceTask<HttpAnswer>> WebServiceTransaction::BuildTask() {
    const auto task = std::make_shared<WebServiceTask<HttpAnswer>>(shared_from_this());
    task->OnResult += Platform::Bind(this, [this](const HttpAnswer& answer) { Response = answer; });
    return task;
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
    transaction->PostHeaders.Set(WebServiceTransaction::KEY, NewKey());
    // Bags that friends have earned are the player's already: nothing waits behind the calls that take them from the service.
    const std::string& bag = Properties::Get().Endpoints.ConsumeReward;
    const auto firstBag = std::ranges::find(TransactionQueue, bag, &WebServiceTransaction::Identifier);
    TransactionQueue.insert(transaction->Identifier == bag ? TransactionQueue.end() : firstBag, std::move(transaction));
    Save();
}

void WebServiceTransactionQueue::Remove(const Entry& transaction) {
    std::erase(TransactionQueue, transaction);
    Save();
    if (Account && !transaction->BodyFile.empty()) std::filesystem::remove(Folder() / transaction->BodyFile);
}

// A queue that can't be written still sends what it holds. Without a folder, the player has been deleted.
void WebServiceTransactionQueue::Save() {
    if (!Account) return;
    Platform::Guard("saving the waiting calls", [this] {
        if (!std::filesystem::exists(Account->CacheDirectory())) return;
        std::filesystem::create_directories(Folder());
        WebServiceTransactionQueue kept;
        for (const Entry& transaction : TransactionQueue) {
            if (transaction->PostData && transaction->BodyFile.empty()) KeepBody(*transaction);
            kept.TransactionQueue.push_back(transaction);
        }
        kept.RootPersistable::Save(Folder() / QUEUE_FILE);
    });
    KeepOnlyFirstBody(TransactionQueue, Folder());
}

void WebServiceTransactionQueue::KeepBody(WebServiceTransaction& transaction) const {
    int number = 1;
    while (std::filesystem::exists(Folder() / ("body" + std::to_string(number)))) ++number;
    const std::string name = "body" + std::to_string(number);
    Files::Write(Folder() / name, *transaction.PostData);
    transaction.BodyFile = name;
}

bool WebServiceTransactionQueue::Load() {
    TransactionQueue.clear();
    Filepath = Folder() / QUEUE_FILE;
    if (!WasPreviouslySaved()) return false;
    LoadOrRecover();
    KeepOnlyFirstBody(TransactionQueue, Folder());
    return true;
}

}  // namespace Engine
