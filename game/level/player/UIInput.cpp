#include "game/level/player/UIInput.h"

#include "engine/ui/tween/Animations.h"
#include "engine/ui/widgets/AdvancedButton.h"
#include "platform/resources/Resources.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RectTransform.h"
#include "platform/scene/SceneFile.h"
#include "platform/screen/Image.h"
#include "platform/screen/OpacityGroup.h"

using namespace Platform;
using Engine::AdvancedButton;

namespace Game {
namespace {

constexpr float FADE_DURATION = 0.5f;  // seconds
constexpr double WAY_TO_JUMP = 1.5;    // seconds that a mouse needs from an arrow to the jump
constexpr Vector2 JUMP_SIZE = {150, 150}, ICON_SIZE = {100, 100};

}  // namespace

UIInput::UIInput() {
    if (!Resources::Get().Exists(UI_PATH)) return;  // keys and mouse do without
    uiObject = &Template::InstantiateFrom(UI_PATH);
    jumpParent = uiObject->Find("JumpParent");
    jumpBackground = jumpParent->Child("Background");
    jumpButton = jumpParent->Child("JumpButton")->Get<AdvancedButton>();
    jumpButton->Owner().SetAsLastSibling();  // before its background

    Wire("LeftButton", Left);
    Wire("RightButton", Right);
    jumpButton->OnButtonPressed += Bind(this, [this] { HandleJump(true); });
    jumpButton->OnButtonReleased += Bind(this, [this] { HandleJump(false); });

    jumpSprite = jumpButton->Owner().Get<Image>()->Sprite;
    jumpButtonRotation = jumpParent->Transform.LocalRotation();
    jumpBackground->SetActive(false);
}

// --- Requests ---

// Of two fingers the first one counts. One that slides over to the other button turns the player round; thumbs do that all the time.
void UIInput::Wire(const char* name, Way button) {
    auto& events = *uiObject->Find(name)->Get<AdvancedButton>();
    events.OnButtonDown += Bind(this, [this, button] {
        ++fingers[button];
        if (way == None) way = pressedButton = button;
    });
    events.OnButtonUp += Bind(this, [this, button] {
        if (--fingers[button] > 0 || (button != pressedButton && button != way)) return;
        letGo = way;
        letGoAt = Time::Now();
        way = pressedButton = None;
        fingerSlides = false;
    });
    events.OnButtonExit += Bind(this, [this, button] { fingerSlides |= way == button; });
    events.OnButtonEnter += Bind(this, [this, button] {
        if (std::exchange(fingerSlides, false)) way = button;
    });
}

// A mouse, or one finger alone, can't hold an arrow and jump: soon after the arrow it is still a running jump. Whoever has ever held both
// means what is held.
void UIInput::HandleJump(bool pressed) {
    requestAutoJump |= pressed;
    requestLandingRoll = pressed;
    usesBothHands |= pressed && way != None;
    if (pressed && !usesBothHands && Time::Now() - letGoAt < WAY_TO_JUMP) runUp = letGo;
}

void UIInput::ClearJumpRequest() {
    requestAutoJump = false;
    runUp = None;
}

bool UIInput::GetRequest(AutoMovePlanner::AutoMoves action) const {
    using AutoMoves = AutoMovePlanner::AutoMoves;
    if (!userInputActive) return false;
    const Way wanted = way != None ? way : runUp;
    return (action == AutoMoves::AutoLeft && wanted == Left) || (action == AutoMoves::AutoRight && wanted == Right) ||
           (action == AutoMoves::AutoJump && requestAutoJump) || (action == AutoMoves::LandingRoll && requestLandingRoll);
}

void UIInput::CancelAllUserInputs() {
    way = pressedButton = runUp = None;
    fingerSlides = requestAutoJump = requestLandingRoll = false;
}

// --- Shown and hidden ---

void UIInput::UIFadeIn() {
    userInputActive = true;
    Fade(1);
}
void UIInput::UIFadeOut() {
    userInputActive = false;
    Fade(0);
}

void UIInput::Fade(float alpha) {
    if (!uiObject) return;
    const float from = uiObject->Get<OpacityGroup>()->alpha;
    uiFadeAnimation = std::make_shared<Engine::UIFadeAnimation>(uiObject.Get(), FADE_DURATION, from, alpha);
    uiFadeAnimation->Play();
}

void UIInput::GameUpdate(float dt) {
    if (!uiFadeAnimation) return;
    uiFadeAnimation->GameUpdate(dt);
    if (!uiFadeAnimation->IsPlaying) uiFadeAnimation.reset();
}

void UIInput::SetUIActive(bool active) {
    uiFadeAnimation.reset();
    if (!uiObject) return;
    uiObject->Get<OpacityGroup>()->alpha = userInputActive ? 1 : 0;  // a hint or a cutscene gives them back later
    uiObject->SetActive(active);
}

void UIInput::SetEnabled(bool value) {
    enabled = value;
    if (uiObject) uiObject->SetActive(value);
}

void UIInput::Destroy() {
    if (uiObject) uiObject->Destroy();
}

// --- The icon on the jump button ---

void UIInput::SetIcon(const std::shared_ptr<Sprite>& icon, bool flipped) {
    ++numActiveIcons;
    if (!jumpButton) return;
    jumpButton->Owner().Get<Image>()->Sprite = icon;
    jumpButton->Owner().Rect()->SetSize(ICON_SIZE);
    jumpParent->Transform.SetLocalRotation(Quaternion(1, 0, 0, 0));
    jumpBackground->SetActive(true);
    if (flipped) FlipIcon(true);
}

void UIInput::ClearIcon() {
    numActiveIcons = std::max(numActiveIcons - 1, 0);
    if (numActiveIcons > 0 || !jumpButton) return;
    jumpButton->Owner().Get<Image>()->Sprite = jumpSprite;
    jumpButton->Owner().Rect()->SetSize(JUMP_SIZE);
    jumpParent->Transform.SetLocalRotation(jumpButtonRotation);
    jumpBackground->SetActive(false);
    FlipIcon(false);
}

void UIInput::FlipIcon(bool flipped) {
    Vector3 scale = jumpParent->Transform.LocalScale();
    scale.x = std::copysign(scale.x, flipped ? -1.0f : 1.0f);
    jumpParent->Transform.SetLocalScale(scale);
}

}  // namespace Game
