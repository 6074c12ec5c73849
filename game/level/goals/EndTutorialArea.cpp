/*
 * Ends the tutorial when the player enters the sensor. GoNextLevel announces the start, then a
 * routine stops the player, waits and names the next scene.
 */
#include "game/level/goals/EndTutorialArea.h"

#include "game/level/player/PlayerController.h"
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
    // With no listener there is nowhere to go, so the player keeps the controls.
    if (TutorialComplete.Empty()) co_return;
    PlayerController& player = *VUVManager::Instance()->Player;
    player.DisableControls();
    const auto isOnFoot = [&player] { return !player.IsFloating && !player.IsGravityIgnored && !player.IsDead(); };
    // Waits out a jump, a fall or a death before the cheer.
    co_await Until(isOnFoot);
    player.Animator->Set("EndTutorial", true);  // it cheers
    // Set only after the wait, which needs it to be false.
    player.IsGravityIgnored = true;
    co_await Seconds(endDuration);
    TutorialComplete(nextScene);
}

}  // namespace Game
