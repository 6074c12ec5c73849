/*
 * Checks that the ticking of timed doors starts once and stops with the last door. The fixture
 * builds an avatar with PlayerAudio and silent clips made in memory, and Loops counts the looping
 * sources that are playing anywhere in the scene.
 */
#include "game/level/player/PlayerAudio.h"
#include "game/level/runtime/VUVAudioManager.h"
#include "platform/scene/Scenes.h"
#include "platform/sound/SoundSource.h"
#include "support/PlayedGame.h"

using namespace Platform;
using namespace Game;

class PlayerAudioTest : public PlayedGame {
protected:
    PlayerAudioTest() {
        Start();
        VUVAudioManager::Instance().SetAudioManager(Scenes::Get().FindFirst<Engine::AudioManager>());
        Object& avatar = Object::Make("Avatar");
        // Inactive until its sounds are filled in, so that activation finds them complete.
        avatar.SetActive(false);
        sounds = &avatar.Add<PlayerAudio>();
        // Three takes of 1, 2 and 3 seconds: 48000 samples for each second, on one channel at
        // 48000 Hz.
        for (const int length : {1, 2, 3})
            ticks.push_back({std::make_shared<SoundClip>("Tick" + std::to_string(length),
                                                         Samples{std::vector<std::int16_t>(48000 * length), 1, 48000})});
        sounds->DoorTimer.audioDefs = ticks;
        sounds->DoorSlam.audioDefs = {ticks[0]};
        sounds->DoorSlam.animationEvents = {"Slam"};
        avatar.SetActive(true);
    }

    int Loops() const {
        const auto sources = Scenes::Get().FindAll<SoundSource>();
        return static_cast<int>(
            std::count_if(sources.begin(), sources.end(), [](const SoundSource* source) { return source->loop && source->Playing(); }));
    }

    Ref<PlayerAudio> sounds;
    std::vector<PlayerAudio::VUVAudio::VUVAudioDef> ticks;
};

// Each start picks another take: an earlier one must not tick on for ever.
TEST_F(PlayerAudioTest, DoorsTickUntilTheLastOneShuts) {
    for (int door = 0; door < 6; ++door) sounds->TimerStart();
    Frames(10);
    EXPECT_EQ(Loops(), 1);
    // Starts and ends are counted against each other: after six starts, five ends leave one door
    // open and the loop running, and only the sixth silences it.
    for (int door = 0; door < 5; ++door) sounds->TimerEnd();
    Frames(20);
    EXPECT_EQ(Loops(), 1);
    sounds->TimerEnd();
    Frames(20);
    EXPECT_EQ(Loops(), 0);
}
