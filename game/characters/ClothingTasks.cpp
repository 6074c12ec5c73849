#include "game/characters/ClothingTasks.h"

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/services/commerce/CommerceManager.h"
#include "engine/services/config/Properties.h"
#include "platform/core/FormatText.h"

using Engine::HttpAnswer;
using Engine::HttpVerb;
using Platform::JsonNode;

namespace Game::Home {
namespace {

const Engine::Endpoints& Paths() {
    return Engine::Properties::Get().Endpoints;
}

}  // namespace

void BuildClothingProductsTask::RunTask() {
    Engine::CommerceManager& catalogue = *GameManager().CommerceManager;
    for (const auto& [id, item] : clothingItems)
        if (!catalogue.GetProductByID(id)) catalogue.AddClothingProduct(id, item.PartName);
    NotifyResult("Built products from clothing items");
}

GetUserClothesTask::GetUserClothesTask(int userID)
    : WebServiceTask(Platform::FormatText(Paths().UserClothes, {userID})), userID(userID), asking(GameManager().User) {}

void GetUserClothesTask::HandleResult(const HttpAnswer& response) {
    if (!response->Okay()) return NotifyFault("The outfit did not come", response->Bytes);
    const Outfit outfit = std::make_shared<Engine::ClothingData>(response->Bytes.empty() ? "Avatar_Female" : "");
    if (!response->Bytes.empty()) {
        const JsonNode answer = JsonNode::Parse(response->Bytes);
        outfit->FromJson(answer["clothingData"]);
        if (outfit->BaseAvatar.empty()) return NotifyFault("The answer has no outfit", response->Bytes);  // the one that is known stays
    }
    auto* contact = asking->ContactList.Following.Find(userID);
    if (!contact) contact = asking->ContactList.Followers.Find(userID);
    if (contact) (*contact)->ClothingData = outfit;
    NotifyResult(call.Url, outfit);
}

SaveClothingOnlineTask::SaveClothingOnlineTask(const Engine::ClothingData& clothingData)
    : WebServiceTask(Paths().Clothes, HttpVerb::Put, true, GetClothingDataJSON(clothingData)) {}

JsonNode SaveClothingOnlineTask::GetClothingDataJSON(const Engine::ClothingData& clothingData) {
    return JsonNode::Object({{"data", JsonNode::Object({{"clothingData", clothingData.ToJson()}})}});
}

void UpdateClothesTask::RunTask() {
    for (const auto& [bodyPart, item] : newClothingData) userToChange->Clothes.ChangeClothes(bodyPart, item);
    if (runOnlineTask) std::make_shared<SaveClothingOnlineTask>(userToChange->Clothes)->Execute();
    NotifyResult();
}

void ChangeClothesTask::AddClothing(const std::string& bodyPartID, const std::string& clothingItemID, Platform::Color clothingColor) {
    if (!clothingChanges.Add(bodyPartID, {clothingItemID, clothingColor})) throw std::logic_error(bodyPartID + " is dressed twice");
}

void ChangeClothesTask::RunTask() {
    const std::shared_ptr<Engine::User> user = GameManager().User;
    for (const auto& [bodyPart, item] : clothingChanges) user->Clothes.ChangeClothes(bodyPart, item);
    NotifyResult("Avatar clothes changed", {user, &user->Clothes});
}

}  // namespace Game::Home
