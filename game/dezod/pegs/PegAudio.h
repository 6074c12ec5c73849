#pragma once

#include <boost/describe/class.hpp>
#include <string>
#include <vector>

#include "game/dezod/rules/LevelEvents.h"
#include "platform/core/Event.h"
#include "platform/scene/ComponentType.h"
#include "platform/sound/SoundClip.h"

// What pegs sound like. Each kind listens to its peg, and asks for clips by the names that its table gives them; the level plays them.
namespace Game::Dezod {

struct AudioData {
    std::string id;
    std::shared_ptr<Platform::SoundClip> clip;
    BOOST_DESCRIBE_CLASS(AudioData, (), (id, clip), (), ())
};

class PegAudioPlayer : public Platform::Component {
public:
    std::vector<AudioData> audioDatas;

    Platform::Callback<void(std::shared_ptr<Platform::SoundClip>, float)> PlayAudioClip;

    void PlayAudio(const std::string& id, float volume = 1) const;  // nothing when the table lacks it
    COMPONENT(PegAudioPlayer, Platform::Component, audioDatas)

protected:
    void PlayOneOf(const std::string& prefix, int count, float volume = 1) const;  // prefix0, prefix1 …
};

// Every hit in one combo sounds higher than the last.
class StandardPegAudio : public PegAudioPlayer {
public:
    static constexpr int MAX_PITCH_INDEX = 14, MAX_KILLED_INDEX = 4;
    static constexpr float COLLISION_VOLUME = 1;

    static void ResetPitch() { pitchIndex = 0; }
    void OnCreated() override;
    COMPONENT(StandardPegAudio, PegAudioPlayer)

private:
    void HandleCollision() const;
    static inline int pitchIndex = 0;  // of all of them
};

class PermanentPegAudio : public PegAudioPlayer {
public:
    static constexpr int MAX_INDEX = 6;
    static constexpr float COLLISION_VOLUME = 0.6f;
    void OnCreated() override;
    COMPONENT(PermanentPegAudio, PegAudioPlayer)
};

class FirePegAudio : public PegAudioPlayer {
public:
    static constexpr int MAX_COLLISION_INDEX = 3, MAX_DEATH_INDEX = 4;
    void OnCreated() override;
    COMPONENT(FirePegAudio, PegAudioPlayer)
};

class BombPegAudio : public PegAudioPlayer {
public:
    static constexpr int MAX_DEATH_INDEX = 3;
    void OnCreated() override;
    COMPONENT(BombPegAudio, PegAudioPlayer)
};

class MasqueAudio : public PegAudioPlayer {
public:
    void OnCreated() override;
    COMPONENT(MasqueAudio, PegAudioPlayer)
};

class PegCollisionAudio : public PegAudioPlayer {
public:
    static constexpr float COLLISION_VOLUME = 2.6f;
    void OnCreated() override;
    COMPONENT(PegCollisionAudio, PegAudioPlayer)
};

class PegDeathAudio : public PegAudioPlayer {
public:
    void OnCreated() override;
    COMPONENT(PegDeathAudio, PegAudioPlayer)
};

class PegTriggerAudio : public PegAudioPlayer {
public:
    void OnCreated() override;
    COMPONENT(PegTriggerAudio, PegAudioPlayer)
};

}  // namespace Game::Dezod
