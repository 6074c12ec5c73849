/*
 * Loads a sound from a URL and turns the outcome into a task result. The task subscribes to its
 * streamer and calls Load; a routine then waits until the clip is playable, unusable, failed or
 * replaced, and raises either Ready or Error, which the task's handlers pass on as a result or a
 * fault.
 */
#include "engine/services/audio/StreamAudioTask.h"

#include "engine/services/config/Properties.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/sound/SoundClip.h"

namespace Engine {

REGISTER_COMPONENT(MediaStreamer)
REGISTER_COMPONENT(AudioStreamer)

void MediaStreamer::Load(const std::string& url) {
    request = std::make_shared<Platform::UrlLoader>(url);
    // The routine keeps its own copy of the request; once the member differs, through Cancel or a
    // second Load, that copy counts as cancelled.
    StartRoutine([this, loading = request] { return Stream(loading); });
}

Platform::Routine MediaStreamer::Stream(Request loading) {
    // The comparison comes first because IsReady and IsUnusable look at the member, not at the
    // copy.
    const auto over = [this, loading] { return request != loading || IsReady() || IsUnusable() || !loading->Error().empty(); };
    co_await Platform::Until(over);
    if (request != loading)
        Error.Raise("Stream cancelled");
    else if (IsReady())
        Ready.Raise(loading);
    else
        Error.Raise(loading->Error().empty() ? "What came can't be played" : loading->Error());
}

bool AudioStreamer::IsReady() const {
    const auto clip = request ? request->As<Platform::SoundClip>() : nullptr;
    return clip && clip->Loaded();
}

bool AudioStreamer::IsUnusable() const {
    // Before the request is done, a missing clip only means that it has yet to come.
    if (!request || !request->Done()) return false;
    const auto clip = request->As<Platform::SoundClip>();
    return !clip || clip->Failed();
}

float AudioStreamer::GetDuration() const {
    const auto clip = request ? request->As<Platform::SoundClip>() : nullptr;
    return clip ? clip->Length() : -1;
}

void StreamMediaTask::RunTask() {
    Streamer->Ready += Platform::Bind<&StreamMediaTask::HandleStreamReady>(this);
    Streamer->Error += Platform::Bind<&StreamMediaTask::HandleStreamError>(this);
    Streamer->Load(url);
}

void StreamMediaTask::HandleStreamReady(MediaStreamer::Request request) {
    NotifyResult(url, std::move(request));
}
void StreamMediaTask::HandleStreamError(std::string error) {
    NotifyFault(error + " - " + url, error);
}

void StreamMediaTask::Cancel() {
    if (Streamer) Streamer->Cancel();
    Streamer = nullptr;
}

// "intro.wav" becomes "intro.mp3" after the service's location; without a dot the whole name is
// kept.
StreamAudioTask::StreamAudioTask(const std::string& filename)
    : StreamMediaTask(Properties::Get().WebServiceAudioLocation() + filename.substr(0, filename.find('.')) +
                      GetStreamedAudioFileExtension()) {}

void StreamAudioTask::RunTask() {
    Streamer = &AddUtilityComponent<AudioStreamer>();
    StreamMediaTask::RunTask();
}

}  // namespace Engine
