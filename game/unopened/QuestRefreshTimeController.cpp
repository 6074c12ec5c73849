/*
 * Writes the remaining time anew on each frame, as text already formatted by the quest manager.
 */
#include "game/unopened/QuestRefreshTimeController.h"

#include "game/data/quests/QuestManager.h"
#include "game/manager/GameManager.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(QuestRefreshTimeController)

void QuestRefreshTimeController::Setup(GameManager& manager) {
    gameManager = &manager;
    OnFrame();
}

void QuestRefreshTimeController::OnFrame() {
    // Frames may come before Setup has supplied the manager.
    if (gameManager) refreshDescription->text = gameManager->QuestManager->FormattedTimeForQuestRefresh();
}

}  // namespace Game
