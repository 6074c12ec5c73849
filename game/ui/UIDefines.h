/*
 * Lookup tables from the name of a type or objective to the icon or tint that shows it, with small
 * functions that build the sprite ids. The tables are filled at start-up by calling those
 * functions and copying the tints, so the path strings and the tints have to stand above them. The
 * keys are plain text and case-sensitive, and a key that is missing makes at() throw.
 */
#pragma once

#include <map>
#include <string>

#include "engine/services/assets/Asset.h"

// The icons and tints that several screens share.
namespace Game::UIDefines {

inline const std::string UIParticleEmitter = "UIParticleEmitter";
// Icon() reads this string while the tables below are being built. If it stood below them, they
// would be built from a string that does not exist yet.
inline const std::string UI_SPRITESHEET_PATH = "Textures/UI/ui_icons";

namespace Material {
// Comes before the tints because each of them appends its own name to it: Blue becomes
// "Materials/UI/Tint/Blue".
inline const std::string UI_COLOR_MATERIAL_PATH = "Materials/UI/Tint/";
inline const Engine::AssetID Blue = UI_COLOR_MATERIAL_PATH + "Blue";
inline const Engine::AssetID Brown = UI_COLOR_MATERIAL_PATH + "Brown";
inline const Engine::AssetID Green = UI_COLOR_MATERIAL_PATH + "Green";
inline const Engine::AssetID Orange = UI_COLOR_MATERIAL_PATH + "Orange";
inline const Engine::AssetID Purple = UI_COLOR_MATERIAL_PATH + "Purple";
inline const Engine::AssetID Red = UI_COLOR_MATERIAL_PATH + "Red";
}  // namespace Material

inline Engine::SpriteAssetID Icon(const char* name) {
    return Engine::SpriteAssetID(UI_SPRITESHEET_PATH, name);
}
// Each large icon has a path of its own, whereas Icon() names one sprite within a shared sheet.
inline Engine::SpriteAssetID Large(const std::string& name) {
    return Engine::SpriteAssetID("Textures/UI/ObjectiveIconsLarge/" + name);
}

// Of a costume or hairstyle, as that avatar wears it.
inline Engine::SpriteAssetID ClothingIcon(std::string avatar, const std::string& name) {
    // sizeof counts the closing null too, so 8 - 1 = 7 characters go: "Avatar_Fox" becomes "Fox",
    // and the sheet is Textures/UI/ClothingIcons/Fox/icons_sheet. A name without the prefix stays
    // as it is. The parameter is a copy, so the caller's string is not changed.
    if (const std::size_t at = avatar.find("Avatar_"); at != std::string::npos) avatar.erase(at, sizeof "Avatar_" - 1);
    return Engine::SpriteAssetID("Textures/UI/ClothingIcons/" + avatar + "/icons_sheet", name);
}

// clang-format off
// By the name of the notification's type.
inline const std::map<std::string, Engine::SpriteAssetID> NOTIFICATION_ICONS = {
    {"Quiz", Icon("ui_quizz")},           {"BibleStory", Icon("ui_book")},
    {"Video", Icon("ui_cam_s")},          {"NewFollower", Icon("ui_followers")},
    {"Register", Icon("ui_write")},       {"Donation", Engine::SpriteAssetID("Textures/UI/firebug")},
    {"PrayerPhrase", Icon("ui_stickers")}, {"Sticker", Icon("ui_stickers_text")},
    {"Vuv", Icon("ui_play_l")},           {"Prompt", Icon("ui_thought_bubble")}};

// By the product's type.
inline const std::map<std::string, Engine::SpriteAssetID> PRODUCT_ICONS = {
    {"Quiz", Icon("ui_quizz")},       {"BibleStory", Icon("ui_book")},          {"Vuv", Icon("ui_play_l")},
    {"Video", Icon("ui_cam_s")},      {"Sticker", Icon("ui_stickers")},         {"PrayerPhrase", Icon("ui_stickers_text")},
    {"Prompt", Icon("ui_thought_bubble")}, {"XP", Icon("ui_xp")},               {"donation", Icon("ui_xp")}};

// The keys are not quite those of PRODUCT_ICONS: "currency" is only here and "donation" only
// there. The seven content types are in both, and the action menu relies on that when it calls
// at() on both tables.
inline const std::map<std::string, Engine::AssetID> PRODUCT_ICONS_COLOURS = {
    {"Quiz", Material::Green},     {"BibleStory", Material::Brown},    {"Vuv", Material::Blue},
    {"Video", Material::Red},      {"Sticker", Material::Orange},      {"PrayerPhrase", Material::Orange},
    {"Prompt", Material::Brown},   {"XP", Material::Blue},             {"currency", Material::Purple}};

// By the story level's objective.
inline const std::map<std::string, Engine::SpriteAssetID> OBJECTIVE_ICONS = {
    {"find_zebedee", Icon("ui_zebedee")},
    {"find_rope", Engine::SpriteAssetID("Textures/UI/ui_rope")},
    {"find_scroll", Engine::SpriteAssetID("Textures/UI/ui_scroll")},
    {"find_sheep", Icon("ui_sheep")},
    {"fed_citizen", Icon("ui_give")},
    {"planted_seeds", Engine::SpriteAssetID("Textures/UI/ui_seeds")},
    {"find_wool", Engine::SpriteAssetID("Textures/UI/ui_wool")},
    {"find_shield", Engine::SpriteAssetID("Textures/UI/ui_shield")},
    {"find_sickwoman", Engine::SpriteAssetID("Textures/UI/ui_sickwoman")}};
// Has the same nine keys as OBJECTIVE_ICONS, so a new objective needs an entry in each. The
// pictures may differ: "fed_citizen" is ui_give when small and ui_basket_large when large.
inline const std::map<std::string, Engine::SpriteAssetID> OBJECTIVE_LARGE_ICONS = {
    {"find_zebedee", Large("ui_zebedee_large")}, {"find_rope", Large("ui_rope_large")},
    {"find_scroll", Large("ui_scroll_large")},   {"find_sheep", Large("ui_sheep_large")},
    {"fed_citizen", Large("ui_basket_large")},   {"planted_seeds", Large("ui_seeds_large")},
    {"find_wool", Large("ui_wool_large")},       {"find_shield", Large("ui_shield_large")},
    {"find_sickwoman", Large("ui_sickwoman_large")}};
// clang-format on

}  // namespace Game::UIDefines
