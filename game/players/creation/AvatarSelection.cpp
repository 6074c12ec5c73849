#include "game/players/creation/AvatarSelection.h"

#include <algorithm>

namespace Game {

static bool IsFemale(std::string characterID) {
    std::transform(characterID.begin(), characterID.end(), characterID.begin(), [](unsigned char c) { return std::tolower(c); });
    return characterID.find("female") != std::string::npos;
}

void AvatarSelection::Dress(Engine::User& user) const {
    user.Clothes.SetBaseAvatar(CharacterID);
    user.Descriptor->SetGender(IsFemale(CharacterID) ? "f" : "m");
    for (const auto& [bodyPart, item] : {std::pair("body", &Body), {"clothes", &Clothes}, {"head", &Head}, {"hair", &Hair}})
        user.Clothes.ChangeClothes(bodyPart, *item);
}

}  // namespace Game
