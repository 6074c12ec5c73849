#include "game/level/player/PlayerAudio.h"

#include <boost/mp11/algorithm.hpp>

#include "engine/framework/utils/MathUtils.h"
#include "game/level/player/PlayerController.h"
#include "game/level/runtime/VUVAudioManager.h"
#include "game/level/runtime/VUVManager.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(PlayerAudio)

// --- One sound ---

void PlayerAudio::VUVAudio::PlayAsSFX() {
    if (audioDefs.empty()) return;
    const VUVAudioDef& def = GetRandomDef();
    playingClip = def.clip;
    VUVAudioManager::Instance().PlayClip(def.clip, def.volume);
}

void PlayerAudio::VUVAudio::PlayAsMusic(float blendDuration) {
    if (audioDefs.empty()) return;
    const VUVAudioDef& def = GetRandomDef();
    playingClip = def.clip;
    VUVAudioManager::Instance().PlayLoopingClip(def.clip, std::string(def.clip->Name()), blendDuration, def.volume);
}

void PlayerAudio::VUVAudio::Stop(float blendDuration) {
    if (const auto clip = std::exchange(playingClip, nullptr))
        VUVAudioManager::Instance().StopMusic(std::string(clip->Name()), blendDuration);
}

void PlayerAudio::VUVAudio::SetPaused(bool paused) {
    Engine::AudioChannel* sounds = VUVAudioManager::Instance().Channel();
    if (!playingClip || !sounds) return;
    const std::string name(playingClip->Name());
    paused ? sounds->PauseStreamingAudio(name) : sounds->UnpauseStreamingAudio(name);
}

Routine PlayerAudio::VUVAudio::PlaySFXDelayed(float delay) {
    co_await Seconds(delay);
    PlayAsSFX();
}

const PlayerAudio::VUVAudio::VUVAudioDef& PlayerAudio::VUVAudio::GetRandomDef() const {
    return audioDefs[Engine::MathUtils::GetRandInt(static_cast<int>(audioDefs.size()) - 1)];
}

// --- All of them ---

PlayerAudio* PlayerAudio::OfTheLevel() {
    const VUVManager* level = VUVManager::Instance();
    return level && level->Player ? level->Player->PlayerAudio.Get() : nullptr;
}

template <class Action>
static void ForEachSound(PlayerAudio& sounds, Action action) {
    using namespace boost::describe;
    boost::mp11::mp_for_each<describe_members<PlayerAudio, mod_public>>([&](auto field) { action(sounds.*field.pointer); });
}

void PlayerAudio::OnCreated() {
    ForEachSound(*this, [this](VUVAudio& sound) {
        for (const std::string& name : sound.animationEvents) animationCallbacks.emplace_back(name, &sound);
    });
}

// No door ticks while the level's time stands.
void PlayerAudio::OnFrame() {
    const bool paused = Loop::Get().TimeScale() == 0;
    if (std::exchange(isPaused, paused) == paused) return;
    ForEachSound(*this, [paused](VUVAudio& sound) { sound.SetPaused(paused); });
}

// A rope hums and a door ticks until somebody stops them. Whoever begins the level anew in the middle would hear them for ever.
void PlayerAudio::OnDestroyed() {
    ForEachSound(*this, [](VUVAudio& sound) { sound.Stop(); });
}

void PlayerAudio::HandleAnimationEvent(const std::string& evnt) {
    for (const auto& [name, sound] : animationCallbacks)
        if (name == evnt) sound->PlayAsSFX();
}

void PlayerAudio::TimerStart() {
    ++timersPlaying;
    DoorTimer.Stop();  // the next pick may be another clip, which would leave this one ticking for ever
    DoorTimer.PlayAsMusic();
}

void PlayerAudio::TimerEnd() {
    DoorSlam.PlayAsSFX();
    if (timersPlaying-- == 1) DoorTimer.Stop(0.1f);
}

void PlayerAudio::PlayDelayed(VUVAudio& sound, float delay) {
    StartRoutine([&sound, delay] { return sound.PlaySFXDelayed(delay); });
}

}  // namespace Game
