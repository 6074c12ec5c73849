#pragma once

#include "engine/framework/game/AbstractController.h"
#include "engine/services/commerce/ClothingData.h"
#include "game/characters/CharacterDefines.h"
#include "game/characters/CharacterVisuals.h"
#include "game/home/wardrobe/CharacterCustomizationElements.h"
#include "game/ui/SelectedButtonElements.h"

namespace Game {

class ColorCustomizationDefinition;

struct CustomizeClothingArgs : Engine::Args {
    Engine::ClothingItemConfig ActiveClothing;  // what the player wears there
    std::string ClothingType;                   // the body part: CLOTHES or HAIR
    Platform::Ref<Home::CharacterVisuals> Character, CharacterReflection;
    Platform::Ref<Platform::Object> ClothingGroup, ColorGroup;  // the rows that it fills
    Platform::Ref<CharacterCustomizationCanvasElements> Elements;
    bool UnlockedContent = false;  // everything of the body part is offered, not only what can be won
};

// The buttons for one body part of the avatar: its items and its colours. What is locked can be tried on, but is not kept.
class CustomizeClothingController : public Engine::AbstractController {
public:
    using AbstractController::AbstractController;

    // The last choice of what the player owns.
    std::string ActiveClothing;
    Platform::Color ActiveColor;

    Platform::Event<> OnClothingUpdated;  // a choice to keep; what is locked beside it is only tried on

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    void UpdateClothingOptions();
    void UpdateColorOptions();
    void CreateClothingElement(const std::string& clothingID);
    void CreateColorElement(const ColorCustomizationDefinition& colour);
    void ShowIcon(SelectedButtonElements& button, const std::string& clothingID) const;

    void HighlightClothingButton(SelectedButtonElements& button);
    void HighlightColorButton(ColourButtonElements& button);
    void SelectItem(SelectedButtonElements& button, const std::string& clothingID, bool isOwned);
    void SelectColor(ColourButtonElements& button, const Platform::Color& colour, bool isOwned);

    bool IsHair() const { return args->ClothingType == CharacterDefines::AvatarBodyPartsNames::HAIR; }
    const Home::BodyPartConfig& Worn() const { return args->Character->CurrentConfig().at(args->ClothingType); }

    std::shared_ptr<CustomizeClothingArgs> args;
    Platform::Ref<SelectedButtonElements> selectedClothingButton;
    Platform::Ref<ColourButtonElements> selectedColorButton;
};

}  // namespace Game
