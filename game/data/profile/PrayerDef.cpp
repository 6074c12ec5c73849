#include "game/data/profile/PrayerDef.h"

#include "engine/services/persistence/PersistedRecord.h"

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

void PrayerDef::Donate() {
    FirebugDonated = true;
    ++FirebugDonationCount;
}

void PrayerDef::FromReply(const Platform::JsonNode& reply) {
    FromJson(reply);
    Image.LocalURL.reset();
    Audio.LocalURL.reset();
}

}  // namespace Game
