#pragma once

#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/services/persistence/ListWrapper.h"
#include "platform/core/OrderedMap.h"

namespace Game {

namespace ContentDefines {
enum class TrophyType;
}

class TrophyInfo : public Engine::BasePersistable {
public:
    std::string TrophyID;
    std::string LockedLocalisationID, UnlockedLocalisationID;  // what is said of it before and after
    std::string PrefabName;                                    // the name of its kind
    std::string DisplayNameLocalisationID;
    bool TrophyUnlocked = false;

    void UnlockTrophy() { TrophyUnlocked = true; }
    void FromJson(const Platform::JsonNode& node) override;  // unlocked stays unlocked

    PERSISTED(TrophyInfo, BasePersistable, TrophyID, LockedLocalisationID, UnlockedLocalisationID, PrefabName, DisplayNameLocalisationID,
              TrophyUnlocked)
    static constexpr Engine::Persisted MARKS[] = {{"LockedLocalisationID", "LockedLocID"},
                                                  {"UnlockedLocalisationID", "UnlockedLocID"},
                                                  {"PrefabName", "TrophyPrefabID"},
                                                  {"DisplayNameLocalisationID", "DisplayNameLocID"}};
};

// All trophies with what the player has of them. Five are put together from parts that lie in story levels.
class TrophyData : public Engine::BasePersistable {
public:
    enum class MultiPartTrophyIds { coins = 0, jar = 1, carpentry_tools = 2, farming_tools = 3, papyrus_sheet = 4 };

    TrophyData();

    Platform::OrderedMap<std::string, std::shared_ptr<TrophyInfo>> Trophies;
    std::vector<std::shared_ptr<TrophyInfo>> RecentlyAwardedTrophies;  // not yet shown to the player
    std::vector<int> TrophyPartsCollected;                             // by MultiPartTrophyIds, as the next one
    std::vector<Engine::ListWrapper<int>> TrophyAreasCompleted;        // where the parts were taken

    void ParseJsonData();  // adds what the game's list has and the player lacks

    // An unknown trophy is logged.
    void UnlockTrophy(const std::string& id);
    // A story was finished; fully: with all its stars.
    void UnlockTrophy(bool chapterFullyComplete, const std::string& storyId);
    void CheckUnlockedTrophyCount();
    void UnlockAllTrophies();  // none is announced
    void ClearAwardedTrophies() { RecentlyAwardedTrophies.clear(); }

    const TrophyInfo* GetTrophyInformation(ContentDefines::TrophyType kind) const;
    int GetTrophiesCount() const { return static_cast<int>(Trophies.Size()); }

    static std::optional<MultiPartTrophyIds> MultiPartTrophy(const std::string& id);
    static bool isMultiPartTrophy(const std::string& id) { return MultiPartTrophy(id).has_value(); }
    bool IsInPieces(const std::string& id) const;  // there are more of its parts to find
    int GetTrophyPartsCollected(const std::string& trophyId) const;
    int GetNextTrophyPartForVUV(const std::string& trophyId, int areaInstanceId) const;  // -1: none is left here
    void UnlockMultiPartTrophy(const std::string& trophyId, int areaInstanceId);

    void FromJson(const Platform::JsonNode& node) override;

    PERSISTED(TrophyData, BasePersistable, Trophies, RecentlyAwardedTrophies, TrophyPartsCollected, TrophyAreasCompleted)
};
BOOST_DESCRIBE_ENUM(TrophyData::MultiPartTrophyIds, coins, jar, carpentry_tools, farming_tools, papyrus_sheet)

}  // namespace Game
