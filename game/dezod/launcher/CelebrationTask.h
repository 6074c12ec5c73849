#pragma once

#include "engine/framework/tasks/AbstractTask.h"

namespace Game::Dezod {

class FirebugLauncherController;

// Lets each firebug that is left fly as a firework. There has to be one.
class CelebrationTask : public Engine::AbstractTask<Engine::Data> {
public:
    explicit CelebrationTask(FirebugLauncherController& firebugLauncher) : firebugLauncher(&firebugLauncher) {}

protected:
    void RunTask() override { LightNext(); }

private:
    void LightNext();

    Platform::Ref<FirebugLauncherController> firebugLauncher;
};

}  // namespace Game::Dezod
