#pragma once

#include <memory>
#include <vector>

#include "game/data/profile/PrayerDef.h"

namespace Game {

// The player's own posts.
class HUBCreations : public Engine::BasePersistable {
public:
    std::vector<std::shared_ptr<PrayerDef>> Creations;  // newest first

    void StoreCreation(std::shared_ptr<PrayerDef> post) { Creations.insert(Creations.begin(), std::move(post)); }
    int NextID() const { return static_cast<int>(Creations.size()); }  // names the next one's files

    PERSISTED(HUBCreations, BasePersistable, Creations)
};

}  // namespace Game
