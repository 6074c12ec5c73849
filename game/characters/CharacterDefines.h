#pragma once

#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/services/assets/Asset.h"

// The people of the city.
namespace Game::CharacterDefines {

inline const std::vector<std::string> CITIZENS = {"Olvanen_Citizen_Female", "Olvanen_Citizen_Male", "Olvanen_Citizen_Child"};

// What an avatar is put together from: the keys of its clothes, and of the parts that its model has for each.
namespace AvatarBodyPartsNames {
inline constexpr const char* BODY = "body";
inline constexpr const char* HEAD = "head";
inline constexpr const char* HAIR = "hair";
inline constexpr const char* CLOTHES = "clothes";
}  // namespace AvatarBodyPartsNames

// Portraits on that sheet, by name.
inline constexpr const char* CHARACTER_SHEET_1 = "Textures/UI/Npc/characters_spritesheet";
// clang-format off
inline const std::map<std::string_view, std::string> CHARACTER_SPRITES = {
    {"Kal", "Olvane Kal B"},         {"Razuza", "Olvane Razuza B"},      {"Keeper", "Olvane Keeper B"},
    {"Shiner", "Olvane Shiner B"},   {"Revivur", "Olvane Revivur B"},    {"Diviv", "Olvane Diviv B"},
    {"GuildMaster", "Olvane Guild Keeper B"}, {"BoyAvatar", "Avatar Male"}, {"GirlAvatar", "Olvane Female"},
    {"Servant", "Servant"},          {"RomanOfficer", "Roman Officer"},  {"RomanSoldier", "Roman Soldier"}};
// clang-format on

inline std::optional<Engine::SpriteAssetID> GetCharacterSpriteAssetID(std::string_view name) {
    const auto found = CHARACTER_SPRITES.find(name);
    if (found == CHARACTER_SPRITES.end()) return {};
    return Engine::SpriteAssetID(CHARACTER_SHEET_1, found->second);
}

}  // namespace Game::CharacterDefines
