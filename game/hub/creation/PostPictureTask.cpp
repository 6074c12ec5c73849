#include "game/hub/creation/PostPictureTask.h"

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/services/web/DownloadTexture2DTask.h"
#include "engine/services/web/WWWLoaderTask.h"
#include "game/hub/tasks/PostTasks.h"

namespace Game {

void PostPictureTask::RunTask() {
    const std::string local = post->Image.LocalURL.value_or("");
    local.empty() ? Download() : Load(local);
}

void PostPictureTask::Abort() {
    if (const Engine::TaskPointer task = std::exchange(source, {})) task->Abort();
    AbstractTask::Abort();
}

void PostPictureTask::Load(const std::string& localPath) {
    const auto task = std::make_shared<Engine::WWWLoaderTask>(PathOfOwnFile(localPath));
    source = task;
    task->Execute(
        Platform::Bind(this, [this](const std::shared_ptr<Platform::UrlLoader>& loader) { Show(loader->As<Platform::Texture>()); }),
        Platform::Bind(this, [this](const Engine::Data& fault) { NotifyFault("No file", fault); }));
}

void PostPictureTask::Download() {
    const auto task = std::make_shared<Engine::DownloadTexture2DTask>(post->Image.ImageURL);
    source = task;
    task->Execute(Platform::Bind<&PostPictureTask::Show>(this),
                  Platform::Bind(this, [this](const Engine::Data& fault) { NotifyFault("No picture", fault); }));
}

void PostPictureTask::Show(const std::shared_ptr<Platform::Texture>& picture) {
    if (!IsRunning) return;
    if (!picture || std::max(picture->Width(), picture->Height()) > MOST_PIXELS) return NotifyFault("No picture of a post", {});
    picture->Wrap = Platform::Texture::Wrapping::Clamp;
    NotifyResult("", picture);
}

}  // namespace Game
