/*
 * Keeps what was added and taken in one part per device, so that saves of several devices can be
 * joined without counting twice. Totals are sums over the parts, and Count changes only this
 * copy's own.
 */
#include "engine/services/persistence/Tally.h"

#include <algorithm>

#include "engine/services/persistence/PersistedRecord.h"
#include "platform/core/Device.h"

namespace Engine {

PERSISTED_RECORD(Tally::Part)
PERSISTED_RECORD(Tally)

namespace {

constexpr const char* BEFORE = "before";  // in place of a device

int Sum(const Tally& tally, int Tally::Part::*number) {
    int sum = 0;
    for (const auto& [device, part] : tally.Devices) sum += part.*number;
    return sum;
}

}  // namespace

void Tally::Part::FromJson(const Platform::JsonNode& node) {
    // Count only ever raises these numbers, so the larger is the newer: 5 here and 3 in the file
    // give 5.
    const int added = Added, taken = Taken;
    BasePersistable::FromJson(node);
    Added = std::max(Added, added);
    Taken = std::max(Taken, taken);
}

int Tally::Added() const {
    return Sum(*this, &Part::Added);
}
int Tally::Taken() const {
    return Sum(*this, &Part::Taken);
}

void Tally::Count(int change) {
    Part& own = Devices[Platform::Device::Get().CopyId()];
    (change > 0 ? own.Added : own.Taken) += std::abs(change);
}

// With 2 taken so far, added 10 and left 4 put 4 more into BEFORE's Taken. Totals that are already
// higher stay.
void Tally::Match(int added, int left) {
    const int moreTaken = added - left - Taken(), moreAdded = added - Added();
    if (moreTaken > 0) Devices[BEFORE].Taken += moreTaken;
    if (moreAdded > 0) Devices[BEFORE].Added += moreAdded;
}

// The same may have been spent on two devices: nobody is left with debts.
void Tally::FromJson(const Platform::JsonNode& node) {
    BasePersistable::FromJson(node);
    // A Left of -3 raises this device's Added by 3.
    if (Left() < 0) Count(-Left());
}

}  // namespace Engine
