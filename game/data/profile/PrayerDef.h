#pragma once

#include <memory>
#include <optional>
#include <string>

#include "engine/services/persistence/BasePersistable.h"
#include "platform/core/DateTime.h"

namespace Platform {
class SoundClip;
class Texture;
}  // namespace Platform

namespace Game {

enum class PrayerVisibilityType {
    Public = 0,  // of stickers and phrases alone; everyone draws it anew from its layers
    Private = 1  // made with all tools; only its picture is kept
};
BOOST_DESCRIBE_ENUM(PrayerVisibilityType, Public, Private)

struct CreatorData : Engine::BasePersistable {
    int ID = 0;
    std::string Name;
    int ProfileStickerID = 0;
    PERSISTED(CreatorData, BasePersistable, ID, Name, ProfileStickerID)
    static constexpr Engine::Persisted MARKS[] = {{"ID", "id"}, {"Name", "displayName"}, {"ProfileStickerID", "stickerId"}};
};

struct CreatedAtData : Engine::BasePersistable {
    CreatedAtData() : CreatedAtData(Platform::DateTime::Now()) {}
    explicit CreatedAtData(Platform::DateTime at)
        : Year(at.Year()), Month(at.Month()), Day(at.Day()), Hour(at.Hour()), Minute(at.Minute()) {}
    int Year, Month, Day, Hour, Minute;
    PERSISTED(CreatedAtData, BasePersistable, Year, Month, Day, Hour, Minute)
    static constexpr Engine::Persisted MARKS[] = {
        {"Year", "year"}, {"Month", "month"}, {"Day", "day"}, {"Hour", "hour"}, {"Minute", "minute"}};
};

struct ImageData : Engine::BasePersistable {
    Platform::JsonNode StickerJsonData = Platform::JsonNode::Array();  // its layers
    std::string ImageURL;                                              // of the service's picture
    std::optional<std::string> LocalURL;                               // of the player's own copy, within the cache folder
    std::shared_ptr<Platform::Texture> Texture;
    PERSISTED(ImageData, BasePersistable, StickerJsonData, ImageURL, LocalURL)
    static constexpr Engine::Persisted MARKS[] = {
        {"StickerJsonData", "stickerJsonData"}, {"ImageURL", "imageUrl"}, {"LocalURL", "localUrl"}};
};

struct AudioData : Engine::BasePersistable {
    std::optional<std::string> AudioURL, LocalURL;
    std::shared_ptr<Platform::SoundClip> AudioClip;
    PERSISTED(AudioData, BasePersistable, AudioURL, LocalURL)
    static constexpr Engine::Persisted MARKS[] = {{"AudioURL", "audioURL"}, {"LocalURL", "localUrl"}};
};

// A post of the community: a picture, with a text and a voice if its maker wants.
class PrayerDef : public Engine::BasePersistable {
public:
    static constexpr std::size_t MAX_LAYERS = 20;  // a post that claims more is cut off

    PrayerVisibilityType Visibility = PrayerVisibilityType::Public;
    int PostID = -1;                           // the service's; -1 until it has one
    std::optional<std::string> InspirationID;  // the prompt or question that it answers
    int PromptID = 0;
    CreatorData Creator;
    CreatedAtData CreatedAt;
    bool Flaggable = false;  // this player may still report it
    ImageData Image;
    std::optional<std::string> Text;
    AudioData Audio;
    int FirebugDonationCount = 0;
    bool FirebugDonated = false;  // by this player

    bool StoredRemotely() const { return PostID != -1; }
    void SetVisibility(PrayerVisibilityType visibility) { Visibility = visibility; }
    void SetInspirationID(std::string inspirationID) { InspirationID = std::move(inspirationID); }
    void SetPropmtID(int promptID) { PromptID = promptID; }
    void SetFlaggable(bool flaggable) { Flaggable = flaggable; }
    void SetText(std::string text) { Text = std::move(text); }
    void SetCreator(int userID, std::string displayName, int profileStickerID);
    void SetPrayerImageData(std::string imageFilepath, Platform::JsonNode stickerLayerData, std::shared_ptr<Platform::Texture> texture);
    void SetPrayerAudioData(std::string audioFilepath) { Audio.AudioURL = std::move(audioFilepath); }
    void Donate();

    // What the web service says of a post. It knows nothing of this device's files.
    void FromReply(const Platform::JsonNode& reply);

    PERSISTED(PrayerDef, BasePersistable, Visibility, PostID, InspirationID, PromptID, Creator, CreatedAt, Flaggable, Image, Text, Audio,
              FirebugDonationCount, FirebugDonated)
    static constexpr Engine::Persisted MARKS[] = {{"Visibility", "visibility"},
                                                  {"PostID", "id"},
                                                  {"InspirationID", "inspiration_id"},
                                                  {"PromptID", "prompt_id"},
                                                  {"Creator", "user"},
                                                  {"CreatedAt", "created_at"},
                                                  {"Flaggable", "flaggable"},
                                                  {"Image", "image"},
                                                  {"Text", "text"},
                                                  {"Audio", "audio"},
                                                  {"FirebugDonationCount", "firebugDonationCount"},
                                                  {"FirebugDonated", "firebugDonated"}};
};

}  // namespace Game
