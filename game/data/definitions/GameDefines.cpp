/*
 * Turns the layer names of trophies and their shelf into bit masks through the project settings,
 * on each call.
 */
#include "game/data/definitions/GameDefines.h"

#include "platform/scene/ProjectSettings.h"

namespace Game {

std::uint32_t GameDefines::TrophyDisplayShelfLayer() {
    return Platform::ProjectSettings::Get().LayerMask({"TrophyDisplayShelf"});
}

std::uint32_t GameDefines::TrophyLayerMask() {
    return Platform::ProjectSettings::Get().LayerMask({"Trophy"});
}

}  // namespace Game
