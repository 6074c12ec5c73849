#include "game/hub/creation/CreatePrayerPrefabTask.h"

#include "engine/framework/game/AbstractGameManager.h"
#include "game/hub/creation/CachedPrayerCreator.h"
#include "platform/resources/Resources.h"
#include "platform/scene/SceneFile.h"
#include "platform/scene/Scenes.h"
#include "platform/screen/LayoutGroup.h"

namespace Game {
namespace {

Platform::Object& Instantiate(const char* path) {
    return Platform::Template::InstantiateFrom(path);
}

float WidthOfColumn(Platform::Object& feed) {
    const Platform::Object& column = *feed.Find("LeftPosts");
    return column.Rect()->Size().x - static_cast<float>(column.Get<Platform::VerticalGroup>()->padding.Both(0));
}

}  // namespace

void CreatePrayerPrefabTask::RunTask() {
    GameManager().TriggerRoutine([this, keep = self] { return Build(); });
}

// A fault here has no other way to the task's owner.
Platform::Routine CreatePrayerPrefabTask::Build() {
    try {
        const Platform::Ref<Platform::Object> hub = &Instantiate(VaZuridIVECanvasScreenPath);
        Platform::Object* feed = hub->Find("CommunityFeedCanvas");
        feed->SetActive(true);
        co_await Platform::EndOfFrame();
        co_await Platform::EndOfFrame();  // now it is laid out
        const float width = WidthOfColumn(*feed);
        hub->Destroy();
        CreatePrefab(width);
        co_await Platform::EndOfFrame();
        NotifyResult(prayerPrefab->Path(), prayerPrefab);
    } catch (const std::exception& fault) {
        if (IsRunning) NotifyFault(fault.what(), {});
    }
}

void CreatePrayerPrefabTask::CreatePrefab(float columnWidth) {
    Platform::Object& creator = Instantiate(PrayerPrefabCreatorPath);
    Platform::Scenes::Get().MakePermanent(creator);
    creator.Find("TexturePrayer")->Get<CachedPrayerCreator>()->CreatePrayerPrefab(columnWidth);
    creator.Find("TexturePrayer")->SetActive(false);  // it has been drawn

    Platform::Object& holder = Platform::Object::MakeElement("PrayerPrefabObj");
    Platform::Scenes::Get().MakePermanent(holder);
    holder.Add<Platform::OpacityGroup>().interactable = false;
    prayerPrefab = &creator.GetBelow<PrayerPrefabElements>()->Owner();
    prayerPrefab->SetParent(&holder, Platform::KeepPose::Local);
}

}  // namespace Game
