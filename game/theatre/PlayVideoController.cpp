/*
 * Plays a film over the whole screen and reports how it ended. PlayVideoController creates the
 * handheld controller and adds that one's tasks to its own chains, so both chains must have run
 * before PlayVideo. Play counts the film as watched and starts the platform's player; when the
 * application resumes, the film is taken as finished. The film's own callback then runs first, and
 * the host's after it.
 */
#include "game/theatre/PlayVideoController.h"

#include "engine/services/analytics/AnalyticsClient.h"
#include "engine/services/config/Properties.h"
#include "engine/services/localisation/LocalisationHelpers.h"
#include "engine/services/localisation/LocalisationUtils.h"
#include "engine/services/web/WebServiceTask.h"
#include "game/manager/GameManager.h"
#include "game/manager/VornAppSettings.h"

using namespace Engine;

namespace Game::Theatre {

// --- The film ---

std::shared_ptr<TaskChain> AbstractVideoController::GetInitialisationTasks(Data initData) {
    PlayerArgs = initData.Shared<VideoPlayerArgs>();
    return AbstractController::GetInitialisationTasks(std::move(initData));
}

std::shared_ptr<TaskChain> AbstractVideoController::GetActivationTasks(Data activationData) {
    // Without arguments, the callback of an earlier activation stays in place.
    if (const auto args = activationData.Shared<VideoControllerArgs>()) afterwards = args->OnComplete;
    return AbstractController::GetActivationTasks(std::move(activationData));
}

void AbstractVideoController::Play() {
    AsGameManager(gameManager).VideoWatched();
}

// Whoever hears of it may end this.
void AbstractVideoController::End(Platform::Callback<void()> tell) {
    // Copied first, because tell may destroy this controller. After that call no member may be
    // touched; tell itself is taken by value for the same reason.
    const auto after = afterwards;
    tell();
    after();
}

std::shared_ptr<TaskChain> HandheldVideoController::GetActivationTasks(Data activationData) {
    auto chain = AbstractVideoController::GetActivationTasks(std::move(activationData));
    // Put together when the chain runs, not when it is built. Until then the path is empty, which
    // Play treats as a failure.
    chain->AddFunctionCallTask([this] { videoPath = Properties::Get().WebServiceUrl + PlayerArgs->VideoFilename; });
    return chain;
}

void HandheldVideoController::Play() {
    AbstractVideoController::Play();
    if (videoPath.empty()) return OnVideoFailed();
    // Listens before the player starts, so that the resume at the film's end cannot be missed.
    gameManager.AddApplicationPauseListener(this, Platform::Bind<&HandheldVideoController::ApplicationPauseListener>(this));
    const auto& sounds = dynamic_cast<const VornAppSettings&>(*gameManager.AppSettings);
    // The last value is true only if music and effects are both switched off; one of them is
    // enough for a film with sound.
    Platform::VideoPlayer::Get().Play({videoPath,
                                       {0, 0, 0},
                                       PlayerArgs->ControlMode,
                                       PlayerArgs->ScaleMode,
                                       LocalisationHelpers::GetServerLanguageCode(),
                                       !sounds.MusicEnabled && !sounds.SFXEnabled});
}

// The game stands while a film runs, and comes back with its end, whatever ended it.
void HandheldVideoController::ApplicationPauseListener(bool paused) {
    if (!paused) OnVideoCompleted();
}

// --- And what comes before it ---

std::shared_ptr<TaskChain> PlayVideoController::GetInitialisationTasks(Data initData) {
    // This reference is still used after initData has been moved away below. It stays valid
    // because the video controller keeps a shared hold on the same arguments in PlayerArgs.
    const auto& args = initData.As<VideoPlayerArgs>();
    auto chain = AbstractController::GetInitialisationTasks(initData);
    videoController = &CreateController<HandheldVideoController>();
    chain->Add(videoController->GetInitialisationTasks(std::move(initData)));
    AnalyticsHelper::AnalyticEvent(*chain, "Video", {{"VideoID", args.VideoFilename}});
    const std::string address = LocalisationUtils::FormatVideoURL(Properties::Get().Endpoints.Videos + "/" + args.VideoId);
    chain->Add(std::make_shared<WebServiceTask<HttpAnswer>>(address));
    return chain;
}

std::shared_ptr<TaskChain> PlayVideoController::GetActivationTasks(Data activationData) {
    auto chain = AbstractController::GetActivationTasks(activationData);
    chain->Add(videoController->GetActivationTasks(std::move(activationData)));
    return chain;
}

}  // namespace Game::Theatre
