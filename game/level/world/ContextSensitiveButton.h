#pragma once

#include <memory>
#include <string>

#include "core/Event.h"
#include "level/world/BillboardObject.h"
#include "render/Texture.h"

namespace Platform {
class SpriteRenderer;
}

namespace Game {

class UIInput;

// The bubble that shows what the player can do at a place: one taps it, or jumps. Its owner fades it in or out, a little in each frame.
class ContextSensitiveButton : public BillboardObject {
public:
    enum class PinDirections { Top = 0, Left = 1, Right = 2 };  // where it hangs, seen from its place
    BOOST_DESCRIBE_NESTED_ENUM(PinDirections, Top, Left, Right)
    enum class UserInteractions { Nothing, Tap, Hold, MaxHold, Release };

    static constexpr const char* PATH = "VUV/UI/ContextSensitiveBubble";
    static constexpr float FADE_TIME = 1;  // seconds
    static constexpr float PRESSED_EFFECT_TIME = 0.3f;

    // None when there is no such template.
    static ContextSensitiveButton* Instantiate(Platform::Object* parent = nullptr, const std::string& name = {}, bool ignoreUi = false);

    bool IgnoreUI = false;  // it can be tapped through the screen's buttons
    Platform::Callback<void()> Callback;
    void PerformAction() { Callback(); }

    void FadeIn();
    void FadeOut();

    const std::shared_ptr<Platform::Sprite>& IconSprite() const;
    void SetIconSprite(std::shared_ptr<Platform::Sprite> sprite);
    void SetPinDirection(PinDirections direction);
    void SetIsIconFlip(bool flip);

    // --- Pressed for longer: the icon turns like a winch, and unwinds when it is let go ---
    UserInteractions UserInteraction = UserInteractions::Nothing;
    void UserHoldingIcon();
    void MaxHoldIcon();
    void UserReleasingIcon();
    void ButtonPressed();

    void OnCreated() override;
    void OnFrame() override;

    COMPONENT(ContextSensitiveButton, BillboardObject)

private:
    void ShowFade(float part);
    void ShowEffect(float part);  // 0: hidden, 1: as large as the bubble
    void TurnIcon();

    PinDirections pinDirection = PinDirections::Top;
    bool isIconFlip = false;
    Platform::Ref<Platform::Object> sprite, icon, effect;
    Platform::Ref<Platform::SpriteRenderer> iconRenderer, backgroundRenderer, effectRenderer;
    Platform::Color effectColor;
    Platform::Vector3 effectStartScale = {1, 1, 1}, effectEndScale = {1, 1, 1};

    float fadeCounter = 0;  // seconds of its fade
    bool buttonPressed = false;
    float pressedEffectCounter = 0;  // seconds left of the effect
    float iconRotationDeltaAngle = 0;
};

}  // namespace Game
