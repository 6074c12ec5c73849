#pragma once

#include "engine/framework/game/Screen.h"
#include "game/data/profile/TrophyData.h"
#include "platform/screen/Button.h"
#include "platform/screen/Text.h"

namespace Game {

class TrophyUnlockedCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Text> TrophyDescriptionText;
    std::vector<Platform::Ref<Platform::Button>> closeButtons;  // each goes on to the next trophy
    Platform::Ref<Platform::Object> crystalObject;
    COMPONENT(TrophyUnlockedCanvasElements, Platform::Component, TrophyDescriptionText, closeButtons, crystalObject)
};

// New trophies, one after another: activated with them. It closes after the last.
class TrophyUnlockedCanvasController : public Engine::Screen<TrophyUnlockedCanvasElements, std::vector<std::shared_ptr<TrophyInfo>>> {
public:
    static constexpr float PULSE_SPEED = 3;             // seconds a pulse
    static constexpr float CRYSTAL_ANIMATION_TIME = 3;  // seconds in which it appears
    static constexpr float PULSE_EXTRA_SCALE = 0.1f;

    TrophyUnlockedCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    Platform::Event<> OnAnimatingCrystalStarted, OnAnimatingCrystalFinished;

    void GameUpdate(float dt) override;

private:
    void SetupUI() override;
    void ActivateUI() override;
    void ShowTrophyInfo();
    void ShowNext();

    std::size_t unlockedIndex = 0;
    bool pulseCrystal = false;
    float pulseTimer = 0;  // radians
};

}  // namespace Game
