/*
 * Writes a chosen avatar into a user: the base character, the gender derived from its name, and
 * four pieces of clothing by way of a task.
 */
#include "game/players/creation/AvatarSelection.h"

#include <algorithm>

#include "game/characters/CharacterDefines.h"
#include "game/characters/ClothingTasks.h"

namespace Game {

static bool IsFemale(std::string characterID) {
    std::transform(characterID.begin(), characterID.end(), characterID.begin(), [](unsigned char c) { return std::tolower(c); });
    // Looks for "female" because "male" is part of both names: "Avatar_Female" gives true,
    // "Avatar_Male" gives false.
    return characterID.find("female") != std::string::npos;
}

void AvatarSelection::Dress(const std::shared_ptr<Engine::User>& user) const {
    using namespace CharacterDefines::AvatarBodyPartsNames;
    user->Clothes.SetBaseAvatar(CharacterID);
    user->Descriptor->SetGender(IsFemale(CharacterID) ? "f" : "m");
    const Home::UpdateClothesTask::Items items = {{BODY, Body}, {CLOTHES, Clothes}, {HEAD, Head}, {HAIR, Hair}};
    std::make_shared<Home::UpdateClothesTask>(user, items, false)->Execute();
}

}  // namespace Game
