// The player's home: nobody gets lost between its rooms, and every trophy can be looked at.
#include "game/data/definitions/GameDefines.h"
#include "game/data/definitions/TrophyType.h"
#include "game/home/CyclingCamera.h"
#include "game/home/PlayerHomeState.h"
#include "game/home/TouchedObject.h"
#include "game/home/trophies/DisplayRowController.h"
#include "game/home/trophies/TrophyObject.h"
#include "game/home/trophies/TrophyRoom.h"
#include "platform/core/Random.h"
#include "platform/input/Input.h"
#include "platform/scene/Scenes.h"
#include "platform/screen/Hands.h"
#include "support/PlayedGame.h"

using namespace Game;
using Platform::Vector2;
namespace Hands = Platform::Hands;

class PlayerHome : public PlayedGame {
protected:
    // Start() has to come first, as Play() gives the profile of a running game. Tests change it
    // before Visit() so that the rooms are built from it.
    PlayerHome() {
        Start();
        profile = &Play();
    }

    // A failed ASSERT leaves only this method, not the test that called it. The 30 frames after
    // the button has come let the room settle before anything is tapped.
    void Visit() {
        manager->SetNextState<PlayerHomeState>();
        ASSERT_TRUE(Await("PlayerHomeCanvas/closeButton"));
        Frames(30);
    }
    // False when it doesn't come within ten seconds of the game.
    bool Await(const std::string& element) {
        // The element is looked for before each frame, so one that is already there costs no time.
        // One that never comes costs all 600 frames.
        for (int i = 0; i < 600 && !Hands::Find(element); ++i) Frames(1);
        return Hands::Find(element);
    }
    // Works only straight after Visit(), while the camera still stands before the first room:
    // EnterButton belongs to the room that is in view.
    void EnterTrophyRoom() {
        Hands::Tap("EnterButton");
        ASSERT_TRUE(Await("TrophyRoomCanvas/closeButton"));
        Frames(2);
    }
    static std::string TextOf(const char* element) { return Hands::Describe(*Hands::Find(element)).Text; }
    // Returns a reference and so can't answer with null; a trophy that is missing ends the test
    // with an exception.
    static TrophyObject& Trophy(ContentDefines::TrophyType type) {
        for (TrophyObject* trophy : Platform::Scenes::Get().FindAll<TrophyObject>())
            if (trophy->TrophyType == type) return *trophy;
        throw std::runtime_error("It is not there.");
    }
    // Valid only for the moment: camera and shelf move, so it is asked again before each touch. It
    // aims at the middle of what is seen, not at the origin of the object.
    static Vector2 PlaceOnScreen(const TrophyObject& trophy) { return Platform::Camera::Main()->WorldToScreen(trophy.Rotator().Middle()); }
    void TapWithTwo(Vector2 first, Vector2 second) {
        Platform::Input& input = Platform::Input::Get();
        // Both fingers are fed before a frame passes, so the game meets them in the same frame,
        // going down as well as coming up.
        for (const auto phase : {Platform::Touch::Phase::Began, Platform::Touch::Phase::Ended}) {
            input.FeedTouch(0, phase, first);
            input.FeedTouch(1, phase, second);
            Frames(2);
        }
    }
    // The number of frames sets the speed: 100 pixels in 5 frames are 20 a frame, in 60 frames
    // less than 2. The last move already reaches the end of the way, and the finger is lifted
    // there one frame later.
    void Drag(Vector2 from, Vector2 way, int frames) {
        Platform::Input& input = Platform::Input::Get();
        input.FeedTouch(0, Platform::Touch::Phase::Began, from);
        for (int i = 1; i <= frames; ++i) {
            Frames(1);
            input.FeedTouch(0, Platform::Touch::Phase::Moved, from + way * (static_cast<float>(i) / static_cast<float>(frames)));
        }
        Frames(1);
        input.FeedTouch(0, Platform::Touch::Phase::Ended, from + way);
        Frames(2);
    }

    // Belongs to the game; the fixture only points to it.
    VornProfile* profile;
};

TEST_F(PlayerHome, TheRoomsGoRound) {
    Visit();
    const auto* camera = Platform::Scenes::Get().FindFirst<CyclingCamera>();
    const int count = static_cast<int>(camera->rooms.size());
    std::vector<std::string> seen;
    for (int i = 0; i < count; ++i) {
        // The label is read before the tap, as it names the room the tap leads to.
        const std::string next = TextOf("rightLabel");
        Hands::Tap("rightButton");
        // Five frames are enough for the old buttons to go. Without them Await would find the
        // button of the room that is being left.
        Frames(5);
        EXPECT_FALSE(Hands::Find("rightButton")) << "on its way";
        EXPECT_FALSE(Hands::Find("EnterButton"));
        ASSERT_TRUE(Await("rightButton"));
        seen.push_back(next);
    }
    // A set drops duplicates, so the sizes agree only when no room came twice on the round.
    EXPECT_EQ(std::set(seen.begin(), seen.end()).size(), static_cast<std::size_t>(count));
    EXPECT_EQ(TextOf("rightLabel"), seen.front()) << "back where it began";
    Drag({700, 600}, {400, 0}, 10);
    ASSERT_TRUE(Await("leftButton"));
    // With rooms A, B and C and a start at A, the labels seen are B, C, A. From A the finger leads
    // back to C, whose right neighbour is A, the last one seen.
    EXPECT_EQ(TextOf("rightLabel"), seen.back()) << "a finger that goes to the right brings the room on the left";
}

TEST_F(PlayerHome, TheFirstVisitBeginsWithAHint) {
    // The profile forgets which events it has had, so this counts as a first visit.
    profile->OneTimeEventData.InternalIDs.clear();
    manager->SetNextState<PlayerHomeState>();
    ASSERT_TRUE(Await("HomeHint/ContinueButton"));
    EXPECT_FALSE(Hands::Find("PlayerHomeCanvas") || Hands::Find("EnterButton")) << "it is read before anything else";
    Frames(130);
    Hands::Tap("HomeHint/ContinueButton");
    Frames(2);
    EXPECT_TRUE(Hands::Find("rightButton") && Hands::Find("EnterButton"));
    // The same profile comes again, and nobody has cleared its events this time: the hint must
    // have been noted when it was shown.
    Visit();
    EXPECT_FALSE(Hands::Find("HomeHint"));
}

// Whatever is tapped or drawn at whatever moment, with two fingers at once: in the end there is the way out.
TEST_F(PlayerHome, NobodyIsLockedIn) {
    Visit();
    Platform::Random& chance = Platform::Random::Get();
    int entered = 0;
    for (int i = 0; i < 600; ++i) {
        // One place anywhere in the middle of the screen and one fixed place are there in every
        // round, so the list is never empty. To these come the centres of those buttons that can
        // be found at the moment.
        std::vector<Vector2> places = {{300 + chance.Index(1300), 200 + chance.Index(700)}, {960, 500}};
        for (const char* name : {"leftButton", "rightButton", "EnterButton", "TrophyRoomCanvas/closeButton",
                                 "TrophyInformationCanvas/closeButton", "WardrobeRoomCanvas/CloseButton", "TalentsRoomCanvas/closeButton",
                                 "TalentInformationCanvas/closeButton", "SelfieRoomCanvas/closeButton", "InventoryChestCanvas/closeButton"})
            if (const auto* button = Hands::Find(name)) places.push_back(button->Rect()->WorldRect().Centre());
        // Counts the rounds that begin inside the trophy room. If chance never led there, the test
        // would prove little, so more than five are asked for below.
        entered += bool(Hands::Find("TrophyRoomCanvas/closeButton"));
        const auto any = [&] { return places[chance.Index(static_cast<int>(places.size()))]; };
        if (chance.Index(3) == 0)
            Drag(any(), {chance.Index(2) ? 200 : -200, 0}, 4);
        else
            TapWithTwo(any(), any());
        // Between 0 and 39 frames, so the next touch often falls into a movement that has not
        // ended.
        Frames(chance.Index(40));
    }
    EXPECT_GT(entered, 5);
    // Three rounds are enough for the deepest place: from a card to its room, and from the room to
    // the home. The 180 frames let a movement end, since there may be no button to find during it.
    for (int i = 0; i < 3 && !Hands::Find("PlayerHomeCanvas/closeButton"); ++i) {
        Frames(180);
        // Cards stand before the rooms they belong to, so what lies on top is closed first. After
        // one tap the round ends, because the buttons are then no longer the same.
        for (const char* way : {"TrophyInformationCanvas/closeButton", "TrophyRoomCanvas/closeButton", "WardrobeRoomCanvas/CloseButton",
                                "TalentInformationCanvas/closeButton", "TalentsRoomCanvas/closeButton", "InventoryChestCanvas/closeButton",
                                "SelfieRoomCanvas/closeButton"})
            if (Hands::Find(way)) {
                Hands::Tap(way);
                break;
            }
    }
    ASSERT_TRUE(Await("PlayerHomeCanvas/closeButton"));
    Hands::Tap("PlayerHomeCanvas/closeButton");
    EXPECT_TRUE(Await("OlvaneHudCanvas"));
}

TEST_F(PlayerHome, ShowsWhatWasWonAndWhatIsMissing) {
    profile->TrophyData.UnlockTrophy("sling");
    profile->TrophyData.UnlockMultiPartTrophy("coins", 1);
    profile->TrophyData.UnlockMultiPartTrophy("coins", 2);
    Visit();
    const auto trophies = Platform::Scenes::Get().FindAll<TrophyObject>();
    ASSERT_EQ(trophies.size(), static_cast<std::size_t>(ContentDefines::TrophyType::Count) - 1) << "the lamp is for who has an account";
    for (std::size_t i = 0; i < trophies.size(); ++i)
        for (std::size_t k = 0; k < i; ++k)
            EXPECT_GT(glm::distance(trophies[i]->Owner().Transform.Position(), trophies[k]->Owner().Transform.Position()), 0.2f);

    const TrophyObject& sling = Trophy(ContentDefines::TrophyType::Sling);
    EXPECT_TRUE(sling.trophyObject->Shown() && !sling.placeholderObject->Shown());
    const TrophyObject& bow = Trophy(ContentDefines::TrophyType::Bow);
    EXPECT_TRUE(!bow.trophyObject->Shown() && bow.placeholderObject->Shown());

    const auto& coins = *Trophy(ContentDefines::TrophyType::Coins).Owner().Get<MultiPartTrophyObject>();
    EXPECT_EQ(coins.partsCountText->text, "2/6");
    for (std::size_t i = 0; i < 6; ++i) {
        // Parts count from 1 in the profile and from 0 here: parts 1 and 2 are the indices 0 and
        // 1.
        EXPECT_EQ(coins.unlockedTrophyParts[i]->Shown(), i < 2) << i;
        EXPECT_EQ(coins.lockedTrophyParts[i]->Shown(), i >= 2) << i;
    }
}

TEST_F(PlayerHome, ATrophyComesNearIsTurnedAndReturnsToItsPlace) {
    Visit();
    // Finger 5 is never lifted. Drags and taps use other fingers and have to work beside it.
    Platform::Input::Get().FeedTouch(5, Platform::Touch::Phase::Began, {3, 300});  // a thumb rests on the edge all the time
    EnterTrophyRoom();
    TrophyObject& figs = Trophy(ContentDefines::TrophyType::Figs);
    Platform::Transform& place = figs.Owner().Transform;
    // The shelf turns, so a place in the world says nothing about whether the trophy is back. The
    // distance to a neighbour on the same shelf stays the same however far it has turned.
    const auto toNeighbour = [&] {
        return glm::distance(place.Position(), Trophy(ContentDefines::TrophyType::FishingNet).Owner().Transform.Position());
    };
    const float before = toNeighbour();
    Drag(PlaceOnScreen(figs), {-60, 0}, 3);  // the shelf still turns when it is tapped
    // The place is worked out anew, as the drag has just set the shelf moving.
    Hands::TapAt(PlaceOnScreen(figs));
    ASSERT_TRUE(Await("TrophyInformationCanvas"));
    EXPECT_EQ(TextOf("titleText"), "Not found yet");
    EXPECT_FALSE(Hands::Find("TrophyRoomCanvas/closeButton"));
    Frames(80);

    const Platform::Quaternion unturned = place.Rotation();
    // w is the cosine of half the angle, so 0.9999 allows less than 2 degrees. The sign is dropped
    // because a quaternion and its negative are the same rotation.
    EXPECT_GT(std::abs(unturned.w), 0.9999f) << "its front is seen, from wherever on the shelf it came";
    Drag(PlaceOnScreen(figs), {150, 0}, 8);
    Frames(60);
    // The dot product is again the cosine of half the angle between the two: below 0.98 means a
    // turn of more than 22 degrees.
    EXPECT_LT(std::abs(glm::dot(unturned, place.Rotation())), 0.98f);
    const Platform::Quaternion atRest = place.Rotation();
    Frames(60);
    EXPECT_GT(std::abs(glm::dot(atRest, place.Rotation())), 0.9999f) << "it stops by itself";

    Hands::Tap("TrophyInformationCanvas/closeButton");
    ASSERT_TRUE(Await("TrophyRoomCanvas/closeButton"));
    EXPECT_NEAR(toNeighbour(), before, 0.001f);
}

TEST_F(PlayerHome, ASwipeTurnsTheShelfAndASlowFingerNeitherTurnsItNorOpensATrophy) {
    Visit();
    EnterTrophyRoom();
    const TrophyObject& figs = Trophy(ContentDefines::TrophyType::Figs);
    const Platform::Vector3 before = figs.Owner().Transform.Position();
    const auto way = [&] { return glm::distance(figs.Owner().Transform.Position(), before); };
    Drag(PlaceOnScreen(figs), {-100, 0}, 60);
    // Nothing may open, so this waits the full 600 frames and would catch a card that comes late.
    EXPECT_FALSE(Await("TrophyInformationCanvas"));
    EXPECT_EQ(way(), 0);
    // The same way as before in a twelfth of the frames: it is the speed that makes a swipe.
    Drag(PlaceOnScreen(figs), {-100, 0}, 5);
    EXPECT_GT(way(), 0.2f);
}

TEST_F(PlayerHome, NobodyTakesATrophyThatStandsBehindTheOthers) {
    Visit();
    EnterTrophyRoom();
    const Platform::Camera& camera = *Platform::Camera::Main();
    int behind = 0;
    for (const TrophyObject* trophy : Platform::Scenes::Get().FindAll<TrophyObject>()) {
        const Platform::Vector3 place = trophy->Owner().Transform.LocalPosition();
        // Only trophies at the back of the shelf are tested, those with a local z of -0.5 or less.
        // The count below makes sure that there were some.
        if (place.z > -0.5f) continue;
        ++behind;
        // The touch is aimed at the very middle of the hidden trophy. Another one in front of it
        // or nothing at all may be the answer, but not that trophy itself.
        EXPECT_NE(TouchedObject(camera, PlaceOnScreen(*trophy), GameDefines::TrophyLayerMask()), &trophy->Owner()) << trophy->Owner().Name;
    }
    EXPECT_GT(behind, 0);
}
