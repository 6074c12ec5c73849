#pragma once

#include "engine/framework/tasks/AbstractTask.h"
#include "game/data/profile/PrayerDef.h"
#include "platform/render/Texture.h"

namespace Game {

// Brings what a post shows: the player's own copy, else the web service's.
class PostPictureTask : public Engine::AbstractTask<std::shared_ptr<Platform::Texture>> {
public:
    static constexpr int MOST_PIXELS = 2048;  // a side; a larger picture is refused

    explicit PostPictureTask(std::shared_ptr<PrayerDef> post) : post(std::move(post)) {}

    // Whether the picture can be brought again once it was let go.
    static bool CanBring(const ImageData& image) { return image.LocalURL.value_or("") != "" || !image.ImageURL.empty(); }

    void Abort() override;

protected:
    void RunTask() override;

private:
    void Load(const std::string& localPath);
    void Download();
    void Show(const std::shared_ptr<Platform::Texture>& picture);

    std::shared_ptr<PrayerDef> post;
    Engine::TaskPointer source;
};

}  // namespace Game
