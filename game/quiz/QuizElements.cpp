/*
 * Registers the quiz's components and colours answers.
 */
#include "game/quiz/QuizElements.h"

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(QuizCanvasElements)
REGISTER_COMPONENT(QuizAnswerElements)
REGISTER_COMPONENT(QuizSummaryElements)
REGISTER_COMPONENT(FactualSummaryElements)
REGISTER_COMPONENT(ProfileSummaryElements)

void QuizAnswerElements::Highlight(const std::shared_ptr<Platform::Material>& colour) const {
    // The Image sits on the button's own object and must exist there.
    AnswerBackground->Owner().Get<Platform::Image>()->material = colour;
}

}  // namespace Game
