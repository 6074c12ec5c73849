/*
 * Drives the bubble with three values: the time of its fade, the time left of the press effect and
 * the angle of its icon. FadeIn and FadeOut advance the fade with each call, while OnFrame turns
 * the icon during a hold and unwinds it after the release. The jump button on the screen gets the
 * icon when the bubble becomes active and loses it when the fade has ended. A hold goes from
 * UserHoldingIcon, perhaps through MaxHoldIcon, to UserReleasingIcon, and ends in Nothing once the
 * icon is upright.
 */
#include "level/world/ContextSensitiveButton.h"

#include <cmath>

#include "level/player/PlayerAudio.h"
#include "level/player/PlayerController.h"
#include "level/player/UserInput.h"
#include "level/runtime/VUVManager.h"
#include "render/SpriteRenderer.h"
#include "resources/Resources.h"
#include "scene/Loop.h"
#include "scene/RegisterComponent.h"
#include "scene/SceneFile.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(ContextSensitiveButton)

static constexpr float HOLD_SPEED = 360, RELEASE_SPEED = 900;  // degrees a second
static constexpr float MAX_UNWIND = 720;                       // degrees

static UIInput& JumpButton() {
    return *VUVManager::Instance()->UserInput->UIInput;
}

// How far the icon turns to stay upright.
static float IconAngle(ContextSensitiveButton::PinDirections direction) {
    using Directions = ContextSensitiveButton::PinDirections;
    return direction == Directions::Left ? -90.0f : direction == Directions::Right ? 90.0f : 0.0f;
}

ContextSensitiveButton* ContextSensitiveButton::Instantiate(Object* parent, const std::string& name, bool ignoreUi) {
    const auto bubble = Resources::Get().Load<Template>(PATH);
    if (!bubble) return nullptr;
    Object& object = bubble->Instantiate();
    if (!name.empty()) object.Name = name;
    object.SetParent(parent);
    auto* button = object.Get<ContextSensitiveButton>();
    button->IgnoreUI = ignoreUi;
    return button;
}

void ContextSensitiveButton::OnCreated() {
    sprite = Owner().Child("Sprite");
    icon = sprite->Child("Icon");
    effect = sprite->Child("PressedEffect");
    const Object* background = sprite->Child("BG");
    iconRenderer = icon->Get<SpriteRenderer>();
    backgroundRenderer = background->Get<SpriteRenderer>();
    effectRenderer = effect->Get<SpriteRenderer>();
    // Kept before ShowEffect(0) writes an alpha of 0 into the renderer; read after that, the
    // effect would stay invisible.
    effectColor = effectRenderer->color;
    effectStartScale = effect->Transform.LocalScale();
    effectEndScale = background->Transform.LocalScale();
    ShowFade(0);
    ShowEffect(0);
    SetPinDirection(pinDirection);
    SetIsIconFlip(isIconFlip);
}

// --- Fading ---

void ContextSensitiveButton::ShowFade(float part) {
    backgroundRenderer->color = iconRenderer->color = Color().WithAlpha(part);
}

void ContextSensitiveButton::ShowEffect(float part) {
    effectRenderer->color = effectColor.WithAlpha(effectColor.A * part);
    effect->Transform.SetLocalScale(Maths::Lerp(effectStartScale, effectEndScale, part));
}

void ContextSensitiveButton::FadeIn() {
    // The jump button takes the icon only at this moment, so sprite and flip have to be set
    // before. The fade's time is kept: a bubble called back halfway goes on from the alpha it had.
    if (!Owner().Active()) {
        Owner().SetActive(true);
        JumpButton().SetIcon(IconSprite(), isIconFlip);
    }
    if (fadeCounter >= FADE_TIME) return;
    fadeCounter = std::min(fadeCounter + Time::Delta(), FADE_TIME);
    ShowFade(fadeCounter / FADE_TIME);
}

void ContextSensitiveButton::FadeOut() {
    if (!Owner().Active()) return;
    if (pressedEffectCounter > 0) {  // first it shows that it was pressed
        // The effect grows as its time runs down: with 0.1 of 0.3 seconds left it is shown at
        // about 0.67. The fade waits until then.
        ShowEffect(1 - pressedEffectCounter / PRESSED_EFFECT_TIME);
        pressedEffectCounter -= Time::Delta();
        return;
    }
    fadeCounter = std::max(fadeCounter - Time::Delta(), 0.0f);
    ShowFade(fadeCounter / FADE_TIME);
    if (buttonPressed) ShowEffect(fadeCounter / FADE_TIME);
    if (fadeCounter > 0) return;
    JumpButton().ClearIcon();
    buttonPressed = false;
    ShowEffect(0);
    Owner().SetActive(false);
}

// --- Looks ---

const std::shared_ptr<Sprite>& ContextSensitiveButton::IconSprite() const {
    return iconRenderer->Sprite;
}
void ContextSensitiveButton::SetIconSprite(std::shared_ptr<Sprite> newSprite) {
    iconRenderer->Sprite = std::move(newSprite);
}

void ContextSensitiveButton::SetPinDirection(PinDirections direction) {
    pinDirection = direction;
    // The icon hangs below the sprite, so its opposite turn cancels this one: for Left the sprite
    // turns by 90 degrees and the icon by -90.
    sprite->Transform.SetLocalEuler({0, 0, -IconAngle(direction)});
    TurnIcon();
}

void ContextSensitiveButton::SetIsIconFlip(bool flip) {
    isIconFlip = flip;
    const Vector3 scale = icon->Transform.LocalScale();
    // The sign follows flip alone, so setting the same value twice doesn't turn the icon back.
    icon->Transform.SetLocalScale({flip ? -std::abs(scale.x) : std::abs(scale.x), scale.y, scale.z});
}

void ContextSensitiveButton::TurnIcon() {
    icon->Transform.SetLocalEuler({0, 0, IconAngle(pinDirection) + iconRotationDeltaAngle});
}

// --- Pressing ---

void ContextSensitiveButton::UserHoldingIcon() {
    iconRotationDeltaAngle = 0;
    UserInteraction = UserInteractions::Hold;
}

void ContextSensitiveButton::MaxHoldIcon() {
    // OnFrame does nothing more for MaxHold: the icon stops and keeps its angle for the unwinding.
    if (UserInteraction == UserInteractions::Hold) UserInteraction = UserInteractions::MaxHold;
}

void ContextSensitiveButton::UserReleasingIcon() {
    if (UserInteraction != UserInteractions::Hold && UserInteraction != UserInteractions::MaxHold) return;
    UserInteraction = UserInteractions::Release;
    // Drops whole turns, which can't be seen, so that unwinding takes 0.8 seconds at most: 1000
    // degrees become 280 + 360 = 640, which looks the same and takes about 0.71.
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
        TurnIcon();
        if (pressedEffectCounter <= 0) return;
        ShowEffect(1 - pressedEffectCounter / PRESSED_EFFECT_TIME);
        pressedEffectCounter -= dt;
    } else if (UserInteraction == UserInteractions::Release) {
        iconRotationDeltaAngle = std::max(iconRotationDeltaAngle - RELEASE_SPEED * dt, 0.0f);
        TurnIcon();
        pressedEffectCounter = std::max(pressedEffectCounter - dt, 0.0f);
        // A short hold unwinds before the effect is over: 90 degrees take 0.1 seconds, and the
        // rest of the 0.3 is cut off.
        if (iconRotationDeltaAngle == 0) {
            pressedEffectCounter = 0;
            UserInteraction = UserInteractions::Nothing;
        }
        ShowEffect(pressedEffectCounter / PRESSED_EFFECT_TIME);
    }
}

}  // namespace Game
