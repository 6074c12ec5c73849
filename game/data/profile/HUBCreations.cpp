#include "data/profile/HUBCreations.h"

#include "services/persistence/PersistedRecord.h"

namespace Game {

PERSISTED_RECORD(HUBCreations)

}  // namespace Game
