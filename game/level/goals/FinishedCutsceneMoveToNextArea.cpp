/*
 * Raises AreaComplete after the cutscene, at one of two moments.
 */
#include "game/level/goals/FinishedCutsceneMoveToNextArea.h"

#include "game/level/telling/CutsceneTrigger.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(FinishedCutsceneMoveToNextArea)

void FinishedCutsceneMoveToNextArea::OnStart() {
    auto& cutscene = *Owner().Get<CutsceneTrigger>();
    // The same flag asks for the transition out and picks the event below: with false, the area
    // ends on CutsceneComplete and waits for no transition.
    cutscene.TransitionOut = waitForTransitionComplete;
    cutscene.IsEndOfScene = true;
    const auto moveOn = [this] { HandleAreaComplete(nextScene); };
    if (waitForTransitionComplete)
        cutscene.CutsceneTransitionOutComplete += Platform::Bind(this, moveOn);
    else
        cutscene.CutsceneComplete += Platform::Bind(this, moveOn);
}

}  // namespace Game
