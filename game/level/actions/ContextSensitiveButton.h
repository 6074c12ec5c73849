#pragma once

#include "game/level/actions/Bubble.h"
#include "platform/core/Event.h"

namespace Game {

class UIInput;

// The bubble that shows what the player can do at a place: one taps it, or jumps.
class ContextSensitiveButton : public Bubble {
public:
    enum class UserInteractions { Nothing, Tap, Hold, MaxHold, Release };

    static constexpr const char* PATH = "VUV/UI/ContextSensitiveBubble";
    static constexpr float PRESSED_EFFECT_TIME = 0.3f;

    // None when there is no such template.
    static ContextSensitiveButton* Instantiate(Platform::Object* parent = nullptr, const std::string& name = {}, bool ignoreUi = false);

    bool IgnoreUI = false;       // it can be tapped through the screen's buttons
    bool IsOnJumpButton = true;  // that wears its icon, too, from when it is offered until it has gone
    Platform::Callback<void()> Callback;
    void PerformAction() { Callback(); }

    void FadeIn();
    void FadeOut();

    // --- Pressed for longer: the icon turns like a winch, and unwinds when it is let go ---
    UserInteractions UserInteraction = UserInteractions::Nothing;
    void UserHoldingIcon();
    void MaxHoldIcon();
    void UserReleasingIcon();
    void ButtonPressed();

    void OnCreated() override;
    void OnFrame() override;

    COMPONENT(ContextSensitiveButton, Bubble)

private:
    void ShowEffect(float part);  // 0: hidden, 1: as large as the bubble
    void TakeIconBack();          // from the jump button

    bool isOffered = false, wearsIcon = false;  // it fades in; the jump button has its icon

    Platform::Ref<Platform::SpriteRenderer> effect;
    Platform::Color effectColor;
    Platform::Vector3 effectStartScale = {1, 1, 1}, effectEndScale = {1, 1, 1};

    bool buttonPressed = false;
    float pressedEffectCounter = 0;  // seconds left of the effect
    float iconRotationDeltaAngle = 0;
};

}  // namespace Game
