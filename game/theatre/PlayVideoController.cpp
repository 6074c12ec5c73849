#include "game/theatre/PlayVideoController.h"

#include "engine/services/analytics/AnalyticsClient.h"
#include "engine/services/config/Properties.h"
#include "engine/services/localisation/LocalisationHelpers.h"
#include "engine/services/web/WebServiceTask.h"
#include "game/manager/GameManager.h"

using namespace Engine;

namespace Game::Theatre {

// --- The film ---

std::shared_ptr<TaskChain> HandheldVideoController::GetInitialisationTasks(Data initData) {
    args = initData.Shared<VideoPlayerArgs>();
    return AbstractController::GetInitialisationTasks(std::move(initData));
}

std::shared_ptr<TaskChain> HandheldVideoController::GetActivationTasks(Data activationData) {
    auto chain = AbstractController::GetActivationTasks(std::move(activationData));
    chain->AddFunctionCallTask([this] { videoPath = Properties::Get().WebServiceUrl + args->VideoFilename; });
    return chain;
}

void HandheldVideoController::Play() {
    AsGameManager(gameManager).VideoWatched();
    if (videoPath.empty()) return args->OnVideoFailed();
    gameManager.AddApplicationPauseListener(this, Platform::Bind<&HandheldVideoController::ApplicationPauseListener>(this));
    Platform::VideoPlayer::Get().Play({videoPath, {0, 0, 0}, args->ControlMode, args->ScaleMode});
}

// The game stands while a film runs, and comes back with its end, whatever ended it.
void HandheldVideoController::ApplicationPauseListener(bool paused) {
    if (!paused) args->OnVideoComplete();
}

// --- And what comes before it ---

std::shared_ptr<TaskChain> PlayVideoController::GetInitialisationTasks(Data initData) {
    const auto& args = initData.As<VideoPlayerArgs>();
    auto chain = AbstractController::GetInitialisationTasks(initData);
    videoController = &CreateController<HandheldVideoController>();
    chain->Add(videoController->GetInitialisationTasks(std::move(initData)));
    AnalyticsHelper::AnalyticEvent(*chain, "Video", {{"VideoID", args.VideoFilename}});
    const std::string address = LocalisationHelpers::FormatVideoURL(Properties::Get().Endpoints.Videos + "/" + args.VideoId);
    chain->Add(std::make_shared<WebServiceTask<HttpAnswer>>(address));
    return chain;
}

std::shared_ptr<TaskChain> PlayVideoController::GetActivationTasks(Data activationData) {
    auto chain = AbstractController::GetActivationTasks(activationData);
    chain->Add(videoController->GetActivationTasks(std::move(activationData)));
    return chain;
}

}  // namespace Game::Theatre
