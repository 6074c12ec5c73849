#pragma once

#include <memory>
#include <string>

#include "game/level/fixtures/BillboardObject.h"
#include "platform/render/Texture.h"

namespace Platform {
class SpriteRenderer;
}

namespace Game {

// An icon in a bubble that hangs at its place. Its owner fades it in or out, a little in each frame.
class Bubble : public BillboardObject {
public:
    enum class PinDirections { Top = 0, Left = 1, Right = 2 };  // where it hangs, seen from its place
    BOOST_DESCRIBE_NESTED_ENUM(PinDirections, Top, Left, Right)

    static constexpr float FADE_TIME = 1;  // seconds

    // A copy of a template; none when there is no such template.
    static Platform::Object* Make(const char* path, Platform::Object* parent, const std::string& name);

    const std::shared_ptr<Platform::Sprite>& IconSprite() const;
    void SetIconSprite(std::shared_ptr<Platform::Sprite> newSprite);
    PinDirections PinDirection() const { return pinDirection; }
    void SetPinDirection(PinDirections direction);
    bool IsIconFlip() const { return isIconFlip; }
    void SetIsIconFlip(bool flip);

    void OnCreated() override;

    COMPONENT(Bubble, BillboardObject)

protected:
    bool Fade(float seconds);          // false: it was there already
    void TurnIcon(float degrees = 0);  // from upright

    PinDirections pinDirection = PinDirections::Top;
    bool isIconFlip = false;
    float fadeCounter = 0;  // seconds
    Platform::Ref<Platform::Object> sprite;

private:
    Platform::Ref<Platform::SpriteRenderer> iconRenderer, backgroundRenderer;
};

}  // namespace Game
