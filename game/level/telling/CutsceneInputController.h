#pragma once

#include "platform/scene/ComponentType.h"
#include "platform/timeline/CutsceneTimeline.h"

namespace Game {

class HiddenObject;

// Beside a cutscene: a tap or the jump key goes on after words that wait; the key C runs through the rest of it.
class CutsceneInputController : public Platform::Component {
public:
    static constexpr float PLAY_COOLDOWN_DURATION = 1;  // seconds that each line is there at least
    static constexpr float SKIPPING_SPEED = 20;         // times as fast

    Platform::Event<HiddenObject&> HitHiddenObject;  // the player has found one while it plays

    bool Skippable() const;
    void SkipCutscene();
    void ContinueCutscene();

    void OnCreated() override;
    void OnStep() override;
    void OnFrame() override;
    void OnRunningChanged() override;

    COMPONENT(CutsceneInputController, Platform::Component, SkipCutscene, ContinueCutscene)

private:
    void HandlePaused(Platform::CutsceneTimeline::PauseReason reason);
    void EndSkipping();

    Platform::Ref<Platform::CutsceneTimeline> cutscene;
    bool waits = false;    // for the player
    bool pressed = false;  // since then: who still held an arrow and lets it go has read nothing yet
    float playCooldown = 0;
    bool skipped = false, finished = false;
};

}  // namespace Game
