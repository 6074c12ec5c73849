#include "game/hud/ReplayTutorialCanvasController.h"

#include "game/data/profile/VornProfile.h"
#include "game/manager/GameManager.h"
#include "game/tutorial/TutorialManager.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(ReplayTutorialCanvasElements)

void ReplayTutorialCanvasController::ActivateUI() {
    AddButtonListener(elements->acceptButton, [this] { RestartTutorial(); });
    AddButtonListener(elements->declineButton, [this] { Deactivate(); });
}

// Its first phase leaves the map.
void ReplayTutorialCanvasController::RestartTutorial() {
    GameManager& game = AsGameManager(gameManager);
    Deactivate();
    game.Profile().TutorialData.Restart();
    game.TutorialManager->GetActivationTasks()->Execute();
}

}  // namespace Game
