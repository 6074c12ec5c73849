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

void Tally::Count(int change, int left, int added) {
    if (const int before = std::max(left, added); !IsBegun() && before != 0) Match(before, left);
    Part& own = Devices[Platform::Device::Get().UniqueId().substr(0, 8)];  // the whole id is nobody's business
    (change > 0 ? own.Added : own.Taken) += std::abs(change);
}

void Tally::Match(int added, int left) {
    Part& before = Devices[BEFORE];
    before.Taken += std::max(added - left - Taken(), 0);
    before.Added += std::max(added - Added(), 0);
}

// The same may have been spent on two devices: nobody is left with debts.
void Tally::FromJson(const Platform::JsonNode& node) {
    BasePersistable::FromJson(node);
    if (Left() < 0) Count(-Left(), 0);
}

}  // namespace Engine
