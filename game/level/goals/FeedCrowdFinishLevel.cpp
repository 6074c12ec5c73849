/*
 * Raises AreaComplete with an empty scene name, which means the chapter is over, when the timeline
 * finishes.
 */
#include "game/level/goals/FeedCrowdFinishLevel.h"

#include "platform/scene/RegisterComponent.h"
#include "platform/timeline/CutsceneTimeline.h"

namespace Game {

REGISTER_COMPONENT(FeedCrowdFinishLevel)

void FeedCrowdFinishLevel::OnStart() {
    Owner().Get<Platform::CutsceneTimeline>()->Finished += Platform::Bind(this, [this] { HandleAreaComplete({}); });
}

}  // namespace Game
