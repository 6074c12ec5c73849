#include "game/data/profile/VornProfile.h"

#include <algorithm>

#include "engine/services/persistence/PersistedRecord.h"

namespace Game {

PERSISTED_RECORD(VornProfile)

VornProfile::VornProfile(std::shared_ptr<const GameDefinitions> definitions)
    : DistrictData(definitions->Districts), RankData(definitions->RankDefinitions), definitions(std::move(definitions)) {}

// Of what was counted on two devices the larger number stays.
void VornProfile::FromJson(const Platform::JsonNode& node) {
    constexpr int VornProfile::*COUNTS[] = {&VornProfile::FireBugGamesPlayed, &VornProfile::VideosWatched, &VornProfile::PostsSent,
                                            &VornProfile::DailyMissionsCompleted};
    int before[std::size(COUNTS)];
    for (std::size_t i = 0; i < std::size(COUNTS); ++i) before[i] = this->*COUNTS[i];
    BasePersistable::FromJson(node);
    for (std::size_t i = 0; i < std::size(COUNTS); ++i) this->*COUNTS[i] = std::max(this->*COUNTS[i], before[i]);
}

}  // namespace Game
