#pragma once

#include "engine/framework/game/AbstractGameState.h"
#include "game/data/EntryArgs.h"
#include "game/data/profile/VUVData.h"

namespace Game {

class ChapterCompleteCanvasController;
class GameManager;
class PlayModuleController;
class Selfie;
class VUVObjectiveCanvasController;
class VuvHudController;

// One chapter of a playable story: its level, the card before it, what lies over it, and the celebration at its end. Every way out of a
// level ends here.
class PlayModuleState : public Engine::AbstractGameState {
public:
    // Raised by the screens below; see PlayModuleController for those of the level.
    static constexpr Engine::NamedEvent EXIT_VUV{"ExitVUV"};  // the story may be finished
    static constexpr Engine::NamedEvent QUIT_VUV{"Exit"};
    static constexpr Engine::NamedEvent RESTART_REQUESTED{"RestartRequested"};
    static constexpr Engine::NamedEvent NEXT_CHAPTER{"NextChapter"};
    static constexpr Engine::NamedEvent AREA_COMPLETE{"AreaComplete"};

    PlayModuleState(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    VuvHudController* PlayHudController() const { return playHUDController.Get(); }

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void OnLoadingScreenFadeStarted() override;
    void OnLoadingScreenFadeComplete() override;

private:
    GameManager& Game() const;
    void AddBubbleEventListeners();
    void EquipPlayer();

    void OnObjectivesTouchAreaClicked();  // play begins
    void HandleTakeSelfie();
    void HandleMissionComplete();
    void CelebrateBehindFade();
    void OpenChapterCompleteController();

    // --- Ways on ---
    void RestartCurrentModule();
    void RestartTutorialLevel();
    void RestartReloadScene();
    void HandleMoveToNextChapter();
    void CutSceneTriggeredVUVEndingCleanup();
    void HandleDeactivateListeners();
    void FinishPlaythrough();
    void ToOlvane();
    void HandleSpireDistrict();
    void EndingCleanup();
    void CleanupAudio();

    std::shared_ptr<PlayModuleStateArgs> args;
    std::shared_ptr<VUVPlaythroughState> vuvPlaythroughState;
    std::shared_ptr<Selfie> selfie;
    Platform::Ref<PlayModuleController> playModuleController;
    Platform::Ref<VuvHudController> playHUDController;
    Platform::Ref<ChapterCompleteCanvasController> chapterCompleteCanvasController;
    Platform::Ref<VUVObjectiveCanvasController> vuvObjectiveCanvasController;
};

}  // namespace Game
