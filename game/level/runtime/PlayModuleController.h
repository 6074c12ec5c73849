#pragma once

#include "engine/framework/game/AbstractController.h"
#include "game/data/profile/VUVData.h"

namespace Game {

class OlvaneVuvBridge;

struct PlayModuleControllerArgs : Engine::Args {
    PlayModuleControllerArgs(std::shared_ptr<VUVPlaythroughState> playthrough, Engine::AssetID currentMusic)
        : PlaythroughState(std::move(playthrough)), CurrentMusic(std::move(currentMusic)) {}
    std::shared_ptr<VUVPlaythroughState> PlaythroughState;
    Engine::AssetID CurrentMusic;  // that plays already; it may be empty
};

// Runs the scenes of one chapter, each with a bridge of its own, and its music. It is initialised with what shall happen when a later area
// is shown.
class PlayModuleController : public Engine::AbstractController {
public:
    static constexpr Engine::NamedEvent ON_SCENE_LOADED_EVENT{"SceneLoaded"};
    static constexpr Engine::NamedEvent EXIT_VUV_ON_CUTSCENE_END{"ExitCutscene"};  // an area is left for the next one
    static constexpr Engine::NamedEvent DEACTIVATE_LISTENERS{"DeactivateListeners"};
    static constexpr Engine::NamedEvent MISSION_COMPLETE{"MissionComplete"};

    using AbstractController::AbstractController;

    const Engine::AssetID& CurrentMusic() const { return currentMusic; }
    OlvaneVuvBridge* Bridge() const { return bridge.get(); }

    std::shared_ptr<Engine::TaskChain> GetSceneLoadTasks(const std::string& sceneName, bool displayLoadingScreen);
    void Restart(Callback onTaskCompletedAction);  // the chapter's level, behind a loading screen
    void NotifyLoadingScreenFadeStarted();
    void NotifyOnObjectivesTouchAreaClicked();
    void StopMusic(Callback onAudioStopped = {});

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void Destroy() override;

private:
    static constexpr float MUSIC_FADE_TIME = 0.5f;  // seconds

    void SetupBridge();
    void DestroyBridge();
    void PlayVUVMusic();
    void MuteAmbientSounds() const;
    void LoadScene(const std::string& sceneName, Callback onLoaded);  // behind a loading screen
    void ChangeArea(const std::string& nextScene);

    std::shared_ptr<VUVPlaythroughState> playthroughState;
    Engine::AssetID currentMusic;
    std::shared_ptr<OlvaneVuvBridge> bridge;
    Callback onAreaLoadedAction;
};

}  // namespace Game
