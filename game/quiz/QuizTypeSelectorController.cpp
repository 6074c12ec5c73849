#include "game/quiz/QuizTypeSelectorController.h"

#include <algorithm>

#include "game/data/profile/VornProfile.h"
#include "game/manager/GameManager.h"
#include "game/quiz/QuizController.h"
#include "platform/scene/RegisterComponent.h"

namespace Game::UICanvasNames {
const Engine::AssetID QuizTypeSelectorCanvas = "Prefabs/UI/Canvas/Quiz/QuizTypeSelectorCanvas";
}

namespace Game {

REGISTER_COMPONENT(QuizTypeSelectorElements)

QuizTypeSelectorController::QuizTypeSelectorController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
    : Screen(gameManager, parent, UICanvasNames::QuizTypeSelectorCanvas) {}

void QuizTypeSelectorController::ActivateUI() {
    AddButtonListener(elements->FactualQuiz, [this] { BubbleEventUp(QuizController::FACTUAL_QUIZ_TYPE_SELECTED); });
    AddButtonListener(elements->ProfileQuiz, [this] { BubbleEventUp(QuizController::PROFILE_QUIZ_TYPE_SELECTED); });
    AddButtonListener(elements->CloseButton, [this] { BubbleEventUp(QuizController::CLOSE); });

    const GameManager& game = AsGameManager(gameManager);
    const auto news = game.Profile().NotificationData.GetNotificationsOfType(NotificationType::Quiz);
    const auto anyOf = [&](const auto& quizzes) {
        return std::ranges::any_of(news, [&](const auto& one) { return quizzes.Contains(one->ContentID); });
    };
    elements->FactualImportant->SetActive(anyOf(game.GameDefinitions->FactualQuizes));
    elements->ProfileImportant->SetActive(anyOf(game.GameDefinitions->ProfilingQuizes));
    LogScreenLoaded();
}

}  // namespace Game
