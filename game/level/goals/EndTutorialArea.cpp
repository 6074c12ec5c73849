#include "game/level/goals/EndTutorialArea.h"

#include "game/level/player/PlayerController.h"
#include "game/level/player/UserInput.h"
#include "game/level/runtime/VUVManager.h"
#include "game/level/sensors/StaticSensor.h"
#include "platform/animation/Animator.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(EndTutorialArea)

void EndTutorialArea::OnCreated() {
    StaticSensor::Below(Owner()).OnPlayerEnterEvent += Bind<&EndTutorialArea::GoNextLevel>(this);
}

void EndTutorialArea::GoNextLevel() {
    OnTutorialEndStarted();
    StartRoutine([this] { return End(); });
}

Routine EndTutorialArea::End() {
    if (TutorialComplete.Empty()) co_return;
    const VUVManager& level = *VUVManager::Instance();
    level.UserInput->UIInput->UIFadeOut();
    level.Player->StopCurrentAction();
    level.Player->Animator->Set("EndTutorial", true);
    level.Player->IsGravityIgnored = true;
    co_await Seconds(endDuration);
    TutorialComplete(nextScene);
}

}  // namespace Game
