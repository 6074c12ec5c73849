#pragma once

#include "game/manager/GameManager.h"
#include "platform/scene/Object.h"
#include "platform/screen/OpacityGroup.h"

namespace Game {

// Logos that fade in, and stay.
class OrientationEndScreen : public Platform::Component {
public:
    static constexpr float FADE_SPEED = 1;  // of their opacity, a second

    Platform::Ref<Platform::OpacityGroup> screenCanvasGroup, logoCanvasGroup;
    Platform::Ref<Platform::Object> backgroundAndroid, backgroundIOs;

    void OnCreated() override;
    void OnStart() override;

    COMPONENT(OrientationEndScreen, Platform::Component, screenCanvasGroup, logoCanvasGroup, backgroundAndroid, backgroundIOs)

protected:
    virtual void OnLogosShown() {}

private:
    Platform::Routine FadeLogosIn();
};

// The logos of the start, in the player's language. The game begins behind them, and takes them away when it can show itself.
class SplashScreen : public OrientationEndScreen {
public:
    Platform::Ref<GameManager> gameManager;  // its object is switched on when the logos are there
    Platform::Ref<Platform::Object> englishWelshLogos, albanianLogos, serbianLogos, brazilianPortugueseLogos;

    void Deactivate();

    void OnCreated() override;
    void OnStart() override;

    COMPONENT(SplashScreen, OrientationEndScreen, gameManager, englishWelshLogos, albanianLogos, serbianLogos, brazilianPortugueseLogos)

protected:
    void OnLogosShown() override { gameManager->Owner().SetActive(true); }

private:
    Platform::Object& LogosOfLanguage() const;
    Platform::Routine FadeAndDestroy();
};

}  // namespace Game
