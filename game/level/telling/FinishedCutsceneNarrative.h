#pragma once

#include "game/level/telling/NarrativeManager.h"

namespace Game {

// What the narrators say when the cutscene on its object is over. Its hints come beside the earlier ones.
class FinishedCutsceneNarrative : public Platform::Component {
public:
    Narrative storyNarrative, idleNarrative;

    void OnStart() override;

    COMPONENT(FinishedCutsceneNarrative, Platform::Component, storyNarrative, idleNarrative)

private:
    void OnCutsceneFinished();
};

}  // namespace Game
