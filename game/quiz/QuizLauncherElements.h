#pragma once

#include <chrono>
#include <string>

#include "platform/screen/Text.h"

namespace Game {

// Before and after a quiz with right and wrong answers.
class FactualQuizLauncherCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Text> score, correctAnswers, timeBonus, description;

    void SetScore(int value) { score->text = std::to_string(value); }
    void SetCorrectAnswers(int correct, int amount) { correctAnswers->text = std::to_string(correct) + "/" + std::to_string(amount); }
    void SetTimeBonus(std::chrono::seconds time);  // "9:07"
    void SetDescription(std::string text) { description->text = std::move(text); }

    COMPONENT(FactualQuizLauncherCanvasElements, Platform::Component, score, correctAnswers, timeBonus, description)
};

// The same for a quiz about oneself.
class ProfileQuizLauncherCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Text> score, description;

    void SetScore(std::string text) { score->text = std::move(text); }
    void SetDescription(std::string text) { description->text = std::move(text); }

    COMPONENT(ProfileQuizLauncherCanvasElements, Platform::Component, score, description)
};

}  // namespace Game
