/*
 * Launches a quiz from a canvas that serves both kinds: the base launcher fills the shared part,
 * then the container that fits the kind is shown and the other hidden. Last, the quiz's
 * notification is removed from the profile.
 */
#include "game/unopened/QuizSelectedController.h"

#include "game/data/profile/VornProfile.h"
#include "game/manager/GameManager.h"
#include "platform/scene/RegisterComponent.h"

namespace Game::UICanvasNames {
const Engine::AssetID QuizSelectedCanvas = "Prefabs/UI/Canvas/Quiz/QuizSelectedCanvas";
}

namespace Game {

REGISTER_COMPONENT(SelectedQuizElements)

QuizSelectedController::QuizSelectedController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
    : QuizLauncher(gameManager, parent, UICanvasNames::QuizSelectedCanvas) {}

void QuizSelectedController::ActivateUI() {
    QuizLauncher::ActivateUI();
    // A canvas with other elements makes this cast throw std::bad_cast.
    const auto& card = dynamic_cast<SelectedQuizElements&>(*elements);
    card.FactualContainer->SetActive(IsFactual());
    card.ProfileContainer->SetActive(!IsFactual());
    AsGameManager(gameManager).Profile().NotificationData.RemoveNotification(NotificationType::Quiz, (*args)->ID);
}

}  // namespace Game
