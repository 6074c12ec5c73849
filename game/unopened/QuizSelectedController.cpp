#include "game/unopened/QuizSelectedController.h"

#include "game/data/profile/VornProfile.h"
#include "game/manager/GameManager.h"
#include "platform/scene/RegisterComponent.h"

namespace Game::UICanvasNames {
const Engine::AssetID QuizSelectedCanvas = "Prefabs/UI/Canvas/Quiz/QuizSelectedCanvas";
}

namespace Game {

REGISTER_COMPONENT(SelectedQuizElements)

void SelectedQuizElements::SetBackgroundMaterial(bool newContent) const {
    Background->material = PlayButton->Owner().Get<Platform::Image>()->material = newContent ? blueMaterial : greenMaterial;
}

QuizSelectedController::QuizSelectedController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
    : QuizLauncher(gameManager, parent, UICanvasNames::QuizSelectedCanvas) {}

void QuizSelectedController::ActivateUI() {
    QuizLauncher::ActivateUI();
    const auto& card = dynamic_cast<SelectedQuizElements&>(*elements);
    card.FactualContainer->SetActive(IsFactual());
    card.ProfileContainer->SetActive(!IsFactual());
    NotificationData& news = AsGameManager(gameManager).Profile().NotificationData;
    card.SetBackgroundMaterial(news.RemoveNotification(NotificationType::Quiz, (*args)->ID) != nullptr);
}

}  // namespace Game
