/*
 * Steers one main voice and starts one-shots beside it, which it doesn't keep. Each voice gets a
 * bound function that asks Manner for volume, loop and place, so changes to the source reach
 * sounds that already play. The position for the next start is kept apart from that of the voice.
 */
#include "platform/sound/SoundSource.h"

#include <algorithm>

#include "platform/scene/RegisterComponent.h"
#include "platform/sound/Sound.h"

namespace Platform {

REGISTER_COMPONENT(SoundSource)

void SoundSource::SetClip(std::shared_ptr<SoundClip> value) {
    if (clip == value) return;
    Stop();
    clip = std::move(value);
}

void SoundSource::SetVolume(float value) {
    volume = std::clamp(value, 0.0f, 1.0f);
}

void SoundSource::Start() {
    if (!clip || !(Running() || ofChannel)) return;
    if (voice && voice->Paused()) {
        // A stop time that passed during the pause is taken back, or the voice would end as soon
        // as it continued.
        if (voice->StopTime() <= Sound::Get().Clock()) voice->SetStopTime(Voice::NEVER);
        return voice->Continue();
    }
    // Read before Stop, which sets it to 0: after SetPosition(3) the first start begins at 3
    // seconds, the next one at 0.
    const float position = voice && voice->Over() ? 0 : from;
    Stop();
    voice = Sound::Get().Play(clip, position, Bind(this, [this] { return Manner(volume * share, loop); }));
}

void SoundSource::Stop() {
    if (voice) voice->End();
    voice = nullptr;
    from = 0;
}

void SoundSource::Pause() {
    if (voice) voice->Pause();
}

void SoundSource::Unpause() {
    if (voice) voice->Continue();
}

float SoundSource::Position() const {
    if (!voice) return from;
    return voice->Over() ? 0 : voice->Position();
}

void SoundSource::SetPosition(float seconds) {
    from = std::max(seconds, 0.0f);
    if (voice) voice->SetPosition(from);
    // A finished voice is dropped, because Start and Position would take 0 from it in place of the
    // new position.
    if (voice && voice->Over()) voice = nullptr;
}

void SoundSource::StopAt(double audioTime) {
    if (voice) voice->SetStopTime(audioTime);
}

void SoundSource::PlayOnce(std::shared_ptr<SoundClip> once, float onceVolume) {
    if (once) Sound::Get().Play(std::move(once), 0, Bind(this, [this, onceVolume] { return Manner(onceVolume, false); }));
}

void SoundSource::OnRunningChanged() {
    if (Running() && playWhenShown)
        Start();
    else if (!Running() && (IsGone() || !ofChannel))
        Stop();
}

Voice::Manner SoundSource::Manner(float ownVolume, bool looped) const {
    const bool muted = mute || (!ofChannel && Sound::Get().LooseSourcesMuted());
    return {muted ? 0 : ownVolume, looped, spatialBlend, Owner().Transform.Position(), near, far};
}

}  // namespace Platform
