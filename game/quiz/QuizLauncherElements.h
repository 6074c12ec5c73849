#pragma once

#include <chrono>
#include <string>

#include "platform/screen/Button.h"
#include "platform/screen/Text.h"

namespace Game {

std::string MinutesAndSeconds(std::chrono::seconds time);  // "9:07"

// What a quiz is about, before it is played.
class QuizLauncherCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Text> titleText, score, description;
    Platform::Ref<Platform::Button> BackButton, CloseButton, PlayButton;

    void SetScore(std::string text) { score->text = std::move(text); }
    void SetDescription(std::string text) { description->text = std::move(text); }

    COMPONENT(QuizLauncherCanvasElements, Platform::Component, titleText, score, description, BackButton, CloseButton, PlayButton)
};

// With right and wrong answers: the best that was reached.
class FactualQuizLauncherCanvasElements : public QuizLauncherCanvasElements {
public:
    Platform::Ref<Platform::Text> correctAnswers, timeBonus;

    void SetCorrectAnswers(int correct, int amount) { correctAnswers->text = std::to_string(correct) + "/" + std::to_string(amount); }
    void SetTimeBonus(std::chrono::seconds time) { timeBonus->text = MinutesAndSeconds(time); }

    COMPONENT(FactualQuizLauncherCanvasElements, QuizLauncherCanvasElements, correctAnswers, timeBonus)
};

}  // namespace Game
