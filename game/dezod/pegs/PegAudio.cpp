/*
 * Turns what happens to a peg into requests for sound clips. At creation each kind binds itself to
 * the events of the components beside it on the same object, which must be there, since they are
 * used without a check. A handler names a clip by its id, PlayAudio looks it up in the table, and
 * PlayAudioClip carries the clip and its volume out. Only the standard kind keeps state between
 * hits, a pitch shared by all pegs of that kind.
 */
#include "game/dezod/pegs/PegAudio.h"

#include <algorithm>

#include "game/dezod/pegs/LevelEventDispatcher.h"
#include "game/dezod/pegs/PegBehaviour.h"
#include "game/dezod/pegs/PegHealth.h"
#include "platform/core/Random.h"
#include "platform/scene/RegisterComponent.h"

using Platform::Bind;

namespace Game::Dezod {

REGISTER_COMPONENT(PegAudioPlayer)
REGISTER_COMPONENT(StandardPegAudio)
REGISTER_COMPONENT(PermanentPegAudio)
REGISTER_COMPONENT(FirePegAudio)
REGISTER_COMPONENT(BombPegAudio)
REGISTER_COMPONENT(MasqueAudio)
REGISTER_COMPONENT(PegCollisionAudio)
REGISTER_COMPONENT(PegDeathAudio)
REGISTER_COMPONENT(PegTriggerAudio)

void PegAudioPlayer::PlayAudio(const std::string& id, float volume) const {
    const auto found = std::ranges::find(audioDatas, id, &AudioData::id);
    // An entry without a clip is as silent as a missing one, and of two entries with the same id
    // the first wins.
    if (found != audioDatas.end() && found->clip) PlayAudioClip(found->clip, volume);
}

void PegAudioPlayer::PlayOneOf(const std::string& prefix, int count, float volume) const {
    // The number drawn becomes the end of the id, as in killed_2; one that the table lacks plays
    // nothing.
    PlayAudio(prefix + std::to_string(Platform::Random::Get().Index(count)), volume);
}

void StandardPegAudio::OnCreated() {
    Owner().Get<PegBehaviour>()->OnCollided += Bind<&StandardPegAudio::HandleCollision>(this);
    // This OnDeath comes just before the object is destroyed; the one of PegHealth below comes
    // earlier, when the last life is lost.
    Owner().Get<PegBehaviour>()->OnDeath += Bind(this, [this] { PlayOneOf("killed_", MAX_KILLED_INDEX); });
    Owner().Get<PegHealth>()->OnDeath += Bind(this, [this] { PlayAudio("death"); });
}

void StandardPegAudio::HandleCollision() const {
    // The index goes up before it is used, so the first hit after ResetPitch asks for collided_1,
    // the fourteenth for collided_14, and later ones stay at 14.
    pitchIndex = std::min(pitchIndex + 1, MAX_PITCH_INDEX);
    PlayAudio("collided_" + std::to_string(pitchIndex), COLLISION_VOLUME);
}

void PermanentPegAudio::OnCreated() {
    Owner().Get<PegBehaviour>()->OnCollided += Bind(this, [this] { PlayOneOf("collided_", MAX_INDEX, COLLISION_VOLUME); });
}

void FirePegAudio::OnCreated() {
    Owner().Get<PegBehaviour>()->OnCollided += Bind(this, [this] { PlayOneOf("collided_", MAX_COLLISION_INDEX); });
    Owner().Get<PegBehaviour>()->OnDeath += Bind(this, [this] { PlayOneOf("killed_", MAX_DEATH_INDEX); });
}

void BombPegAudio::OnCreated() {
    Owner().Get<TimedEventDispatcher>()->OnEventTriggered += Bind(this, [this](EventType event) {
        if (event == EventType::BombExploded) PlayAudio("explosion");
    });
    Owner().Get<PegHealth>()->OnDeath += Bind(this, [this] { PlayOneOf("death_", MAX_DEATH_INDEX); });
}

void MasqueAudio::OnCreated() {
    Owner().Get<PegHealth>()->OnDeath += Bind(this, [this] { PlayAudio("death"); });
    // PegHealth raises this for the last life too, just before its OnDeath, so the final hit asks
    // for both clips.
    Owner().Get<PegHealth>()->OnHealthDecreased += Bind(this, [this] { PlayAudio("healthDecreased"); });
}

void PegCollisionAudio::OnCreated() {
    Owner().Get<PegBehaviour>()->OnCollided += Bind(this, [this] { PlayAudio("collision", COLLISION_VOLUME); });
}

void PegDeathAudio::OnCreated() {
    Owner().Get<PegHealth>()->OnDeath += Bind(this, [this] { PlayAudio("death"); });
}

void PegTriggerAudio::OnCreated() {
    Owner().Get<PegBehaviour>()->OnOverlapped += Bind(this, [this] { PlayAudio("collision"); });
}

}  // namespace Game::Dezod
