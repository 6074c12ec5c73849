/*
 * Fades in two kinds of tutorial images by changing their alpha on each frame, until their timers
 * are full.
 */
#include "game/unopened/TutorialFades.h"

#include "platform/core/Random.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(FadeTutorialClouds)
REGISTER_COMPONENT(FadeTutorialSpeech)

void FadeTutorialClouds::OnCreated() {
    fadeTime = Platform::Random::Get().Range(0.25f, 1);
    cloudImage = Owner().Get<Platform::Image>();
    // The alpha set on the image is the fade's goal, so it is read before the first frame changes
    // it.
    maxAlpha = cloudImage->color.A;
}

void FadeTutorialClouds::OnFrame() {
    if (currentTimer > 1) return;
    // Counts a share, not seconds: with a fadeTime of 0.5, a frame of 0.05 seconds adds 0.1.
    currentTimer += Platform::Time::Delta() / fadeTime;
    cloudImage->color.A = maxAlpha * currentTimer;
}

void FadeTutorialSpeech::OnCreated() {
    SetAmount(0);
}

void FadeTutorialSpeech::OnFrame() {
    if (fadeSpeech && timer >= 1) return;
    timer += Platform::Time::Delta();
    if (fadeSpeech) {
        SetAmount(std::min(timer, 1.0f));
    } else if (timer >= 1) {
        // The same timer first measures the wait and then, from zero, the fade.
        timer = 0;
        fadeSpeech = true;
    }
}

void FadeTutorialSpeech::SetAmount(float amount) {
    speechBackground->color.A = 0.75f * amount;
    localistedText->color.A = amount;
}

}  // namespace Game
