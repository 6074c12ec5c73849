/*
 * Tracks progress through the stories, in three levels: VUVData holds stories, a story holds
 * chapters, and a chapter holds one lasting playthrough. StartNewPlaythrough goes down these
 * levels, creates what is missing and hands out the chapter's playthrough. When that reports
 * NotifyComplete, its event leads back to the chapter, which counts the completion. States only
 * point to their definitions, which must outlive them, and PopulateProfile connects loaded states
 * to them.
 */
#include "game/data/profile/VUVData.h"

#include <algorithm>
#include <cmath>

#include "engine/services/analytics/AnalyticEvents.h"
#include "engine/services/analytics/AnalyticsClient.h"
#include "engine/services/persistence/PersistedRecord.h"
#include "game/data/definitions/GameDefinitions.h"
#include "platform/core/Log.h"

namespace Game {

PERSISTED_RECORD(VUVPlaythroughState)
PERSISTED_RECORD(VUVChapterState)
PERSISTED_RECORD(VUVState)
PERSISTED_RECORD(VUVData)

// --- One chapter ---

VUVPlaythroughState::VUVPlaythroughState(const VUVDefinition& story, const VUVChapterDefinition& chapter) {
    SetDefinition(story, chapter);
}

void VUVPlaythroughState::SetDefinition(const VUVDefinition& story, const VUVChapterDefinition& chapter) {
    Definition = &story;
    ChapterDefinition = &chapter;
    // Only ever grows: if 3 objectives were stored and the chapter now requires 2, all 3 flags
    // stay, and NumObjectivesCompleted caps the result at 2.
    if (static_cast<int>(Objective.size()) < chapter.Objective.requiredCount) Objective.resize(chapter.Objective.requiredCount);
    for (const std::string& orb : chapter.Orbs) OrbsCollected.Add(orb, false);
}

// A chapter may have had more of both when it was played.
int VUVPlaythroughState::NumOrbsCollected() const {
    return static_cast<int>(std::count_if(OrbsCollected.begin(), OrbsCollected.end(), [this](const auto& orb) {
        return orb.second && (!ChapterDefinition || std::ranges::count(ChapterDefinition->Orbs, orb.first));
    }));
}
int VUVPlaythroughState::OrbsCollectedPercent() const {
    const std::size_t orbs = ChapterDefinition ? ChapterDefinition->Orbs.size() : 0;
    // Zero orbs must be caught before the division. Otherwise it rounds to the nearest: 2 of 3
    // gives 67.
    return orbs == 0 ? 0 : static_cast<int>(std::lround(100.0 * NumOrbsCollected() / static_cast<double>(orbs)));
}
int VUVPlaythroughState::NumObjectivesCompleted() const {
    const int completed = static_cast<int>(std::count(Objective.begin(), Objective.end(), true));
    return ChapterDefinition ? std::min(completed, ChapterDefinition->Objective.requiredCount) : completed;
}

bool VUVPlaythroughState::HasOrbsStar() const {
    // A chapter without orbs gives this star at once, as 0 is not less than 0, although its
    // percentage is 0.
    return ChapterDefinition && NumOrbsCollected() >= static_cast<int>(ChapterDefinition->Orbs.size());
}
bool VUVPlaythroughState::HasObjectivesStar() const {
    return ChapterDefinition && NumObjectivesCompleted() >= ChapterDefinition->Objective.requiredCount;
}

void VUVPlaythroughState::NotifyComplete() {
    // Has to come before the event, because the chapter's handler counts only a playthrough that
    // has this set.
    MissionComplete = true;
    OnComplete.Raise(*this);
}

const VUVChapterDefinition* VUVPlaythroughState::GetNextChapter() const {
    if (!Definition) return nullptr;
    const auto& chapters = Definition->OrderedChapter;
    const auto own =
        std::find_if(chapters.begin(), chapters.end(), [this](const auto& chapter) { return chapter.get() == ChapterDefinition; });
    // A chapter that isn't in the story, or isn't connected yet, leads to the first one. After the
    // last there is none.
    if (own == chapters.end()) return chapters.empty() ? nullptr : chapters.front().get();
    return own + 1 == chapters.end() ? nullptr : (own + 1)->get();
}

// What either side has done is done: another device may have been played on since.
void VUVPlaythroughState::FromJson(const Platform::JsonNode& node) {
    // Emptied before reading, so that the map then holds the record's orbs alone; the earlier ones
    // are merged in below.
    const auto orbsBefore = std::exchange(OrbsCollected, {});
    const auto objectiveBefore = Objective;
    const bool completeBefore = MissionComplete;
    BasePersistable::FromJson(node);
    for (const auto& [orb, collected] : orbsBefore) {
        bool& now = OrbsCollected[orb];
        now = now || collected;
    }
    // The longer list sets the size. Done, open, done here and open, done in the record make three
    // that are done.
    Objective.resize(std::max(Objective.size(), objectiveBefore.size()));
    for (std::size_t i = 0; i < objectiveBefore.size(); ++i) Objective[i] = Objective[i] || objectiveBefore[i];
    MissionComplete = MissionComplete || completeBefore;
}

const std::shared_ptr<VUVPlaythroughState>& VUVChapterState::GetPlaythrough() {
    const auto complete = Platform::Bind<&VUVChapterState::HandlePlaythroughComplete>(this);
    // The same playthrough is handed out each time, so the handler is taken off before it is
    // added. Otherwise one completion would be counted once for each start.
    PlaythroughState->OnComplete -= complete;
    PlaythroughState->OnComplete += complete;
    ++PlayedCount;
    return PlaythroughState;
}

void VUVChapterState::HandlePlaythroughComplete(VUVPlaythroughState& playthrough) {
    if (playthrough.MissionComplete) ++CompletedCount;
    Merge(playthrough);
}

void VUVChapterState::Merge(const VUVPlaythroughState& other) {
    // The chapter's own playthrough already holds its results. The rest matters only for a
    // playthrough that came from elsewhere.
    if (&other == PlaythroughState.get()) return;
    VUVPlaythroughState& own = *PlaythroughState;
    for (auto& [orb, collected] : own.OrbsCollected)
        if (const bool* there = other.OrbsCollected.Find(orb)) collected = collected || *there;
    for (std::size_t i = 0; i < std::min(own.Objective.size(), other.Objective.size()); ++i)
        if (other.Objective[i]) own.Objective[i] = true;
    // The longer session wins, and a tie keeps the own one. Both times are taken together so that
    // they describe the same session.
    if (other.SessionEndTime - other.SessionStartTime <= own.SessionEndTime - own.SessionStartTime) return;
    own.SessionStartTime = other.SessionStartTime;
    own.SessionEndTime = other.SessionEndTime;
}

// --- One story ---

VUVState::VUVState(const VUVDefinition& story) : Id(story.ID), Definition(&story) {}

VUVChapterState* VUVState::GetChapter(const std::string& id) const {
    const auto* chapter = Chapters.Find(id);
    return chapter ? chapter->get() : nullptr;
}

const std::shared_ptr<VUVPlaythroughState>& VUVState::GetPlaythrough(const VUVChapterDefinition& chapter) {
    // A chapter played for the first time gets an empty entry here, which the next line fills.
    auto& state = Chapters[chapter.Id()];
    if (!state) state = std::make_shared<VUVChapterState>(*chapter.ParentDefinition, chapter);
    // The count is compared before it is raised, so the start of a story is reported for its first
    // playthrough in any chapter and not again.
    if (PlayedCount++ == 0)
        Engine::AnalyticsHelper::AnalyticEvent(Engine::AnalyticEvents::VUV_START, {{Engine::AnalyticEvents::VUV_PROPERTY_ID, Id}});
    return state->GetPlaythrough();
}

void VUVState::SetDefinition(const VUVDefinition& story) {
    Definition = &story;
    // A chapter that the story no longer has stays in the map with its progress and is merely
    // logged.
    for (const auto& [id, chapter] : Chapters) {
        if (const VUVChapterDefinition* definition = story.GetChapter(id))
            chapter->SetDefinition(story, *definition);
        else
            Platform::Log::Warning("The story " + Id + " has no chapter " + id + " any more.");
    }
}

// Sets the mark rather than asking for it. Each call sends the event, so call it once for a story.
void VUVState::HasGivenRewards() {
    ReceivedReward = true;
    Engine::AnalyticsHelper::AnalyticEvent(Engine::AnalyticEvents::VUV_COMPLETE, {{Engine::AnalyticEvents::VUV_PROPERTY_ID, Id}});
}

// --- All stories ---

VUVState* VUVData::Get(const std::string& id) const {
    const auto* state = BPMs.Find(id);
    return state ? state->get() : nullptr;
}

VUVChapterState* VUVData::GetChapterState(const VUVChapterDefinition& chapter) const {
    // Only looks, unlike StartNewPlaythrough: a story or chapter that was never started gives null
    // and no entry is created.
    const VUVState* story = Get(chapter.ParentDefinition->ID);
    return story ? story->GetChapter(chapter.Id()) : nullptr;
}

const std::shared_ptr<VUVPlaythroughState>& VUVData::StartNewPlaythrough(const VUVDefinition& story, const VUVChapterDefinition& chapter) {
    auto& state = BPMs[story.ID];
    if (!state) state = std::make_shared<VUVState>(story);
    return state->GetPlaythrough(chapter);
}

// Call it after loading: until then a loaded state without its chapter definition reports no stars
// and 0 percent.
void VUVData::PopulateProfile(const GameDefinitions& definitions) {
    for (const auto& [id, state] : BPMs) {
        if (const auto* story = definitions.BPMs.Find(id))
            state->SetDefinition(**story);
        else
            Platform::Log::Warning("There is no story " + id + " any more; its progress is kept.");
    }
}

}  // namespace Game
