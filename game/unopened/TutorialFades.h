#pragma once

#include "engine/ui/widgets/LocalisedText.h"
#include "platform/scene/ComponentType.h"
#include "platform/screen/Image.h"

namespace Game {

// On the image of a cloud: it fades in, each at its own speed.
class FadeTutorialClouds : public Platform::Component {
public:
    void OnCreated() override;
    void OnFrame() override;

    COMPONENT(FadeTutorialClouds, Platform::Component)

private:
    Platform::Ref<Platform::Image> cloudImage;
    float currentTimer = 0;
    float fadeTime = 1;  // seconds
    float maxAlpha = 1;
};

// A speech bubble that comes a second after its screen.
class FadeTutorialSpeech : public Platform::Component {
public:
    Platform::Ref<Platform::Image> speechBackground;
    Platform::Ref<Engine::LocalisedText> localistedText;

    void OnCreated() override;
    void OnFrame() override;

    COMPONENT(FadeTutorialSpeech, Platform::Component, speechBackground, localistedText)

private:
    void SetAmount(float amount);

    float timer = 0;  // seconds
    bool fadeSpeech = false;
};

}  // namespace Game
