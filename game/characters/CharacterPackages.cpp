#include "game/characters/CharacterPackages.h"

#include <boost/algorithm/string/classification.hpp>
#include <boost/algorithm/string/split.hpp>

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/services/assets/AssetDatabase.h"
#include "engine/services/assets/LoadAssetsTask.h"
#include "game/characters/ClothingTasks.h"
#include "game/data/definitions/ContentJson.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/SceneFile.h"

using Engine::AbstractGameManager;
using Platform::JsonNode;

namespace Game::Home {
namespace {

struct CharacterList {
    std::vector<JsonNode> characters;
    BOOST_DESCRIBE_CLASS(CharacterList, (), (characters), (), ())
};

struct CharacterEntry {
    std::string character_id, asset_id;
    Platform::OrderedMap<std::string, std::vector<std::string>> customisation;  // the names of parts, by body part
    BOOST_DESCRIBE_CLASS(CharacterEntry, (), (character_id, asset_id, customisation), (), ())
};

}  // namespace

REGISTER_COMPONENT(CharacterPackages)

const Engine::AssetID CharacterPackages::CharacterListAssetID = "Characters/CharacterList";

ClothingItem ClothingItem::FromID(const std::string& id) {
    std::vector<std::string> parts;
    boost::split(parts, id, boost::is_any_of(std::string(1, DELIMITER)));
    if (parts.size() != 3) throw std::invalid_argument("Malformed Clothing Item ID");
    return {parts[0], parts[1], parts[2]};
}

CharacterPackage CharacterPackage::LoadDef(const JsonNode& characterDef) {
    const auto entry = ContentJson::Read<CharacterEntry>(characterDef);
    CharacterPackage package{entry.character_id, entry.asset_id, {}};
    for (const auto& [bodyPart, names] : entry.customisation)
        for (const std::string& name : names) package.AddClothing(bodyPart, name);
    return package;
}

// --- Start ---

// What can be read of the list counts: a fault in it must not stop the game.
std::shared_ptr<Engine::TaskChain> CharacterPackages::GetInitialisationTasks() {
    auto chain = AbstractGameComponent::GetInitialisationTasks();
    chain->Add(std::make_shared<Engine::LoadAssetTask>(CharacterListAssetID));
    chain->AddFunctionCallTask([this] { ParseCharacterList(); }, false);
    chain->AddFunctionCallTask([this] { CollateClothes(); }, false);
    chain->AddTaskDelegate([this] { return std::make_shared<BuildClothingProductsTask>(ClothingItems); });
    return chain;
}

void CharacterPackages::ParseCharacterList() {
    const JsonNode list = ContentJson::Parse(*AbstractGameManager::Current().AssetDatabase->GetAsset(CharacterListAssetID));
    ContentJson::At(CharacterListAssetID.StringID, [&] {
        for (const JsonNode& character : ContentJson::Read<CharacterList>(list).characters)
            AddPackage(CharacterPackage::LoadDef(character));
    });
}

void CharacterPackages::CollateClothes() {
    ClothingItems.Clear();
    for (const auto& [characterID, package] : Packages)
        for (const auto& [bodyPart, items] : package.BodyParts)
            for (const ClothingItem& item : items)
                if (!ClothingItems.Add(item.ID(), item)) throw std::runtime_error(item.ID() + " is listed twice");
}

// --- Models ---

std::shared_ptr<Engine::TaskChain> CharacterPackages::LoadCharacters(const std::vector<std::string>& characterIDs) const {
    auto chain = std::make_shared<Engine::TaskChain>(nullptr);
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
