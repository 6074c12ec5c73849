#include "hud/QuestRefreshTimeController.h"

#include "scene/RegisterComponent.h"
#include "shell/GameManager.h"

namespace Game {

REGISTER_COMPONENT(QuestRefreshTimeController)

void QuestRefreshTimeController::Setup(GameManager& manager) {
    gameManager = &manager;
    OnFrame();
}

void QuestRefreshTimeController::OnFrame() {
    if (gameManager) refreshDescription->text = gameManager->QuestManager->FormattedTimeForQuestRefresh();
}

}  // namespace Game
