#pragma once

#include "engine/services/users/User.h"

namespace Game::Home {

// Which avatar shows a player. Whoever is no girl is a boy, whatever an account says.
inline bool IsGirl(const Engine::User& user) {
    return user.Gender() == "f";
}

}  // namespace Game::Home
