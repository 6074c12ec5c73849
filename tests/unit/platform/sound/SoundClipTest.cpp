// Where clips come from: files, the microphone. And what happens with and without a sound card.
#include <cstring>
#include <fstream>
#include <thread>

#include "Hearing.h"
#include "platform/app/Runtime.h"
#include "platform/core/Ref.h"
#include "platform/resources/Resources.h"
#include "platform/scene/Loop.h"
#include "platform/scene/Object.h"
#include "platform/sound/Microphone.h"
#include "platform/sound/Sound.h"
#include "platform/sound/SoundClip.h"
#include "platform/sound/SoundFile.h"
#include "platform/sound/SoundSource.h"
#include "support/Folders.h"

using namespace Platform;

namespace {

using SoundClipTest = Hearing;

// A file that cannot be opened yields an empty string, since the iterator is at its end at once.
std::string Fixture(const std::string& name) {
    std::ifstream file(std::filesystem::path(TestsFolder()) / "unit/platform/sound" / name, std::ios::binary);
    return {std::istreambuf_iterator<char>(file), {}};
}

}  // namespace

TEST_F(SoundClipTest, AllFormatsAreHeard) {
    const std::map<std::string, std::string> files = {
        {".wav", ToneClip(441, 0.5)->ToWav()}, {".ogg", Fixture("tone.ogg")}, {".mp3", Fixture("tone.mp3")}};
    for (const auto& [ending, bytes] : files) {
        // Without its dot .wav gives tone_wav, so each format has a name of its own and Load,
        // asked without the ending, cannot take another format's file.
        const std::string name = "tone_" + ending.substr(1);
        Write("Audio/" + name + ending, bytes);
        const auto clip = Resources::Get().Load<SoundClip>("Audio/" + name);
        ASSERT_TRUE(clip) << ending;
        EXPECT_EQ(clip->Name(), name);
        EXPECT_NEAR(clip->Length(), 0.5, 0.1) << "known before it is decoded";
        const double begin = Sound::Get().Clock();
        SoundSource& source = Source(clip);
        source.Start();
        EXPECT_TRUE(source.Playing()) << "also while it is decoded";
        // 40 frames are 40 / 60 = 0.67 s, enough for a tone of about half a second to end.
        Frames(40);
        EXPECT_TRUE(clip->Loaded());
        EXPECT_NEAR(clip->Length(), 0.5, 0.1);
        EXPECT_FALSE(source.Playing());
        // The window leaves out the tone's beginning and end. A mono height of 0.5 reaches a side
        // as about 0.3.
        EXPECT_NEAR(Loudness(441, begin + 0.1, begin + 0.4), 0.3, 0.02) << ending;
    }
}

TEST_F(SoundClipTest, BrokenBytesAreReported) {
    Write("Audio/broken.ogg", "OggS, but not really");
    EXPECT_FALSE(Resources::Get().Load<SoundClip>("Audio/broken"));
    EXPECT_EQ(TakeFaults().size(), 1u);
}

TEST_F(SoundClipTest, WavKeepsEverySample) {
    // The two channels are interleaved, so these are three moments: (0, 1), (-1, 32767), (-32768,
    // 12345). Both ends of the 16-bit range are among them, where scaling or rounding would show.
    Samples samples{{0, 1, -1, 32767, -32768, 12345}, 2, 22050};
    const Samples read = SoundFile::Decode(SoundFile::EncodeWav(samples));
    EXPECT_EQ(read.Values, samples.Values);
    EXPECT_EQ(read.Channels, 2);
    EXPECT_EQ(read.Rate, 22050);
}

TEST_F(SoundClipTest, TheMicrophoneFillsAClip) {
    Microphone& microphone = Microphone::Get();
    EXPECT_TRUE(microphone.Names().empty());
    EXPECT_FALSE(microphone.Record("none", 2, 22050));
    EXPECT_EQ(TakeFaults().size(), 1u);

    microphone.Pretended = [](double second) { return 0.5f * static_cast<float>(std::sin(2 * std::numbers::pi * 441 * second)); };
    ASSERT_EQ(microphone.Names().size(), 1u);
    const auto clip = microphone.Record(microphone.Names()[0], 2, 22050);
    EXPECT_EQ(clip->Length(), 2);
    // Half a second at 22050 values a second is 11025. After End the position must stay there
    // although the frames go on.
    Frames(30);
    EXPECT_NEAR(microphone.Position(), 11025, 1);
    microphone.End();
    Frames(30);
    EXPECT_NEAR(microphone.Position(), 11025, 1);

    const double begin = Sound::Get().Clock();
    Source(clip).Start();
    // Only 0.5 s of the 2 s clip were recorded, so one second of playing runs into the silence
    // behind them.
    Frames(60);
    EXPECT_NEAR(Loudness(441, begin + 0.1, begin + 0.4), 0.3, 0.02);
    EXPECT_NEAR(LastSound(), begin + 0.5, 0.01) << "silent after the end of the recording";

    const auto full = microphone.Record("", 1, 8000);
    Frames(70);
    EXPECT_FALSE(microphone.Recording()) << "ends by itself when the clip is full";
    EXPECT_EQ(microphone.Position(), 8000);
    EXPECT_NE(full->Samples().Values.back(), 0);
}

// The machine's own devices, played by SDL's drivers that need none.
class SoundDevicesTest : public TinyWorld {
protected:
    // SDL reads these variables when its audio starts, so they are set before the Runtime is made.
    // The inner block destroys the Runtime before they are removed and before a caller reads
    // out.raw. A failed ASSERT leaves only the test's lambda, so the variables are still removed.
    void RunWith(const char* driver, const std::function<void()>& test) {
        setenv("SDL_AUDIODRIVER", driver, true);
        setenv("SDL_DISKAUDIOFILE", (folder / "out.raw").c_str(), true);
        setenv("SDL_DISKAUDIOFILEIN", (folder / "in.raw").c_str(), true);
        {
            Platform::Runtime runtime({.Assets = {folder / "assets"}, .Data = folder / "data", .SoundDevices = true});
            test();
        }
        for (const char* name : {"SDL_AUDIODRIVER", "SDL_DISKAUDIOFILE", "SDL_DISKAUDIOFILEIN"}) unsetenv(name);
    }
    // Waits about 500 * 10 ms = 5 s at most. The condition is asked once more for the result, so
    // it must stay true once it has been.
    static bool Soon(const std::function<bool()>& happens) {
        for (int i = 0; i < 500 && !happens(); ++i) std::this_thread::sleep_for(std::chrono::milliseconds(10));
        return happens();
    }
};

TEST_F(SoundDevicesTest, ACardFetchesTheMixByItself) {
    RunWith("disk", [] {
        SoundSource& source = Object::Make("source").Add<SoundSource>();
        source.SetClip(std::make_shared<SoundClip>("Noise", Samples{std::vector<std::int16_t>(Sound::RATE, 10000), 1, Sound::RATE}));
        source.Start();
        EXPECT_TRUE(Soon([&] { return source.Position() > 0.15; })) << "without any frame";
    });
    std::ifstream file(folder / "out.raw", std::ios::binary);
    const std::string bytes{std::istreambuf_iterator<char>(file), {}};
    ASSERT_GT(bytes.size(), 40000u);
    float value = 0;
    // Byte 20000 begins float number 5000. The source's 10000 is 10000 / 32768 = 0.31 of full
    // height, and about 0.6 of that reaches a side: 0.18.
    std::memcpy(&value, bytes.data() + 20000, sizeof value);
    EXPECT_NEAR(value, 0.18, 0.02);
}

TEST_F(SoundDevicesTest, AMicrophoneIsHeard) {
    const std::vector<std::int16_t> voice(50000, 5000);
    // The unnamed stream closes at the end of this statement, so all 50000 * 2 bytes are in the
    // file before the driver opens it.
    std::ofstream(folder / "in.raw", std::ios::binary).write(reinterpret_cast<const char*>(voice.data()), 100000);
    RunWith("disk", [] {
        Microphone& microphone = Microphone::Get();
        ASSERT_FALSE(microphone.Names().empty());
        const auto clip = microphone.Record(microphone.Names()[0], 1, 22050);
        ASSERT_TRUE(clip);
        // The comma runs a frame before each look at the position. Once it is past 1000, value
        // 1000 has been written and may be compared.
        ASSERT_TRUE(Soon([&] { return Loop::Get().Frame(0.01), microphone.Position() > 1000; }));
        EXPECT_EQ(clip->Samples().Values[1000], 5000);
        EXPECT_EQ(clip->Samples().Values.back(), 0);
    });
}

TEST_F(SoundDevicesTest, WithoutACardFramesGoOnInSilence) {
    setenv("ALSA_CONFIG_PATH", "/dev/null", true);
    testing::internal::CaptureStderr();
    RunWith("alsa", [] {
        SoundSource& source = Object::Make("source").Add<SoundSource>();
        source.SetClip(std::make_shared<SoundClip>("Short", Samples{std::vector<std::int16_t>(Sound::RATE / 4), 1, Sound::RATE}));
        source.Start();
        // 30 frames are 0.5 s, twice the clip's length, so the source ends only if the frames
        // themselves move the sound on.
        for (int i = 0; i < 30; ++i) Loop::Get().Frame(1.0 / 60);
        EXPECT_FALSE(source.Playing());
    });
    EXPECT_EQ(testing::internal::GetCapturedStderr(), "");
    unsetenv("ALSA_CONFIG_PATH");
}
