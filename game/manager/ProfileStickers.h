#pragma once

#include <memory>
#include <vector>

#include "engine/framework/game/AbstractGameComponent.h"
#include "platform/render/Texture.h"

namespace Game {

// The pictures that players choose for their profile.
class ProfileStickers : public Engine::AbstractGameComponent {
public:
    std::vector<std::shared_ptr<Platform::Sprite>> stickers;

    // None for a number that no sticker has.
    std::shared_ptr<Platform::Sprite> GetSticker(int stickerID) const;
    // For other players, whose number may be of a newer game.
    std::shared_ptr<Platform::Sprite> GetStickerOrFirst(int stickerID) const;

    COMPONENT(ProfileStickers, AbstractGameComponent, stickers)
};

}  // namespace Game
