#include "game/quiz/DailyQuestionElements.h"

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(DailyQuestionRewardBox)
REGISTER_COMPONENT(DailyQuestionCanvasElements)

}  // namespace Game
