#include "game/characters/CharacterPackages.h"

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/services/assets/AssetDatabase.h"
#include "engine/services/assets/LoadAssetsTask.h"
#include "engine/services/commerce/CommerceManager.h"
#include "game/data/definitions/ContentJson.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/SceneFile.h"

using Engine::AbstractGameManager;
using Platform::JsonNode;

namespace Game::Home {

REGISTER_COMPONENT(CharacterPackages)

const Engine::AssetID CharacterPackages::CharacterListAssetID = "Characters/CharacterList";

CharacterPackage CharacterPackage::Read(const JsonNode& characterDef) {
    if (!characterDef.IsObject()) throw std::runtime_error("A character is no object");
    CharacterPackage package{characterDef["character_id"].Text(), characterDef["asset_id"].Text(), {}};
    for (const auto& [bodyPart, names] : characterDef["customisation"].Members())
        for (const JsonNode& name : names.Items()) package.BodyParts[bodyPart].push_back({package.CharacterID, bodyPart, name.Text()});
    return package;
}

// --- Start ---

// What can be read of the list counts: a fault in it must not stop the game.
std::shared_ptr<Engine::TaskChain> CharacterPackages::GetInitialisationTasks() {
    auto chain = AbstractGameComponent::GetInitialisationTasks();
    chain->Add(std::make_shared<Engine::LoadAssetTask>(CharacterListAssetID));
    chain->AddFunctionCallTask([this] { ParseCharacterList(); }, false);
    chain->AddFunctionCallTask([this] { CollateClothes(); }, false);
    chain->AddFunctionCallTask([this] { BuildClothingProducts(); });
    return chain;
}

void CharacterPackages::ParseCharacterList() {
    const JsonNode list = ContentJson::Parse(*AbstractGameManager::Current().AssetDatabase->GetAsset(CharacterListAssetID));
    if (!list["characters"].IsArray()) throw std::runtime_error("The list of characters has no \"characters\"");
    for (const JsonNode& character : list["characters"].Items()) AddPackage(CharacterPackage::Read(character));
}

void CharacterPackages::CollateClothes() {
    ClothingItems.Clear();
    for (const auto& [characterID, package] : Packages)
        for (const auto& [bodyPart, items] : package.BodyParts)
            for (const ClothingItem& item : items)
                if (!ClothingItems.Add(item.ID(), item)) throw std::runtime_error(item.ID() + " is listed twice");
}

void CharacterPackages::BuildClothingProducts() const {
    Engine::CommerceManager& catalogue = *AbstractGameManager::Current().CommerceManager;
    for (const auto& [id, item] : ClothingItems)
        if (!catalogue.GetProductByID(id)) catalogue.AddClothingProduct(id, item.PartName);
}

// --- Models ---

std::shared_ptr<Engine::TaskChain> CharacterPackages::LoadCharacters(const std::vector<std::string>& characterIDs) const {
    auto chain = std::make_shared<Engine::TaskChain>();
    for (const std::string& id : characterIDs)
        if (const CharacterPackage* package = Packages.Find(id)) chain->Add(std::make_shared<Engine::LoadAssetTask>(package->AssetID));
    return chain;
}

Platform::Object* CharacterPackages::InstantiateCharacter(const std::string& characterID) const {
    const CharacterPackage* package = Packages.Find(characterID);
    if (!package) return nullptr;
    const auto model =
        std::dynamic_pointer_cast<Platform::Template>(AbstractGameManager::Current().AssetDatabase->GetLoadedObject(package->AssetID));
    return model ? &model->Instantiate() : nullptr;
}

}  // namespace Game::Home
