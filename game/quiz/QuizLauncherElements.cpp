#include "game/quiz/QuizLauncherElements.h"

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(FactualQuizLauncherCanvasElements)
REGISTER_COMPONENT(ProfileQuizLauncherCanvasElements)

void FactualQuizLauncherCanvasElements::SetTimeBonus(std::chrono::seconds time) {
    const auto all = time.count(), seconds = all % 60;
    timeBonus->text = std::to_string(all / 60 % 60) + (seconds < 10 ? ":0" : ":") + std::to_string(seconds);
}

}  // namespace Game
