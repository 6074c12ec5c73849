// A post looks the same wherever it is shown: where it is made, in the preview, in the feeds of others, and after a new start of the game.
#include "game/hub/creation/LayersPictureTask.h"
#include "game/hub/creation/PostPictureTask.h"
#include "platform/core/Files.h"
#include "platform/input/Input.h"
#include "platform/render/Graphics.h"
#include "platform/render/Texture.h"
#include "platform/screen/RawImage.h"
#include "support/EditorGame.h"

using namespace Game;
using Platform::Input;
using Platform::Pixels;
using Platform::Touch;
using Platform::Vector2;

namespace {

// How much two pictures differ, seen from so far away that they are 32 dots wide: 0 to 1 for the dot that differs most.
float Difference(const Pixels& a, const Pixels& b) {
    // Both pictures are brought to the same grid, so they may differ in size. The average within a
    // dot hides small shifts at edges, which come with drawing at another width.
    constexpr int WIDE = 32, HIGH = 24;
    const auto dot = [](const Pixels& picture, int x, int y, int part) {
        // Whole-number division shares out the columns without gap or overlap. Of 430 columns, dot
        // 0 takes 0 to 12, dot 1 takes 13 to 25, and the last one ends at 430.
        const auto from = [](int at, int size, int dots) { return at * size / dots; };
        double sum = 0;
        int count = 0;
        for (int row = from(y, picture.Height, HIGH); row < from(y + 1, picture.Height, HIGH); ++row)
            for (int column = from(x, picture.Width, WIDE); column < from(x + 1, picture.Width, WIDE); ++column, ++count)
                sum += picture.Bytes[(static_cast<std::size_t>(row) * picture.Width + column) * 4 + part];
        // In a picture smaller than the grid some dots get no column or row. They count as 0
        // instead of dividing by zero.
        return sum / std::max(count, 1) / 255;
    };
    double most = 0;
    // The largest difference is kept and not the average, or one missing sticker would vanish
    // among all the dots that agree. The fourth part, the opacity, is left out.
    for (int y = 0; y < HIGH; ++y)
        for (int x = 0; x < WIDE; ++x)
            for (int part = 0; part < 3; ++part) most = std::max(most, std::abs(dot(a, x, y, part) - dot(b, x, y, part)));
    return static_cast<float>(most);
}

}  // namespace

class PostPictures : public EditorGame {
protected:
    PostPictures() : EditorGame(Platform::Display::OffScreen) { Platform::Graphics::Get().Enabled = false; }

    // The dots are read out at once, so a picture taken before a stroke can be held against a
    // later one.
    static Pixels Shown(const char* image) { return Hands::Find(image)->Get<Platform::RawImage>()->Texture->ReadPixels(); }

    // The finger goes in ten equal steps with two frames between them, so the game sees a movement
    // and not a jump. From 0 to 100 it would stop at 10, 20 and so on.
    void Drag(int finger, Vector2 from, Vector2 to) {
        Input::Get().FeedTouch(finger, Touch::Phase::Began, from);
        for (int i = 1; i <= 10; ++i) {
            Frames(2);
            Input::Get().FeedTouch(finger, Touch::Phase::Moved, glm::mix(from, to, static_cast<float>(i) / 10));
        }
        Frames(2);
        Input::Get().FeedTouch(finger, Touch::Phase::Ended, to);
        Frames(4);
    }
    // Two fingers, one of which circles the other.
    void Turn(Vector2 around) {
        Input::Get().FeedTouch(5, Touch::Phase::Began, around);
        // The second finger begins 150 away but moves on a circle of 120, so the two also come
        // closer before they turn. The turn ends near 0.7, about 40 degrees.
        Input::Get().FeedTouch(6, Touch::Phase::Began, around + Vector2(150, 0));
        Frames(3);
        for (float angle = 0; angle < 0.7f; angle += 0.05f) {
            Input::Get().FeedTouch(6, Touch::Phase::Moved, around + 120.0f * Vector2(std::cos(angle), std::sin(angle)));
            Frames(2);
        }
        for (const int finger : {5, 6}) Input::Get().FeedTouch(finger, Touch::Phase::Ended, around);
        Frames(4);
    }

    // Works for any task that hands over a texture or calls its second function when it fails.
    // Waiting here keeps the local variables alive which both functions write to.
    template <class Task>
    Pixels PictureOf(const std::shared_ptr<Task>& task) {
        std::shared_ptr<Platform::Texture> picture;
        std::string fault;
        task->Execute([&picture](std::shared_ptr<Platform::Texture> made) { picture = std::move(made); },
                      [&fault] { fault = "there is no picture"; });
        FramesUntil([&] { return picture || !fault.empty(); });
        EXPECT_TRUE(picture);
        // Without a picture one black dot is handed back, so that the caller's comparison can
        // still run.
        return picture ? picture->ReadPixels() : Pixels{1, 1, {0, 0, 0, 0}};
    }

    // Through the preview; what it shows is handed back.
    Pixels Send() {
        Hands::Tap("Post/PostButton");
        Frames(60);
        // Read before the next tap, since posting closes the preview.
        const Pixels preview = Shown("PrayerPreviewCanvas/ImageCanvas");
        Hands::Tap("PrayerPreviewCanvas/PostButton");
        Frames(120);
        return preview;
    }
    Pixels AfterANewStart() {
        // Playing again with the same user loads the profile anew, and the list is copied out of
        // it.
        const auto kept = Play(manager->User->Descriptor).HUBCreations.Creations;
        EXPECT_EQ(kept.size(), 1u);
        // No texture may be in memory yet, or the picture would not show what was kept on the
        // disk.
        EXPECT_FALSE(kept.front()->Image.Texture);
        return PictureOf(std::make_shared<PostPictureTask>(kept.front(), 400.0f, *manager->CurrentGameState));
    }
};

TEST_F(PostPictures, OfStickersAndPhrasesAreTheSameForEverybody) {
    Open(PrayerVisibilityType::Public);
    const Vector2 middle = Picture().Centre();
    // Kept to show further down that something was drawn at all. Two empty pictures would agree as
    // well.
    const Pixels empty = Shown("ImageCanvas");
    AddSticker();
    Frames(40);
    // A sticker arrives in the middle, so each is dragged aside before the next one comes.
    Drag(1, middle, middle + Vector2(-330, 160));
    ChooseItem(1);
    Frames(40);
    Turn(middle);
    Drag(1, middle, middle + Vector2(250, -120));
    Choose("CategoryButton");
    const Platform::Rect packs = Hands::Find("CategoryPanel")->Rect()->WorldRect();
    // Near the right end of the panel lies another pack, from which the third layer is taken.
    Hands::TapAt({packs.Max.x - 80, packs.Centre().y});
    Frames(40);
    ChooseItem(0);
    Frames(40);
    Drag(1, middle, middle + Vector2(60, 250));

    // The left one is read first, while the editor still shows the picture, and only then is the
    // post sent.
    const Pixels made = Shown("ImageCanvas"), preview = Send();
    EXPECT_GT(Difference(made, empty), 0.4f);
    EXPECT_EQ(Difference(made, preview), 0);
    const auto post = manager->Profile().HUBCreations.Creations.at(0);
    // Through text and back, as the layers reach somebody else.
    const auto layers = Platform::JsonNode::Parse(post->Image.StickerJsonData.ToText(Platform::JsonNode::Style::Spaced));
    ASSERT_EQ(layers.Items().size(), 3u);
    // These pictures are drawn again from the layers, so they may differ a little at the edges.
    // Those that come from the same texture or file must agree exactly.
    for (const float width : {static_cast<float>(made.Width), 430.0f})  // as large as here, and in a feed
        EXPECT_LT(Difference(made, PictureOf(std::make_shared<LayersPictureTask>(layers, width, *manager->CurrentGameState))), 0.06f)
            << width;
    // Words are added on top as a stranger might send them. Both pictures are drawn at the same
    // width, so if the words are left out the difference is exactly 0.
    Platform::JsonNode rude = layers;
    rude.Add(
        Platform::JsonNode::Parse(R"({"layerType": "TextLayer", "layerData": {"scale": {"x": 1, "y": 1, "z": 1}, "text": "You lose"}})"));
    const auto pictureOf = [this](const auto& of) {
        return PictureOf(std::make_shared<LayersPictureTask>(of, 430.0f, *manager->CurrentGameState));
    };
    EXPECT_EQ(Difference(pictureOf(layers), pictureOf(rude)), 0) << "nobody reads a stranger's own words";
    EXPECT_EQ(Difference(made, AfterANewStart()), 0);
    const std::filesystem::path file = manager->User->Descriptor->CacheDirectory() / *post->Image.LocalURL;
    // The file is there but can't be read, so the picture is drawn from the layers, and one fault
    // is reported. It is taken here so that it counts as expected.
    Platform::Files::Write(file, "damaged");
    EXPECT_LT(Difference(made, AfterANewStart()), 0.06f) << "its layers are still there";
    EXPECT_EQ(TakeFaults().size(), 1u);
    // Without the file the layers have to do as well.
    std::filesystem::remove(file);
    EXPECT_LT(Difference(made, AfterANewStart()), 0.06f);
}

TEST_F(PostPictures, OfPaintBeginWhereTheFingerReachesThePaper) {
    Open();
    const Platform::Rect paper = Picture();
    const Pixels empty = Shown("ImageCanvas");
    // Twelve to the left of the paper, at half its height.
    const Vector2 beside = {paper.Min.x - 12, paper.Centre().y};
    Drag(1, beside, beside + Vector2(0, 200));
    EXPECT_FALSE(CanPost()) << "it never came there";
    // The first step already goes a tenth of the way and lands well inside. The stroke must still
    // begin at the edge, which the dot at 0 shows.
    Drag(1, beside, paper.Centre());
    EXPECT_TRUE(CanPost());
    const Pixels painted = Shown("ImageCanvas");
    // Looks along the middle row only, and compares the first of the four bytes of a dot with the
    // empty paper.
    const auto ink = [&](int x) {
        const std::size_t dot = (static_cast<std::size_t>(painted.Height / 2) * painted.Width + x) * 4;
        return painted.Bytes[dot] != empty.Bytes[dot];
    };
    // The last 20 dots before the middle are left out, for the stroke ends there.
    for (const int x : {0, painted.Width / 4, painted.Width / 2 - 20}) EXPECT_TRUE(ink(x)) << x;
}

TEST_F(PostPictures, NothingIsPaintedWithoutAFinger) {
    Open();
    const Vector2 middle = Picture().Centre();
    Drag(1, middle + Vector2(-400, -200), middle + Vector2(300, 250));
    const Pixels painted = Shown("ImageCanvas");
    // A tap on a colour follows the stroke directly, and no line may run from the one to the
    // other.
    Hands::Tap(*Hands::Find("ItemsPanel/Items")->Children()[2]->Find("Button"));  // at once
    Frames(40);
    EXPECT_EQ(Difference(Shown("ImageCanvas"), painted), 0) << "another colour is for the next stroke";
    Choose("StickersButton");
    AddSticker();
    Frames(40);
    // Takes the sticker away, and with it the editor goes back to the paint.
    Choose("UndoLayerButton");
    EXPECT_EQ(Difference(Shown("ImageCanvas"), painted), 0) << "who is led back to a painting finds it as it was";
    const auto size = [](const Platform::Object& figure) { return figure.Transform.LocalScale().x; };
    const auto& colours = Hands::Find("ItemsPanel/Items")->Children();
    // The third colour was chosen before the stickers were opened, so this also shows that it is
    // still in hand on the way back.
    EXPECT_GT(size(*colours[2]->Find("Background")), size(*colours[0]->Find("Background"))) << "the colour in hand is marked";
    EXPECT_GT(size(*Hands::Find("PaintButton/Image")), size(*Hands::Find("StickersButton/Image"))) << "and so is the tool";
}

TEST_F(PostPictures, OfPaintWordsAndAPhotoAreKeptAsTheyWereMade) {
    Open();
    const Vector2 middle = Picture().Centre();
    Drag(1, middle + Vector2(-400, -200), middle + Vector2(300, 250));
    Choose("TextButton");
    Input::Get().FeedText("Hello");
    Frames(10);
    // The words were never confirmed with Done. They belong to the picture as they stand, and
    // sending has to take them along.
    const Pixels made = Shown("ImageCanvas");
    EXPECT_EQ(Difference(made, Send()), 0);
    EXPECT_EQ(Difference(made, AfterANewStart()), 0);
}

// The game ends while the child makes it. Then the painting is taken up again, and painted on.
TEST_F(PostPictures, ThatArentFinishedLookTheSameTheNextTime) {
    Open();
    const Vector2 middle = Picture().Centre();
    Drag(1, middle + Vector2(-400, -200), middle + Vector2(300, 250));
    const Pixels painted = Shown("ImageCanvas");
    Choose("TextButton");
    Input::Get().FeedText("Hello");
    Frames(120);
    const Pixels made = Shown("ImageCanvas");
    manager->SetNextState<EmptyState>();
    Frames(60);
    OpenEditor(PrayerVisibilityType::Private);
    // A little room is left, for the picture is put together again from what was kept.
    EXPECT_LT(Difference(Shown("ImageCanvas"), made), 0.02f);
    // Takes only the words off. The painting must have come back as a layer of its own below them.
    Choose("UndoLayerButton");
    EXPECT_LT(Difference(Shown("ImageCanvas"), painted), 0.02f);
    // This stroke crosses the first one. If the painting were only shown and not taken up again,
    // nothing would change here.
    Drag(1, middle + Vector2(-400, 200), middle + Vector2(300, -250));
    EXPECT_GT(Difference(Shown("ImageCanvas"), painted), 0.2f);
}
