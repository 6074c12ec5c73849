// The room with the photos: whose they are, what becomes of a broken one, and the chest.
#include <filesystem>

#include "game/data/inventory/InventoryManager.h"
#include "game/home/PlayerHomeState.h"
#include "game/home/selfies/Selfie.h"
#include "game/home/selfies/SelfieRoom.h"
#include "game/inventory/InventoryItemView.h"
#include "platform/core/Files.h"
#include "platform/render/PictureFile.h"
#include "platform/scene/Scenes.h"
#include "platform/screen/Hands.h"
#include "support/PlayedGame.h"

using namespace Game;
namespace Hands = Platform::Hands;

class Selfies : public PlayedGame {
protected:
    // The user and its cache folder are reached through the manager, so the game has to run before
    // a photo can be kept.
    Selfies() {
        Start();
        Play();
    }

    // A photo in one colour, as if it had been taken in that story.
    void Keep(const std::string& story, Platform::Color colour) const {
        Platform::Pixels photo{1280, 720, {}};
        // Four bytes for each pixel, red, green, blue and alpha, with 1.0 becoming 255.
        for (int i = 0; i < 1280 * 720; ++i)
            for (const float part : {colour.R, colour.G, colour.B, 1.0f}) photo.Bytes.push_back(static_cast<std::uint8_t>(part * 255));
        Platform::Files::Write(FileOf(story), Platform::EncodeJpeg(photo));
    }
    // Creates the folder as well, so a file can be written to the path at once. A test that needs
    // the folder to be missing must not call this.
    std::filesystem::path FileOf(const std::string& story) const {
        const std::filesystem::path folder = manager->User->Descriptor->CacheDirectory() / "Selfies";
        std::filesystem::create_directories(folder);
        return folder / (story + ".jpg");
    }
    SelfieRoom& Visit() {
        manager->SetNextState<PlayerHomeState>();
        // EXPECT and not ASSERT, because ASSERT returns without a value and this method has to
        // return the room.
        EXPECT_TRUE(Await("PlayerHomeCanvas/closeButton"));
        Frames(30);
        return *Platform::Scenes::Get().FindFirst<SelfieRoom>();
    }
    bool Await(const std::string& element) {
        for (int i = 0; i < 600 && !Hands::Find(element); ++i) Frames(1);
        return Hands::Find(element);
    }
    // From the room where a visit begins it is two to the left. The five frames let the button
    // vanish for the journey, so that Await finds the new one and not the old.
    void Enter() {
        for (int i = 0; i < 2; ++i) {
            Hands::Tap("leftButton");
            Frames(5);
            ASSERT_TRUE(Await("leftButton"));
        }
        Hands::Tap("EnterButton");
        ASSERT_TRUE(Await("SelfieRoomCanvas/closeButton"));
        Frames(5);
    }
    void TapObject(const Platform::Component& thing) {
        // Aims slightly above the origin of the object.
        Hands::TapAt(Platform::Camera::Main()->WorldToScreen(thing.Owner().Transform.Position() + Platform::Vector3(0, 0.1f, 0)));
        Frames(3);
    }
    // The photo in a frame; none when it is empty.
    static std::shared_ptr<Platform::Texture> PhotoIn(const SelfieRoom& room, int frame) {
        const auto& picture = room.selfiePictureFrames[frame]->selfiePictureRenderer;
        // A frame without a photo has its picture switched off, and then its texture isn't looked
        // at.
        return picture->Owner().Active() ? picture->Look.Shared()->MainTexture : nullptr;
    }
};

TEST_F(Selfies, HangInTheFramesOfTheirStories) {
    Keep("jesus_feeds_a_crowd_vuv", {1, 0, 0, 1});
    Platform::Files::Write(FileOf("jesus_and_the_fishermen_vuv"), "cut off");
    const SelfieRoom& room = Visit();
    // Exactly one fault, from the broken file. Stories that never had a photo are no fault, and
    // they leave their frames empty just the same.
    EXPECT_EQ(TakeFaults(), std::vector<std::string>{"In a selfie: is neither PNG nor JPEG"});
    std::vector<std::shared_ptr<Platform::Texture>> photos;
    for (std::size_t frame = 0; frame < room.selfiePictureFrames.size(); ++frame)
        if (const auto shown = PhotoIn(room, static_cast<int>(frame))) photos.push_back(shown);
    ASSERT_EQ(photos.size(), 1u) << "what can't be read is an empty frame, and so is that of a story without a photo";
    const Platform::Pixels photo = photos[0]->ReadPixels();
    // The picture may be made smaller for its frame, but not larger than it was taken.
    EXPECT_LE(photo.Height, 720);
    // JPEG doesn't keep colours exactly, so pure red is tested with a margin and not as 255 and 0.
    EXPECT_GT(photo.Bytes[0], 240);
    EXPECT_LT(photo.Bytes[1], 20);
}

TEST_F(Selfies, AFullDiskStopsNobody) {
    Visit();
    // A file takes the name of the folder, so no folder can be made there and no photo be saved in
    // it. This stands in for a full disk.
    Platform::Files::Write(manager->User->Descriptor->CacheDirectory() / "Selfies", "where the folder should be");
    Selfie selfie(manager->User->Descriptor, "jesus_feeds_a_crowd_vuv");
    selfie.Take(*Platform::Camera::Main());
    EXPECT_EQ(TakeFaults().size(), 1u);
    EXPECT_TRUE(selfie.Image) << "it is shown all the same";
}

TEST_F(Selfies, AFrameComesNearAndTheButtonLeadsBack) {
    SelfieRoom& room = Visit();
    Platform::Input::Get().FeedTouch(5, Platform::Touch::Phase::Began, {3, 300});  // a thumb rests on the edge all the time
    TapObject(*room.selfiePictureFrames[0]);
    EXPECT_FALSE(room.IsSelfieSelected()) << "not from outside";
    Enter();
    const auto place = [] { return Platform::Camera::Main()->Owner().Transform.Position(); };
    // Taken once the room has been entered, as the place to which the camera must return.
    const auto inside = place();
    TapObject(*room.selfiePictureFrames[5]);
    EXPECT_TRUE(room.IsSelfieSelected());
    TapObject(*room.InventoryChest);
    EXPECT_FALSE(room.InventoryChest->IsLidOpen()) << "the camera is on its way to the photo";
    // Gives the camera time to arrive; the check then asks that it went more than 1 forward along
    // negative z.
    Frames(60);
    EXPECT_LT(place().z, inside.z - 1);
    // With a photo selected, the button of the room leads only back from the photo. The camera
    // ends where it stood inside and not at the home.
    Hands::Tap("SelfieRoomCanvas/closeButton");
    Frames(60);
    EXPECT_FALSE(room.IsSelfieSelected());
    EXPECT_LT(glm::distance(place(), inside), 0.001f);
}

TEST_F(Selfies, TheChestShowsWhatThePlayerOwns) {
    manager->InventoryManager->AddItems("Lantern");
    manager->InventoryManager->AddItems("Cement", 3);
    SelfieRoom& room = Visit();
    Enter();
    const InventoryChest& chest = *room.InventoryChest;
    TapObject(chest);
    EXPECT_TRUE(chest.IsLidOpen());
    Frames(60);
    EXPECT_TRUE(Hands::Find("InventoryChestCanvas/closeButton"));
    std::vector<std::string> owned;
    for (const auto* slot : Platform::Scenes::Get().FindAll<InventoryItemSlot>())
        if (slot->InventoryItemView) owned.emplace_back(ContentDefines::NameOf(slot->InventoryItemView->IconType));
    EXPECT_EQ(owned, (std::vector<std::string>{"Lantern", "Cement"}));
    // Three of the same item share one slot, and their number is written on it.
    EXPECT_TRUE(Hands::FindText("3"));

    Hands::Tap("InventoryChestCanvas/closeButton");
    Frames(60);
    EXPECT_FALSE(chest.IsLidOpen());
    EXPECT_FALSE(Hands::Find("InventoryChestCanvas/closeButton"));

    Hands::Tap("SelfieRoomCanvas/closeButton");
    // Only a few frames after the tap, so the way out has begun but the chest can still be
    // touched.
    Frames(5);
    TapObject(chest);
    EXPECT_FALSE(chest.IsLidOpen()) << "who leaves doesn't open it any more";
    EXPECT_TRUE(Await("PlayerHomeCanvas/closeButton"));
}
