#include "engine/services/commerce/Wallet.h"

#include <algorithm>

#include "engine/services/persistence/PersistedRecord.h"

namespace Engine {

PERSISTED_RECORD(Wallet)

void Wallet::AddCurrency(int amount) {
    Tally.Count(amount);
    currency += amount;
    OnCurrencyAmountChanged.Raise(amount);
    totalCollected += amount;
    OnCurrencyAdded.Raise(totalCollected);
}

void Wallet::RemoveCurrency(int amount) {
    if (!CanAfford(amount)) return;
    Tally.Count(-amount);
    currency -= amount;
    OnCurrencyAmountChanged.Raise(-amount);
}

bool Wallet::AttemptTransaction(int itemCost) {
    if (!CanAfford(itemCost)) return false;
    RemoveCurrency(itemCost);
    return true;
}

// Fewer than none say nothing. Nobody holds more than was ever collected, whatever an old or damaged record says.
void Wallet::FromJson(const Platform::JsonNode& node) {
    BasePersistable::FromJson(node);
    Engine::Tally told;  // by this record alone
    told.FromJson(node["Tally"]);
    const int collected = std::max(totalCollected, currency);
    if (currency < 0)
        LeaveOut();
    else if (collected > Tally.Added())
        Tally.Match(collected, currency);
    if (told.Devices.Size() > 0 && told.Left() != currency) {  // they are always written together: one of them is damaged
        LeaveOut();
        Tally.AtLeast(currency);
    }
    currency = Tally.Left();
    totalCollected = Tally.Added();
}

}  // namespace Engine
