#pragma once

#include "game/level/telling/NarrativeManager.h"

namespace Game {

// A place where narrators begin to speak, when the player first comes by. Their hints take the place of the earlier ones.
class StoryNarrative : public Platform::Component {
public:
    Narrative linearNarrative, idleNarrative;

    void QueueNarrative();

    void OnStart() override;
    void OnTriggerEnter(Platform::Collider& other) override;

    COMPONENT(StoryNarrative, Platform::Component, linearNarrative, idleNarrative, QueueNarrative)

private:
    void Translate();
    bool translated = false, triggered = false;
};

}  // namespace Game
