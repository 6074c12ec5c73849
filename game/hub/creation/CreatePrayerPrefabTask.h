#pragma once

#include "engine/framework/tasks/AbstractTask.h"
#include "platform/scene/Routine.h"

namespace Game {

// Makes the card that the feeds of the community copy for every post: as wide as a column of theirs is on this screen. The last step of the
// start; the card stays for the whole run.
class CreatePrayerPrefabTask : public Engine::AbstractTask<Platform::Ref<Platform::Object>> {
public:
    static constexpr const char* VaZuridIVECanvasScreenPath = "Prefabs/UI/Canvas/VaZuridIVECanvas";
    static constexpr const char* PrayerPrefabCreatorPath = "Prefabs/UI/HUB/PrayerPrefabCreator";

protected:
    void RunTask() override;

private:
    Platform::Routine Build();
    void CreatePrefab(float columnWidth);

    Platform::Ref<Platform::Object> prayerPrefab;
};

}  // namespace Game
