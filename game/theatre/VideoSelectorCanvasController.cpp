#include "game/theatre/VideoSelectorCanvasController.h"

#include "engine/services/analytics/AnalyticEvents.h"
#include "engine/services/analytics/AnalyticsClient.h"
#include "engine/services/audio/AudioManager.h"
#include "game/manager/GameManager.h"
#include "game/theatre/PlayVideoController.h"
#include "game/theatre/ProjectorController.h"
#include "game/theatre/TheaterBridge.h"
#include "platform/core/Utf8.h"

namespace Game::UICanvasNames {
const Engine::AssetID VideoSelectorCanvas = "Prefabs/UI/Canvas/VideoSelectorCanvas";
}

using namespace Engine;
using Platform::Bind;
using Self = Game::Theatre::VideoSelectorCanvasController;

namespace Game::Theatre {

VideoSelectorCanvasController::VideoSelectorCanvasController(AbstractGameManager& gameManager, AbstractController* parent)
    : Screen(gameManager, parent, UICanvasNames::VideoSelectorCanvas) {}

// --- Life ---

std::shared_ptr<TaskChain> VideoSelectorCanvasController::GetInitialisationTasks(Data initData) {
    theaterBridge = &initData.As<TheaterBridge>();
    auto chain = Screen::GetInitialisationTasks(initData);
    const auto add = [&]<class T>(Platform::Ref<T>& child) {
        child = &CreateController<T>();
        chain->Add(child->GetInitialisationTasks(initData));
    };
    add(mainMenu);
    add(filterMenu);
    add(searchMenu);
    add(projectorController);
    chain->AddFunctionCallTask([this] { PlaceMenus(); });
    return chain;
}

void VideoSelectorCanvasController::PlaceMenus() {
    const auto add = [this](auto& menu) {
        menu->SetCanvasParent(*elements->MenusContainer);
        menu->PlayVideo += Bind<&Self::HandlePlayButtonClicked>(this);
        menu->ChangeMenu += Bind<&Self::ChangeMenuState>(this);
    };
    add(mainMenu);
    add(filterMenu);
    add(searchMenu);
    filterMenu->Filter += Bind<&Self::VideosByTag>(this);
    searchMenu->SearchByString += Bind<&Self::VideosByStringSearch>(this);
    projectorController->ScrollWheelTweeningStart += Bind<&Self::DisableMenus>(this);
    projectorController->ScrollWheelTweeningComplete += Bind<&Self::EnableMenus>(this);
    elements->ScrollWheelSwipeDetector->SwipeUp += Bind<&Self::HandlePreviousVideoClicked>(this);
    elements->ScrollWheelSwipeDetector->SwipeDown += Bind<&Self::HandleNextVideoClicked>(this);
    elements->PlayLeverSwipeDetector->SwipeDown += Bind<&Self::HandlePlayButtonClicked>(this);
    theaterBridge->IntroAnimComplete += Bind<&Self::HandleIntroAnimComplete>(this);
    theaterBridge->ReturnAnimComplete += Bind(this, [this] {
        FadeTo(1);
        EnableMenus();
    });
}

std::shared_ptr<TaskChain> VideoSelectorCanvasController::GetActivationTasks(Data activationData) {
    auto chain = Screen::GetActivationTasks(std::move(activationData));
    AnalyticsHelper::AnalyticEvent(*chain, AnalyticEvents::VIDEO_SCREEN_OPENED);
    return chain;
}

void VideoSelectorCanvasController::ActivateUI() {
    gameManager.AudioManager->StopAllAudio();
    projectorController->Activate();
    AddButtonListener(elements->resfreshButton, [this] { StartPullingVideoList(); });
    AddButtonListener(elements->NextVideoButton, [this] { HandleNextVideoClicked(); });
    AddButtonListener(elements->PreviousVideoButton, [this] { HandlePreviousVideoClicked(); });
    ChangeMenuState(MenuState::Main);
    DisableMenus();  // until the camera has arrived
    StartPullingVideoList();
}

void VideoSelectorCanvasController::Deactivate() {
    Screen::Deactivate();
    coverImageDownloader.CancelDownloads();
    if (const auto task = std::exchange(pullVideosTask, {})) task->Abort();
}

// --- The list ---

void VideoSelectorCanvasController::StartPullingVideoList() {
    elements->noInternetPanel->SetActive(false);
    if (pullVideosTask) return;
    pullVideosTask = std::make_shared<PullVideoListTask>(0);
    pullVideosTask->Execute(Bind<&Self::HandleVideoList>(this), Bind<&Self::HandleNoVideoList>(this));
}

void VideoSelectorCanvasController::HandleNoVideoList() {
    pullVideosTask = nullptr;
    elements->noInternetPanel->SetActive(true);
}

void VideoSelectorCanvasController::HandleVideoList(const std::shared_ptr<VideoResponse>& response) {
    if (response->Videos.empty()) return HandleNoVideoList();
    pullVideosTask = nullptr;
    videos = response->Videos;
    std::vector<std::string> tags;
    for (const VideoPointer& video : videos)
        for (const std::string& tag : video->Tags)
            if (!tag.empty() && std::ranges::find(tags, tag) == tags.end()) tags.push_back(tag);
    filterMenu->CreateTagButtons(tags);
    searchMenu->CreateCommonSearchButtons(response->SearchTerms);
    ShowVideos(videos);
}

void VideoSelectorCanvasController::VideosByStringSearch(const std::string& searchString) {
    const std::string wanted = Platform::Utf8::ToUpper(searchString);
    Videos found;
    std::ranges::copy_if(videos, std::back_inserter(found), [&](const VideoPointer& video) {
        return Platform::Utf8::ToUpper(video->Title).find(wanted) != std::string::npos;
    });
    ShowVideos(std::move(found));
}

void VideoSelectorCanvasController::VideosByTag(const std::vector<std::string>& selectedTags) {
    category.clear();
    for (const std::string& tag : selectedTags) category += (category.empty() ? "" : ", ") + tag;
    Videos found;
    std::ranges::copy_if(videos, std::back_inserter(found), [&](const VideoPointer& video) {
        return std::ranges::find_first_of(video->Tags, selectedTags) != video->Tags.end();
    });
    ShowVideos(std::move(found));
}

void VideoSelectorCanvasController::ShowVideos(Videos list) {
    currentVideosToDisplay = std::move(list);
    currentVideoIndex = 0;
    UpdateSelectedVideo();
    // Before, the camera has yet to arrive at the wheel.
    if (introComplete) projectorController->PopulateVideoScrollWheel(static_cast<int>(currentVideosToDisplay.size()));
}

// --- The chosen one ---

void VideoSelectorCanvasController::HandleNextVideoClicked() {
    const int last = static_cast<int>(currentVideosToDisplay.size()) - 1;
    if (last < 1) return;
    const bool goesOn = currentVideoIndex < last;
    currentVideoIndex = goesOn ? currentVideoIndex + 1 : 0;
    UpdateSelectedVideo();
    goesOn ? projectorController->UpdateSelection(1, 1) : projectorController->UpdateSelection(-1, last);
}

void VideoSelectorCanvasController::HandlePreviousVideoClicked() {
    const int last = static_cast<int>(currentVideosToDisplay.size()) - 1;
    if (last < 1) return;
    const bool goesBack = currentVideoIndex > 0;
    currentVideoIndex = goesBack ? currentVideoIndex - 1 : last;
    UpdateSelectedVideo();
    goesBack ? projectorController->UpdateSelection(-1, 1) : projectorController->UpdateSelection(1, last);
}

void VideoSelectorCanvasController::UpdateSelectedVideo() {
    const std::size_t count = currentVideosToDisplay.size();
    SelectVideo(count == 0 ? nullptr : currentVideosToDisplay[currentVideoIndex]);
    elements->VideoIndexText->text = std::to_string(count == 0 ? 0 : currentVideoIndex + 1) + "/" + std::to_string(count);
}

// Each film gets a panel of its own, which begins with the cover of the last one: nothing blinks while the next cover is on its way.
void VideoSelectorCanvasController::SelectVideo(const VideoPointer& video) {
    const Platform::Ref<VideoDetailsController> previous = selectedVideoDetailsController;
    if (previous) previous->AbortDownload();
    Platform::Object& templatePanel = elements->detailsPanel->Owner();
    Platform::Object& panel = InstantiateObject(templatePanel, templatePanel.Parent());
    panel.SetSiblingIndex(templatePanel.SiblingIndex() + 1);

    const auto args = std::make_shared<VideoDetailsInitArgs>();
    args->Panel = panel.Get<VideoDetailsElements>();
    args->Video = video;
    args->Downloader = &coverImageDownloader;
    args->VideoCategory = category;
    if (previous) args->Panel->coverImage->Texture = previous->Elements().coverImage->Texture;
    selectedVideoDetailsController = &CreateController<VideoDetailsController>();
    selectedVideoDetailsController->GetInitialiseAndActivateTasks(args)->Execute();
    if (previous) previous->Destroy();
}

void VideoSelectorCanvasController::HandlePlayButtonClicked() {
    if (currentVideosToDisplay.empty()) return;
    DisableMenus();
    FadeTo(0);
    PlayVideo();
    theaterBridge->OnMoveCameraToPlayPos();
}

void VideoSelectorCanvasController::PlayVideo() {
    const auto args = selectedVideoDetailsController->GetPlayVideoArgs(Bind<&Self::HandleVideoOver>(this));
    args->OnVideoFailed = Bind(this, [this] {
        HandleVideoOver();
        AsGameManager(gameManager).ShowMessage("interface.THEATRE.NO_INTERNET");
    });
    playVideoController = &CreateController<PlayVideoController>();
    theaterBridge->PlayVideo += Bind(playVideoController.Get(), [this] {
        if (!gameManager.IsLoading()) playVideoController->PlayVideo();  // whoever leaves at the last moment has left
    });
    playVideoController->GetInitialiseAndActivateTasks(args)->Execute();
}

void VideoSelectorCanvasController::HandleVideoOver() {
    playVideoController->Destroy();
    theaterBridge->OnVideoEnd();
}

// --- What can be used ---

void VideoSelectorCanvasController::ChangeMenuState(MenuState newMenuState) {
    if (std::exchange(currentMenuState, newMenuState) == newMenuState) return;
    const auto show = [](AbstractController& menu, bool shown) {
        if (!shown) return menu.Deactivate();
        menu.Activate();
    };
    show(*mainMenu, newMenuState == MenuState::Main);
    show(*filterMenu, newMenuState == MenuState::Filter);
    show(*searchMenu, newMenuState == MenuState::Search);
    if (newMenuState != MenuState::Main) return;
    category.clear();
    ShowVideos(videos);
}

void VideoSelectorCanvasController::HandleIntroAnimComplete() {
    introComplete = true;
    FadeTo(1);
    EnableMenus();
    projectorController->PopulateVideoScrollWheel(static_cast<int>(currentVideosToDisplay.size()));
}

// While the camera flies there is only the hall to see.
void VideoSelectorCanvasController::FadeTo(float alpha) {
    RootTransform->Owner().Get<Platform::OpacityGroup>()->blocksPointer = alpha > 0;
    CreateAndRegisterAnimationSequence().FadeTo(&RootTransform->Owner(), FADE_TIME, alpha).Play();
}

void VideoSelectorCanvasController::EnableMenus() {
    SetMenusEnabled(true);
}
void VideoSelectorCanvasController::DisableMenus() {
    SetMenusEnabled(false);
}

void VideoSelectorCanvasController::SetMenusEnabled(bool isEnabled) {
    const bool canPlay = isEnabled && !currentVideosToDisplay.empty();
    const auto set = [&](const auto& menu) {
        menu->SetButtonsEnabled(isEnabled);
        menu->SetPlayButtonEnabled(canPlay);
    };
    set(mainMenu);
    set(filterMenu);
    set(searchMenu);
    elements->ScrollWheelSwipeDetector->isEnabled = isEnabled;
    elements->PlayLeverSwipeDetector->isEnabled = canPlay;
    elements->NextVideoButton->interactable = elements->PreviousVideoButton->interactable = isEnabled;
}

}  // namespace Game::Theatre
