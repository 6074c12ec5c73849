/*
 * Fills a community post, either piece by piece from what the player made or in one go from the
 * service's reply. The reply is first read whole and then cut to the limits of a card.
 */
#include "game/data/profile/PrayerDef.h"

#include <algorithm>

#include "engine/services/persistence/PersistedRecord.h"
#include "platform/core/Utf8.h"

namespace Game {

PERSISTED_RECORD(CreatorData)
PERSISTED_RECORD(CreatedAtData)
PERSISTED_RECORD(ImageData)
PERSISTED_RECORD(AudioData)
PERSISTED_RECORD(PrayerDef)

void PrayerDef::SetCreator(int userID, std::string displayName, int profileStickerID) {
    Creator.ID = userID;
    Creator.Name = std::move(displayName);
    Creator.ProfileStickerID = profileStickerID;
}

void PrayerDef::SetPrayerImageData(std::string imageFilepath, Platform::JsonNode stickerLayerData,
                                   std::shared_ptr<Platform::Texture> texture) {
    Image.ImageURL = std::move(imageFilepath);
    Image.StickerJsonData = std::move(stickerLayerData);
    Image.Texture = std::move(texture);
}

void PrayerDef::Donate() {
    FirebugDonated = true;
    ++FirebugDonationCount;
}

void PrayerDef::FromReply(const Platform::JsonNode& reply) {
    constexpr std::size_t NAME = 40, TEXT = 300;  // letters that a card has room for
    FromJson(reply);
    Creator.Name = Platform::Utf8::Plain(Creator.Name, NAME);
    for (std::optional<std::string>* text : {&Text, &InspirationID})
        if (*text) *text = Platform::Utf8::Plain(**text, TEXT);
    FirebugDonationCount = std::max(FirebugDonationCount, 0);
    const std::vector<Platform::JsonNode>& layers = Image.StickerJsonData.Items();
    // Taking the smaller size keeps the end within the list: 25 layers become 20, and 3 stay 3.
    Image.StickerJsonData = Platform::JsonNode::Array({layers.begin(), layers.begin() + std::min(layers.size(), MAX_LAYERS)});
    // FromJson also reads these two fields, so whatever the reply put there is dropped: they name
    // files on this device.
    Image.LocalURL.reset();
    Audio.LocalURL.reset();
}

}  // namespace Game
