// What sources do, measured in what is heard.
#include "Hearing.h"
#include "platform/resources/Resources.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/sound/Sound.h"
#include "platform/sound/SoundFile.h"
#include "platform/sound/SoundSource.h"

using namespace Platform;

namespace {

using SoundSourceTest = Hearing;

// Starts its source when the application comes back, as music does.
class Restarter : public Component {
public:
    Ref<SoundSource> source;
    // Begins as true, so the test's check for false passes only if OnPaused(false) has really run.
    bool playedInNotice = true;
    void OnPaused(bool paused) override {
        if (paused) return;
        // Must be read before Start, which would make it true in any case.
        playedInNotice = source->Playing();
        source->Start();
    }
    COMPONENT(Restarter, Component, source)
};
REGISTER_COMPONENT(Restarter)

}  // namespace

TEST_F(SoundSourceTest, PlaysItsClipOnceAndIsOver) {
    SoundSource& source = Source(ToneClip(441, 0.5));
    // Volumes above 1 are cut to 1.
    source.SetVolume(7);
    EXPECT_EQ(source.Volume(), 1);
    source.Start();
    EXPECT_TRUE(source.Playing());
    // 15 frames at 60 a second are 0.25 s. The 30 after them bring the clock to 0.75 s, past the
    // clip's end, where the position falls back to 0.
    Frames(15);
    EXPECT_NEAR(source.Position(), 0.25, 0.001);
    Frames(30);
    EXPECT_FALSE(source.Playing());
    EXPECT_EQ(source.Position(), 0);
    // A mono clip must reach both sides equally loud.
    EXPECT_NEAR(Loudness(441, 0.1, 0.4), Loudness(441, 0.1, 0.4, 1), 0.001);
    EXPECT_GT(Loudness(441, 0.1, 0.4), 0.25);
    EXPECT_NEAR(LastSound(), 0.5, 0.01);
}

TEST_F(SoundSourceTest, PausesContinuesAndBeginsAgain) {
    SoundSource& source = Source(ToneClip(441, 1));
    source.loop = true;
    // From 0.8 s, half a second of playing leads to 1.3 s, which in a looping clip of one second
    // is 0.3 s.
    source.SetPosition(0.8f);
    source.Start();
    Frames(30);
    EXPECT_NEAR(source.Position(), 0.3, 0.001) << "round once";
    source.Pause();
    EXPECT_FALSE(source.Playing());
    Frames(30);
    EXPECT_NEAR(source.Position(), 0.3, 0.001);
    // The pause began at 0.5 s of the audio clock, so this window lies wholly within it.
    EXPECT_LT(Loudness(441, 0.6, 0.9), 0.001);
    source.Start();
    EXPECT_TRUE(source.Playing());
    EXPECT_NEAR(source.Position(), 0.3, 0.001) << "a paused one continues";
    source.Start();
    EXPECT_EQ(source.Position(), 0) << "a playing one begins again";
    source.Stop();
    // Unpause wakes only a paused source. After Stop there is nothing to continue.
    source.Unpause();
    EXPECT_FALSE(source.Playing());
}

// Shipped music is decoded while it plays, and must not differ from what is decoded before.
TEST_F(SoundSourceTest, LongFilesPlayLikeShortClips) {
    // The song is 441 Hz for 10 s, then 882 Hz for 6 s, so the pitch alone tells which part is
    // playing.
    Samples song = Tone(441, 10);
    const Samples end = Tone(882, 6);
    song.Values.insert(song.Values.end(), end.Values.begin(), end.Values.end());
    Write("Audio/song.wav", SoundFile::EncodeWav(song));
    SoundSource& source = Source(Resources::Get().Load<SoundClip>("Audio/song"));
    // Without a stream the rest would only test a clip decoded beforehand, so the test ends here.
    ASSERT_TRUE(source.Clip()->Stream());
    // Lets the given time pass, then names the pitch of its last 0.1 s: 441, 882, or 0 if neither
    // is loud enough.
    const auto pitchAfter = [this](double seconds) {
        const double begin = Sound::Get().Clock();
        Frames(std::lround(seconds * 60));
        const double now = Sound::Get().Clock();
        EXPECT_NEAR(now, begin + seconds, 0.02);
        return Loudness(441, now - 0.1, now) > 0.25 ? 441 : Loudness(882, now - 0.1, now) > 0.25 ? 882 : 0;
    };
    // Half a second from 9 s leads to 9.5 s, still in the first pitch. One second more leads to
    // 10.5 s, in the second.
    source.SetPosition(9);
    source.Start();
    EXPECT_EQ(pitchAfter(0.5), 441);
    EXPECT_EQ(pitchAfter(1), 882);
    EXPECT_NEAR(source.Position(), 10.5, 0.002);
    source.Pause();
    // A new position set during a pause must hold until Start, which then continues from there.
    source.SetPosition(2);
    EXPECT_EQ(pitchAfter(0.5), 0);
    EXPECT_NEAR(source.Position(), 2, 0.002);
    source.Start();
    EXPECT_EQ(pitchAfter(0.5), 441);
    EXPECT_NEAR(source.Position(), 2.5, 0.002);

    source.loop = true;
    source.SetPosition(15.5f);
    // The song lasts 16 s, so from 15.5 s it turns after half a second. Sound::RATE / 2 moments of
    // two values each are Sound::RATE values.
    const std::size_t turn = heard.size() + Sound::RATE;  // half a second, left and right
    EXPECT_EQ(pitchAfter(1), 441);
    EXPECT_NEAR(source.Position(), 0.5, 0.002) << "round once";
    std::size_t longestSilence = 0, silence = 0;
    // Looks at 1000 moments before and after the turn. A value of 0.01 or more sets the count back
    // to 0. A few quiet values in a row are normal, because the wave itself crosses zero.
    for (std::size_t i = turn - 2000; i < turn + 2000; ++i)
        longestSilence = std::max(longestSilence, silence = std::abs(heard[i]) < 0.01f ? silence + 1 : 0);
    EXPECT_LT(longestSilence, 10u) << "without a gap";

    source.loop = false;
    source.SetPosition(15.5f);
    // Half a second of the song is left, so in a frame of 3 s the sound must end 2.5 s before the
    // frame does, not at its edge.
    Loop::Get().Frame(3);  // one long frame
    Frames(1);
    EXPECT_FALSE(source.Playing());
    EXPECT_NEAR(LastSound(), Sound::Get().Clock() - 2.5, 0.05);
}

TEST_F(SoundSourceTest, AMutedSourceGoesOnSilently) {
    SoundSource& source = Source(ToneClip(441, 2));
    source.Start();
    source.mute = true;
    source.PlayOnce(ToneClip(882, 2));
    Frames(30);
    // The mute is set before the first frame, and the little sound allowed here is far shorter
    // than the half second that passed.
    EXPECT_LT(LastSound(), 0.03) << "one-shots, too";
    source.mute = false;
    Frames(30);
    // Half a second muted and half a second audible: the position counts both.
    EXPECT_NEAR(source.Position(), 1, 0.001);
    EXPECT_GT(Loudness(441, 0.6, 0.9), 0.25);
    EXPECT_GT(Loudness(882, 0.6, 0.9), 0.25);
}

TEST_F(SoundSourceTest, SectionsEndByTheAudioClockWhateverTheTimeScale) {
    Loop::Get().SetTimeScale(0);
    Frames(7);
    SoundSource& source = Source(ToneClip(441, 5));
    const double begin = Sound::Get().Clock();
    source.SetPosition(2);
    source.Start();
    // 0.31 s are 18.6 frames, so the stop falls inside a frame. The tolerance of 0.002 s is much
    // finer than a frame of 0.017 s and shows that the mix itself is cut there.
    source.StopAt(begin + 0.31);
    Frames(60);
    EXPECT_FALSE(source.Playing());
    EXPECT_NEAR(LastSound(), begin + 0.31, 0.002);
}

TEST_F(SoundSourceTest, ANewSectionForgetsTheOldStop) {
    SoundSource& source = Source(ToneClip(441, 5));
    // The second round leaves out the Stop, so a new position alone must also be enough to drop
    // the old stop.
    for (const bool stopFirst : {true, false}) {
        source.Stop();
        source.Start();
        source.StopAt(Sound::Get().Clock() + 0.2);
        Frames(6);
        source.Pause();
        // The stop lay 0.2 s after the start. The source plays for 0.1 s and is then paused for
        // 0.5 s, so the clock passes the stop while nothing plays.
        Frames(30);
        EXPECT_NEAR(source.Position(), 0.1, 0.001) << "paused past its stop";
        if (stopFirst) source.Stop();
        source.SetPosition(1);
        source.Start();
        source.StopAt(Sound::Get().Clock() + 1);
        // The new stop is one second away: after 30 frames the source must still play, after 70
        // frames (1.17 s) it must be over.
        Frames(30);
        EXPECT_TRUE(source.Playing());
        EXPECT_NEAR(source.Position(), 1.5, 0.001);
        Frames(40);
        EXPECT_FALSE(source.Playing());
    }
}

TEST_F(SoundSourceTest, OneShotsOverlapEachWithItsVolume) {
    SoundSource& source = Source(nullptr);
    // With the source itself at volume 0, what is heard shows that one-shots go by their own
    // volume.
    source.SetVolume(0);
    source.PlayOnce(ToneClip(441, 0.5), 1);
    source.PlayOnce(ToneClip(882, 0.5), 0.5);
    source.PlayOnce(ToneClip(1323, 0.5), 0.25);
    Frames(30);
    // Each one-shot has its own pitch, so they can be measured apart. Dividing by the loudest
    // makes the check independent of how loud the mix is as a whole.
    const double full = Loudness(441, 0.1, 0.4);
    EXPECT_GT(full, 0.25);
    EXPECT_NEAR(Loudness(882, 0.1, 0.4) / full, 0.5, 0.01);
    EXPECT_NEAR(Loudness(1323, 0.1, 0.4) / full, 0.25, 0.01);
}

TEST_F(SoundSourceTest, ADestroyedSourceIsSilent) {
    SoundSource& source = Source(ToneClip(441, 2));
    source.loop = true;
    source.Start();
    source.PlayOnce(ToneClip(882, 2));
    Frames(6);
    source.Owner().Destroy();
    // Both clips would sound far beyond this, one even loops. Only the end of their source after 6
    // frames, at 0.1 s, can silence them.
    Frames(30);
    EXPECT_NEAR(LastSound(), 0.1, 0.03);
}

TEST_F(SoundSourceTest, HiddenSourcesAreSilentUnlessAChannelDrivesThem) {
    SoundSource& ambient = Source(ToneClip(441, 9), "ambient");
    ambient.playWhenShown = true;
    SoundSource& music = Source(ToneClip(882, 9), "music");
    music.ofChannel = true;
    music.Start();
    for (SoundSource* source : {&ambient, &music}) source->Owner().SetActive(false);
    EXPECT_FALSE(ambient.Playing());
    EXPECT_TRUE(music.Playing());
    // Start has no effect while the owner is hidden. The playing below comes from playWhenShown
    // when the owner is shown again.
    ambient.Start();
    EXPECT_FALSE(ambient.Playing());
    ambient.Owner().SetActive(true);
    EXPECT_TRUE(ambient.Playing());

    // Silences the ambient source, which belongs to no channel, and leaves the music alone.
    Sound::Get().MuteLooseSources(true);
    Frames(30);
    EXPECT_LT(Loudness(441, 0.1, 0.5), 0.001);
    EXPECT_GT(Loudness(882, 0.1, 0.5), 0.25);
}

TEST_F(SoundSourceTest, SoundStandsWhileTheApplicationIsPaused) {
    SoundSource& music = Source(ToneClip(441, 9), "music");
    SoundSource& peg = Source(ToneClip(882, 9), "peg");
    SoundSource& resting = Source(ToneClip(1323, 9), "resting");
    Restarter& restarter = Object::Make("restarter").Add<Restarter>();
    restarter.source = &music;
    for (SoundSource* source : {&music, &peg, &resting}) source->Start();
    // Paused by its own call, so the end of the application's pause must not wake it.
    resting.Pause();
    Frames(30);
    Loop::Get().Pause(true);
    EXPECT_FALSE(peg.Playing());
    Frames(30);
    EXPECT_NEAR(Sound::Get().Clock(), 0.5, 0.001);
    Loop::Get().Pause(false);
    // The notice comes before the sources play again. The restarter's Start therefore meets a
    // paused source and continues it at 0.5 s instead of beginning again.
    EXPECT_FALSE(restarter.playedInNotice);
    EXPECT_NEAR(music.Position(), 0.5, 0.001) << "continued, not begun again";
    EXPECT_TRUE(music.Playing());
    EXPECT_TRUE(peg.Playing());
    EXPECT_FALSE(resting.Playing());
}

TEST_F(SoundSourceTest, AfterAFilmAllSoundsGoOnWhereTheyStood) {
    Write("Audio/song.wav", SoundFile::EncodeWav(Tone(882, 20)));
    SoundSource& peg = Source(ToneClip(441, 9), "peg");
    SoundSource& music = Source(Resources::Get().Load<SoundClip>("Audio/song"), "music");
    SoundSource& resting = Source(ToneClip(1323, 9), "resting");
    SoundSource& ended = Source(ToneClip(1323, 0.2), "ended");
    for (SoundSource* source : {&peg, &music, &resting, &ended}) source->Start();
    // A stop by the audio clock, set before the film, must still hold after it: heard until 1 s,
    // silent from then on.
    peg.StopAt(1);
    resting.Pause();
    Frames(30);
    Loop::Get().Pause(true);
    Sound::Get().Leave();
    Sound::Get().Return();
    Loop::Get().Pause(false);
    EXPECT_TRUE(peg.Playing());
    EXPECT_FALSE(resting.Playing());
    EXPECT_FALSE(ended.Playing());
    Frames(60);
    // 0.5 s before the film and 60 frames after it make 1.5 s. The film itself adds nothing.
    EXPECT_NEAR(music.Position(), 1.5, 0.002);
    EXPECT_GT(Loudness(441, 0.6, 0.9), 0.25);
    EXPECT_LT(Loudness(441, 1.1, 1.4), 0.001) << "to its end";
    EXPECT_GT(Loudness(882, 0.6, 1.4), 0.25);
    // The resting and the ended source share this pitch, so one measurement shows that neither was
    // started again.
    EXPECT_LT(Loudness(1323, 0.6, 1.4), 0.001);
    resting.Unpause();
    Frames(30);
    EXPECT_GT(Loudness(1323, 1.6, 1.9), 0.25);
}

TEST_F(SoundSourceTest, PlacesAreHeard) {
    Object& ear = Object::Make("ear");
    ear.Add<SoundListener>();
    ear.Transform.SetPosition({100, 0, 0});
    ear.Transform.SetEuler({0, 90, 0});  // looks along +x: +z lies to the left
    SoundSource& source = Source(ToneClip(441, 9));
    source.spatialBlend = 1;
    source.Owner().Transform.SetPosition({100, 0, 5});
    source.Start();
    Sound::Get().PlayAt(ToneClip(882, 9), {100, 0, -5});
    Frames(30);
    EXPECT_GT(Loudness(441, 0.1, 0.5, 0), 2 * Loudness(441, 0.1, 0.5, 1));
    EXPECT_GT(Loudness(882, 0.1, 0.5, 1), 2 * Loudness(882, 0.1, 0.5, 0));

    // The ear is now about 100 units from the source instead of 5. The window below starts 0.1 s
    // after the move.
    ear.Transform.SetPosition({0, 0, 0});
    Frames(30);
    EXPECT_LT(Loudness(441, 0.6, 1, 0), 0.001) << "out of earshot";
    source.spatialBlend = 0;
    Frames(30);
    EXPECT_GT(Loudness(441, 1.1, 1.5, 0), 0.25) << "plain: heard everywhere";
}

TEST_F(SoundSourceTest, StereoKeepsItsSides) {
    Samples left{std::vector<std::int16_t>(Sound::RATE * 2), 2, Sound::RATE};
    const Samples tone = Tone(441, 1);
    // Left and right alternate, so writing only the even places leaves the right side at 0.
    for (std::size_t i = 0; i < tone.Count(); ++i) left.Values[2 * i] = tone.Values[i];
    Source(std::make_shared<SoundClip>("Left", left)).Start();
    Frames(30);
    // A stereo side keeps its full height of 0.5, unlike a mono clip, of which each side gets
    // less.
    EXPECT_NEAR(Loudness(441, 0.1, 0.4, 0), 0.5, 0.01);
    EXPECT_LT(Loudness(441, 0.1, 0.4, 1), 0.001);
}

TEST_F(SoundSourceTest, ManySoundsAtOnceDoNoHarm) {
    SoundSource& source = Source(nullptr);
    // Simply added up, 2000 equal tones would be far above 1, yet the mix must stay within full
    // height.
    for (int i = 0; i < 2000; ++i) source.PlayOnce(ToneClip(441, 0.2));
    Frames(30);
    EXPECT_LE(*std::max_element(heard.begin(), heard.end()), 1.001f);
    source.PlayOnce(ToneClip(882, 0.2));
    Frames(30);
    // The new tone starts at 0.5 s and lasts until 0.7 s, so the window lies inside it.
    EXPECT_GT(Loudness(882, 0.55, 0.65), 0.25) << "the next one is heard again";
}
