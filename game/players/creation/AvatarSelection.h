#pragma once

#include <string>

#include "engine/services/users/User.h"

namespace Game {

// The avatar that a new player has chosen.
struct AvatarSelection {
    int ProfilePictureID = 0;
    std::string CharacterID;  // "Avatar_Male" or "Avatar_Female"
    Engine::ClothingItemConfig Body, Clothes, Head, Hair;

    void Dress(const std::shared_ptr<Engine::User>& user) const;  // here only
};

}  // namespace Game
