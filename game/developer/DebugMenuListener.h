#pragma once

#include "engine/framework/game/AbstractGameComponent.h"

namespace Game {

class DebugMenuController;

// Opens the developers' menu: by two fingers that rest on the screen, or by F1. Only there with GameManager::ForDevelopers.
class DebugMenuListener : public Engine::AbstractGameComponent {
public:
    static constexpr int TOUCH_COUNT_TO_ACTIVATE = 2;
    static constexpr float SECONDS_TO_ACTIVATE_DEBUG_MENU = 2;

    void ToggleDebugMenu();
    void OpenDebugMenu();  // for a player, not in a story or in the community
    void CloseDebugMenu();

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks() override;
    void ProcessInput(Engine::InputState& input) override;
    void GameUpdate(float dt) override;
    void GameFixedUpdate(float dt) override;

    COMPONENT(DebugMenuListener, AbstractGameComponent)

private:
    Platform::Ref<DebugMenuController> debugMenuController;
    int fingers = 0;
    float held = 0;  // seconds
};

}  // namespace Game
