#include "game/hub/creation/CreatePrayerTask.h"

#include "game/hub/creation/PostPictureTask.h"

using Platform::Bind;

namespace Game {

void CreatePrayerTask::RunTask() {
    if (!feed || !column) return NotifyFault("The feed is gone", {});
    pictureTask = std::make_shared<PostPictureTask>(prayerDef, column->Rect()->Size().x, *feed);
    pictureTask->Execute(Bind<&CreatePrayerTask::OnPicture>(this), Bind<&CreatePrayerTask::Fail>(this));
}

void CreatePrayerTask::Abort() {
    CleanUp();
    AbstractTask::Abort();
}

void CreatePrayerTask::OnPicture(const std::shared_ptr<Platform::Texture>& picture) {
    if (!IsRunning || !feed || !column) return;
    prayerDef->Image.Texture = picture;
    post = &feed->CreateController<Prayer>();
    post->GetInitialiseAndActivateTasks({}, prayerDef)
        ->Execute(Bind<&CreatePrayerTask::OnActive>(this), Bind<&CreatePrayerTask::Fail>(this));
}

void CreatePrayerTask::OnActive() {
    if (!IsRunning) return;
    post->AddToFeed(*column);
    NotifyResult("", post);
}

void CreatePrayerTask::Fail(const Engine::Data& fault) {
    if (!IsRunning) return;
    CleanUp();
    const std::string* text = fault.TryAs<std::string>();
    NotifyFault((text ? *text : "") + " - whilst loading prayer", fault);
}

void CreatePrayerTask::CleanUp() {
    if (pictureTask && pictureTask->IsRunning) pictureTask->Abort();
    if (IsRunning && post) post->Destroy();
}

}  // namespace Game
