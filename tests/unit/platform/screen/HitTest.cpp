// Which element lies under a finger, and how elements are found by name.
#include "platform/render/Camera.h"
#include "platform/screen/Mask.h"
#include "platform/screen/OpacityGroup.h"
#include "platform/screen/Text.h"
#include "support/ScreenWorld.h"

using namespace Platform;

namespace {

// Elements are stacked, turned, masked, grouped and spread over several canvases, and the tests
// ask which of them lies topmost at a point. Most checks compare the name of the element found,
// with an empty text for none. The last test goes the way of a user: it finds elements by path or
// by text, taps them, and reads the message of the fault when a tap can't be done. The stacking
// rules of the first tests, later ones above earlier ones and children above parents, hold in the
// others too.
class HitTest : public ScreenWorld {
protected:
    std::string Top(Vector2 point) {
        const Object* top = Hands::TopAt(point);
        return top ? top->Name : "";
    }
    // Gives an empty text when the call succeeds. A search for the expected words in it then finds
    // nothing, and the check fails as it should. Exceptions that are no runtime_error go on to the
    // test.
    std::string FaultOf(const std::function<void()>& call) {
        try {
            call();
        } catch (const std::runtime_error& fault) {
            return fault.what();
        }
        return "";
    }
};

}  // namespace

TEST_F(HitTest, LaterSiblingsAndChildrenLieAbove) {
    Object& low = MakePicture("Low", {0, 0}, {200, 200});
    MakePicture("Child", {0, 0}, {100, 100}, &low);
    EXPECT_EQ(Top({50, 50}), "Child");
    EXPECT_EQ(Top({150, 150}), "Low");
    EXPECT_EQ(Top({250, 150}), "");
    Object& high = MakePicture("High", {0, 0}, {200, 200});
    EXPECT_EQ(Top({50, 50}), "High");
    // An element that can't be seen still catches the finger; it takes a switched off image to let
    // it through.
    high.Get<Image>()->color.A = 0;
    EXPECT_EQ(Top({50, 50}), "High") << "seen or not";
    high.Get<Image>()->SetEnabled(false);
    EXPECT_EQ(Top({50, 50}), "Child");
    low.SetAsLastSibling();
    // Turned by 45 degrees about 100, 100, the square's corners reach about 141 from the middle,
    // so its tip is near 241 and the point at 230 lies inside. The old upper left corner is now
    // empty.
    low.Transform.SetLocalEuler({0, 0, 45});
    EXPECT_EQ(Top({100, 230}), "Low") << "turned about its middle";
    EXPECT_EQ(Top({5, 195}), "");
}

TEST_F(HitTest, CanvasesHaveTheirOrder) {
    MakePicture("First", {0, 0}, {100, 100});
    Canvas& second = MakeCanvas("SecondCanvas");
    MakePicture("Second", {0, 0}, {100, 100}, &second.Owner());
    // Both canvases have the same order, so the one made later lies above.
    EXPECT_EQ(Top({50, 50}), "Second");
    second.sortingOrder = -1;
    EXPECT_EQ(Top({50, 50}), "First");
    second.sortingOrder = 5;
    second.SetEnabled(false);
    EXPECT_EQ(Top({50, 50}), "First");
    second.SetEnabled(true);
    second.Owner().Get<InputReceiver>()->Destroy();
    EXPECT_EQ(Top({50, 50}), "First") << "without a receiver it lets touches through";

    // Below one that stands alone there is nothing.
    second.alone = true;
    EXPECT_EQ(Top({50, 50}), "");
    EXPECT_EQ(Hands::Find("First"), nullptr);
    second.sortingOrder = -1;
    EXPECT_EQ(Top({50, 50}), "First");
    second.alone = false;

    // One inside another lies in its place there, until it has an order of its own.
    Canvas& inner = MakeCanvas("Inner", screen);
    // As the first child the inner canvas lies beneath "First", though it was made later. Its own
    // order then lifts it above.
    inner.Owner().SetAsFirstSibling();
    MakePicture("InInner", {0, 0}, {100, 100}, &inner.Owner());
    EXPECT_EQ(Top({50, 50}), "First");
    inner.sortingOrder = 1;
    EXPECT_EQ(Top({50, 50}), "InInner");
}

TEST_F(HitTest, GroupsAndMasksTakeOutOfReach) {
    MakePicture("Behind", {0, 0}, {500, 500});
    Object& panel = MakePicture("Panel", {0, 0}, {200, 200});
    Object& wide = MakePicture("Wide", {0, 0}, {400, 100}, &panel);
    EXPECT_EQ(Top({300, 50}), "Wide");
    // The wide picture sticks out of the panel by 200 pixels. The mask takes that part out of
    // reach, while the part inside the panel can still be touched.
    panel.Add<Mask>();
    EXPECT_EQ(Top({300, 50}), "Behind");
    EXPECT_EQ(Top({150, 50}), "Wide");
    // This works on the panel and on what lies in it, so the touch goes through both. A group on
    // the child that ignores its parents makes the child alone catch it again.
    panel.Add<OpacityGroup>().blocksPointer = false;
    EXPECT_EQ(Top({150, 50}), "Behind");
    wide.Add<OpacityGroup>().ignoresParents = true;
    EXPECT_EQ(Top({150, 50}), "Wide");
}

TEST_F(HitTest, TextsDoNotBlock) {
    Button& button = MakeButton("Button", {0, 0}, {200, 100});
    Object& label = Object::MakeElement("Label", screen);
    label.Add<Text>().text = "over it";
    label.Transform.SetPosition({100, 50, 0});
    EXPECT_EQ(Top({100, 50}), "Button");
    // A text lets the finger through to what lies beneath, but with a button on the same object it
    // catches it.
    label.Add<Button>();
    EXPECT_EQ(Top({100, 50}), "Label");
    EXPECT_EQ(&button.Owner(), Hands::TopAt({10, 90}));
}

TEST_F(HitTest, WorldCanvasesAreTouchedThroughTheirCamera) {
    Object::Make("Camera").Add<Camera>();
    Canvas& canvas = MakeCanvas("Sign");
    canvas.SetMode(Canvas::Space::World);
    canvas.Owner().Rect()->SetSize({400, 300});
    // At this scale 400 by 300 becomes 4 by 3 units, which from 10 units away fits into the
    // camera's view.
    canvas.Owner().Transform.SetLocalScale({0.01f, 0.01f, 0.01f});
    canvas.Owner().Transform.SetPosition({0, 0, 10});
    Object& picture = Object::MakeElement("Picture", &canvas.Owner());
    picture.Add<Image>();
    EXPECT_EQ(Top({960, 540}), "Picture");
    // The place is given in pixels of the screen, also for a canvas in the world. The points one
    // pixel inside and outside of its corner check that it is exact.
    const Rect place = Hands::Describe(picture).Place;
    EXPECT_NEAR(place.Centre().x, 960, 0.1);
    EXPECT_EQ(Top(place.Min + Vector2(1, 1)), "Picture");
    EXPECT_EQ(Top(place.Min - Vector2(1, 1)), "");
    canvas.Owner().Transform.SetEuler({0, 180, 0});
    EXPECT_EQ(Top({960, 540}), "") << "from behind";
    canvas.Owner().Transform.SetEuler({0, 0, 0});
    canvas.Owner().Transform.SetPosition({0, 0, -10});
    EXPECT_EQ(Top({960, 540}), "") << "behind the camera";
    canvas.Owner().Transform.SetPosition({0, 0, 10});
    // An overlay lies above canvases in the world, however near they are.
    MakePicture("Overlay", {900, 500}, {100, 100});
    EXPECT_EQ(Top({960, 540}), "Overlay");
}

TEST_F(HitTest, HandsFindByNameAndTapWhatIsFree) {
    Object& login = MakeCanvas("LoginCanvas(Clone)").Owner();
    Object& box = Object::MakeElement("Box", &login);
    Button& button = MakeButton("SignInButton", {0, 0}, {200, 100}, &box);
    Object& label = Object::MakeElement("Label", &button.Owner());
    label.Add<Text>().text = "Sign in";
    int clicks = 0;
    button.Clicked += [&] { ++clicks; };

    // The path leaves out the box between the two and the "(Clone)" at the end of the name. The
    // order of its parts does count, so the path below that names the box before its parent finds
    // nothing.
    EXPECT_EQ(Hands::Find("LoginCanvas/SignInButton"), &button.Owner());
    EXPECT_EQ(Hands::Find("Box/LoginCanvas"), nullptr);
    EXPECT_EQ(Hands::FindText("Sign in"), &label);
    const Hands::Element element = Hands::Describe(button.Owner());
    EXPECT_EQ(element.Kind, "Button");
    EXPECT_EQ(element.Text, "Sign in");
    EXPECT_EQ(element.Place.Size(), Vector2(200, 100));
    // The label is a text and doesn't block, so a tap on it ends up as a click on its button.
    Hands::Tap("Label");
    Frames(2);
    EXPECT_EQ(clicks, 1);

    Object& cover = MakePicture("Cover", {0, 0}, {1920, 1080}, &login);
    EXPECT_NE(FaultOf([] { Hands::Tap("SignInButton"); }).find("is covered by LoginCanvas(Clone)/Cover"), std::string::npos);
    cover.Destroy();
    // Now two elements bear this name, and the search throws instead of picking one. The fault
    // names the path that tells them apart. This second button begins at 5000 on a screen 1920
    // wide, so it can't be tapped either.
    MakeButton("SignInButton", {5000, 0}, {10, 10});
    EXPECT_NE(FaultOf([] { Hands::Find("SignInButton"); }).find("Screen/SignInButton"), std::string::npos);
    EXPECT_NE(FaultOf([] { Hands::Tap("Screen/SignInButton"); }).find("outside of the screen"), std::string::npos);
    // With its box hidden, the button is still found by its path, but tapping it is refused. None
    // of the refused taps may add a click.
    box.SetActive(false);
    EXPECT_NE(FaultOf([] { Hands::Tap("LoginCanvas/SignInButton"); }).find("is not shown"), std::string::npos);
    Frames(2);
    EXPECT_EQ(clicks, 1);
}
