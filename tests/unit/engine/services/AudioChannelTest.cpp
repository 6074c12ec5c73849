/*
 * Drives an AudioChannel by hand and checks which sounds it keeps, how loud they are and who is
 * told when they stop. The fixture starts the runtime and gives the channel a parent object, under
 * which each sound appears as a child named by its id; the tests look for it there. Nothing else
 * updates the channel, so a helper runs a frame and then updates the channel by the same step,
 * keeping sources and fades in time with each other.
 */
#include "engine/services/audio/AudioChannel.h"
#include "platform/scene/Object.h"
#include "platform/sound/SoundClip.h"
#include "support/TinyWorld.h"

using namespace Engine;

class AudioChannels : public TinyWorld {
protected:
    AudioChannels() {
        Runtime();
        channel.Initialise(Platform::Object::Make("Group"));
    }
    // Silence of the wanted length: the number of samples is the seconds times the rate. All clips
    // bear the same name, so the tests tell sounds apart by their ids.
    static AudioChannel::Clip Clip(float seconds) {
        Platform::Samples samples;
        samples.Values.resize(static_cast<std::size_t>(seconds * static_cast<float>(samples.Rate)));
        return std::make_shared<Platform::SoundClip>("Audio/bell", samples);
    }
    void Seconds(float seconds) {
        // Rounding keeps 0.1 s at 6 steps even if the product falls a little short of 6.
        for (int i = 0; i < std::lround(seconds * 60); ++i) {
            Frames(1);
            channel.Update(1.0f / 60);
        }
    }
    // Null means that the channel has already removed the sound, which is what many of the checks
    // ask.
    Platform::SoundSource* Source(const std::string& sound) const {
        const Platform::Object* object = channel.AudioParent->Child(sound);
        return object ? object->Get<Platform::SoundSource>() : nullptr;
    }

    AudioChannel channel{AudioChannelType::Music};
};

TEST_F(AudioChannels, ASoundGoesWithItsEndUnlessSomebodyWantsItBack) {
    channel.PlayOneOffAudio(Clip(0.5f), 1, "bell");
    // Plays from second 12 to 12.5. The last argument keeps the source after its end, unlike that
    // of the bell.
    channel.PlaySection(Clip(20), 12, 12.5f, 1, "page", true);
    channel.PlayAudio(Clip(0.5f), "wind", 0, 1, false);
    Seconds(0.25f);
    EXPECT_NEAR(channel.GetPlaybackTime("page"), 12.25, 0.02);
    channel.PauseStreamingAudio("wind");
    // By now the bell and the page have run out, but the wind stands at 0.25 s. Its other quarter
    // of a second plays only after it is unpaused.
    Seconds(1);
    EXPECT_FALSE(Source("bell"));
    ASSERT_TRUE(Source("page"));
    EXPECT_FALSE(Source("page")->Playing());
    EXPECT_NEAR(channel.GetPlaybackTime("wind"), 0.25, 0.02);
    channel.UnpauseStreamingAudio("wind");
    Seconds(0.5f);
    EXPECT_FALSE(Source("wind"));

    Platform::SoundSource* page = Source("page");
    // Without a clip the kept source goes on with the one it has, from second 3.
    channel.PlaySection(nullptr, 3, 4, 1, "page", true);
    EXPECT_EQ(Source("page"), page) << "the next page of the same reading";
    EXPECT_NEAR(channel.GetPlaybackTime("page"), 3, 0.02);
    channel.DestroyAudioWithId("page");
    EXPECT_FALSE(channel.HasAudio());
}

TEST_F(AudioChannels, MusicBeginsAnewAtItsEnd) {
    channel.PlayAudio(Clip(0.5f), "song");
    // Four times the length of the clip: PlayAudio repeats a sound unless it is told not to, as
    // for the wind above.
    Seconds(2);
    EXPECT_TRUE(channel.IsHeard("song"));
}

TEST_F(AudioChannels, VolumesAreThoseOfTheMomentOfTheStart) {
    channel.SetVolume(0.5f);
    channel.PlayAudio(Clip(9), "song", 1, 0.8f);
    channel.PlayAudio(Clip(9), "choir", 0, 0.8f);
    EXPECT_EQ(Source("song")->Volume(), 0);
    // The sound's own volume times the channel's: 0.8 * 0.5 = 0.4. The song fades in to the same
    // value over one second, so it has 0.2 after half of it.
    EXPECT_FLOAT_EQ(Source("choir")->Volume(), 0.4f);
    Seconds(0.5f);
    EXPECT_NEAR(Source("song")->Volume(), 0.2, 0.01);
    Seconds(0.6f);
    channel.SetVolume(1);
    // SetVolume writes the channel's volume straight to the sources, so the choir's own 0.8 no
    // longer shows. The song's finished fade sets its 0.4 again with the next update.
    EXPECT_EQ(Source("choir")->Volume(), 1);
    Seconds(0.1f);
    EXPECT_FLOAT_EQ(Source("song")->Volume(), 0.4f) << "the end of a fade holds";

    channel.SetMute(true);
    channel.PlayAudio(Clip(9), "drum");
    // Muting reaches the song that already plays and the drum that starts later.
    EXPECT_TRUE(Source("song")->mute && Source("drum")->mute);
}

TEST_F(AudioChannels, WhoStopsAllHearsOfEach) {
    int stopped = 0;
    channel.StopAllAudio(0, [&] { ++stopped; });
    // With nothing to stop, the callback isn't called at all.
    EXPECT_EQ(stopped, 0);
    for (const char* sound : {"song", "choir", "drum"}) channel.PlayAudio(Clip(9), sound);
    // The callback comes once for each of the three sounds, after the fade. It adds a sound while
    // the channel is still busy stopping others, so the channel must bear that its collection
    // grows meanwhile.
    channel.StopAllAudio(0.2f, [&] {
        ++stopped;
        channel.PlayOneOffAudio(Clip(1), 1, "last");  // a listener may begin another one
    });
    Seconds(0.1f);
    EXPECT_EQ(stopped, 0);
    Seconds(0.2f);
    EXPECT_EQ(stopped, 3);
    EXPECT_FALSE(Source("song"));
    EXPECT_TRUE(Source("last"));
}

TEST_F(AudioChannels, APausedSoundThatIsStoppedStaysAway) {
    for (const float fade : {0.0f, 0.2f}) {
        int stopped = 0;
        channel.PlayAudio(Clip(9), "song");
        channel.PauseAllAudio();
        Seconds(0.1f);
        channel.StopAllAudio(fade, [&] { ++stopped; });
        Seconds(0.1f);
        // With a fade of 0.2 s the song is gone after 0.1 s as well: a paused sound isn't faded
        // first.
        EXPECT_FALSE(Source("song"));
        // Unpausing must neither bring the stopped song back nor report its end a second time.
        channel.UnPauseAllAudio();
        Seconds(0.3f);
        EXPECT_EQ(stopped, 1);
        EXPECT_FALSE(Source("song"));
    }
}

TEST_F(AudioChannels, APauseIsUndoneWithOrWithoutAFade) {
    channel.PlayAudio(Clip(9), "song", 0, 0.6f);
    for (const float fade : {0.0f, 0.2f}) {
        channel.PauseAllAudio(0.2f);
        Seconds(0.5f);
        EXPECT_FALSE(Source("song")->Playing());
        // The pause has faded the song out, so its volume of 0.6 must come back even when no fade
        // is there to raise it.
        channel.UnPauseAllAudio(fade);
        Seconds(0.3f);
        EXPECT_TRUE(Source("song")->Playing());
        EXPECT_FLOAT_EQ(Source("song")->Volume(), 0.6f);
    }
}

TEST_F(AudioChannels, AClipIsAsLoudAsTheFirstLibraryThatKnowsItSays) {
    auto& all = Platform::Object::Make("Library").Add<CompositeSoundLibrary>();
    for (const float volume : {0.5f, 0.9f}) {
        auto& library = all.Owner().Add<SimpleSoundLibrary>();
        // The entry without a clip has to be stepped over. Each Clip(1) is a new object, so a
        // match can't rest on the pointer.
        library.sounds = {{nullptr, 0.1f}, {Clip(1), volume}};
        all.libraries.push_back(&library);
    }
    AudioChannel effects(AudioChannelType::SFX, &all);
    effects.Initialise(Platform::Object::Make("Effects"));
    effects.PlayAudio(Clip(1), "ding");
    EXPECT_EQ(effects.AudioParent->Child("ding")->Get<Platform::SoundSource>()->Volume(), 0.5f);
    // No library knows this name, so the given default comes back.
    EXPECT_EQ(effects.GetVolumeFromSoundLibrary("drum", 0.3f), 0.3f);
}
