#include "game/data/definitions/DistrictDefinition.h"

#include "engine/services/assets/LoadAssetsTask.h"
#include "game/data/definitions/ContentJson.h"

using Platform::JsonNode;

namespace Game {
namespace {

struct QuestDialog {
    std::optional<std::string> introDialog, successfulDialog, failDialog;
    BOOST_DESCRIBE_CLASS(QuestDialog, (), (introDialog, successfulDialog, failDialog), (), ())
};

struct DistrictDescriptor {
    std::string Scene, Name, Description;
    int MaxActiveCitizens = 0, Friends = 0, MainQuestsCount = 0, SideQuestsCount = 0, GenerousCitizensAmount = 0;
    std::optional<std::vector<CitizenDialogueGroup>> CitizenDialogue;
    std::optional<Platform::OrderedMap<std::string, std::vector<QuestDialog>>> QuestInfo;
    std::optional<bool> IsUnlockable;
    std::optional<int> UnlockCost;
    BOOST_DESCRIBE_CLASS(DistrictDescriptor, (),
                         (Scene, Name, Description, MaxActiveCitizens, Friends, MainQuestsCount, SideQuestsCount, GenerousCitizensAmount,
                          CitizenDialogue, QuestInfo, IsUnlockable, UnlockCost),
                         (), ())
};

struct CityDescriptor {
    struct District {
        std::string ID, Path;
        BOOST_DESCRIBE_CLASS(District, (), (ID, Path), (), ())
    };
    std::vector<District> Districts;
    BOOST_DESCRIBE_CLASS(CityDescriptor, (), (Districts), (), ())
};

}  // namespace

// Both descriptors stay with what they describe.
static std::shared_ptr<Engine::TaskChain> LoadDescriptor(const Engine::AssetID& id, Engine::AssetPointer& descriptor) {
    const auto load = std::make_shared<Engine::LoadAssetTask>(id);
    load->OnResult += [&descriptor](const Engine::AssetPointer& asset) { descriptor = asset; };
    auto chain = std::make_shared<Engine::TaskChain>(nullptr);
    chain->TaskName = id.StringID;
    chain->Add(load);
    return chain;
}

std::shared_ptr<Engine::TaskChain> DistrictDefinition::GetLoadTasks() {
    auto chain = LoadDescriptor(DescriptorAssetID, DescriptorAsset);
    chain->AddFunctionCallTask([this] { ContentJson::At(DescriptorAssetID.StringID, [this] { LoadDistrict(); }); });
    return chain;
}

void DistrictDefinition::LoadDistrict() {
    const auto descriptor = ContentJson::Read<DistrictDescriptor>(ContentJson::Parse(*DescriptorAsset));
    MaxActiveCitizens = descriptor.MaxActiveCitizens;
    Friends = descriptor.Friends;
    ScenePath = descriptor.Scene;
    Name = descriptor.Name;
    Description = descriptor.Description;
    CitizenDialogue = descriptor.CitizenDialogue.value_or(std::vector<CitizenDialogueGroup>());
    MainQuestsCount = descriptor.MainQuestsCount;
    SideQuestsCount = descriptor.SideQuestsCount;
    IsUnlockable = descriptor.IsUnlockable.value_or(false);
    UnlockCost = descriptor.UnlockCost.value_or(0);
    GenerousCitizensAmount = descriptor.GenerousCitizensAmount;
    if (!descriptor.QuestInfo) return;
    for (const auto& [name, dialogs] : *descriptor.QuestInfo) {
        auto& lines = QuestInfo[name];
        for (const QuestDialog& dialog : dialogs)
            lines.push_back({name, dialog.introDialog.value_or(""), dialog.successfulDialog.value_or(""), dialog.failDialog.value_or("")});
    }
}

std::vector<std::string> DistrictDefinition::GetSpeechPhrases(float darkness) const {
    std::vector<std::string> phrases;
    for (const CitizenDialogueGroup& group : CitizenDialogue)
        if (group.MinDarkness <= darkness && darkness <= group.MaxDarkness)
            phrases.insert(phrases.end(), group.Dialogue.begin(), group.Dialogue.end());
    return phrases;
}

std::shared_ptr<Engine::TaskChain> CityDefinition::GetLoadTasks() {
    auto chain = LoadDescriptor(DescriptorAssetID, DescriptorAsset);
    chain->AddTaskDelegate([this] { return GetDistrictLoadingTasks(); });
    return chain;
}

std::shared_ptr<Engine::TaskChain> CityDefinition::GetDistrictLoadingTasks() {
    auto chain = std::make_shared<Engine::TaskChain>(nullptr);
    ContentJson::At(DescriptorAssetID.StringID, [&] {
        for (const auto& [id, path] : ContentJson::Read<CityDescriptor>(ContentJson::Parse(*DescriptorAsset)).Districts) {
            const auto district = std::make_shared<DistrictDefinition>(id, path);
            if (!Districts.Add(id, district)) throw std::runtime_error("two districts are called " + id);
            chain->Add(district->GetLoadTasks());
        }
    });
    return chain;
}

}  // namespace Game
