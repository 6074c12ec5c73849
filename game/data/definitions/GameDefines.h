#pragma once

#include <cstdint>

#include "engine/services/assets/Asset.h"

// What the player's home and the shop load by path, and the layers by which the trophy room finds what was touched.
namespace Game::GameDefines {

inline const std::string Root_Trophy_Prefab_Path = "Prefabs/Trophies/";  // + the name of a TrophyType
inline const Engine::AssetID TrophyBaseID = Root_Trophy_Prefab_Path + "TrophyBase";
inline const std::string TapParticleEffect = Root_Trophy_Prefab_Path + "Particles/Trophy_Select_Burst";
inline const Engine::AssetID AttributeElementPrefab = "Prefabs/UI/General/AttributeItem";
inline const Engine::AssetID ShopItemPrefab = "Prefabs/UI/General/ShopItem";
inline const std::string ShopItemDisplayPath = "Prefabs/Districts/Shop/";
inline const std::string LockedTrophyMaterial = "Materials/LockedMaterial";

std::uint32_t TrophyDisplayShelfLayer();
std::uint32_t TrophyLayerMask();

}  // namespace Game::GameDefines
