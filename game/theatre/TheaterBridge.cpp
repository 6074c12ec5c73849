/*
 * Registers the theatre's scene components and gives each cartridge a random colour when it is
 * created.
 */
#include "game/theatre/TheaterBridge.h"

#include "platform/core/Random.h"
#include "platform/scene/RegisterComponent.h"

namespace Game::Theatre {

REGISTER_COMPONENT(VideoCartridge)
REGISTER_COMPONENT(TheaterBridge)

void VideoCartridge::OnCreated() {
    // Four colours leave three to draw from; a single one still counts as 1, so that it can be
    // drawn.
    const int drawn = std::max(static_cast<int>(colors.size()) - 1, 1);
    renderer->Looks().at(COLOURED_PART)->Own().MainColor = colors.at(Platform::Random::Get().Index(drawn));
}

}  // namespace Game::Theatre
