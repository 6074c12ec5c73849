/*
 * Fires the launcher's firebugs one after another with short waits, and reports an empty result
 * when none is left or the launcher is gone.
 */
#include "game/dezod/launcher/CelebrationTask.h"

#include "engine/framework/tasks/WaitTasks.h"
#include "game/dezod/launcher/FirebugLauncherController.h"

namespace Game::Dezod {

static void After(float seconds, std::function<void()> then) {
    std::make_shared<Engine::WaitForSecondsTask>(seconds)->Execute(std::move(then));
}

void CelebrationTask::LightNext() {
    constexpr float PAUSE = 0.1f;  // seconds before and after each
    // The captured keep holds the task alive while it waits. Two waits lie between shots, so they
    // come 0.2 seconds apart.
    After(PAUSE, [this, keep = self] {
        // The launcher may have been destroyed during the wait; the task still has to finish for
        // whoever waits on it.
        if (!firebugLauncher) return NotifyResult({});
        firebugLauncher->ShootFirework();
        After(PAUSE, [this, keep] { firebugLauncher && firebugLauncher->RemainingFirebugs() > 0 ? LightNext() : NotifyResult({}); });
    });
}

}  // namespace Game::Dezod
