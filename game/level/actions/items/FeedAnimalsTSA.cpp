/*
 * Puts an animal into its container at the start and feeds it once. While the player is in the
 * area with the item active, Feed asks for the interaction every frame until HandsOutTo confirms
 * it; only then is the item used up and hasBeenFed set.
 */
#include "game/level/actions/items/FeedAnimalsTSA.h"

#include <boost/describe/enum_to_string.hpp>

#include "game/level/fixtures/gifts/InteractableObject.h"
#include "game/level/player/PlayerController.h"
#include "platform/core/Log.h"
#include "platform/resources/Resources.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/SceneFile.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(FeedAnimalsTSA)

void FeedAnimalsTSA::OnStart() {
    MakeAnimal();
    InventoryItemCheckTSA::OnStart();
    TSAType = SpecialActions::InteractableObject;
}

void FeedAnimalsTSA::MakeAnimal() const {
    // The enumerator's spelling is part of the path: Sheep gives Prefabs/Animals/Sheep, so
    // renaming one means renaming its prefab. If nothing is there, an error is logged and the
    // level goes on without the animal.
    const std::string type = boost::describe::enum_to_string(animalType, ""), path = ANIMALS_PATH + type;
    if (!Resources::Get().Exists(path)) return Log::Error("Prefab for animal of type " + type + " not found at path: " + path);
    Object& animal = Template::InstantiateFrom(path, animalContainer.Get());
    animal.Transform.SetLocalPosition(Vector3(0));
}

void FeedAnimalsTSA::OnFrame() {
    // Repeated every frame, since the thought fades out only a step per call.
    if (hasBeenFed) return Show(States::PlayerOffTile);
    InventoryItemCheckTSA::OnFrame();
    if (IsPlayerHere() && IsActivated()) Feed();
}

// The player may still have to land. The feed is used up once it is really handed out.
void FeedAnimalsTSA::Feed() {
    if (!interactableObject) return;
    Player->Interact(interactableObject);
    if (!Player->HandsOutTo(*interactableObject)) return;
    Player->UseCurrentlyActiveItem();
    hasBeenFed = true;
}

}  // namespace Game
