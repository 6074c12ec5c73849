#pragma once

#include "engine/services/persistence/Tally.h"
#include "platform/core/Event.h"

namespace Engine {

// A player's firebugs.
class Wallet : public BasePersistable {
public:
    int Currency() const { return currency; }
    int TotalCurrencyCollected() const { return totalCollected; }  // ever added
    Engine::Tally Tally;                                           // of both

    Platform::Event<int> OnCurrencyAmountChanged;  // by how much
    Platform::Event<int> OnCurrencyAdded;          // the new total

    void AddCurrency(int amount);
    void RemoveCurrency(int amount);  // nothing when there are fewer
    bool CanAfford(int itemCost) const { return currency >= itemCost; }
    bool AttemptTransaction(int itemCost);

    void FromJson(const Platform::JsonNode& node) override;  // joins what was won on two devices

    PERSISTED(Wallet, BasePersistable, currency, totalCollected, Tally)
    static constexpr Persisted MARKS[] = {{"currency", "Currency"}, {"totalCollected", "TotalCurrencyCollected"}};

private:
    int currency = 0, totalCollected = 0;  // change only with the tally
};

}  // namespace Engine
