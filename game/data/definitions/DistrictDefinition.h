#pragma once

#include <boost/describe/class.hpp>
#include <memory>
#include <string>
#include <vector>

#include "engine/framework/tasks/TaskChain.h"
#include "engine/services/assets/Asset.h"
#include "platform/core/JsonNode.h"
#include "platform/core/OrderedMap.h"

namespace Game {

// What citizens say while the spire's darkness, from 0 to 1, lies within a range.
struct CitizenDialogueGroup {
    std::string Name;
    float MinDarkness = 0, MaxDarkness = 0;  // both included
    std::vector<std::string> Dialogue;       // ids of texts
    BOOST_DESCRIBE_CLASS(CitizenDialogueGroup, (), (Name, MinDarkness, MaxDarkness, Dialogue), (), ())
};

// What somebody in a district says who has a quest; ids of texts.
struct QuestInfo {
    std::string Name, IntroDialog, SuccessfulDialog, failDialog;
};

// A part of the city that can be walked through.
class DistrictDefinition {
public:
    DistrictDefinition(std::string id, Engine::AssetID descriptor) : ID(std::move(id)), DescriptorAssetID(std::move(descriptor)) {}

    std::string ID;
    Engine::AssetID DescriptorAssetID;
    Engine::AssetPointer DescriptorAsset;
    std::string Name, Description;
    std::string ScenePath;
    std::vector<CitizenDialogueGroup> CitizenDialogue;
    int MaxActiveCitizens = 0;
    int Friends = 0;  // how likely a citizen is a friend of the player
    int GenerousCitizensAmount = 0;
    int MainQuestsCount = 0, SideQuestsCount = 0;
    bool IsUnlockable = false;
    int UnlockCost = 0;                                                         // firebugs
    Platform::OrderedMap<std::string, std::vector<Game::QuestInfo>> QuestInfo;  // by the name of who has them

    bool HasQuests() const { return MainQuestsCount + SideQuestsCount > 0; }
    std::vector<std::string> GetSpeechPhrases(float darkness) const;

    std::shared_ptr<Engine::TaskChain> GetLoadTasks();
    void LoadDistrict();  // from its descriptor
};

class CityDefinition {
public:
    CityDefinition(std::string name, Engine::AssetID descriptor) : Name(std::move(name)), DescriptorAssetID(std::move(descriptor)) {}

    std::string Name;
    Engine::AssetID DescriptorAssetID;
    Engine::AssetPointer DescriptorAsset;
    Platform::OrderedMap<std::string, std::shared_ptr<DistrictDefinition>> Districts;  // by id

    int NumDistricts() const { return static_cast<int>(Districts.Size()); }

    // Its descriptor, then its districts.
    std::shared_ptr<Engine::TaskChain> GetLoadTasks();
    std::shared_ptr<Engine::TaskChain> GetDistrictLoadingTasks();
};

}  // namespace Game
