// The editor's tools, played by fingers, mouse and keys.
#include "engine/services/devices/PlatformCamera.h"
#include "game/hub/creation/PictureTool.h"
#include "platform/devices/Cameras.h"
#include "platform/input/Input.h"
#include "platform/input/OnScreenKeyboard.h"
#include "platform/render/MeshRenderer.h"
#include "platform/scene/Scenes.h"
#include "support/EditorGame.h"

using namespace Game;
using Platform::Cameras;
using Platform::Input;
using Platform::Vector2;

namespace {

// What a post is made of, as the scene has it: from the lowest layer up.
std::vector<Platform::Object*> LayersOf(const char* kind) {
    // The children of each canvas are taken in their order, so back() is the topmost layer.
    // Without a canvas in the scene the list is empty.
    std::vector<Platform::Object*> layers;
    for (Platform::Object* root : Platform::Scenes::Get().AllRoots())
        if (root->Name.starts_with("PrayerCanvasRenderer"))
            for (Platform::Object* layer : root->Children())
                if (layer->Name.starts_with(kind)) layers.push_back(layer);
    return layers;
}
std::size_t CountLayers() {
    // The names are compared from their beginning, so a TextLayer isn't found under Layer and none
    // is counted twice.
    return LayersOf("Layer").size() + LayersOf("TextLayer").size();
}

}  // namespace

class PostTools : public EditorGame {
protected:
    void TakeBack() {
        Hands::Tap("UndoLayerButton");
        Frames(20);
    }
    void Scroll(float notches) {
        Input::Get().FeedScroll(notches);
        Frames(2);
    }
};

TEST_F(PostTools, TheWheelMakesAStickerLargerAndTurnsIt) {
    OpenStickers();
    AddSticker();
    Frames(40);
    // This refers to the layer itself, so each later look gives its present size. It holds only
    // while the sticker is there.
    const Platform::Transform& place = LayersOf("Layer").front()->Transform;
    const float before = place.LocalScale().x;
    Input::Get().FeedMouse({20, 20});
    Frames(2);
    Scroll(3);
    EXPECT_EQ(place.LocalScale().x, before) << "the mouse isn't over the picture";
    Input::Get().FeedMouse(Picture().Centre());
    Frames(2);
    Scroll(3);
    // Each notch makes it a tenth larger: 1.1 x 1.1 x 1.1 is 1.331.
    EXPECT_NEAR(place.LocalScale().x, before * 1.331f, 0.01f);
    // Far more notches than it takes to reach the smallest size, which is 1.
    Scroll(-200);
    EXPECT_NEAR(place.LocalScale().x, 1, 0.01f) << "it can still be seen";
    Input::Get().FeedKey("Shift", true);
    Scroll(2);
    // With Shift held, a notch turns by 10 degrees and leaves the size alone.
    EXPECT_NEAR(place.LocalEuler().z, 20, 0.01f);
    EXPECT_NEAR(place.LocalScale().x, 1, 0.01f);
}

TEST_F(PostTools, WhoIsLedBackToWordsGoesOnWithThem) {
    OpenStickers();
    Choose("TextButton");
    Input::Get().FeedText("Hello");
    Frames(5);
    Choose("StickersButton");
    AddSticker();
    Frames(40);
    // Takes the sticker away, which leads back to the words below. The keyboard has to open again
    // with what was written.
    TakeBack();
    ASSERT_TRUE(Platform::OnScreenKeyboard::Current());
    EXPECT_EQ(Platform::OnScreenKeyboard::Current()->Text(), "Hello");
    EXPECT_EQ(CountLayers(), 1u);
    TakeBack();
    EXPECT_FALSE(CanPost()) << "words can be taken back, too";
}

TEST_F(PostTools, NothingWrittenIsNoPicture) {
    Open();
    Choose("TextButton");
    const auto* tick = Hands::Find("Words/Done")->Get<Platform::Button>();
    // The steps build on each other. Two spaces are no picture, "Hi" behind them makes one, and
    // two steps back leave the spaces, which are none again.
    for (const auto& [typed, isPicture] : {std::pair("", false), {"  ", false}, {"Hi", true}, {"\b\b", false}}) {
        Input::Get().FeedText(typed);
        Frames(5);
        EXPECT_EQ(CanPost(), isPicture) << typed;
        EXPECT_EQ(tick->interactable, isPicture) << typed;
    }
}

TEST_F(PostTools, PaintingKeepsToOneFinger) {
    Open();
    // The setting belongs to the input as a whole. Paint turns it off, so every way out of the
    // paint must turn it on again, also the one out of the editor.
    EXPECT_FALSE(Input::Get().MultiTouch);
    Choose("StickersButton");
    EXPECT_TRUE(Input::Get().MultiTouch);
    Choose("PaintButton");
    Hands::Tap("ExitButton");
    Frames(5);
    EXPECT_TRUE(Input::Get().MultiTouch);
}

// --- The camera ---

class PostPhoto : public PostTools {
protected:
    // Set before the editor is opened, because the button for photos is only there when a camera
    // is.
    PostPhoto() { Cameras::Get().TestPattern = true; }

    bool CameraRuns() const { return Cameras::Get().Devices().at(0)->Running(); }
    // The texture of the topmost layer, meant for comparing: the same pointer means the same
    // photo. It is null without a layer.
    const Platform::Texture* Photo() const {
        const auto layers = LayersOf("Layer");
        return layers.empty() ? nullptr : layers.back()->Get<Platform::MeshRenderer>()->Look.Shared()->MainTexture.get();
    }
};

TEST_F(PostPhoto, MovesUntilItIsTakenAndStaysOnThePost) {
    Open();
    Choose("PictureButton");
    EXPECT_TRUE(CameraRuns());
    // The moving picture is a layer already, before it is taken.
    EXPECT_TRUE(CanPost());
    const auto* photo = Photo();
    ASSERT_TRUE(photo);
    EXPECT_EQ(photo->Width(), PictureTool::MAX_WEB_CAM_TEXTURE_RESOLUTION);
    // The first click takes the photo. The second comes six frames later and must not start the
    // camera again.
    for (int click = 0; click < 2; ++click) {  // a double click
        ChooseItem(0);
        Frames(6);
    }
    Frames(20);
    EXPECT_FALSE(CameraRuns());
    EXPECT_EQ(Photo(), photo);

    Choose("StickersButton");
    AddSticker();
    Frames(40);
    // Leads back to the photo. The tool opens without starting the camera, or the photo would be
    // lost.
    TakeBack();
    EXPECT_EQ(CountLayers(), 1u);
    EXPECT_EQ(Photo(), photo) << "the photo is as it was taken";
    EXPECT_FALSE(CameraRuns());
    ChooseItem(0);
    Frames(20);
    EXPECT_TRUE(CameraRuns()) << "another one in its place";
    // Taking back the layer while the camera runs has to stop the camera too.
    TakeBack();
    EXPECT_FALSE(CameraRuns());
    EXPECT_FALSE(CanPost());
}

TEST_F(PostPhoto, DoesNotHideWhatWasMadeBefore) {
    // Opens the tool for photos and gives the scale of the layer it has just put on top.
    const auto size = [&] {
        Choose("PictureButton");
        return LayersOf("Layer").back()->Transform.LocalScale().x;
    };
    Open();
    const float alone = size();
    Choose("StickersButton");
    AddSticker();
    // With a sticker below, the photo begins at less than 0.7 of the size it has alone, so the
    // sticker can be seen around it.
    EXPECT_LT(size(), 0.7f * alone);
}

TEST_F(PostPhoto, NoCameraIsLeftRunning) {
    Open();
    // Only three frames lie between the two taps, so the camera may start after its tool was left.
    // It has to be stopped then as well.
    Hands::Tap("PictureButton");
    Frames(3);
    Hands::Tap("StickersButton");  // perhaps before the camera has answered
    Frames(20);
    EXPECT_FALSE(CameraRuns());
    Choose("PictureButton");
    EXPECT_TRUE(CameraRuns());
    Hands::Tap("ExitButton");
    Frames(60);
    Hands::Tap("QuitPopupCanvas/Confirm");
    Frames(60);
    EXPECT_FALSE(CameraRuns());
}

TEST_F(PostPhoto, ACameraThatGivesNoPictureIsExplained) {
    Open();
    Choose("PictureButton");
    ChooseItem(0);
    Frames(40);
    manager->PlatformCamera->Camera.CurrentCameraIndex = 7;  // it has been pulled out
    // Asks for another photo from a camera that isn't there. The long wait lets the tool give up
    // and show its message.
    ChooseItem(0);
    Frames(60 * 7);
    ASSERT_TRUE(Hands::Find("DisplayMessageCanvas"));
    Hands::Tap("DisplayMessageCanvas/closeButton");
    Frames(40);
    // Only the paint turns this off, so it tells which tool is in hand after the message.
    EXPECT_FALSE(Input::Get().MultiTouch) << "one can paint";
}

TEST_F(PostTools, WithoutACameraThereAreNoPhotos) {
    Open();
    EXPECT_TRUE(Hands::Find("TextButton"));
    EXPECT_FALSE(Hands::Find("PictureButton"));
}

// The longer side becomes 512 and the other follows: 750 x 512 / 1000 is 384. A small one grows
// until its shorter side is 32, so 20 by 30 becomes 32 by 48.
TEST(PictureToolSize, FollowsThePost) {
    EXPECT_EQ(PictureTool::CalculateTextureDimensions({1000, 750}), (Dimensions{512, 384}));
    EXPECT_EQ(PictureTool::CalculateTextureDimensions({20, 30}), (Dimensions{32, 48}));
}
