#pragma once

#include "game/level/actions/items/InventoryItemCheckTSA.h"

namespace Game {

class InteractableObject;

// Brings an animal into the level, and feeds it as soon as the player has feed in the hand.
class FeedAnimalsTSA : public InventoryItemCheckTSA {
public:
    enum class AnimalType { Sheep = 0, Goat = 1 };
    BOOST_DESCRIBE_NESTED_ENUM(AnimalType, Sheep, Goat)

    static constexpr const char* ANIMALS_PATH = "Prefabs/Animals/";

    Platform::Ref<Game::InteractableObject> interactableObject;
    AnimalType animalType = AnimalType::Sheep;
    Platform::Ref<Platform::Object> animalContainer;

    void OnStart() override;
    void OnFrame() override;

    COMPONENT(FeedAnimalsTSA, InventoryItemCheckTSA, interactableObject, animalType, animalContainer)

private:
    void MakeAnimal() const;
    void Feed();

    bool hasBeenFed = false;
};

}  // namespace Game
