/*
 * Keeps which trophies the player has, and awards them for finished stories, for numbers of
 * finished stories and for parts found in levels. Awards go through the shared entries in
 * Trophies, and the same entry is put into RecentlyAwardedTrophies to be shown later. Trophies in
 * parts are counted in two lists that run parallel to PARTS. Reading a stored record merges it
 * with what is already here, so progress is not lost.
 */
#include "game/data/profile/TrophyData.h"

#include <algorithm>
#include <array>

#include "engine/services/persistence/PersistedRecord.h"
#include "game/data/definitions/ContentJson.h"
#include "game/data/definitions/TrophyType.h"
#include "platform/core/Guard.h"
#include "platform/core/Log.h"

using Platform::JsonNode;

namespace Game {
namespace {

// The order must follow the enum, as its values are the indexes: jar is 1 and has 5 parts. Both
// lists of TrophyData take their length from here.
constexpr std::array PARTS = {6, 5, 6, 6, 5};  // by MultiPartTrophyIds

struct TrophyList {
    struct Trophy {
        std::string TrophyID, TrophyPrefabID, DisplayNameLocID, LockedLocID, UnlockedLocID;
        std::optional<bool> TrophyUnlocked;
        BOOST_DESCRIBE_CLASS(Trophy, (), (TrophyID, TrophyPrefabID, DisplayNameLocID, LockedLocID, UnlockedLocID, TrophyUnlocked), (), ())
    };
    std::vector<Trophy> Trophies;
    BOOST_DESCRIBE_CLASS(TrophyList, (), (Trophies), (), ())
};

struct Bonus {
    int Stories;
    const char* Word;
};
// CheckUnlockedTrophyCount uses the entry at index 2 as a threshold, so inserting a bonus before
// it changes the counting.
constexpr std::array BONUSES = {Bonus{3, "three"}, Bonus{5, "five"}, Bonus{11, "eleven"}, Bonus{22, "all"}};

}  // namespace

PERSISTED_RECORD(TrophyInfo)
PERSISTED_RECORD(TrophyData)

TrophyData::TrophyData() : TrophyPartsCollected(PARTS.size()), TrophyAreasCompleted(PARTS.size()) {}

void TrophyInfo::FromJson(const JsonNode& node) {
    // Must be taken before the base class reads, which may overwrite the flag.
    const bool unlockedBefore = TrophyUnlocked;
    BasePersistable::FromJson(node);
    TrophyUnlocked = TrophyUnlocked || unlockedBefore;
}

// Parts that were found on two devices come together.
void TrophyData::FromJson(const JsonNode& node) {
    const auto areasBefore = TrophyAreasCompleted;
    BasePersistable::FromJson(node);
    // A stored list may have another length, and the loop below indexes both by PARTS.
    TrophyPartsCollected.resize(PARTS.size());
    TrophyAreasCompleted.resize(PARTS.size());
    for (std::size_t trophy = 0; trophy < PARTS.size(); ++trophy) {
        std::vector<int>& areas = TrophyAreasCompleted[trophy].WrappedList;
        for (const int area : areasBefore[trophy].WrappedList) {
            if (std::find(areas.begin(), areas.end(), area) != areas.end()) continue;
            areas.push_back(area);
            // Only an area that the record lacks adds a part. With areas 11 and 12 here, and 10
            // and 11 with 2 parts in the record, area 12 is added and the count becomes 3.
            TrophyPartsCollected[trophy] = std::min(TrophyPartsCollected[trophy] + 1, PARTS[trophy]);
        }
    }
}

void TrophyData::ParseJsonData() {
    TrophyList list;
    Platform::Guard("The trophies", [&] { list = ContentJson::ReadFile<TrophyList>("WorldDefinition/TrophyList"); });
    for (const TrophyList::Trophy& listed : list.Trophies) {
        const auto trophy = std::make_shared<TrophyInfo>();
        trophy->TrophyID = listed.TrophyID;
        trophy->PrefabName = listed.TrophyPrefabID;
        trophy->DisplayNameLocalisationID = listed.DisplayNameLocID;
        trophy->LockedLocalisationID = listed.LockedLocID;
        trophy->UnlockedLocalisationID = listed.UnlockedLocID;
        trophy->TrophyUnlocked = listed.TrophyUnlocked.value_or(false);
        Trophies.Add(trophy->TrophyID, trophy);
    }
}

void TrophyData::UnlockTrophy(const std::string& id) {
    const auto* trophy = Trophies.Find(id);
    if (!trophy) return Platform::Log::Error("There is no trophy " + id);
    // Leaving here keeps a trophy from being announced twice, and lets callers ask for the same
    // one repeatedly.
    if ((*trophy)->TrophyUnlocked) return;
    (*trophy)->UnlockTrophy();
    RecentlyAwardedTrophies.push_back(*trophy);
}

void TrophyData::UnlockTrophy(bool chapterFullyComplete, const std::string& storyId) {
    // Asking first avoids the logged error for a story that has no such trophy.
    if (Trophies.Contains(storyId + "_finish")) UnlockTrophy(storyId + "_finish");
    if (chapterFullyComplete && Trophies.Contains(storyId + "_complete")) UnlockTrophy(storyId + "_complete");
    CheckUnlockedTrophyCount();
}

void TrophyData::CheckUnlockedTrophyCount() {
    const auto unlocked = [this](const char* ending) {
        return static_cast<int>(std::count_if(Trophies.begin(), Trophies.end(), [ending](const auto& trophy) {
            return trophy.second->TrophyUnlocked && trophy.first.find(ending) != std::string::npos;
        }));
    };
    int stories = unlocked("_finish");
    // Fully completed stories count only once 11 are finished. With 10 finished and 10 complete
    // the sum stays 10, which gives the bonuses for three and five; with 11 and 11 it is 22, which
    // gives all four.
    if (stories >= BONUSES[2].Stories) stories += unlocked("_complete");
    for (const Bonus& bonus : BONUSES)
        if (stories >= bonus.Stories) UnlockTrophy(std::string(bonus.Word) + "_vuv_collection_bonus");
}

void TrophyData::UnlockAllTrophies() {
    for (const auto& [id, trophy] : Trophies) trophy->UnlockTrophy();
}

const TrophyInfo* TrophyData::GetTrophyInformation(ContentDefines::TrophyType kind) const {
    for (const auto& [id, trophy] : Trophies)
        if (trophy->PrefabName == ContentDefines::NameOf(kind)) return trophy.get();
    return nullptr;
}

// --- Trophies in parts ---

std::optional<TrophyData::MultiPartTrophyIds> TrophyData::MultiPartTrophy(const std::string& id) {
    // The enum's names are the trophy IDs themselves, so renaming one cuts it off from its trophy.
    MultiPartTrophyIds trophy{};
    return Engine::EngineUtils::ParseEnum(id, trophy) ? std::optional(trophy) : std::nullopt;
}

bool TrophyData::IsInPieces(const std::string& id) const {
    // An area of -1 skips the check for places already used, so only the count decides.
    return isMultiPartTrophy(id) && GetNextTrophyPartForVUV(id, -1) != -1;
}

int TrophyData::GetTrophyPartsCollected(const std::string& trophyId) const {
    // Throws for a trophy that isn't in parts; ask isMultiPartTrophy first.
    // GetNextTrophyPartForVUV does the same.
    return TrophyPartsCollected.at(static_cast<std::size_t>(MultiPartTrophy(trophyId).value()));
}

int TrophyData::GetNextTrophyPartForVUV(const std::string& trophyId, int areaInstanceId) const {
    const auto index = static_cast<std::size_t>(MultiPartTrophy(trophyId).value());
    const std::vector<int>& areas = TrophyAreasCompleted[index].WrappedList;
    if (areaInstanceId != -1 && std::find(areas.begin(), areas.end(), areaInstanceId) != areas.end()) return -1;
    // Parts are numbered from 1. For the jar, 4 collected gives 5, while 5 collected gives 6,
    // which is above its 5 parts and so becomes -1.
    const int next = TrophyPartsCollected[index] + 1;
    return next > PARTS[index] ? -1 : next;
}

void TrophyData::UnlockMultiPartTrophy(const std::string& trophyId, int areaInstanceId) {
    const auto part = MultiPartTrophy(trophyId);
    const auto* trophy = Trophies.Find(trophyId);
    if (!part || !trophy) return;
    const auto index = static_cast<std::size_t>(*part);
    // Neither the area nor the limit is checked here: call this only after GetNextTrophyPartForVUV
    // has returned a part for the same area.
    TrophyAreasCompleted[index].WrappedList.push_back(areaInstanceId);
    ++TrophyPartsCollected[index];
    // Each part is announced, and the trophy counts as unlocked from its first part on.
    RecentlyAwardedTrophies.push_back(*trophy);
    (*trophy)->UnlockTrophy();
}

}  // namespace Game
