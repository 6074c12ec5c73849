#include "game/level/actions/Bubble.h"

#include <algorithm>
#include <cmath>

#include "platform/render/SpriteRenderer.h"
#include "platform/resources/Resources.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/SceneFile.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(Bubble)

// How far the icon turns to stay upright.
static float IconAngle(Bubble::PinDirections direction) {
    return direction == Bubble::PinDirections::Left ? -90.0f : direction == Bubble::PinDirections::Right ? 90.0f : 0.0f;
}

Object* Bubble::Make(const char* path, Object* parent, const std::string& name) {
    const auto bubble = Resources::Get().Load<Template>(path);
    if (!bubble) return nullptr;
    Object& object = bubble->Instantiate();
    if (!name.empty()) object.Name = name;
    object.SetParent(parent);
    return &object;
}

void Bubble::OnCreated() {
    sprite = Owner().Child("Sprite");
    iconRenderer = sprite->Child("Icon")->Get<SpriteRenderer>();
    backgroundRenderer = sprite->Child("BG")->Get<SpriteRenderer>();
    Fade(0);
    SetPinDirection(pinDirection);
    SetIsIconFlip(isIconFlip);
}

bool Bubble::Fade(float seconds) {
    const float before = std::exchange(fadeCounter, std::clamp(fadeCounter + seconds, 0.0f, FADE_TIME));
    backgroundRenderer->color = iconRenderer->color = Color().WithAlpha(fadeCounter / FADE_TIME);
    return fadeCounter != before;
}

const std::shared_ptr<Sprite>& Bubble::IconSprite() const {
    return iconRenderer->Sprite;
}
void Bubble::SetIconSprite(std::shared_ptr<Sprite> newSprite) {
    iconRenderer->Sprite = std::move(newSprite);
}

void Bubble::SetPinDirection(PinDirections direction) {
    pinDirection = direction;
    sprite->Transform.SetLocalEuler({0, 0, -IconAngle(direction)});
    TurnIcon();
}

void Bubble::SetIsIconFlip(bool flip) {
    isIconFlip = flip;
    const Vector3 scale = iconRenderer->Owner().Transform.LocalScale();
    iconRenderer->Owner().Transform.SetLocalScale({flip ? -std::abs(scale.x) : std::abs(scale.x), scale.y, scale.z});
}

void Bubble::TurnIcon(float degrees) {
    iconRenderer->Owner().Transform.SetLocalEuler({0, 0, IconAngle(pinDirection) + degrees});
}

}  // namespace Game
