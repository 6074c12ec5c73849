#pragma once

#include <memory>
#include <string>
#include <vector>

#include "game/data/profile/PrayerDef.h"

namespace Game {

// The player's own posts.
class HUBCreations : public Engine::BasePersistable {
public:
    std::vector<std::shared_ptr<PrayerDef>> Creations;  // newest first

    void StoreCreation(std::shared_ptr<PrayerDef> post) { Creations.insert(Creations.begin(), std::move(post)); }
    int NextID() const { return static_cast<int>(Creations.size()); }  // names the next one's files, unless they are there
    bool Names(const std::string& file) const;                         // as a picture or a recording

    void FromJson(const Platform::JsonNode& node) override;  // what was made on another device joins what was made here

    PERSISTED(HUBCreations, BasePersistable, Creations)
};

}  // namespace Game
