#pragma once

#include <memory>

#include "engine/framework/utils/TimerManager.h"
#include "platform/scene/ComponentType.h"

namespace Game {

class FirebugCollectableController;
class NarrativeManager;
class OrbPickupCanvasController;
class PlayerController;
class Tilemap;
class UserInput;
class VUVCamera;
class VUVFirebugCounter;
class VUVMainCamera;
class VUVStartupObject;

// A story level. Its objects reach the player, the input, the map and each other's services through it; it drives the services and tells
// the game when the level is there.
class VUVManager : public Platform::Component {
public:
    static constexpr const char *FIREBUG_COUNTER_PATH = "VUV/UI/BlueCurrencyBar", *FPS_COUNTER_PATH = "VUV/UI/FPS Counter",
                                *DEBUG_BUTTONS_PATH = "VUV/UI/DebugButtons";

    static VUVManager* Instance();  // none outside of a level

    bool isDebugMode = false;  // shows what helps who tries a level
    int TargetFrameRate = 60;  // a wish: the display has the last word
    Platform::Ref<VUVCamera> startCamera;
    Platform::Ref<VUVMainCamera> mainCamera;
    Platform::Ref<VUVStartupObject> startupObject;  // stages the beginning; none: the player may run at once

    std::shared_ptr<Game::UserInput> UserInput;
    Platform::Ref<PlayerController> Player;  // the object tagged "Player"
    std::shared_ptr<Game::Tilemap> Tilemap;
    Engine::TimerManager TimerManager;
    std::shared_ptr<Game::NarrativeManager> NarrativeManager;
    std::shared_ptr<OrbPickupCanvasController> OrbPickupCanvas;
    Platform::Ref<Game::FirebugCollectableController> FirebugCollectableController;  // the bridge brings it
    Platform::Ref<VUVFirebugCounter> FirebugCounterDisplay;

    bool IsDebugMode() const { return isDebugMode; }
    void SetDebugMode(bool value);
    void ShowFPS(bool value);

    void OnCreated() override;
    void OnStart() override;
    void OnFrame() override;
    void OnStep() override;
    void OnDestroyed() override;

    COMPONENT(VUVManager, Platform::Component, isDebugMode, startCamera, mainCamera, startupObject)

private:
    Platform::Ref<Platform::Object> fpsCounter, debugButtons;
};

}  // namespace Game
