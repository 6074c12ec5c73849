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

    void Count(int change);  // on this device
    int Added() const;       // ever
    int Left() const { return Added() - Taken(); }

    // Older records have only sums: what they hold that isn't counted yet.
    void Match(int added, int left);
    void AtLeast(int left) { Match(left + Taken(), left); }

    void FromJson(const Platform::JsonNode& node) override;  // joins

    PERSISTED(Tally, BasePersistable, Devices)

private:
    int Taken() const;
};

}  // namespace Engine
