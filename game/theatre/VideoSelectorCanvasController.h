#pragma once

#include "game/theatre/VideoDetailsController.h"
#include "game/theatre/VideoMenus.h"

namespace Game::Theatre {

class PlayVideoController;
class ProjectorController;
class TheaterBridge;

// The theatre's screen: the list of films, the chosen one, and the menus. What it offers can be used only while nothing moves.
class VideoSelectorCanvasController : public Engine::Screen<VideoSelectorCanvasElements> {
public:
    VideoSelectorCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData) override;  // the TheaterBridge
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void Deactivate() override;

protected:
    void ActivateUI() override;

private:
    using Videos = std::vector<VideoPointer>;

    void PlaceMenus();

    // --- The list ---
    void StartPullingVideoList();
    void HandleVideoList(const std::shared_ptr<VideoResponse>& response);
    void HandleNoVideoList();
    void VideosByStringSearch(const std::string& searchString);
    void VideosByTag(const std::vector<std::string>& selectedTags);
    void ShowVideos(Videos list);

    // --- The chosen one ---
    void HandleNextVideoClicked();
    void HandlePreviousVideoClicked();
    void UpdateSelectedVideo();
    void SelectVideo(const VideoPointer& video);
    void HandlePlayButtonClicked();
    void PlayVideo();
    void HandleVideoOver();

    // --- What can be used ---
    void ChangeMenuState(MenuState newMenuState);
    void HandleIntroAnimComplete();
    void FadeTo(float alpha);
    void EnableMenus();
    void DisableMenus();
    void SetMenusEnabled(bool isEnabled);

    Platform::Ref<TheaterBridge> theaterBridge;
    Platform::Ref<MainMenuVideoSelectionCanvasController> mainMenu;
    Platform::Ref<FilterVideoSelectionCanvasController> filterMenu;
    Platform::Ref<SearchVideoSelectionCanvasController> searchMenu;
    Platform::Ref<ProjectorController> projectorController;
    Platform::Ref<VideoDetailsController> selectedVideoDetailsController;
    Platform::Ref<PlayVideoController> playVideoController;
    std::shared_ptr<PullVideoListTask> pullVideosTask;  // while it runs
    CoverImageDownloader coverImageDownloader;

    Videos videos, currentVideosToDisplay;  // all of them; those on the wheel
    int currentVideoIndex = 0;
    std::string category;  // the tags that were chosen
    MenuState currentMenuState = MenuState::None;
    bool introComplete = false;
};

}  // namespace Game::Theatre
