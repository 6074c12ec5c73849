// The community's square: every way from place to place, by taps and by a finger drawn over the book.
#include "game/unopened/square/SquareState.h"
#include "platform/render/Camera.h"
#include "platform/scene/Scenes.h"
#include "platform/screen/Hands.h"
#include "support/PlayedGame.h"
#include "support/Swipe.h"

using namespace Game;
namespace Hands = Platform::Hands;

class Square : public PlayedGame {
protected:
    // Brings the player from the start of the game to the hub, with all explanations tapped away.
    // Every test begins here, and only the last one brings arguments of its own.
    void Enter(std::shared_ptr<SquareState::Args> args = std::make_shared<SquareState::Args>()) {
        Start();
        Play();
        manager->SetNextState<SquareState>(args);
        // Four explanations come one after the other. The two frames after each tap give it time
        // to go, so that the next search does not meet the same one again.
        for (int explained = 0; explained < 4; ++explained) {
            WaitFor([] { return Hands::Find("Explanation"); });
            Hands::Tap("Explanation/canvasButton");
            Frames(2);
        }
        Frames(2);
        ASSERT_TRUE(IsAt("HubView"));
    }
    // Gives up after 1200 frames. As in any helper, a failed ASSERT ends only this method and the
    // test goes on.
    void WaitFor(const std::function<bool()>& met) {
        for (int i = 0; i < 1200 && !met(); ++i) Frames(1);
        ASSERT_TRUE(met()) << (manager->faults.empty() ? "it takes too long" : manager->faults.front());
    }

    // The thing must be in the present scene: Find gives null for an unknown name, and the result
    // is used unchecked.
    static Platform::Object& Thing(const std::string& name) { return *Platform::Scenes::Get().Find(name); }
    static bool IsAt(const std::string& view) {
        // Views are objects in the scene, and the camera is at one when it stands in the same
        // spot. Where it looks is not compared.
        return glm::distance(Platform::Camera::Main()->Owner().Transform.Position(), Thing(view).Transform.Position()) < 0.001f;
    }
    // Above its foot, where the thing itself is.
    void TapThing(const std::string& name) {
        const Platform::Vector3 place = Thing(name).Transform.Position() + Platform::Vector3(0, 1.4f, 0);
        // The point is projected through the camera as it stands now, so the thing has to be in
        // sight from the present view.
        Hands::TapAt(Platform::Vector2(Platform::Camera::Main()->WorldToScreen(place)));
        Frames(2);
    }
    void Tap(const std::string& element) {
        Hands::Tap(element);
        Frames(2);
    }
    // Draws from the middle of the book, with a frame after each move. A negative step turns to
    // the page on the right, a positive one to the left. The leading colons pick the free
    // function; the bare name would find this method.
    void Swipe(float step) {
        ::Swipe({960, 500}, step, [this] { Frames(1); });
        Frames(1);
    }
    void ExpectAt(const std::string& view) {
        // Longer than any journey between two views, so the camera must have arrived.
        Frames(125);
        EXPECT_TRUE(IsAt(view)) << view;
    }
};

TEST_F(Square, EveryPlaceIsReachedAndLeft) {
    Enter();
    // These give back a function to be called later. The thing's name and the step are copied into
    // it, because the arguments are gone by the time the ways are walked.
    const auto tapThing = [this](const char* thing) { return [=, this] { TapThing(thing); }; };
    const auto swipe = [this](float step) { return [=, this] { Swipe(step); }; };
    const std::function<void()> back = [this] { Tap("backButton"); };
    // Each row starts where the one before it ended, so rows can't be moved or dropped alone.
    // "Back" leads up one level and not to the view seen last: from the right page it goes to the
    // book, then to the creation, then to the hub.
    const std::vector<std::pair<std::function<void()>, const char*>> ways = {
        {tapThing("ToCreation"), "CreationView"},
        {tapThing("ToEasel"), "EaselView"},
        {back, "CreationView"},
        {tapThing("ToBook"), "BookView"},
        {[this] { Tap("ToLeftPage"); }, "LeftPageView"},
        {swipe(-40), "BookView"},
        {swipe(-40), "RightPageView"},
        {back, "BookView"},
        {swipe(40), "LeftPageView"},
        {back, "BookView"},
        {back, "CreationView"},
        {back, "HubView"},
        {tapThing("ToBillboard"), "BillboardView"},
        {back, "HubView"},
        {tapThing("ToBoard"), "BoardView"},
        {tapThing("ToFriends"), "FriendsView"},
        {back, "BoardView"},
        {tapThing("ToEveryone"), "EveryoneView"},
    };
    for (const auto& [go, view] : ways) {
        go();
        // Only a few frames have passed since the tap. A camera that is there already has jumped
        // instead of travelling.
        EXPECT_FALSE(IsAt(view)) << "it takes its time to " << view;
        ExpectAt(view);
    }
}

TEST_F(Square, OnTheWayNothingElseIsDone) {
    Enter();
    TapThing("ToBoard");
    // Part of the way only. The board's title can be read already, but the camera is still moving.
    Frames(30);
    EXPECT_TRUE(Hands::FindText("Picture Wall"));
    // Tapped during the journey, this must be ignored: the camera still arrives at the board. The
    // same button works once it is there.
    Tap("backButton");
    // Signs of the hub are taken out of the scene on the way, so there is nothing to tap by
    // mistake.
    EXPECT_EQ(Platform::Scenes::Get().Find("ToCreation"), nullptr) << "its sign";
    ExpectAt("BoardView");
    Tap("backButton");
    ExpectAt("HubView");
    // From the hub there is no level further up, so "back" leaves the square for the city.
    Tap("backButton");
    WaitFor([] { return Platform::Scenes::Get().CurrentName() == "OlvaneMapStateScene"; });
}

TEST_F(Square, WhoIsAskedFirstMayStay) {
    const auto careful = std::make_shared<SquareState::Args>();
    // Names a command and the state it is given in: going to the easel from the creation area
    // needs a yes. The way from the hub to the creation is not listed and is not asked about.
    careful->Conditions = {{CommunityFiniteStateMachineCommands::GotoEasel, CommunityHubStates::CreationArea}};
    Enter(careful);
    TapThing("ToCreation");
    ExpectAt("CreationView");
    // The refusal has to come first: it leaves the camera where the second round starts, while a
    // yes leads away to the easel.
    for (const auto& [answer, view] : {std::pair("cancelButton", "CreationView"), {"confirmButton", "EaselView"}}) {
        TapThing("ToEasel");
        WaitFor([] { return Hands::Find("ModalDialogCanvas"); });
        Tap(answer);
        EXPECT_FALSE(Hands::Find("ModalDialogCanvas"));
        ExpectAt(view);
    }
}
