#include "game/theatre/VideoDetailsController.h"

#include "engine/services/analytics/AnalyticEvents.h"
#include "engine/services/analytics/AnalyticsClient.h"
#include "engine/services/analytics/FaithMetrics.h"
#include "engine/services/web/DownloadTexture2DTask.h"

using Platform::Bind;

namespace Game::Theatre {

// --- Covers ---

void CoverImageDownloader::DownloadCoverImage(const std::string& url, Done onComplete) {
    CancelDownloads();
    Complete = false;
    downloadTask = std::make_shared<Engine::DownloadTexture2DTask>(url);
    downloadTask->OnResult += [this] { Complete = true; };
    downloadTask->Execute(std::move(onComplete));
}

void CoverImageDownloader::CancelDownloads() {
    if (const auto task = std::exchange(downloadTask, {}); task && task->IsRunning) task->Abort();
}

// --- The panel ---

std::shared_ptr<Engine::TaskChain> VideoDetailsController::GetInitialisationTasks(Engine::Data initData) {
    args = initData.Shared<VideoDetailsInitArgs>();
    auto chain = AbstractCanvasController::GetInitialisationTasks(std::move(initData));
    chain->AddFunctionCallTask([this] {
        SetRootElement(args->Panel->Owner().Rect());
        SetupUI();
    });
    return chain;
}

void VideoDetailsController::SetupUI() {
    constexpr Platform::Color LOADING = {0.3f, 0.3f, 0.3f, 0.7f};
    const VideoDetailsElements& panel = *args->Panel;
    panel.coverImage->color = LOADING;
    panel.coverImage->Owner().SetActive(args->Video != nullptr);
    panel.coverImageLoadingSpinner->SetActive(args->Video != nullptr);
    panel.curtain->SetActive(!args->Video);
    if (args->Video) {
        panel.detailsText->localisedTextID.clear();
        panel.detailsText->text = "<b>" + args->Video->Title + "</b>\n\n" + args->Video->Description;
    } else {
        panel.detailsText->RefreshText();
    }
    Platform::RectTransform& place = *panel.detailsText->Owner().Rect();
    place.SetSize({place.Size().x, panel.detailsText->PreferredHeight()});
}

std::shared_ptr<Engine::TaskChain> VideoDetailsController::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractCanvasController::GetActivationTasks(std::move(activationData));
    chain->AddFunctionCallTask([this] {
        FadeInDetails();
        if (args->Video) args->Downloader->DownloadCoverImage(args->Video->CoverImageUrl, Bind<&VideoDetailsController::ShowCover>(this));
    });
    return chain;
}

void VideoDetailsController::ShowCover(const std::shared_ptr<Platform::Texture>& picture) {
    const VideoDetailsElements& panel = *args->Panel;
    panel.coverImage->Texture = picture;
    panel.coverImage->color = {1, 1, 1, 1};
    panel.coverImageLoadingSpinner->SetActive(false);
}

std::shared_ptr<VideoPlayerArgs> VideoDetailsController::GetPlayVideoArgs(const Platform::Callback<void()>& onVideoComplete) const {
    using namespace Engine;
    const VideoDescriptor& video = *args->Video;
    AnalyticsHelper::AnalyticEvent(AnalyticEvents::VIDEO_OPENED,
                                   {{AnalyticEvents::VIDEO_NAME, video.Title}, {AnalyticEvents::VIDEO_FILTER, args->VideoCategory}});
    std::make_shared<LogFaithMetricEventTask>(FaithMetricDefines::VIDEO_PLAYBACK_STARTED, video.Title)->Execute();
    const auto film = std::make_shared<VideoPlayerArgs>();
    film->VideoId = video.Id;
    film->VideoFilename = video.VideoUrl;
    film->AssetName = video.Title;
    film->OnVideoComplete = film->OnVideoFailed = onVideoComplete;
    return film;
}

// --- Fades ---

void VideoDetailsController::FadeInDetails() {
    CreateAndRegisterAnimationSequence().Fade(args->Panel->details.Get(), MAIN_ANIMATION_FADE_DURATION, 0, 1).Play();
}

void VideoDetailsController::FadeInCoverImage() {
    Platform::Object* cover = &args->Panel->coverImage->Owner();
    const auto tell = Bind(this, [this] {
        for (const auto& handler : std::exchange(coverImageFadeCompleteHandlers, {})) handler();
    });
    CreateAndRegisterAnimationSequence().Activate(cover, true).Fade(cover, COVER_IMAGE_FADE_DURATION, 0, 1).Play(tell);
}

void VideoDetailsController::FadeOutAll(Platform::Callback<void()> onComplete) {
    CreateAndRegisterAnimationSequence()
        .Activate(&args->Panel->coverImage->Owner(), true)
        .Fade(&RootTransform->Owner(), COVER_IMAGE_FADE_DURATION, 1, 0)
        .Play(std::move(onComplete));
}

void VideoDetailsController::FadeOutAndDestroy() {
    CreateAndRegisterAnimationSequence()
        .Fade(&args->Panel->detailsText->Owner(), MAIN_ANIMATION_FADE_DURATION, 1, 0)
        .Fade(args->Panel->details.Get(), MAIN_ANIMATION_FADE_DURATION, 1, 0)
        .Wait(FADE_OUT_DESTROY_DELAY)
        .Play(Bind<&VideoDetailsController::Destroy>(this));
}

}  // namespace Game::Theatre
