#include "game/home/wardrobe/CustomizeClothingController.h"

#include <algorithm>

#include "engine/framework/utils/NodeUtils.h"
#include "engine/services/assets/LoadAssetsTask.h"
#include "game/data/definitions/ContentDefines.h"
#include "game/data/definitions/GameDefinitions.h"
#include "game/manager/GameManager.h"
#include "game/ui/UIDefines.h"

using Engine::RecruitRewards;

namespace Game {

std::shared_ptr<Engine::TaskChain> CustomizeClothingController::GetInitialisationTasks(Engine::Data initData) {
    initData.As<CustomizeClothingArgs>();  // anything else is a fault of the caller
    args = initData.Shared<CustomizeClothingArgs>();
    ActiveClothing = args->ActiveClothing.ClothingItemID;
    ActiveColor = args->ActiveClothing.ClothingColor;
    return AbstractController::GetInitialisationTasks(std::move(initData));
}

std::shared_ptr<Engine::TaskChain> CustomizeClothingController::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractController::GetActivationTasks(std::move(activationData));
    chain->AddFunctionCallTask([this] { UpdateClothingOptions(); });
    return chain;
}

// --- The rows ---

void CustomizeClothingController::UpdateClothingOptions() {
    Engine::NodeUtils::DestroyChildren(*args->ClothingGroup);
    for (const std::string& id : Worn().BodyPartOptions->ChangeableMeshes.Keys) CreateClothingElement(id);
    UpdateColorOptions();
}

void CustomizeClothingController::UpdateColorOptions() {
    using namespace ContentDefines::ContentType;
    Engine::NodeUtils::DestroyChildren(*args->ColorGroup);
    const auto* colours =
        AsGameManager(gameManager).GameDefinitions->VornContentByType.Find(IsHair() ? CUSTOMISE_HAIR_COLOUR : CUSTOMISE_CLOTHING_COLOUR);
    if (!colours) return;
    for (const auto& item : *colours)
        if (const auto* colour = dynamic_cast<const ColorCustomizationDefinition*>(item.get())) CreateColorElement(*colour);
}

void CustomizeClothingController::CreateClothingElement(const std::string& clothingID) {
    const auto isIn = [&](const auto& outfits) { return std::ranges::find(outfits, clothingID) != outfits.end(); };
    const bool isWon = isIn(gameManager.User->RecruitFriendRewards.UnlockedOutfits), isReward = isIn(RecruitRewards::REWARD_OUTFITS);
    if (!args->UnlockedContent && !isWon && !isReward && !isIn(RecruitRewards::DEFAULT_UNLOCKS)) return;

    const bool isOwned = isWon || !isReward;
    auto& button = *args->Elements->LoadedBodyPartElement->Instantiate(args->ClothingGroup.Get()).Get<SelectedButtonElements>();
    button.Owner().Name = clothingID;
    button.lockImage->Owner().SetActive(!isOwned);
    button.selectButton->Clicked += Platform::Bind(this, [this, &button, clothingID, isOwned] { SelectItem(button, clothingID, isOwned); });
    ShowIcon(button, clothingID);
    if (Worn().ActiveMesh == Worn().BodyPartOptions->ChangeableMeshes[clothingID]) HighlightClothingButton(button);
}

void CustomizeClothingController::ShowIcon(SelectedButtonElements& button, const std::string& clothingID) const {
    const bool isHair = clothingID.find("Hair") != std::string::npos;
    const auto load = std::make_shared<Engine::LoadAssetTask>(
        UIDefines::ClothingIcon(gameManager.User->Clothes.BaseAvatar, isHair ? clothingID : "Clothes" + clothingID));
    load->Execute(Platform::Bind(&button, [&button](const Engine::AssetPointer& icon) {
        button.elementImage->Sprite = std::dynamic_pointer_cast<Platform::Sprite>(icon->LoadedObj());
    }));
}

void CustomizeClothingController::CreateColorElement(const ColorCustomizationDefinition& definition) {
    const Platform::Color colour = definition.NormalizedColor();
    const bool isOwned = gameManager.User->Inventory.GetItemByID(definition.ID) != nullptr;
    auto& button = *args->Elements->LoadedColourElement->Instantiate(args->ColorGroup.Get()).Get<ColourButtonElements>();
    button.Owner().Name = definition.ID;
    button.Paper->color = colour.WithAlpha(isOwned ? 1 : 0.75f);
    button.LockImage->Owner().SetActive(!isOwned);
    button.button->Clicked += Platform::Bind(this, [this, &button, colour, isOwned] { SelectColor(button, colour, isOwned); });
    if (Worn().Color == colour) HighlightColorButton(button);
}

void CustomizeClothingController::HighlightClothingButton(SelectedButtonElements& button) {
    if (selectedClothingButton) selectedClothingButton->Deselect();
    selectedClothingButton = &button;
    button.Select();
}

void CustomizeClothingController::HighlightColorButton(ColourButtonElements& button) {
    if (selectedColorButton) selectedColorButton->Highlight(false);
    selectedColorButton = &button;
    button.Highlight(true);
}

// --- Choosing ---

void CustomizeClothingController::SelectItem(SelectedButtonElements& button, const std::string& clothingID, bool isOwned) {
    if (isOwned) ActiveClothing = clothingID;
    for (const auto& model : {args->Character, args->CharacterReflection}) model->SetBodyPart(args->ClothingType, clothingID);
    HighlightClothingButton(button);
    if (!IsHair()) args->Elements->lockedOutfitSelected->SetActive(!isOwned);
    if (isOwned) OnClothingUpdated.Raise();
}

void CustomizeClothingController::SelectColor(ColourButtonElements& button, const Platform::Color& colour, bool isOwned) {
    if (isOwned) ActiveColor = colour;
    for (const auto& model : {args->Character, args->CharacterReflection}) model->SetBodyPartColor(args->ClothingType, colour);
    HighlightColorButton(button);
    (IsHair() ? args->Elements->LockedHairSelected : args->Elements->lockedClothingSelected)->SetActive(!isOwned);
    if (isOwned) OnClothingUpdated.Raise();
}

}  // namespace Game
