/*
 * Records what the player has already been shown: the main tutorial, the firebug game's tutorial
 * and events that happen once. Both tutorials advance by a single number, PhasesComplete, which
 * counts finished phases from the start and is also the index of the current one. A tutorial is
 * active while that number is below its PHASE_COUNT. Separate flags cover the tutorials that don't
 * belong to this sequence.
 */
#pragma once

#include <string>
#include <vector>

#include "engine/framework/utils/OneTimeEventManager.h"
#include "engine/services/persistence/BasePersistable.h"

namespace Game {

// How far the player has been shown round.
class TutorialData : public Engine::BasePersistable {
public:
    static constexpr const char *PHASE_01 = "vuv", *PHASE_02 = "olvane", *PHASE_03 = "olvane_spire_select", *PHASE_04 = "olvane_spire_tap",
                                *PHASE_05 = "olvane_select", *PHASE_06 = "Firebugs", *PHASE_07 = "Vigilors",
                                *PHASE_08 = "MultipleLocations", *PHASE_09 = "Options";
    // The order is part of the stored progress, since IsStepComplete compares a name's position
    // with PhasesComplete. Moving or inserting a phase changes what an existing count means, and
    // PHASE_COUNT must match the number of entries.
    static constexpr const char* PHASES[] = {PHASE_01, PHASE_02, PHASE_03, PHASE_04, PHASE_05, PHASE_06, PHASE_07, PHASE_08, PHASE_09};
    static constexpr int PHASE_COUNT = 9;

    bool MyHubTutorialComplete = false, MyHubPostCreationTutorialComplete = false, TimelineTutorialComplete = false,
         TimelinePromptTutorialComplete = false, TOTSTutorialComplete = false, TOTSPlaylistTutorialComplete = false,
         HubResponseTutorialComplete = false, HubFriendsTutorialComplete = false, HubPrivatePostCreateTutorialComplete = false,
         HubPublicPostCreateTutorialComplete = false, FireBugCollectionTutorialComplete = false;
    int PhasesComplete = 0;

    // Being left out of the persisted list below is what makes it start as true again.
    bool CanShowRecruitFriendTutorial = true;  // once a run of the game

    bool IsTutorialActive() const { return PhasesComplete < PHASE_COUNT; }
    bool IsStepComplete(const std::string& name) const;  // also for a name that is no phase
    // Touches the sequence alone; the flags of the other tutorials stay as they are, as they do in
    // Restart.
    void Skip() { PhasesComplete = PHASE_COUNT; }
    void Restart() { PhasesComplete = 0; }

    void FromJson(const Platform::JsonNode& node) override;

    PERSISTED(TutorialData, BasePersistable, MyHubTutorialComplete, MyHubPostCreationTutorialComplete, TimelineTutorialComplete,
              TimelinePromptTutorialComplete, TOTSTutorialComplete, TOTSPlaylistTutorialComplete, HubResponseTutorialComplete,
              HubFriendsTutorialComplete, HubPrivatePostCreateTutorialComplete, HubPublicPostCreateTutorialComplete,
              FireBugCollectionTutorialComplete, PhasesComplete)
};

// The same for the firebug game, which begins with levels of its own.
class DezodTutorialData : public Engine::BasePersistable {
public:
    static constexpr int PHASE_COUNT = 7;

    int PhasesComplete = 0;
    bool InstructionalPhaseCompleted = false;

    bool IsTutorialActive() const { return PhasesComplete < PHASE_COUNT; }
    // Asks for a phase after the current one: with 5 complete, 6 is below 7 and there is one; with
    // 6 complete the last is being played.
    bool IsAnotherTutorial() const { return PhasesComplete + 1 < PHASE_COUNT; }
    // Scenes are numbered from 1, so none complete gives dezod_tutorial_01 and 6 complete gives
    // dezod_tutorial_07. Ask only while the tutorial is active.
    std::string GetDezodTutorialSceneName() const { return "dezod_tutorial_0" + std::to_string(PhasesComplete + 1); }
    void CompletePhase() { ++PhasesComplete; }
    void SkipAll() { PhasesComplete = PHASE_COUNT; }
    void Restart() { PhasesComplete = 0; }

    void FromJson(const Platform::JsonNode& node) override;

    PERSISTED(DezodTutorialData, BasePersistable, PhasesComplete, InstructionalPhaseCompleted)
};

// Stores the IDs of events that have happened, each added at most once through AddOneTimeEventID.
class OneTimeEventData : public Engine::BasePersistable, public Engine::IOneTimeEventRecord {
public:
    std::vector<Engine::OneTimeEventID> InternalIDs;

    const std::vector<Engine::OneTimeEventID>& OneTimeEventIds() const { return InternalIDs; }
    bool HasOneTimeEventID(Engine::OneTimeEventID id) const override;
    void AddOneTimeEventID(Engine::OneTimeEventID id) override;

    PERSISTED(OneTimeEventData, BasePersistable, InternalIDs)
    static constexpr Engine::Persisted MARKS[] = {{"InternalIDs", "OneTimeEventIDs"}};
};

}  // namespace Game
