#include "game/home/wardrobe/CharacterCustomizationController.h"

#include "engine/services/config/Properties.h"
#include "engine/ui/widgets/LocalisedText.h"
#include "game/characters/CharacterDefines.h"
#include "game/characters/ClothingTasks.h"
#include "game/manager/GameManager.h"

namespace Game::UICanvasNames {
const Engine::AssetID CharacterCustomizationCanvas = "Prefabs/UI/Canvas/CharacterCustomizationCanvas";
}

using namespace Game::CharacterDefines::AvatarBodyPartsNames;

namespace Game {

CharacterCustomizationController::CharacterCustomizationController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
    : Screen(gameManager, parent, UICanvasNames::CharacterCustomizationCanvas) {}

std::shared_ptr<Engine::TaskChain> CharacterCustomizationController::GetInitialisationTasks(Engine::Data initData) {
    auto chain = Screen::GetInitialisationTasks(std::move(initData));
    chain->AddFunctionCallTask([this] { BubbleEventUp(UPDATE_VISUALS); });
    chain->AddTaskDelegate([this] { return InitialiseChooser(outfitController, CLOTHES); });
    chain->AddTaskDelegate([this] { return InitialiseChooser(hairController, HAIR); });
    return chain;
}

Engine::TaskPointer CharacterCustomizationController::InitialiseChooser(Platform::Ref<CustomizeClothingController>& chooser,
                                                                        const std::string& bodyPart) {
    const bool isHair = bodyPart == HAIR;
    auto given = std::make_shared<CustomizeClothingArgs>();
    given->ActiveClothing = **gameManager.User->Clothes.Clothes.Find(bodyPart);
    given->ClothingType = bodyPart;
    given->Character = args->at(0);
    given->CharacterReflection = args->at(1);
    given->ClothingGroup = isHair ? elements->HairBodyPartScrollContent : elements->OutfitBodyPartScrollContent;
    given->ColorGroup = isHair ? elements->HairColourScrollContent : elements->OutfitColourScrollContent;
    given->Elements = elements;
    given->UnlockedContent = isHair;
    chooser = &CreateController<CustomizeClothingController>();
    chooser->OnClothingUpdated += Platform::Bind<&CharacterCustomizationController::SaveCharacter>(this);
    return chooser->GetInitialisationTasks(given);
}

void CharacterCustomizationController::SetupUI() {
    if (!Engine::Properties::Get().HasWebService())
        elements->lockedOutfitSelected->GetBelow<Engine::LocalisedText>()->SetLocalisedTextID(
            "interface.CHARACTER_CUSTOMISATION.LOCKED_OUTFIT_ALONE");
}

std::shared_ptr<Engine::TaskChain> CharacterCustomizationController::GetActivationTasks(Engine::Data activationData) {
    auto chain = Screen::GetActivationTasks(std::move(activationData));
    chain->Add(hairController->GetActivationTasks());
    chain->Add(outfitController->GetActivationTasks());
    return chain;
}

void CharacterCustomizationController::SaveCharacter() {
    Home::UpdateClothesTask::Items worn;
    worn.Add(HAIR, {hairController->ActiveClothing, hairController->ActiveColor});
    worn.Add(CLOTHES, {outfitController->ActiveClothing, outfitController->ActiveColor});
    std::make_shared<Home::UpdateClothesTask>(gameManager.User, worn, true)->Execute();
    AsGameManager(gameManager).SaveLocally();
    BubbleEventUp(PROFILE_SUMMARY);
}

}  // namespace Game
