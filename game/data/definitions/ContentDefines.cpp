#include "game/data/definitions/ContentDefines.h"

#include <boost/describe/enum_to_string.hpp>

namespace Game::ContentDefines {

std::string NameOf(PlayerInventoryItemTypes type) {
    return boost::describe::enum_to_string(type, "");
}

}  // namespace Game::ContentDefines
