// The wardrobe: what is offered, what is kept of it, and turning before the mirror.
#include <algorithm>
#include <atomic>

#include "engine/services/config/Properties.h"
#include "game/home/wardrobe/AvatarMirrorRotation.h"
#include "game/home/wardrobe/CharacterCustomizationController.h"
#include "platform/input/Input.h"
#include "platform/resources/Resources.h"
#include "platform/scene/SceneFile.h"
#include "platform/screen/Hands.h"
#include "support/PlayedGame.h"
#include "support/WebServer.h"

using namespace Game;
namespace Hands = Platform::Hands;

class Wardrobe : public PlayedGame {
protected:
    Wardrobe() {
        Start();
        Play();
        user = manager->User;
        // Takes every upload, whatever its path. The body is stored before the count goes up, so
        // whoever sees the count reach its number finds the body in place.
        server.Routes().Put(".*", [this](const httplib::Request& request, httplib::Response&) {
            lastUpload = request.body;
            ++uploads;
        });
        Engine::Properties::Get().WebServiceUrl = server.Address();
    }

    // Opens the wardrobe on top of the current state, without walking through the home. Two
    // avatars come from the same model and wear the user's clothes; the second is the one in the
    // mirror.
    void Open() {
        const auto model = Platform::Resources::Get().Load<Platform::Template>("Characters/Avatars/Male_Avatar/Prefab");
        for (auto& avatar : avatars) {
            avatar = model->Instantiate().Get<Home::CharacterVisuals>();
            avatar->SetFromClothingData(user->Clothes);
        }
        auto& screen = manager->CurrentGameState->CreateController<CharacterCustomizationController>();
        screen.GetInitialiseAndActivateTasks(AvatarPair{avatars[0], avatars[1]})->Execute();
        Frames(30);
    }
    void Tap(const char* element) {
        Hands::Tap(element);
        Frames(20);
    }
    static bool IsShown(const std::string& element) { return Hands::Find(element) != nullptr; }
    // What the profile keeps. Shown() below tells what an avatar has on, and the two differ while
    // something locked is tried on.
    std::string Wears(const char* part) { return (*user->Clothes.Clothes.Find(part))->ClothingItemID; }
    Platform::Color ColourOf(const char* part) { return (*user->Clothes.Clothes.Find(part))->ClothingColor; }
    static std::string Shown(const Home::CharacterVisuals& avatar, const char* part) {
        // The cast is there only because CurrentConfig() isn't const; nothing is changed.
        const auto& worn = const_cast<Home::CharacterVisuals&>(avatar).CurrentConfig().at(part);
        const auto& meshes = worn.BodyPartOptions->ChangeableMeshes;
        // Keys and values stand in the same order, so the position of the active mesh gives its
        // name. A mesh that isn't in the list makes at() throw.
        return meshes.Keys.at(std::ranges::find(meshes.Values, worn.ActiveMesh) - meshes.Values.begin());
    }

    std::shared_ptr<Engine::User> user;
    Platform::Ref<Home::CharacterVisuals> avatars[2];
    std::string lastUpload;
    // The server counts on its own thread while the test reads.
    std::atomic<int> uploads = 0;
    WebServer server;  // last: its routes use what stands above
};

TEST_F(Wardrobe, WhatIsOwnedIsWornSavedAndShownToFriends) {
    Open();
    Tap("B");
    Tap("OutfitColourScrollContent/ClothingColor1");
    Tap("HairButton");
    Tap("HairC");
    for (const auto& avatar : avatars) {
        EXPECT_EQ(Shown(*avatar, "clothes"), "B");
        EXPECT_EQ(Shown(*avatar, "hair"), "HairC");
    }
    // A second user with the same descriptor loads from the disk, so this compares what was saved
    // and not what is still in memory.
    Engine::User stored(manager->CreateUser(user->Descriptor)->Profile, user->Descriptor);
    ASSERT_TRUE(stored.Load());
    EXPECT_EQ((*stored.Clothes.Clothes.Find("clothes"))->ClothingItemID, "B");
    EXPECT_EQ((*stored.Clothes.Clothes.Find("hair"))->ClothingItemID, "HairC");
    // The outfit, its colour and the hair make three. HairButton only changes the page and sends
    // nothing.
    ASSERT_TRUE(FramesUntil([this] { return uploads == 3; })) << "one for each choice";
    EXPECT_TRUE(lastUpload.find("Body_Caucasian") != std::string::npos) << "the whole outfit: " << lastUpload;
}

TEST_F(Wardrobe, WhatIsLockedIsOnlyTriedOn) {
    // Has to be set before the screen opens, as the locks are drawn from it.
    user->RecruitFriendRewards.UnlockedOutfits = {"Nomad"};
    Open();
    for (const char* outfit : {"A", "B", "C", "Nomad"}) EXPECT_FALSE(IsShown(std::string(outfit) + "/lockImage")) << outfit;
    for (const char* outfit : {"Gladiator", "Samurai", "Action", "Highlander"})
        EXPECT_TRUE(IsShown(std::string(outfit) + "/lockImage")) << outfit;
    const std::string before = Wears("clothes");

    Tap("Samurai");
    EXPECT_EQ(Shown(*avatars[0], "clothes"), "Samurai");
    EXPECT_TRUE(IsShown("lockedOutfitSelected"));
    // The colour is an owned one: it is saved for the outfit in the profile, while the locked one
    // stays on the avatar.
    Tap("ClothingColor1");
    EXPECT_TRUE(IsShown("lockedOutfitSelected")) << "it is still worn";
    EXPECT_EQ(Wears("clothes"), before);
    const Platform::Color colour = ColourOf("clothes");
    EXPECT_EQ(colour, avatars[0]->CurrentConfig().at("clothes").Color) << "what is owned is kept beside it";
    Tap("HairButton");
    // Saving the hair must not carry the tried outfit along into the profile.
    Tap("HairB");
    EXPECT_EQ(Wears("hair"), "HairB");
    EXPECT_EQ(Wears("clothes"), before);
    Tap("OutfitButton");
    Tap("Nomad");
    EXPECT_FALSE(IsShown("lockedOutfitSelected"));
    EXPECT_EQ(Wears("clothes"), "Nomad");

    // Now it is the colour that is locked, on an outfit that is owned. Choosing another outfit
    // afterwards keeps the last owned colour and not the one that was tried.
    Tap("ClothingColor9");
    EXPECT_TRUE(IsShown("lockedClothingSelected"));
    Tap("A");
    EXPECT_EQ(Wears("clothes"), "A");
    EXPECT_EQ(ColourOf("clothes"), colour);
}

TEST_F(Wardrobe, TheMirrorTurnsTheOtherWay) {
    auto& rotation = Platform::Object::Make("turntable").Add<AvatarMirrorRotation>();
    Platform::Object &avatar = Platform::Object::Make("avatar"), &image = Platform::Object::Make("image");
    rotation.avatar = &avatar;
    rotation.avatarReflection = &image;
    rotation.rotationSpeed = 0.3f;
    const auto yaw = [](const Platform::Object& object) { return object.Transform.LocalEuler().y; };
    rotation.Reset();
    // Pressed and released with no frame between: there is no movement to turn by, and none to run
    // on with.
    rotation.PointerDown();
    rotation.PointerUp();
    Frames(2);
    EXPECT_EQ(yaw(avatar), 0) << "a tap without a movement";

    // The mouse is put in its place a frame before it is pressed, so the way is counted from 500
    // and not from wherever it was.
    Platform::Input::Get().FeedMouse({500, 500});
    Frames(1);
    rotation.PointerDown();
    for (int i = 1; i <= 10; ++i) {
        // Ten steps of 20 to the left, 200 in all, with a frame after each so that every step is
        // seen.
        Platform::Input::Get().FeedMouse({500 - 20.0f * static_cast<float>(i), 500});
        Frames(1);
    }
    const float turned = yaw(avatar);
    EXPECT_GT(turned, 40);
    // The image starts at 180, facing the avatar, and turns against it: with the avatar at 50 it
    // stands at 130. The negative scale swaps left and right, as a mirror does.
    EXPECT_NEAR(yaw(image), 180 - turned, 0.01f);
    EXPECT_EQ(image.Transform.LocalScale().x, -1);
    rotation.PointerUp();
    Frames(1);
    EXPECT_GT(yaw(avatar), turned) << "it runs on";

    rotation.TweenToResetAngle();
    // Pressed again while the avatar turns back. The way back has to be finished all the same,
    // with both at their first angles.
    rotation.PointerDown();
    Frames(120);
    EXPECT_EQ(yaw(avatar), 0);
    EXPECT_NEAR(yaw(image), 180, 0.01f);
}
