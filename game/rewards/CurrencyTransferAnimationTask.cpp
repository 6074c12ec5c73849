#include "game/rewards/CurrencyTransferAnimationTask.h"

#include "engine/framework/game/AbstractGameState.h"
#include "engine/framework/tasks/WaitTasks.h"
#include "game/manager/GameManager.h"
#include "game/rewards/CurrencyTransferAnimationController.h"

namespace Game {

void CurrencyTransferAnimationTask::RunTask() {
    auto& controller = GameManager::Current().CurrentGameState->CreateController<CurrencyTransferAnimationController>();
    const Platform::Ref<CurrencyTransferAnimationController> shown = &controller;
    const auto finish = Platform::Bind(this, [this, shown] {
        std::make_shared<Engine::WaitTillEndOfFrameTask>()->Execute([shown] {
            if (shown) shown->Destroy();
        });
        NotifyResult();
    });
    const auto args = std::make_shared<CurrencyTransferAnimationArgs>(amount, position, finish, incoming, currencyPerFirebug);
    controller.GetInitialiseAndActivateTasks({}, args)->Execute({}, finish);  // without its picture it is over at once
}

}  // namespace Game
