#include "game/data/profile/VornProfile.h"

#include "engine/services/persistence/PersistedRecord.h"

namespace Game {

PERSISTED_RECORD(VornProfile)

VornProfile::VornProfile(std::shared_ptr<const GameDefinitions> definitions)
    : DistrictData(definitions->Districts), RankData(definitions->RankDefinitions), definitions(std::move(definitions)) {}

}  // namespace Game
