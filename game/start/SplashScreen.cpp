/*
 * Brings the start logos in and takes them away again, a little each frame, by means of routines
 * that wait for the end of the frame. Once the logos are fully opaque, OnLogosShown switches on
 * the game manager's object, so the game starts only after the fade. Deactivate starts the way
 * out, which ends with the screen's own object destroyed.
 */
#include "game/start/SplashScreen.h"

#include "engine/services/localisation/Localisation.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(OrientationEndScreen)
REGISTER_COMPONENT(SplashScreen)

// --- OrientationEndScreen ---

void OrientationEndScreen::OnCreated() {
    if (backgroundAndroid) backgroundAndroid->SetActive(true);
}

void OrientationEndScreen::OnStart() {
    StartRoutine([this] { return FadeLogosIn(); });
}

Platform::Routine OrientationEndScreen::FadeLogosIn() {
    while (logoCanvasGroup->alpha < 1) {
        // Held at 1, so the loop ends exactly there: from 0.9, a frame of 0.25 seconds gives 1 and
        // not 1.15.
        logoCanvasGroup->alpha = std::min(logoCanvasGroup->alpha + Platform::Time::Delta() * FADE_SPEED, 1.0f);
        co_await Platform::EndOfFrame();
    }
    OnLogosShown();
}

// --- SplashScreen ---

void SplashScreen::OnCreated() {
    OrientationEndScreen::OnCreated();
    for (const auto& logos : {englishWelshLogos, albanianLogos, serbianLogos, brazilianPortugueseLogos}) logos->SetActive(false);
}

void SplashScreen::OnStart() {
    // Every set was switched off in OnCreated; the right one has to be on before the fade starts.
    LogosOfLanguage().SetActive(true);
    OrientationEndScreen::OnStart();
}

Platform::Object& SplashScreen::LogosOfLanguage() const {
    switch (Engine::Localisation::Get().ActiveLanguage) {
        case Engine::Language::Serbian: return *serbianLogos;
        case Engine::Language::Albanian: return *albanianLogos;
        case Engine::Language::BrazilianPortuguese: return *brazilianPortugueseLogos;
        default: return *englishWelshLogos;
    }
}

void SplashScreen::Deactivate() {
    StartRoutine([this] { return FadeAndDestroy(); });
}

Platform::Routine SplashScreen::FadeAndDestroy() {
    while (screenCanvasGroup->alpha > 0) {
        screenCanvasGroup->alpha -= Platform::Time::Delta() * FADE_SPEED;
        co_await Platform::EndOfFrame();
    }
    Owner().Destroy();
}

}  // namespace Game
