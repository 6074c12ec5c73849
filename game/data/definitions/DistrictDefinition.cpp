#include "game/data/definitions/DistrictDefinition.h"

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
    std::optional<JsonNode> IsUnlockable, UnlockCost;  // nothing reads them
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

std::shared_ptr<Engine::TaskChain> DistrictDefinition::GetLoadTasks() {
    return ContentJson::LoadTask(DescriptorAssetID, [this](const JsonNode& file) { LoadDistrict(file); });
}

void DistrictDefinition::LoadDistrict(const JsonNode& file) {
    const auto descriptor = ContentJson::Read<DistrictDescriptor>(file);
    MaxActiveCitizens = descriptor.MaxActiveCitizens;
    Friends = descriptor.Friends;
    ScenePath = descriptor.Scene;
    Name = descriptor.Name;
    Description = descriptor.Description;
    CitizenDialogue = descriptor.CitizenDialogue.value_or(std::vector<CitizenDialogueGroup>());
    MainQuestsCount = descriptor.MainQuestsCount;
    SideQuestsCount = descriptor.SideQuestsCount;
    GenerousCitizensAmount = descriptor.GenerousCitizensAmount;
    if (!descriptor.QuestInfo) return;
    for (const auto& [name, dialogs] : *descriptor.QuestInfo)
        for (const QuestDialog& dialog : dialogs)
            QuestInfo[name].push_back(
                {name, dialog.introDialog.value_or(""), dialog.successfulDialog.value_or(""), dialog.failDialog.value_or("")});
}

std::vector<std::string> DistrictDefinition::GetSpeechPhrases(float darkness) const {
    std::vector<std::string> phrases;
    for (const CitizenDialogueGroup& group : CitizenDialogue)
        if (group.MinDarkness <= darkness && darkness <= group.MaxDarkness)
            phrases.insert(phrases.end(), group.Dialogue.begin(), group.Dialogue.end());
    return phrases;
}

std::shared_ptr<Engine::TaskChain> CityDefinition::GetLoadTasks() {
    auto chain = std::make_shared<Engine::TaskChain>(nullptr);
    chain->Add(ContentJson::LoadTask(DescriptorAssetID, [this](const JsonNode& file) {
        for (const auto& [id, path] : ContentJson::Read<CityDescriptor>(file).Districts)
            if (!Districts.Add(id, std::make_shared<DistrictDefinition>(id, path)))
                throw std::runtime_error("two districts are called " + id);
    }));
    chain->AddTaskDelegate([this] {
        auto districts = std::make_shared<Engine::TaskChain>(nullptr);
        for (const auto& [id, district] : Districts) districts->Add(district->GetLoadTasks());
        return districts;
    });
    return chain;
}

}  // namespace Game
