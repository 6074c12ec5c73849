#pragma once

#include "engine/framework/game/AbstractController.h"
#include "game/data/profile/PrayerDef.h"
#include "platform/render/Texture.h"

namespace Game {

// Brings what a post shows: the player's own copy, else what its layers make, else the web service's picture.
class PostPictureTask : public Engine::AbstractTask<std::shared_ptr<Platform::Texture>> {
public:
    static constexpr int MOST_PIXELS = 2048;  // a side; a larger picture is refused

    // Layers are put together for a column of this width, in the feed that shows them.
    PostPictureTask(std::shared_ptr<PrayerDef> post, float width, Engine::AbstractController& feed)
        : post(std::move(post)), width(width), feed(&feed) {}

    // Whether the picture can be brought again once it was let go.
    static bool CanBring(const ImageData& image) {
        return image.LocalURL.value_or("") != "" || !image.ImageURL.empty() || !image.StickerJsonData.Items().empty();
    }

    void Abort() override;

protected:
    void RunTask() override;

private:
    void Load(const std::string& localPath);
    void GetAsOthersDo();
    void Get(const std::shared_ptr<Engine::AbstractTask<std::shared_ptr<Platform::Texture>>>& task);
    void Show(const std::shared_ptr<Platform::Texture>& picture);

    std::shared_ptr<PrayerDef> post;
    float width;
    Platform::Ref<Engine::AbstractController> feed;
    Engine::TaskPointer source;
};

}  // namespace Game
