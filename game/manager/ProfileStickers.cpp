#include "game/manager/ProfileStickers.h"

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(ProfileStickers)

std::shared_ptr<Platform::Sprite> ProfileStickers::GetSticker(int stickerID) const {
    return stickerID >= 0 && stickerID < static_cast<int>(stickers.size()) ? stickers[stickerID] : nullptr;
}

std::shared_ptr<Platform::Sprite> ProfileStickers::GetStickerOrFirst(int stickerID) const {
    const auto sticker = GetSticker(stickerID);
    return sticker ? sticker : GetSticker(0);
}

}  // namespace Game
