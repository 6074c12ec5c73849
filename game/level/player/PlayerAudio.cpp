#include "game/level/player/PlayerAudio.h"

#include <boost/mp11/algorithm.hpp>

#include "engine/framework/utils/MathUtils.h"
#include "game/level/player/PlayerController.h"
#include "game/level/runtime/VUVAudioManager.h"
#include "game/level/runtime/VUVManager.h"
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

void PlayerAudio::OnCreated() {
    using namespace boost::describe;
    boost::mp11::mp_for_each<describe_members<PlayerAudio, mod_public>>([this](auto field) {
        VUVAudio& sound = this->*field.pointer;
        for (const std::string& name : sound.animationEvents) animationCallbacks.emplace_back(name, &sound);
    });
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
