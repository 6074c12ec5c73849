#pragma once

#include "game/quiz/QuizElements.h"

namespace Game {

// One day of the streak. What it gives is written on it, or is a picture.
class DailyQuestionRewardBox : public Platform::Component {
public:
    Platform::Ref<Platform::Text> firebugDisplay;              // none on the last day
    Platform::Ref<Platform::Object> current, claimed, locked;  // today, before, still to come
    COMPONENT(DailyQuestionRewardBox, Platform::Component, firebugDisplay, current, claimed, locked)
};

class DailyQuestionCanvasElements : public Platform::Component {
public:
    Platform::Ref<Engine::LocalisedText> Dialog;
    std::vector<Platform::Ref<QuizAnswerElements>> Answers;
    Platform::Ref<Platform::Button> SkipButton, ClaimButton;
    Platform::Ref<Platform::OpacityGroup> QuestionState, AnsweredState;  // the question; what it gives
    std::vector<Platform::Ref<DailyQuestionRewardBox>> rewardBoxes;
    std::shared_ptr<Platform::Material> green;  // of the chosen answer
    COMPONENT(DailyQuestionCanvasElements, Platform::Component, Dialog, Answers, SkipButton, ClaimButton, QuestionState, AnsweredState,
              rewardBoxes, green)
};

}  // namespace Game
