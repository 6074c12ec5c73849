#pragma once

#include <memory>

#include "platform/core/Event.h"
#include "platform/core/Maths.h"

namespace Platform {

class SoundBuffer;
class SoundClip;
class SoundStream;

// One clip on its way to the ear: what a source plays, or a one-shot. Sound makes and keeps it; it falls silent when its owner is gone.
class Voice {
public:
    static constexpr double NEVER = -1;
    static constexpr float NEAR = 8, FAR = 40;  // units, unless a source says otherwise

    // How it shall sound right now; asked for in every frame.
    struct Manner {
        float Volume = 1;
        bool Loop = false;
        float SpatialBlend = 0;  // 0 plain, 1 fully at its place
        Vector3 Point = {0, 0, 0};
        float Near = NEAR, Far = FAR;  // full volume up to here, silence from there on
    };
    // Where the listener is.
    struct Ear {
        Vector3 Point = {0, 0, 0};
        Quaternion Rotation = {1, 0, 0, 0};
    };

    Voice(std::shared_ptr<SoundClip> clip, float from, Callback<Manner()> manner);
    ~Voice();
    Voice(const Voice&) = delete;
    Voice& operator=(const Voice&) = delete;

    bool Playing() const;  // from the start on, also while it waits for its clip
    bool Paused() const { return state == State::Paused || held; }
    bool Over() const;
    void Pause();
    void Continue();
    void End();
    // Gives back what it has of the mixer. It goes on from the same moment when it is followed again.
    void Leave();

    float Position() const;  // seconds
    void SetPosition(float seconds);
    double StopTime() const { return stopTime; }
    void SetStopTime(double audioTime);

    // While the application is paused, all that plays counts as paused.
    void Hold(bool hold) { held = hold && Playing(); }
    // Brings it up to date: begins it when its clip has come, ends it with its sound or its owner.
    void Follow(const Ear& ear);

private:
    enum class State { Waiting, Sounding, Paused, Over };

    void Begin(const Ear& ear);
    void Apply(const Ear& ear);
    void Release();
    int SourceState() const;

    std::shared_ptr<SoundClip> clip;
    std::shared_ptr<SoundBuffer> buffer;  // either this
    std::unique_ptr<SoundStream> stream;  // or that
    Callback<Manner()> manner;
    unsigned source = 0;
    float from;
    double stopTime = NEVER;
    State state = State::Waiting;
    bool held = false;
};

}  // namespace Platform
