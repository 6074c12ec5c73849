#pragma once

#include "engine/framework/game/AbstractCanvasController.h"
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
};

// Cover, title and description of the chosen film, on a panel of its own.
class VideoDetailsController : public Engine::AbstractCanvasController {
public:
    using AbstractCanvasController::AbstractCanvasController;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

    const VideoDetailsElements& Elements() const { return *args->Panel; }

private:
    void SetupUI();
    void ShowCover(const std::shared_ptr<Platform::Texture>& picture);

    std::shared_ptr<VideoDetailsInitArgs> args;
};

}  // namespace Game::Theatre
