#pragma once

#include "engine/framework/game/Screen.h"
#include "game/home/wardrobe/CustomizeClothingController.h"

namespace Game {

// The avatar, and its image in the mirror.
using AvatarPair = std::vector<Platform::Ref<Home::CharacterVisuals>>;

// Outfits, hairstyles and colours for the player's avatar. Each choice is worn and saved at once.
//
// Made with an AvatarPair, which it has dressed by whoever answers UPDATE_VISUALS.
class CharacterCustomizationController : public Engine::Screen<CharacterCustomizationCanvasElements, AvatarPair> {
public:
    static constexpr Engine::NamedEvent UPDATE_VISUALS{"UpdateVisual"};
    static constexpr Engine::NamedEvent PROFILE_SUMMARY{"ProfileSummary"};  // another choice has been kept

    CharacterCustomizationController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    CharacterCustomizationCanvasElements& Elements() const { return *elements; }

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    void SetupUI() override;
    Engine::TaskPointer InitialiseChooser(Platform::Ref<CustomizeClothingController>& chooser, const std::string& bodyPart);
    void SaveCharacter();

    Platform::Ref<CustomizeClothingController> outfitController, hairController;
};

}  // namespace Game
