#pragma once

#include <string>

#include "engine/services/persistence/BasePersistable.h"
#include "platform/core/OrderedMap.h"

namespace Engine {

// A number that a player changes on several devices while they are apart. Each device writes down only its own part, so joined records hold
// what was won on all of them, and what was used up on one doesn't come back from another.
class Tally : public BasePersistable {
public:
    class Part : public BasePersistable {
    public:
        int Added = 0, Taken = 0;

        void FromJson(const Platform::JsonNode& node) override;  // both only grow: the larger is the newer

        PERSISTED(Part, BasePersistable, Added, Taken)
    };
    Platform::OrderedMap<std::string, Part> Devices;

    bool IsBegun() const { return !Devices.Empty(); }
    // On this device. `left`, of those ever `added`, is what was there before: a tally begins with it.
    void Count(int change, int left, int added = 0);
    int Added() const;  // ever
    int Left() const { return Added() - Taken(); }

    // What was counted by the sums alone, as older records do.
    void Match(int added, int left);

    void FromJson(const Platform::JsonNode& node) override;  // joins

    PERSISTED(Tally, BasePersistable, Devices)

private:
    int Taken() const;
};

}  // namespace Engine
