/*
 * Drives cameras without any hardware. Cameras::Get() is asked for permission and for a generated
 * test pattern, whose pictures arrive as the world runs frames. SlowCamera takes the place of a
 * device and is advanced by direct calls of Update: its flags decide whether Next has no picture
 * yet, gives one or throws, and its counters show how often the base class opened and closed it.
 */
#include "platform/devices/Cameras.h"
#include "support/TinyWorld.h"

using namespace Platform;

namespace {

class CamerasTest : public TinyWorld {
protected:
    CamerasTest() {
        Runtime();
        Cameras::Get().TestPattern = true;
    }
};

// One that needs a while, and breaks when told to.
class SlowCamera : public CameraDevice {
public:
    using CameraDevice::CameraDevice;
    int opened = 0, closed = 0;
    bool ready = false, broken = false;

protected:
    void Open() override { ++opened; }
    void Close() override { ++closed; }
    std::optional<Pixels> Next() override {
        if (broken) throw std::runtime_error("unplugged");
        return ready ? std::optional(Pixels{1, 1, {1, 2, 3, 255}}) : std::nullopt;
    }
};

}  // namespace

TEST_F(CamerasTest, PermissionIsAnsweredLater) {
    std::optional<bool> answer;
    Cameras::Get().RequestPermission([&](bool allowed) { answer = allowed; });
    EXPECT_FALSE(answer);
    Frames(1);
    EXPECT_EQ(answer, true);
}

TEST_F(CamerasTest, WithoutCamerasThereAreNone) {
    Cameras::Get().TestPattern = false;
    EXPECT_TRUE(Cameras::Get().Devices().empty());
}

TEST_F(CamerasTest, TheTestPatternIsOneUprightPictureThatMoves) {
    const auto camera = Cameras::Get().Devices().at(0);
    // Asking again must give the same device object, not a new one for each call.
    EXPECT_EQ(camera, Cameras::Get().Devices().at(0));
    std::shared_ptr<Texture> picture;
    camera->Start([&](std::shared_ptr<Texture> texture) { picture = texture; });
    EXPECT_FALSE(picture);
    Frames(1);
    ASSERT_TRUE(picture);
    // Four bytes make a pixel and the third is blue: x 160 in row 0 is byte 642. The check below
    // expects more blue in the last row than in row 0, so rows count upwards.
    const auto at = [](const Pixels& pixels, int x, int y) { return pixels.Bytes[(y * pixels.Width + x) * 4 + 2]; };
    const Pixels first = picture->ReadPixels();
    EXPECT_GT(at(first, 160, first.Height - 1), at(first, 160, 0)) << "blue sky above";
    Frames(30);
    EXPECT_NE(picture->ReadPixels().Bytes, first.Bytes) << "the same texture goes on";
    camera->Stop();
    const auto last = picture->ReadPixels().Bytes;
    Frames(30);
    EXPECT_EQ(picture->ReadPixels().Bytes, last);
}

TEST_F(CamerasTest, AStopCancelsAStartThatHasNotAnswered) {
    SlowCamera camera("slow");
    int told = 0;
    camera.Start([&] { ++told; });
    camera.Update();
    EXPECT_FALSE(camera.Running());
    camera.Stop();
    // The second Stop finds nothing open and must not close again, hence one closing below.
    camera.Stop();
    camera.ready = true;
    camera.Update();
    EXPECT_EQ(told, 0);
    EXPECT_EQ(camera.closed, 1);

    camera.Start([&] {
        ++told;
        // Stopping inside the first answer must not swallow the second, as both starts were
        // waiting for the same picture.
        camera.Stop();
    });
    camera.Start([&] { ++told; });
    camera.Update();
    EXPECT_EQ(told, 2) << "two starts, two answers";
    // One of the two openings belongs to the cancelled start above.
    EXPECT_EQ(camera.opened, 2) << "but one opening";
    EXPECT_FALSE(camera.Running());
}

TEST_F(CamerasTest, ABrokenCameraIsClosedAndLogged) {
    SlowCamera camera("cheap");
    camera.ready = true;
    camera.Start({});
    camera.Update();
    EXPECT_TRUE(camera.Running());
    camera.broken = true;
    camera.Update();
    EXPECT_FALSE(camera.Running());
    EXPECT_EQ(camera.closed, 1);
    EXPECT_EQ(TakeFaults(), std::vector<std::string>{"The camera cheap stopped: unplugged"});
}
