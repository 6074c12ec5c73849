#include "game/theatre/VideoDetailsController.h"

#include "engine/services/web/DownloadTexture2DTask.h"

using Platform::Bind;

namespace Game::Theatre {

// --- Covers ---

void CoverImageDownloader::DownloadCoverImage(const std::string& url, Done onComplete) {
    CancelDownloads();
    downloadTask = std::make_shared<Engine::DownloadTexture2DTask>(url);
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
    constexpr float FADE_DURATION = 0.4f;  // seconds
    auto chain = AbstractCanvasController::GetActivationTasks(std::move(activationData));
    chain->AddFunctionCallTask([this] {
        CreateAndRegisterAnimationSequence().Fade(args->Panel->details.Get(), FADE_DURATION, 0, 1).Play();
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

}  // namespace Game::Theatre
