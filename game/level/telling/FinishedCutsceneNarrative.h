#pragma once

#include "game/level/telling/ILocalisable.h"
#include "game/level/telling/NarrativeManager.h"

namespace Game {

// What the narrators say when the cutscene on its object is over. Its hints come beside the earlier ones.
class FinishedCutsceneNarrative : public Platform::Component, public ILocalisable {
public:
    Narrative storyNarrative, idleNarrative;

    void OnStart() override;
    void ReplaceIdWithTranslation() override;

    COMPONENT(FinishedCutsceneNarrative, Platform::Component, storyNarrative, idleNarrative)

protected:
    std::vector<std::string*> Texts() override;

private:
    void OnCutsceneFinished();
};

}  // namespace Game
