#pragma once

#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "engine/services/assets/Asset.h"

// The people of the city.
namespace Game::CharacterDefines {

inline const std::vector<std::string> CITIZENS = {"Olvanen_Citizen_Female", "Olvanen_Citizen_Male", "Olvanen_Citizen_Child"};

}  // namespace Game::CharacterDefines
