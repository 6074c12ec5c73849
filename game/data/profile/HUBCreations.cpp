#include "game/data/profile/HUBCreations.h"

#include "engine/services/persistence/PersistedRecord.h"

namespace Game {

PERSISTED_RECORD(HUBCreations)

}  // namespace Game
