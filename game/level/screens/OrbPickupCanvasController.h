#pragma once

#include <memory>

#include "engine/framework/utils/TimerManager.h"
#include "engine/ui/tween/AnimationSequence.h"
#include "platform/scene/RectTransform.h"
#include "platform/screen/Text.h"

namespace Game {

class OrbPickupCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::RectTransform> orbTarget, container;
    Platform::Ref<Platform::Text> orbCountText;
    COMPONENT(OrbPickupCanvasElements, Platform::Component, orbTarget, container, orbCountText)
};

// How many orbs the player has in this chapter. It rests half transparent, and lights up when an orb arrives.
class OrbPickupCanvasController : public Platform::Referable {
public:
    static constexpr const char* CANVAS_FILEPATH = "VUV/UI/OrbPickupCanvas";
    static constexpr float ORB_CANVAS_START_DELAY = 0.8f;     // seconds that an orb flies
    static constexpr float ORB_CANVAS_GLOW_DURATION = 0.08f;  // seconds, also of each way there and back
    static constexpr float ORB_CANVAS_FADED_ALPHA = 0.6f;
    static constexpr float GLOW_SCALE = 1.3f;
    static constexpr float SHOW_DURATION = 1;  // seconds, also to hide it

    OrbPickupCanvasController();

    Platform::Ref<Platform::RectTransform> OrbTarget;  // where orbs fly to; its local position is a point of the screen

    void SetNumber(int numCollected);
    void OrbCollected();  // nothing while it is hidden
    void ShowCanvas();
    void HideCanvas();
    void FixedUpdate(float dt);  // drives all of it
    void Destroy();

private:
    void CountUp();
    void FadeOutCanvas();
    void Play(float duration, float alpha, float scale);

    Platform::Ref<OrbPickupCanvasElements> canvasElements;
    int numOrbsCollected = 0;
    std::shared_ptr<Engine::AnimationSequence> currentAnimation;  // the one that moves
    Engine::TimerManager timers;
    std::shared_ptr<Engine::Timer> fadeOutTimer;  // ends a glow
    bool fadedOut = true, hidden = false;
};

}  // namespace Game
