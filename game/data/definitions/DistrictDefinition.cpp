#include "game/data/definitions/DistrictDefinition.h"

#include "engine/services/persistence/PersistedRecord.h"
#include "game/data/definitions/ContentJson.h"

using Platform::JsonNode;

namespace Game {

PERSISTED_RECORD(CitizenDialogueGroup)

std::shared_ptr<Engine::TaskChain> DistrictDefinition::GetLoadTasks() {
    return ContentJson::LoadTask(DescriptorAssetID, [this](const JsonNode& descriptor) { LoadDistrict(descriptor); });
}

void DistrictDefinition::LoadDistrict(const JsonNode& descriptor) {
    MaxActiveCitizens = descriptor["MaxActiveCitizens"].Int();
    Friends = descriptor["Friends"].Int();
    ScenePath = descriptor["Scene"].Text();
    Name = descriptor["Name"].Text();
    Description = descriptor["Description"].Text();
    for (const JsonNode& node : descriptor["CitizenDialogue"].Items()) CitizenDialogue.emplace_back().FromJson(node);
    MainQuestsCount = descriptor["MainQuestsCount"].Int();
    SideQuestsCount = descriptor["SideQuestsCount"].Int();
    GenerousCitizensAmount = descriptor["GenerousCitizensAmount"].Int();
}

std::vector<std::string> DistrictDefinition::GetSpeechPhrases(float darkness) const {
    std::vector<std::string> phrases;
    for (const CitizenDialogueGroup& group : CitizenDialogue)
        if (group.MinDarkness <= darkness && darkness <= group.MaxDarkness)
            phrases.insert(phrases.end(), group.Dialogue.begin(), group.Dialogue.end());
    return phrases;
}

std::shared_ptr<Engine::TaskChain> CityDefinition::GetLoadTasks() {
    auto chain = std::make_shared<Engine::TaskChain>();
    chain->Add(ContentJson::LoadTask(DescriptorAssetID, [this](const JsonNode& descriptor) {
        for (const JsonNode& entry : descriptor["Districts"].Items()) {
            const std::string& id = entry["ID"].Text();
            if (!Districts.Add(id, std::make_shared<DistrictDefinition>(id, entry["Path"].Text())))
                throw std::runtime_error("two districts are called " + id);
        }
    }));
    chain->AddTaskDelegate([this] {
        auto districts = std::make_shared<Engine::TaskChain>();
        for (const auto& [id, district] : Districts) districts->Add(district->GetLoadTasks());
        return districts;
    });
    return chain;
}

}  // namespace Game
