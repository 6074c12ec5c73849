#pragma once

#include "game/hub/creation/Prayer.h"

namespace Game {

// Puts a post into a column of a feed, as soon as its picture is there. Without one there is no card either.
class CreatePrayerTask : public Engine::AbstractTask<Platform::Ref<Prayer>> {
public:
    CreatePrayerTask(Post prayerDef, Platform::Object& column, Engine::AbstractController& feed)
        : prayerDef(std::move(prayerDef)), column(&column), feed(&feed) {}

    void Abort() override;

protected:
    void RunTask() override;

private:
    void OnPicture(const std::shared_ptr<Platform::Texture>& picture);
    void OnActive();
    void Fail(const Engine::Data& fault);
    void CleanUp();

    Post prayerDef;
    Platform::Ref<Platform::Object> column;
    Platform::Ref<Engine::AbstractController> feed;
    std::shared_ptr<PostPictureTask> pictureTask;
    Platform::Ref<Prayer> post;
};

}  // namespace Game
