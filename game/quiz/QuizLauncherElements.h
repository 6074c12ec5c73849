#pragma once

#include <chrono>
#include <string>

#include "engine/ui/widgets/LocalisedText.h"
#include "platform/screen/Button.h"
#include "platform/screen/Image.h"

namespace Game {

std::string MinutesAndSeconds(std::chrono::seconds time);  // "9:07"

// What can be played, with its name on a coloured band: green, or blue when it is new.
class ContentLauncherCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Image> background;
    Platform::Ref<Engine::LocalisedText> titleText;
    Platform::Ref<Platform::Button> BackButton, CloseButton, PlayButton;
    std::shared_ptr<Platform::Material> greenMaterial, blueMaterial;

    void SetBackgroundMaterial(bool newContent) const;
    void SetTitle(std::string title) const { titleText->SetLocalisedTextIDAndGroup("Name", std::move(title)); }  // a group of texts

    COMPONENT(ContentLauncherCanvasElements, Platform::Component, background, titleText, BackButton, CloseButton, PlayButton, greenMaterial,
              blueMaterial)
};

// What a quiz is about, before it is played.
class QuizLauncherCanvasElements : public ContentLauncherCanvasElements {
public:
    Platform::Ref<Platform::Text> score, description;

    void SetScore(std::string text) { score->text = std::move(text); }
    void SetDescription(std::string text) { description->text = std::move(text); }

    COMPONENT(QuizLauncherCanvasElements, ContentLauncherCanvasElements, score, description)
};

// About the player: the score is the trait that was found.
class ProfileQuizLauncherCanvasElements : public QuizLauncherCanvasElements {
public:
    COMPONENT(ProfileQuizLauncherCanvasElements, QuizLauncherCanvasElements)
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
