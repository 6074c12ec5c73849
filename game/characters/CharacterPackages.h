#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/framework/game/AbstractGameComponent.h"
#include "engine/services/assets/Asset.h"
#include "platform/core/JsonNode.h"
#include "platform/core/OrderedMap.h"

namespace Platform {
class Object;
}

namespace Game::Home {

// A wearable part of one character model.
struct ClothingItem {
    static constexpr char DELIMITER = '#';

    std::string CharacterID, BodyPartID, PartName;

    static ClothingItem FromID(const std::string& id);                                              // throws for anything else
    std::string ID() const { return CharacterID + DELIMITER + BodyPartID + DELIMITER + PartName; }  // also that of its product
};

// A character model, and what it can wear.
struct CharacterPackage {
    std::string CharacterID;
    Engine::AssetID AssetID;
    Platform::OrderedMap<std::string, std::vector<ClothingItem>> BodyParts;  // by body part

    void AddClothing(const std::string& bodyPartID, const std::string& partName) {
        BodyParts[bodyPartID].push_back({CharacterID, bodyPartID, partName});
    }
    static CharacterPackage LoadDef(const Platform::JsonNode& characterDef);
};

// Knows the model of every character, and everything that can be worn.
class CharacterPackages : public Engine::AbstractGameComponent {
public:
    static const Engine::AssetID CharacterListAssetID;

    Platform::OrderedMap<std::string, CharacterPackage> Packages;   // by character
    Platform::OrderedMap<std::string, ClothingItem> ClothingItems;  // by id

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks() override;

    void AddPackage(CharacterPackage package) { Packages.Add(package.CharacterID, package); }  // the first of an id stays
    void CollateClothes();

    // Unknown characters are skipped.
    std::shared_ptr<Engine::TaskChain> LoadCharacters(const std::vector<std::string>& characterIDs) const;
    // None for an unknown character, and for one whose model is not loaded.
    Platform::Object* InstantiateCharacter(const std::string& characterID) const;

    COMPONENT(CharacterPackages, AbstractGameComponent)

private:
    void ParseCharacterList();
};

}  // namespace Game::Home
