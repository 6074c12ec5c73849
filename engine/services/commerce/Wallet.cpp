#include "engine/services/commerce/Wallet.h"

#include "engine/services/persistence/PersistedRecord.h"

namespace Engine {

PERSISTED_RECORD(Wallet)

void Wallet::AddCurrency(int amount) {
    Currency += amount;
    OnCurrencyAmountChanged.Raise(amount);
    // A wallet without a recorded total starts it from what it holds.
    TotalCurrencyCollected = TotalCurrencyCollected == 0 ? Currency : TotalCurrencyCollected + amount;
    OnCurrencyAdded.Raise(TotalCurrencyCollected);
}

void Wallet::RemoveCurrency(int amount) {
    if (!CanAfford(amount)) return;
    Currency -= amount;
    OnCurrencyAmountChanged.Raise(-amount);
}

bool Wallet::AttemptTransaction(int itemCost) {
    if (!CanAfford(itemCost)) return false;
    RemoveCurrency(itemCost);
    return true;
}

}  // namespace Engine
