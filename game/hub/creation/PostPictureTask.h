#pragma once

#include "engine/framework/game/AbstractController.h"
#include "game/data/profile/PrayerDef.h"
#include "platform/render/Texture.h"

namespace Game {

// Brings what a post shows: the player's own copy, else what the layers of a public one make, or the web service's picture of a private
// one.
class PostPictureTask : public Engine::AbstractTask<std::shared_ptr<Platform::Texture>> {
public:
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
