#pragma once

#include "engine/services/persistence/Tally.h"
#include "platform/core/Event.h"

namespace Engine {

// A player's firebugs.
class Wallet : public BasePersistable {
public:
    int Currency = 0;
    int TotalCurrencyCollected = 0;  // ever added
    Engine::Tally Tally;             // of both

    Platform::Event<int> OnCurrencyAmountChanged;  // by how much
    Platform::Event<int> OnCurrencyAdded;          // the new total

    void AddCurrency(int amount);
    void RemoveCurrency(int amount);  // nothing when there are fewer
    bool CanAfford(int itemCost) const { return Currency >= itemCost; }
    bool AttemptTransaction(int itemCost);

    void FromJson(const Platform::JsonNode& node) override;  // joins what was won on two devices

    PERSISTED(Wallet, BasePersistable, Currency, TotalCurrencyCollected, Tally)
};

}  // namespace Engine
