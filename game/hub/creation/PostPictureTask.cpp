#include "game/hub/creation/PostPictureTask.h"

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/services/web/DownloadTexture2DTask.h"
#include "engine/services/web/WWWLoaderTask.h"
#include "game/hub/creation/LayersPictureTask.h"
#include "game/hub/tasks/PostTasks.h"

namespace Game {

void PostPictureTask::RunTask() {
    if (!feed) return NotifyFault("The feed is gone", {});
    if (const std::string local = post->Image.LocalURL.value_or(""); !local.empty()) return Load(local);
    GetAsOthersDo();
}

void PostPictureTask::GetAsOthersDo() {
    if (post->Visibility == PrayerVisibilityType::Private)
        return Get(std::make_shared<Engine::DownloadTexture2DTask>(post->Image.ImageURL));
    if (feed) Get(std::make_shared<LayersPictureTask>(post->Image.StickerJsonData, width, *feed));
}

void PostPictureTask::Abort() {
    if (const Engine::TaskPointer task = std::exchange(source, {})) task->Abort();
    AbstractTask::Abort();
}

// The file may be gone, damaged, or on another device of the player's.
void PostPictureTask::Load(const std::string& localPath) {
    const auto task = std::make_shared<Engine::WWWLoaderTask>(PathOfOwnFile(localPath));
    source = task;
    const auto fail = Platform::Bind(this, [this] {
        if (IsRunning) GetAsOthersDo();
    });
    task->Execute(Platform::Bind(this,
                                 [this, fail](const std::shared_ptr<Platform::UrlLoader>& loader) {
                                     const auto picture = loader->As<Platform::Texture>();
                                     picture ? Show(picture) : fail.Call();
                                 }),
                  fail);
}

void PostPictureTask::Get(const std::shared_ptr<Engine::AbstractTask<std::shared_ptr<Platform::Texture>>>& task) {
    source = task;
    task->Execute(Platform::Bind<&PostPictureTask::Show>(this), Platform::Bind(this, [this](const Engine::Data& fault) {
                      if (IsRunning) NotifyFault("No picture", fault);
                  }));
}

void PostPictureTask::Show(const std::shared_ptr<Platform::Texture>& picture) {
    if (!IsRunning) return;
    if (!picture) return NotifyFault("No picture of a post", {});
    picture->Wrap = Platform::Texture::Wrapping::Clamp;
    NotifyResult("", picture);
}

}  // namespace Game
