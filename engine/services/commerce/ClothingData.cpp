/*
 * Changing clothes stores a fresh item for the body part, so the avatar shares no object with the
 * caller's config.
 */
#include "engine/services/commerce/ClothingData.h"

#include "engine/services/persistence/PersistedRecord.h"

namespace Engine {

PERSISTED_RECORD(ClothingItemConfig)
PERSISTED_RECORD(ClothingData)

void ClothingData::ChangeClothes(const std::string& bodyPartID, const ClothingItemConfig& data) {
    Clothes[bodyPartID] = std::make_shared<ClothingItemConfig>(data.ClothingItemID, data.ClothingColor);
}

}  // namespace Engine
