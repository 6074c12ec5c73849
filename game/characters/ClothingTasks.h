#pragma once

#include <map>
#include <memory>

#include "engine/services/commerce/ClothingData.h"
#include "engine/services/users/User.h"
#include "engine/services/web/WebServiceTask.h"
#include "game/characters/CharacterPackages.h"
#include "platform/core/OrderedMap.h"

namespace Game::Home {

using Outfit = std::shared_ptr<Engine::ClothingData>;

// Makes a product of every piece of clothing that is none yet.
class BuildClothingProductsTask : public Engine::AbstractTask<Engine::Data> {
public:
    explicit BuildClothingProductsTask(Platform::OrderedMap<std::string, ClothingItem> clothingItems)
        : clothingItems(std::move(clothingItems)) {}

protected:
    void RunTask() override;

private:
    Platform::OrderedMap<std::string, ClothingItem> clothingItems;
};

// What another player wears; their contact remembers it.
class GetUserClothesTask : public Engine::WebServiceTask<Outfit> {
public:
    explicit GetUserClothesTask(int userID);

protected:
    void HandleResult(const Engine::HttpAnswer& response) override;

private:
    int userID;
    std::shared_ptr<Engine::User> asking;
};

// Shows the player's outfit to others, as it is when the task is made.
class SaveClothingOnlineTask : public Engine::WebServiceTask<Outfit> {
public:
    explicit SaveClothingOnlineTask(const Engine::ClothingData& clothingData);
    static Platform::JsonNode GetClothingDataJSON(const Engine::ClothingData& clothingData);  // what is sent
};

// Changes the body parts that are named. The caller saves.
class UpdateClothesTask : public Engine::AbstractTask<Outfit> {
public:
    using Items = Platform::OrderedMap<std::string, Engine::ClothingItemConfig>;  // by body part
    UpdateClothesTask(std::shared_ptr<Engine::User> user, Items clothingItems, bool updateOnline)
        : userToChange(std::move(user)), newClothingData(std::move(clothingItems)), runOnlineTask(updateOnline) {}

protected:
    void RunTask() override;

private:
    std::shared_ptr<Engine::User> userToChange;
    Items newClothingData;
    bool runOnlineTask;
};

// The same for who plays now, here only. Gives all that they wear.
class ChangeClothesTask : public Engine::AbstractTask<Outfit> {
public:
    ChangeClothesTask() = default;
    ChangeClothesTask(const std::string& bodyPartID, const std::string& clothingItemID) { AddClothing(bodyPartID, clothingItemID, {}); }

    void AddClothing(const std::string& bodyPartID, const std::string& clothingItemID, Platform::Color clothingColor);  // each part once

protected:
    void RunTask() override;

private:
    UpdateClothesTask::Items clothingChanges;
};

}  // namespace Game::Home
