#pragma once

#include <string>
#include <vector>

#include "engine/framework/utils/OneTimeEventManager.h"
#include "engine/services/persistence/BasePersistable.h"

namespace Game {

// How far the player has been shown round.
class TutorialData : public Engine::BasePersistable {
public:
    static constexpr const char* PHASES[] = {"vuv",      "olvane",   "olvane_spire_select", "olvane_spire_tap", "olvane_select",
                                             "Firebugs", "Vigilors", "MultipleLocations",   "Options"};
    static constexpr int PHASE_COUNT = 9;

    bool MyHubTutorialComplete = false, MyHubPostCreationTutorialComplete = false, TimelineTutorialComplete = false,
         TimelinePromptTutorialComplete = false, TOTSTutorialComplete = false, TOTSPlaylistTutorialComplete = false,
         HubResponseTutorialComplete = false, HubFriendsTutorialComplete = false, HubPrivatePostCreateTutorialComplete = false,
         HubPublicPostCreateTutorialComplete = false, FireBugCollectionTutorialComplete = false;
    int PhasesComplete = 0;

    bool CanShowRecruitFriendTutorial = true;  // once a run of the game

    bool IsTutorialActive() const { return PhasesComplete < PHASE_COUNT; }
    bool IsStepComplete(const std::string& name) const;  // also for a name that is no phase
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
    bool IsAnotherTutorial() const { return PhasesComplete + 1 < PHASE_COUNT; }
    std::string GetDezodTutorialSceneName() const { return "dezod_tutorial_0" + std::to_string(PhasesComplete + 1); }
    void CompletePhase() { ++PhasesComplete; }
    void SkipAll() { PhasesComplete = PHASE_COUNT; }
    void Restart() { PhasesComplete = 0; }

    void FromJson(const Platform::JsonNode& node) override;

    PERSISTED(DezodTutorialData, BasePersistable, PhasesComplete, InstructionalPhaseCompleted)
};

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
