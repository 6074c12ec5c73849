#include "game/inventory/InventoryIcons.h"

#include "game/data/definitions/ReadAsset.h"
#include "platform/core/Log.h"

namespace Game {

std::shared_ptr<Platform::Sprite> InventoryIcons::IconOf(std::string_view itemType) const {
    for (const InventoryIconMapping& mapping : iconMappings)
        if (ContentDefines::NameOf(mapping.item) == itemType) return mapping.icon;
    return nullptr;
}

std::shared_ptr<const InventoryIcons> InventoryIcons::Load() {
    try {
        return std::make_shared<const InventoryIcons>(ReadAsset<InventoryIcons>("UI/InventoryIcons"));
    } catch (const std::exception& fault) {
        Platform::Log::Error(fault.what());
        return std::make_shared<const InventoryIcons>();
    }
}

}  // namespace Game
