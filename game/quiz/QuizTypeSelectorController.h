#pragma once

#include "engine/framework/game/Screen.h"
#include "platform/screen/Button.h"

namespace Game {

class QuizTypeSelectorElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> FactualQuiz, ProfileQuiz, CloseButton;
    Platform::Ref<Platform::Object> FactualImportant, ProfileImportant;  // a quiz of that kind is new
    COMPONENT(QuizTypeSelectorElements, Platform::Component, FactualQuiz, ProfileQuiz, CloseButton, FactualImportant, ProfileImportant)
};

// About the stories, or about oneself?
class QuizTypeSelectorController : public Engine::Screen<QuizTypeSelectorElements> {
public:
    QuizTypeSelectorController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

private:
    void ActivateUI() override;
};

}  // namespace Game
