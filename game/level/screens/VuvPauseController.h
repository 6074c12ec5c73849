#pragma once

#include "engine/framework/game/Screen.h"
#include "platform/screen/Button.h"

namespace Game {

class VuvPauseElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> resume, restart, checkpoint, exit;
    COMPONENT(VuvPauseElements, Platform::Component, resume, restart, checkpoint, exit)
};

// The pause menu. While it is open, the level's time stands; every way out of it lets the time run again first.
class VuvPauseController : public Engine::Screen<VuvPauseElements> {
public:
    VuvPauseController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    void Deactivate() override;

    void SetPaused(bool pause);

private:
    void ActivateUI() override;
    void Restart();
    void Checkpoint();
    void ToDistrictMap();
};

}  // namespace Game
