#pragma once

#include <memory>

#include "engine/ui/tween/TweenedAnimation.h"
#include "game/level/grid/AutoMovePlanner.h"
#include "platform/render/Texture.h"

namespace Engine {
class AdvancedButton;
}

namespace Game {

// The buttons on the screen: left, right, and jump, which also shows what else the player could do where it stands.
class UIInput : public Platform::Referable {
public:
    static constexpr const char* UI_PATH = "VUV/UI/UserInputUI";

    UIInput();

    bool GetRequest(AutoMovePlanner::AutoMoves action) const;  // never while the buttons are faded out
    void ClearJumpRequest();
    void CancelAllUserInputs();

    void UIFadeIn();  // they count again at once
    void UIFadeOut();
    void SetUIActive(bool active);  // at once, without a fade
    bool Enabled() const { return enabled; }
    void SetEnabled(bool value);  // some views of the level have no buttons
    void Destroy();               // keys and mouse do without them

    // Several may show an icon at once; the last one that clears its own brings the jump back.
    void SetIcon(const std::shared_ptr<Platform::Sprite>& icon, bool flipped);
    void ClearIcon();

    void GameUpdate(float dt);

private:
    void Fade(float alpha);
    enum Way { None, Left, Right };
    void Wire(const char* button, Way way);
    void HandleJump(bool pressed);
    void FlipIcon(bool flipped);

    Platform::Ref<Platform::Object> uiObject, jumpParent, jumpBackground;
    Platform::Ref<Engine::AdvancedButton> jumpButton;
    std::shared_ptr<Platform::Sprite> jumpSprite;
    Platform::Quaternion jumpButtonRotation = {1, 0, 0, 0};
    Engine::AnimationPointer uiFadeAnimation;

    Way way = None;             // that is asked for
    Way pressedButton = None;   // where its finger went down
    bool fingerSlides = false;  // it has left that button
    int fingers[3] = {};        // on each button
    Way letGo = None;           // the arrow that was held last
    double letGoAt = 0;         // seconds
    Way runUp = None;           // that belongs to the requested jump
    bool usesBothHands = false;
    bool requestAutoJump = false, requestLandingRoll = false;
    bool userInputActive = true, enabled = true;
    int numActiveIcons = 0;
};

}  // namespace Game
