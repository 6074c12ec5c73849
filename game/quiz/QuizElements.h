/*
 * Declares the components through which the quiz controllers reach the objects on screen.
 * QuizCanvasElements holds the board and the templates from which the answers and the summary are
 * made. The summaries share a base, so a quiz can return its own kind as a QuizSummaryElements.
 * What is shown or hidden is decided by the controllers.
 */
#pragma once

#include "engine/ui/widgets/LocalisedText.h"
#include "platform/scene/SceneFile.h"
#include "platform/screen/Button.h"
#include "platform/screen/Image.h"
#include "platform/screen/OpacityGroup.h"

// What a quiz is played on.
namespace Game {

class QuizCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Object> QuestionContainer, TitleContainer, TimerContainer;
    Platform::Ref<Platform::OpacityGroup> AnswerContainer;
    Platform::Ref<Engine::LocalisedText> Question;
    Platform::Ref<Platform::Text> Title, QuestionNumber, ScoreValue;
    Platform::Ref<Platform::Button> ExitButton;
    // Only against the clock.
    Platform::Ref<Platform::Image> ScoreContainer, TimerBackground, Timer;

    // The template profileSummary has to carry ProfileSummaryElements, because
    // ProfilingQuizController makes it as that type.
    std::shared_ptr<Platform::Template> answer, factualSummary, profileSummary;
    std::shared_ptr<Platform::Template> timeBonus, correctNotification;  // at the end of the clock's bar; on the right answer
    std::shared_ptr<Platform::Material> green, red, blue;                // of answers that are right, wrong, or simply chosen

    // Every field above is named here again, so a new one belongs in both places.
    COMPONENT(QuizCanvasElements, Platform::Component, QuestionContainer, TitleContainer, TimerContainer, AnswerContainer, Question, Title,
              QuestionNumber, ScoreValue, ExitButton, ScoreContainer, TimerBackground, Timer, answer, factualSummary, profileSummary,
              timeBonus, correctNotification, green, red, blue)
};

class QuizAnswerElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> AnswerBackground;
    Platform::Ref<Engine::LocalisedText> AnswerText;
    Platform::Ref<Platform::Image> AnswerPicture;  // for who can't read yet; hidden when there is none

    // Replaces the material, so the last call wins.
    void Highlight(const std::shared_ptr<Platform::Material>& colour) const;
    COMPONENT(QuizAnswerElements, Platform::Component, AnswerBackground, AnswerText, AnswerPicture)
};

// What every quiz ends with.
class QuizSummaryElements : public Platform::Component {
public:
    Platform::Ref<Platform::Text> SpeechBubbleText, TotalScore;
    Platform::Ref<Platform::Image> FirebugIcon;
    Platform::Ref<Platform::Button> ContinueButton;
    std::vector<Platform::Ref<Platform::Object>> appearing;  // one after the other
    COMPONENT(QuizSummaryElements, Platform::Component, SpeechBubbleText, TotalScore, FirebugIcon, ContinueButton, appearing)
};

class FactualSummaryElements : public QuizSummaryElements {
public:
    // The parts of a score as FactualQuizModel counts it: 10 points a right answer and one for
    // each whole second left. Seven right answers with 40 seconds in all give 70 + 40 = 110.
    Platform::Ref<Platform::Text> CorrectAnswerCount, CorrectAnswerScore, TimeBonusSeconds, TimeBonusScore, Score;
    COMPONENT(FactualSummaryElements, QuizSummaryElements, CorrectAnswerCount, CorrectAnswerScore, TimeBonusSeconds, TimeBonusScore, Score)
};

class ProfileSummaryElements : public QuizSummaryElements {
public:
    // Localised, because they are set by text id and group, not by finished text.
    Platform::Ref<Engine::LocalisedText> TraitName, ScoreDescriptionText;
    COMPONENT(ProfileSummaryElements, QuizSummaryElements, TraitName, ScoreDescriptionText)
};

}  // namespace Game
