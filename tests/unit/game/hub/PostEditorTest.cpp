// Making a post, and what is kept and sent of it.
#include "engine/services/web/TransactionProcessor.h"
#include "game/data/definitions/GameDefinitions.h"
#include "game/hub/creation/LayersPictureTask.h"
#include "game/hub/creation/PrayerCreator.h"
#include "platform/core/Files.h"
#include "platform/input/Input.h"
#include "platform/resources/Resources.h"
#include "platform/screen/Button.h"
#include "platform/screen/Image.h"
#include "platform/screen/InputField.h"
#include "platform/sound/Microphone.h"
#include "platform/sound/SoundFile.h"
#include "support/EditorGame.h"

using namespace Game;
using Platform::JsonNode;

// Plays the editor of posts by taps and typing, then looks at what is left in the profile, in the
// cache directory and in the queue of things to send. Some tests go around the editor and put
// layers straight on a canvas, to write them out, read them back or feed in broken ones. A tap
// takes effect in later frames, so taps are followed by some frames before anything is checked.
// Reopening the editor after an empty state shows what was kept of an unfinished post.
class PostEditor : public EditorGame {
protected:
    // Hangs a canvas on the current state without any editor around it, so Play() must have run
    // before. A second call makes a second canvas beside the first, which lets one be written out
    // and the other read it.
    PrayerCreator& MakeCanvas() {
        auto& canvas = manager->CurrentGameState->CreateController<PrayerCreator>();
        canvas.GetInitialiseAndActivateTasks({}, std::make_shared<PrayerCreatorArgs>(400.0f))->Execute();
        Frames(5);
        return canvas;
    }
    // The editor was left as by a game that ends.
    void ComeBack() {
        // The empty state takes the place of the one that held the editor. What the new editor
        // shows must therefore have been kept outside of it.
        manager->SetNextState<EmptyState>();
        Frames(60);
        OpenEditor(PrayerVisibilityType::Private);
    }
};

TEST_F(PostEditor, HoldsTwentyLayersAndTakesThemBackOneByOne) {
    OpenStickers();
    EXPECT_FALSE(CanPost());
    for (int i = 0; i < 20; ++i) {
        AddSticker();
        Frames(40);
    }
    EXPECT_FALSE(Hands::Find("LayerCountWarningCanvas"));
    // The twenty-first sticker brings the warning and must not become a layer.
    AddSticker();
    Frames(40);
    ASSERT_TRUE(Hands::Find("LayerCountWarningCanvas"));
    Hands::Tap("LayerCountWarningCanvas/CloseButton");
    Frames(40);
    for (int i = 0; i < 20; ++i) {
        // Asked before each tap: with twenty layers the last answer is yes with one layer left.
        // Had the refused sticker been kept, a layer would remain after the loop.
        EXPECT_TRUE(CanPost()) << i;
        Hands::Tap("UndoLayerButton");
        Frames(10);
    }
    EXPECT_FALSE(CanPost());
}

TEST_F(PostEditor, AloneSaysHelloToWhoComesToAnswer) {
    Start();
    Play();
    OpenEditor(PrayerVisibilityType::Private);
    EXPECT_TRUE(Hands::Find("HUBPostCreationTutorialCanvas"));
    EXPECT_FALSE(Hands::Find("VaZuridIVETutorialCanvas")) << "the community does so later";
}

TEST_F(PostEditor, KeepsAPostWithItsPictureAndQueuesItOnce) {
    OpenStickers();
    const auto task = std::make_shared<Quest>(ContentDefines::ContentType::PROMPT, "glad_01");
    // The quest has to be there before the post is made, for making the post is what completes it.
    // It is held here as well, so that it can be asked afterwards.
    manager->Profile().QuestData.Quests = {task};
    AddSticker();
    Frames(40);
    // This button only opens the preview. The one in the preview makes the post.
    Hands::Tap("Post/PostButton");
    Frames(60);
    Hands::Tap("PrayerPreviewCanvas/PostButton");
    Frames(120);
    const auto& posts = manager->Profile().HUBCreations.Creations;
    ASSERT_EQ(posts.size(), 1u);
    EXPECT_EQ(posts.front()->InspirationID, "What makes you glad?");
    // The post holds a path relative to the user's cache directory, so the two are joined before
    // the file is looked for.
    EXPECT_TRUE(std::filesystem::exists(manager->User->Descriptor->CacheDirectory() / *posts.front()->Image.LocalURL));
    EXPECT_EQ(manager->WebServiceTransactionProcessor->Queue->Count(), 1);
    EXPECT_EQ(manager->Profile().PostsSent, 1);
    EXPECT_TRUE(task->QuestComplete) << "it was what somebody had asked for today";
}

TEST_F(PostEditor, APaintingStaysWhenItsToolIsLeftAndAnEmptyOneGoes) {
    Open();
    // The editor opens with the paint in hand, so a single tap on the picture already makes a
    // layer.
    Hands::TapAt(Hands::Find("ImageCanvas")->Rect()->WorldRect().Centre());
    Frames(20);
    EXPECT_TRUE(CanPost());
    Hands::Tap("StickersButton");
    Frames(20);
    EXPECT_TRUE(CanPost());
    Hands::Tap("PaintButton");  // a second layer, on which nothing is
    Frames(20);
    // One tap for two layers: the empty one does not count as a step, so the painting below it
    // goes too.
    Hands::Tap("UndoLayerButton");
    Frames(20);
    EXPECT_FALSE(CanPost()) << "both went";
}

TEST_F(PostEditor, WhatIsntFinishedLiesThereAgainUntilItIsThrownAway) {
    const auto answer = [this](const char* button) {
        // A failed ASSERT leaves only this lambda, and the test itself goes on.
        ASSERT_TRUE(Hands::FindText("Throw this picture away?"));
        Hands::Tap(button);
        Frames(60);
    };
    Open();
    Hands::TapAt(Picture().Centre());
    Frames(20);
    Choose("TextButton");
    Platform::Input::Get().FeedText("Hello");
    Frames(10);
    Hands::Tap("Done");
    Choose("StickersButton");
    AddSticker();
    Frames(120);
    ComeBack();
    // The layers come off from the top: the sticker, then the words, then the painting. When the
    // sticker has gone, the editor is back at the words, so their field can be read in round 1.
    for (int layer = 0; layer < 3; ++layer) {
        EXPECT_TRUE(CanPost()) << layer;
        if (layer == 1) {
            EXPECT_EQ(Hands::Find("WordsField")->Get<Platform::InputField>()->Value(), "Hello");
        }
        Hands::Tap("UndoLayerButton");
        Frames(20);
    }
    EXPECT_FALSE(CanPost());

    Hands::TapAt(Picture().Centre());
    Frames(120);
    // Each of these ways out has to ask first, and Cancel has to leave the post as it was for the
    // next one.
    for (const char* way : {"Tabs/Profile", "ExitButton", "DeleteButton"}) {
        Hands::Tap(way);
        Frames(60);
        answer("QuitPopupCanvas/Cancel");
        EXPECT_TRUE(CanPost()) << way;
    }
    Hands::Tap("DeleteButton");
    Frames(60);
    answer("QuitPopupCanvas/Confirm");
    EXPECT_FALSE(CanPost());
    // Throwing away must also reach what was kept for the next time, or the painting would lie
    // here again.
    ComeBack();
    EXPECT_FALSE(CanPost());
}

TEST_F(PostEditor, LayersComeBackAsTheyWereSent) {
    Start();
    Play();
    PrayerCreator& canvas = MakeCanvas();
    canvas.CreateLayer<StickerLayer>(ToolTypes::Stickers)->StickerID = "sticker_fish";
    // The turn is sent as text, from 0 up to 360 and under the key rotationY: -30 becomes 330.
    canvas.Layers.front()->LayerObject->Transform.SetLocalEuler({0, 0, -30});
    canvas.CreateLayer<TextLayer>(ToolTypes::Text)->SetText(nullptr, "Fonts/Baloo2", {1, 0, 0.2f, 0.5f}, "Diolch!");
    JsonNode sent = JsonNode::Array();
    canvas.SerialiseLayers(sent);
    EXPECT_EQ(sent.Items()[0]["layerData"]["rotationY"].Text(), "330");

    PrayerCreator& other = MakeCanvas();
    // Spaces are put between the parts on the way, which must not matter to the reader. The
    // comparison below is of the whole text, so a field that is lost or written in another form
    // shows up.
    other.DeserialiseLayers(JsonNode::Parse(sent.ToText(JsonNode::Style::Spaced)));
    JsonNode again = JsonNode::Array();
    other.SerialiseLayers(again);
    EXPECT_EQ(again.ToText(), sent.ToText());
}

TEST_F(PostEditor, WhatSomebodyElseHasSentIsPutTogetherAgain) {
    Start();
    Play();
    // One sticker with its numbers as text, one with an ID that isn't known here, and words with
    // most fields left out. None of them may keep the picture from being made.
    const JsonNode layers = JsonNode::Parse(R"([
        {"layerType": "StickerLayer", "layerData": {"scale": {"x": "3", "y": "3", "z": "1"}, "stickerID": "sticker_fish"}},
        {"layerType": "StickerLayer", "layerData": {"stickerID": "of_a_newer_game"}},
        {"layerType": "TextLayer", "layerData": {"font_name": "Fonts/Baloo2", "text": "Diolch!"}}])");
    std::shared_ptr<Platform::Texture> picture;
    std::make_shared<LayersPictureTask>(layers, 400.0f, *manager->CurrentGameState)
        ->Execute([&picture](std::shared_ptr<Platform::Texture> made) { picture = std::move(made); });
    Frames(30);
    ASSERT_TRUE(picture);
    EXPECT_EQ(picture->Width(), 400);
    // The task needs layers to make the picture from, and what it hangs on the state for that has
    // to be gone when the picture is there.
    EXPECT_TRUE(manager->CurrentGameState->Children().empty()) << "nothing is left behind";
}

TEST_F(PostEditor, NothingThatStrangersSendDoesHarm) {
    Start();
    Play();
    PrayerCreator& canvas = MakeCanvas();
    std::string many;
    // Fifty layers are more than a canvas holds. Each has a place far outside, a number that is
    // none, and a plain 7 where the scale should have three parts.
    for (int i = 0; i < 50; ++i)
        many += std::string(i ? "," : "") +
                R"({"layerType": "StickerLayer", "layerData": {"position": {"x": "1e38", "y": "nan"}, "scale": 7}})";
    canvas.DeserialiseLayers(JsonNode::Parse("[" + many + "]"));
    EXPECT_EQ(canvas.Layers.size(), PrayerDef::MAX_LAYERS);
    // This also catches a place that is not a number, since every comparison with one is false.
    for (const auto& layer : canvas.Layers) EXPECT_LE(glm::length(layer->LayerObject->Transform.LocalPosition()), 200);
    // The canvas is full by now, so it is emptied before the next ones are read.
    canvas.DestroyLayers();
    // A number and an empty object in place of layers, then a kind that doesn't exist, with a path
    // for a font and far too many letters.
    canvas.DeserialiseLayers(JsonNode::Parse(R"([7, {}, {"layerType": "?", "layerData": {"font_name": "../../x", "text": ")" +
                                             std::string(5000, 'a') + R"("}}])"));
    // The path given as a font must not end up among the things to load.
    for (const auto& layer : canvas.Layers) EXPECT_TRUE(layer->GetRequiredAssets().empty());
    canvas.LoadLayers({});
    // The cast throws unless the last layer is one of words, so the unknown kind has to be read as
    // words. Its 5000 letters are cut to the limit.
    EXPECT_LE(dynamic_cast<TextLayer&>(*canvas.Layers.back()).Text().size(), TextLayer::MAX_LETTERS);
    Frames(5);
}

TEST_F(PostEditor, ADoubleClickOpensThePreview) {
    OpenStickers();
    AddSticker();
    Frames(40);
    // The place is taken before the first tap. The second one goes to the same spot, whatever lies
    // there by then, as a real double click does.
    const Platform::Vector2 button = Hands::Find("Post/PostButton")->Rect()->WorldRect().Centre();
    Hands::TapAt(button);
    Frames(6);
    Hands::TapAt(button);
    Frames(60);
    EXPECT_TRUE(Hands::Find("PrayerPreviewCanvas"));
    // A tap beside the preview closes it. This shows as well that the double click has not left it
    // stuck.
    Hands::TapAt({20, 20});
    Frames(20);
    EXPECT_FALSE(Hands::Find("PrayerPreviewCanvas"));
}

// A post for oneself may have a voice. The pretended microphone hums.
class PostVoice : public PostEditor {
protected:
    // A dot is painted first, because an empty picture can't be posted and the button would not
    // lead to the preview.
    void OpenPreview() {
        Open();
        Hands::TapAt(Hands::Find("ImageCanvas")->Rect()->WorldRect().Centre());
        Frames(20);
        Hands::Tap("Post/PostButton");
        Frames(60);
    }
    void OpenRecorder() {
        // Set before the editor is opened, for without a microphone the preview has no button for
        // a voice.
        Platform::Microphone::Get().Pretended = [](double) { return 0.5f; };
        OpenPreview();
        Hands::Tap("AddAudioButton");
        Frames(60);
    }
    // The button must be on the screen, for the result of the search is used without a look.
    static bool Offered(const char* button) { return Hands::Find(button)->Get<Platform::Button>()->interactable; }
};

TEST_F(PostVoice, IsOfferedOnlyWhereThereIsAMicrophone) {
    OpenPreview();
    EXPECT_TRUE(Hands::Find("DescriptionBox"));
    EXPECT_FALSE(Hands::Find("AddAudioButton"));
}

TEST_F(PostVoice, StopsByItselfAtTheEndOfTheTimeAndOfTheRecording) {
    OpenRecorder();
    EXPECT_FALSE(Offered("RecordAudioCanvas/PlayButton"));
    Hands::Tap("RecordAudioCanvas/RecordButton");
    // Sixty frames are a second. After 19 seconds it still records, after 21 it has stopped, so
    // the limit lies in between and the bar is full.
    Frames(60 * 19);
    EXPECT_TRUE(Offered("RecordAudioCanvas/StopButton"));
    Frames(60 * 2);
    EXPECT_FALSE(Offered("RecordAudioCanvas/StopButton"));
    EXPECT_EQ(Hands::Find("RecordAudioCanvas/Fill")->Get<Platform::Image>()->fillAmount, 1);

    Hands::Tap("RecordAudioCanvas/PlayButton");
    Frames(60 * 19);
    EXPECT_TRUE(Offered("RecordAudioCanvas/StopButton"));
    Frames(60 * 2);
    EXPECT_FALSE(Offered("RecordAudioCanvas/StopButton")) << "a whole clip has been played";

    // A short recording takes the place of the full one. It is two seconds long, so after three
    // seconds of playing the record button must be back, long before a full clip would have ended.
    Hands::Tap("RecordAudioCanvas/RecordButton");
    Frames(60 * 2);
    Hands::Tap("RecordAudioCanvas/StopButton");
    Frames(5);
    Hands::Tap("RecordAudioCanvas/PlayButton");
    Frames(60 * 3);
    EXPECT_TRUE(Offered("RecordAudioCanvas/RecordButton")) << "the silence behind a short one is not played";
}

TEST_F(PostVoice, IsKeptWithThePostAlsoWhenATapBesideEndsTheRecording) {
    OpenRecorder();
    Hands::Tap("RecordAudioCanvas/RecordButton");
    Frames(60);
    // The tap closes the recorder without its button. The microphone has to stop, and what was
    // said so far has to be kept.
    Hands::TapAt({30, 30});
    Frames(10);
    EXPECT_FALSE(Hands::Find("RecordAudioCanvas"));
    EXPECT_FALSE(Platform::Microphone::Get().Recording());
    Hands::Tap("AddAudioButton");  // to listen once more
    Frames(60);
    EXPECT_TRUE(Offered("RecordAudioCanvas/PlayButton"));
    Hands::Tap("RecordAudioCanvas/DoneButton");
    Frames(10);
    Hands::Tap("DescriptionBox");
    Frames(5);
    Platform::Input::Get().FeedText("A star");
    Frames(5);
    Hands::Tap("PrayerPreviewCanvas/CloseButton");  // something is still missing on the picture
    Frames(60);
    Hands::Tap("Post/PostButton");
    Frames(120);
    // The words and the voice were given in a preview that was closed without posting, and now the
    // editor itself is left too. Both must still reach the post.
    ComeBack();
    Hands::Tap("Post/PostButton");
    Frames(60);
    Hands::Tap("PrayerPreviewCanvas/PostButton");
    Frames(120);
    const auto& posts = manager->Profile().HUBCreations.Creations;
    ASSERT_EQ(posts.size(), 1u);
    EXPECT_EQ(posts.front()->Text, "A star");
    ASSERT_TRUE(posts.front()->Audio.LocalURL);
    const auto recording = manager->User->Descriptor->CacheDirectory() / *posts.front()->Audio.LocalURL;
    const Platform::Samples kept = Platform::SoundFile::Decode(Platform::Files::Read(recording));
    // The hum of 0.5 is about 16383 in sixteen bits, so the bound lies just below it. A recording
    // shorter than this place makes at() throw.
    EXPECT_GT(kept.Values.at(11025), 16000);
    // It ran for 60 frames and a few more until the tap had closed it, hence one second with some
    // room.
    EXPECT_NEAR(kept.Length(), 1, 0.3f) << "without the silence behind it";
}
