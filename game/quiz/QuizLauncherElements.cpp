/*
 * Registers the launcher components and holds their colouring and time text.
 */
#include "game/quiz/QuizLauncherElements.h"

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(ContentLauncherCanvasElements)
REGISTER_COMPONENT(QuizLauncherCanvasElements)
REGISTER_COMPONENT(ProfileQuizLauncherCanvasElements)
REGISTER_COMPONENT(FactualQuizLauncherCanvasElements)

void ContentLauncherCanvasElements::SetBackgroundMaterial(bool newContent) const {
    background->material = PlayButton->Owner().Get<Platform::Image>()->material = newContent ? blueMaterial : greenMaterial;
}

std::string MinutesAndSeconds(std::chrono::seconds time) {
    const auto all = time.count(), seconds = all % 60;
    // Seconds below ten get a zero: 547 seconds are 9 minutes and 7 seconds, so "9:07". Minutes
    // start again at 60.
    return std::to_string(all / 60 % 60) + (seconds < 10 ? ":0" : ":") + std::to_string(seconds);
}

}  // namespace Game
