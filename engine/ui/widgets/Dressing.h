#pragma once

#include "platform/render/MeshRenderer.h"
#include "platform/scene/Object.h"
#include "platform/screen/Button.h"
#include "platform/sound/SoundClip.h"

// Small sounds and movements that files hang on their objects.
namespace Engine {

// A sound for the button beside it.
class ButtonAudioPlayer : public Platform::Component {
public:
    std::shared_ptr<Platform::SoundClip> audioClip;

    void PlaySound();
    void OnStart() override;
    COMPONENT(ButtonAudioPlayer, Platform::Component, audioClip, PlaySound)
};

// Swells and shrinks a little, so that a child sees where to tap.
class PulseCTAButton : public Platform::Component {
public:
    float duration = 3;  // seconds a turn

    void OnFrame() override;
    COMPONENT(PulseCTAButton, Platform::Component, duration)

private:
    float currentTimer = 0;  // 0 to 1
};

// Rays of light that fade away and come back, now and then.
class FadeGodRays : public Platform::Component {
public:
    Platform::Ref<Platform::MeshRenderer> meshRender;

    void SetActive();
    void SetFading();
    void OnStart() override;
    void OnFrame() override;
    COMPONENT(FadeGodRays, Platform::Component, meshRender)

private:
    float currentTimer = 0, phase = 0;  // seconds
    float alphaAmount = 0;
    bool fading = false;
};

// Water that flows: moves the texture of the renderer beside it.
class WaterFallScrolling : public Platform::Component {
public:
    Platform::Vector2 uvAnimationRate = {1, 0};  // a second
    std::string textureName;                     // empty: the main one
    int materialIndex = 0;

    void OnLate() override;
    COMPONENT(WaterFallScrolling, Platform::Component, uvAnimationRate, textureName, materialIndex)

private:
    Platform::Vector2 uvOffset = {0, 0};
};

// The same as a band that runs round and round, along one side or both.
class MovingUVs : public Platform::Component {
public:
    bool MoveU = false, MoveV = false;
    float Speed = 0.5f;  // whole textures a second

    void OnFrame() override;
    COMPONENT(MovingUVs, Platform::Component, MoveU, MoveV, Speed)
};

// Gives the camera beside it one unit for each pixel of the screen; on large screens for each two.
class SetScreenCameraSize : public Platform::Component {
public:
    void OnCreated() override;
    COMPONENT(SetScreenCameraSize, Platform::Component)
};

// The button over a citizen who has firebugs to give.
class GenerousCitizen : public Platform::Component {
public:
    Platform::Ref<Platform::Object> ButtonHolder;
    Platform::Ref<Platform::Button> Button;
    COMPONENT(GenerousCitizen, Platform::Component, ButtonHolder, Button)
};

}  // namespace Engine
