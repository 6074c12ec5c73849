#pragma once

#include "engine/framework/game/AbstractCanvasController.h"
#include "game/theatre/PlayVideoController.h"
#include "game/theatre/PullVideoListTask.h"
#include "game/theatre/VideoElements.h"

namespace Engine {
class DownloadTexture2DTask;
}

namespace Game::Theatre {

// Fetches one cover at a time: a new wish takes the place of the last.
class CoverImageDownloader {
public:
    using Done = Platform::Callback<void(std::shared_ptr<Platform::Texture>)>;

    bool Complete = false;  // the last cover is there

    // Silent when the cover can't be had.
    void DownloadCoverImage(const std::string& url, Done onComplete);
    void CancelDownloads();

private:
    std::shared_ptr<Engine::DownloadTexture2DTask> downloadTask;
};

struct VideoDetailsInitArgs : Engine::Args {
    Platform::Ref<VideoDetailsElements> Panel;
    VideoPointer Video;  // none: the panel says how to choose one
    CoverImageDownloader* Downloader = nullptr;
    std::string VideoCategory;  // the tags by which it was found
};

// Cover, title and description of the chosen film, on a panel of its own.
class VideoDetailsController : public Engine::AbstractCanvasController {
public:
    static constexpr float COVER_IMAGE_FADE_DURATION = 0.8f, MAIN_ANIMATION_FADE_DURATION = 0.4f, FADE_OUT_DESTROY_DELAY = 0.1f;  // seconds

    using AbstractCanvasController::AbstractCanvasController;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

    const VideoDetailsElements& Elements() const { return *args->Panel; }

    // Who asks for them plays the film: that is reported.
    std::shared_ptr<VideoPlayerArgs> GetPlayVideoArgs(const Platform::Callback<void()>& onVideoComplete) const;
    void AbortDownload() { args->Downloader->CancelDownloads(); }
    bool ImageDownloaded() const { return args->Downloader->Complete; }

    void FadeInDetails();
    void FadeInCoverImage();
    void FadeOutAll(Platform::Callback<void()> onComplete = {});
    void FadeOutAndDestroy();
    // Runs once, when the cover has faded in.
    void AddCoverImageFadeCompleteHandler(Platform::Callback<void()> action) {
        coverImageFadeCompleteHandlers.push_back(std::move(action));
    }
    void RemoveFadeHandlers() { coverImageFadeCompleteHandlers.clear(); }

private:
    void SetupUI();
    void ShowCover(const std::shared_ptr<Platform::Texture>& picture);

    std::shared_ptr<VideoDetailsInitArgs> args;
    std::vector<Platform::Callback<void()>> coverImageFadeCompleteHandlers;
};

}  // namespace Game::Theatre
