#include "game/data/profile/TutorialData.h"

#include <algorithm>

#include "engine/services/persistence/PersistedRecord.h"

namespace Game {

PERSISTED_RECORD(TutorialData)
PERSISTED_RECORD(DezodTutorialData)
PERSISTED_RECORD(OneTimeEventData)

bool TutorialData::IsStepComplete(const std::string& name) const {
    const auto phase = std::find(std::begin(PHASES), std::end(PHASES), name);
    return phase == std::end(PHASES) || phase - std::begin(PHASES) < PhasesComplete;
}

// Nobody is led back by a device that was played on less.
void TutorialData::FromJson(const Platform::JsonNode& node) {
    const int before = PhasesComplete;
    BasePersistable::FromJson(node);
    PhasesComplete = std::clamp(std::max(PhasesComplete, before), 0, PHASE_COUNT);
}

void DezodTutorialData::FromJson(const Platform::JsonNode& node) {
    const int before = PhasesComplete;
    BasePersistable::FromJson(node);
    PhasesComplete = std::clamp(std::max(PhasesComplete, before), 0, PHASE_COUNT);
}

bool OneTimeEventData::HasOneTimeEventID(Engine::OneTimeEventID id) const {
    return std::find(InternalIDs.begin(), InternalIDs.end(), id) != InternalIDs.end();
}

void OneTimeEventData::AddOneTimeEventID(Engine::OneTimeEventID id) {
    if (!HasOneTimeEventID(id)) InternalIDs.push_back(id);
}

}  // namespace Game
