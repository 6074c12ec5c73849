/*
 * Answers which tutorial steps and one-time events are behind the player, and merges stored
 * tutorial progress into the present one. Both tutorial records copy themselves before reading,
 * then keep the further of the two states.
 */
#include "game/data/profile/TutorialData.h"

#include <algorithm>

#include "engine/services/persistence/PersistedRecord.h"

namespace Game {

PERSISTED_RECORD(TutorialData)
PERSISTED_RECORD(DezodTutorialData)
PERSISTED_RECORD(OneTimeEventData)

bool TutorialData::IsStepComplete(const std::string& name) const {
    // With 2 phases complete, the phase at index 1 is done and the one at index 2 is not.
    const auto phase = std::find(std::begin(PHASES), std::end(PHASES), name);
    return phase == std::end(PHASES) || phase - std::begin(PHASES) < PhasesComplete;
}

// Nobody is led back, or told the same again, by a device that was played on less.
template <class Record>
static void KeepWhatWasSeen(Record& record, const Record& before) {
    using Members = boost::describe::describe_members<Record, boost::describe::mod_public>;
    boost::mp11::mp_for_each<Members>([&](auto member) {
        auto& now = record.*member.pointer;
        // For flags the larger value is true, so a set flag stays set; 5 phases here and 3 in the
        // record give 5.
        now = std::max(now, before.*member.pointer);
    });
    record.PhasesComplete = std::clamp(record.PhasesComplete, 0, Record::PHASE_COUNT);
}

void TutorialData::FromJson(const Platform::JsonNode& node) {
    const TutorialData before = *this;
    BasePersistable::FromJson(node);
    KeepWhatWasSeen(*this, before);
}

void DezodTutorialData::FromJson(const Platform::JsonNode& node) {
    const DezodTutorialData before = *this;
    BasePersistable::FromJson(node);
    KeepWhatWasSeen(*this, before);
}

bool OneTimeEventData::HasOneTimeEventID(Engine::OneTimeEventID id) const {
    return std::find(InternalIDs.begin(), InternalIDs.end(), id) != InternalIDs.end();
}

void OneTimeEventData::AddOneTimeEventID(Engine::OneTimeEventID id) {
    if (!HasOneTimeEventID(id)) InternalIDs.push_back(id);
}

}  // namespace Game
