#pragma once

#include <memory>
#include <string>

#include "engine/framework/tasks/AbstractTask.h"
#include "platform/net/UrlLoader.h"
#include "platform/scene/Routine.h"

namespace Engine {

// Fetches something to hear or see from an address, over several frames.
class MediaStreamer : public Platform::Component {
public:
    using Request = std::shared_ptr<Platform::UrlLoader>;

    Platform::Event<Request> Ready;
    Platform::Event<std::string> Error;

    void Load(const std::string& url);
    void Cancel() { request = nullptr; }  // Error follows

    virtual bool IsReady() const = 0;
    virtual float GetDuration() const = 0;  // seconds; -1 when nothing is there

    COMPONENT(MediaStreamer, Platform::Component)

protected:
    virtual bool IsUnusable() const = 0;  // all has come, and it is nothing that can be played
    Request request;

private:
    Platform::Routine Stream(Request loading);
};

class AudioStreamer : public MediaStreamer {
public:
    bool IsReady() const override;
    float GetDuration() const override;
    COMPONENT(AudioStreamer, MediaStreamer)

protected:
    bool IsUnusable() const override;
};

class StreamMediaTask : public AbstractTask<MediaStreamer::Request> {
public:
    explicit StreamMediaTask(std::string url = {}) : url(std::move(url)) {}
    Platform::Ref<MediaStreamer> Streamer;  // set before the task runs
    void Cancel();                          // a fault follows

protected:
    void RunTask() override;
    virtual void HandleStreamReady(MediaStreamer::Request request);
    virtual void HandleStreamError(std::string error);

    std::string url;
};

// A narration that the web service keeps; any ending of the name is replaced.
class StreamAudioTask : public StreamMediaTask {
public:
    explicit StreamAudioTask(const std::string& filename);
    static std::string GetStreamedAudioFileExtension() { return ".mp3"; }

protected:
    void RunTask() override;
};

}  // namespace Engine
