#include "game/level/actions/ContextSensitiveButton.h"

#include <cmath>

#include "game/level/player/PlayerAudio.h"
#include "game/level/player/PlayerController.h"
#include "game/level/player/UserInput.h"
#include "game/level/runtime/VUVManager.h"
#include "platform/render/SpriteRenderer.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(ContextSensitiveButton)

static constexpr float HOLD_SPEED = 360, RELEASE_SPEED = 900;  // degrees a second
static constexpr float MAX_UNWIND = 720;                       // degrees

static UIInput& JumpButton() {
    return *VUVManager::Instance()->UserInput->UIInput;
}

ContextSensitiveButton* ContextSensitiveButton::Instantiate(Object* parent, const std::string& name, bool ignoreUi) {
    Object* bubble = Make(PATH, parent, name);
    if (!bubble) return nullptr;
    auto* button = bubble->Get<ContextSensitiveButton>();
    button->IgnoreUI = ignoreUi;
    return button;
}

void ContextSensitiveButton::OnCreated() {
    Bubble::OnCreated();
    effect = sprite->Child("PressedEffect")->Get<SpriteRenderer>();
    effectColor = effect->color;
    effectStartScale = effect->Owner().Transform.LocalScale();
    effectEndScale = sprite->Child("BG")->Transform.LocalScale();
    ShowEffect(0);
}

// --- Fading ---

void ContextSensitiveButton::ShowEffect(float part) {
    effect->color = effectColor.WithAlpha(effectColor.A * part);
    effect->Owner().Transform.SetLocalScale(Maths::Lerp(effectStartScale, effectEndScale, part));
}

void ContextSensitiveButton::FadeIn() {
    Owner().SetActive(true);
    Fade(Time::Delta());
    if (std::exchange(isOffered, true) || !IsOnJumpButton) return;
    TakeIconBack();  // since then a neighbour may have put its own there
    JumpButton().SetIcon(IconSprite(), isIconFlip);
    wearsIcon = true;
}

void ContextSensitiveButton::TakeIconBack() {
    if (std::exchange(wearsIcon, false)) JumpButton().ClearIcon();
}

void ContextSensitiveButton::FadeOut() {
    isOffered = false;
    if (!Owner().Active()) return;
    if (pressedEffectCounter > 0) {  // first it shows that it was pressed
        ShowEffect(1 - pressedEffectCounter / PRESSED_EFFECT_TIME);
        pressedEffectCounter -= Time::Delta();
        return;
    }
    Fade(-Time::Delta());
    if (buttonPressed) ShowEffect(fadeCounter / FADE_TIME);
    if (fadeCounter > 0) return;
    TakeIconBack();
    buttonPressed = false;
    ShowEffect(0);
    Owner().SetActive(false);
}

// --- Pressing ---

void ContextSensitiveButton::UserHoldingIcon() {
    iconRotationDeltaAngle = 0;
    UserInteraction = UserInteractions::Hold;
}

void ContextSensitiveButton::MaxHoldIcon() {
    if (UserInteraction == UserInteractions::Hold) UserInteraction = UserInteractions::MaxHold;
}

void ContextSensitiveButton::UserReleasingIcon() {
    if (UserInteraction != UserInteractions::Hold && UserInteraction != UserInteractions::MaxHold) return;
    UserInteraction = UserInteractions::Release;
    if (iconRotationDeltaAngle > MAX_UNWIND) iconRotationDeltaAngle = std::fmod(iconRotationDeltaAngle, 360.0f) + 360;
    buttonPressed = false;
    pressedEffectCounter = PRESSED_EFFECT_TIME;
}

void ContextSensitiveButton::ButtonPressed() {
    buttonPressed = true;
    pressedEffectCounter = PRESSED_EFFECT_TIME;
    VUVManager::Instance()->Player->PlayerAudio->ButtonPressed.PlayAsSFX();
}

void ContextSensitiveButton::OnFrame() {
    BillboardObject::OnFrame();
    const float dt = Time::Delta();
    if (UserInteraction == UserInteractions::Hold) {
        iconRotationDeltaAngle += HOLD_SPEED * dt;
        TurnIcon(iconRotationDeltaAngle);
        if (pressedEffectCounter <= 0) return;
        ShowEffect(1 - pressedEffectCounter / PRESSED_EFFECT_TIME);
        pressedEffectCounter -= dt;
    } else if (UserInteraction == UserInteractions::Release) {
        iconRotationDeltaAngle = std::max(iconRotationDeltaAngle - RELEASE_SPEED * dt, 0.0f);
        TurnIcon(iconRotationDeltaAngle);
        pressedEffectCounter = std::max(pressedEffectCounter - dt, 0.0f);
        if (iconRotationDeltaAngle == 0) {
            pressedEffectCounter = 0;
            UserInteraction = UserInteractions::Nothing;
        }
        ShowEffect(pressedEffectCounter / PRESSED_EFFECT_TIME);
    }
}

}  // namespace Game
