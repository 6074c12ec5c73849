#pragma once

#include <filesystem>
#include <memory>
#include <string>

#include "game/data/profile/PrayerDef.h"
#include "platform/core/JsonNode.h"

namespace Engine {
class UserDescriptor;
}

namespace Game {

class PrayerCreator;

// What its maker hasn't finished lies on the device, and is there again after the game was closed, or killed. There is one of each kind of
// post.
class Draft {
public:
    Draft(std::shared_ptr<Engine::UserDescriptor> maker, PrayerVisibilityType kind);

    void Keep(const PrayerCreator& canvas);  // when something has changed; the files are written beside the game
    bool PutOn(PrayerCreator& canvas);       // false: there is nothing. Its stickers and fonts are still to be loaded
    void ThrowAway() const;

    std::shared_ptr<PrayerDef> Previewed;  // what was written and said when it was last shown finished

private:
    struct Writing {
        bool IsUnderWay = false, HasFailed = false, IsUnwanted = false;
    };

    std::filesystem::path Folder() const;
    void AddLayer(PrayerCreator& canvas, const Platform::JsonNode& item);
    void BringBackWordsAndVoice(const Platform::JsonNode& item);
    std::string ReadFile(const std::string& file);

    std::shared_ptr<Engine::UserDescriptor> maker;  // whose folder may change
    std::string name;
    std::string written;  // the list of layers
    int nextFile = 0;     // pictures and voices are numbered
    std::shared_ptr<Platform::SoundClip> keptVoice;
    std::string voiceFile;
    std::shared_ptr<Writing> writing = std::make_shared<Writing>();
};

}  // namespace Game
