#pragma once

#include <boost/describe/class.hpp>
#include <memory>
#include <string_view>
#include <vector>

#include "game/data/definitions/ContentDefines.h"
#include "platform/render/Texture.h"

namespace Game {

// The pictures of the tools of story levels, from "UI/InventoryIcons".
struct InventoryIcons {
    struct InventoryIconMapping {
        ContentDefines::PlayerInventoryItemTypes item = {};
        std::shared_ptr<Platform::Sprite> icon;
        BOOST_DESCRIBE_CLASS(InventoryIconMapping, (), (item, icon), (), ())
    };

    std::vector<InventoryIconMapping> iconMappings;
    std::shared_ptr<Platform::Sprite> inventoryIcon, questionMarkIcon;

    // By the product's type; none when it has no picture.
    std::shared_ptr<Platform::Sprite> IconOf(std::string_view itemType) const;

    // Without the file all pictures are none.
    static std::shared_ptr<const InventoryIcons> Load();

    BOOST_DESCRIBE_CLASS(InventoryIcons, (), (iconMappings, inventoryIcon, questionMarkIcon), (), ())
};

}  // namespace Game
