#pragma once

#include "game/quiz/QuizLaunchers.h"
#include "platform/screen/Image.h"

namespace Game {

// One card for both kinds of quizzes.
class SelectedQuizElements : public FactualQuizLauncherCanvasElements {
public:
    Platform::Ref<Platform::Object> FactualContainer, ProfileContainer;  // what only one kind has
    Platform::Ref<Platform::Image> Background;
    std::shared_ptr<Platform::Material> greenMaterial, blueMaterial;  // blue: the player hasn't seen this quiz yet

    void SetBackgroundMaterial(bool newContent) const;

    COMPONENT(SelectedQuizElements, FactualQuizLauncherCanvasElements, FactualContainer, ProfileContainer, Background, greenMaterial,
              blueMaterial)
};

using QuizSelectedArgs = QuizPointer;  // the quiz that it shows

// In place of the two launchers. Seen here, a quiz is no longer news.
class QuizSelectedController : public QuizLauncher {
public:
    QuizSelectedController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

private:
    void ActivateUI() override;
};

}  // namespace Game
