// The hall of memory, from the city and back: the ring, the arm and the scroll in every order.
#include <cmath>

#include "engine/framework/game/AbstractGameState.h"
#include "engine/services/audio/AudioDefines.h"
#include "game/data/EntryArgs.h"
#include "game/data/inventory/InventoryManager.h"
#include "game/data/profile/VornProfile.h"
#include "game/hall/HallOfMemoryBridge.h"
#include "game/hall/narration/StoryAudioPlayer.h"
#include "game/hall/narration/TimelineAudioButton.h"
#include "game/hall/scroll/BibleStoryScroll.h"
#include "game/hall/scroll/ScrollRetrievalArm.h"
#include "game/hall/scroll/ScrollUnroller.h"
#include "game/hall/scroll/StoryDataDisplay.h"
#include "game/hall/scroll/StoryDisplayScroll.h"
#include "platform/core/Random.h"
#include "platform/render/Camera.h"
#include "platform/render/Graphics.h"
#include "platform/scene/Loop.h"
#include "platform/scene/Scenes.h"
#include "platform/screen/Button.h"
#include "platform/screen/Hands.h"
#include "platform/screen/Image.h"
#include "support/CommunityGame.h"
#include "support/Swipe.h"

using namespace Game;
namespace Hands = Platform::Hands;

// Every test starts inside the hall, with the way in already behind it and two stories in the
// inventory. The helpers ask the current scene each time, because leaving and entering again
// replaces what is in it. Frames without a given length are taken as 1/60 second.
class Hall : public CommunityGame {
protected:
    Hall() {
        Start();
        Play();
        Enter();
    }

    // Also the way back for a test that has left the hall. It must not ask for a new state while
    // an older one is still loading, so it waits first.
    void Enter() {
        WaitFor([this] { return !manager->IsLoading(); });
        for (const char* read : {"messages_from_angels_main_text", "angels_and_shepherds_main_text"})
            manager->InventoryManager->AddItems(read);
        manager->Profile().TutorialData.TimelineTutorialComplete = manager->Profile().TutorialData.TimelinePromptTutorialComplete = true;
        manager->SetNextState(Engine::GameStateNamed("HallOfMemoryState"), std::make_shared<TimelineStateArgs>(""));
        // Both are needed: the canvas for the buttons, the bridge for nearly every helper below.
        WaitFor([] { return Hands::Find("TimelineCanvas") && Platform::Scenes::Get().FindFirst<HallOfMemoryBridge>(); });
        Frames(360);  // the way in
    }

    // Some seconds of play at most.
    void WaitFor(const std::function<bool()>& met) {
        for (int i = 0; i < 1200 && !met(); ++i) Frames(1);
        // This ends only WaitFor; the calling test goes on unless it checks for itself. A recorded
        // fault is reported in place of the bare timeout.
        ASSERT_TRUE(met()) << (manager->faults.empty() ? "it takes too long" : manager->faults.front());
    }

    static HallOfMemoryBridge& Bridge() { return HallOfMemoryBridge::OfScene(); }
    static StoryDataDisplay& Display() { return *Bridge().displayScroll->storyDataDisplay; }
    static bool IsOpen() { return Display().PageScroller().ScrollController().IsOpen(); }
    // Waiting is the arm's state of rest. The tests take it as the sign that a story has been put
    // back and another can be fetched.
    static bool ArmRests() { return Bridge().scrollRetrievalArm->State() == ScrollRetrievalArm::ArmState::Waiting; }

    static Platform::Vector2 OnScreen(Platform::Vector3 place) { return Platform::Vector2(Platform::Camera::Main()->WorldToScreen(place)); }
    // The front scroll of the ring hangs in the middle of the screen's width. The tap only sets
    // the arm going; OpenStory also waits for the pages.
    void TapFrontStory() {
        Hands::TapAt({Platform::Graphics::Get().ScreenSize().x / 2, 470});
        Frames(3);
    }
    void OpenStory() {
        TapFrontStory();
        WaitFor([] { return IsOpen(); });
        Frames(5);
    }
    // The leading colons reach the free function, which this method hides by its name. The lambda
    // lets a frame pass whenever that function asks for one.
    void Swipe(Platform::Vector2 place, float step) {
        ::Swipe(place, step, [this] { Frames(1); });
    }
    void Tap(const char* element) {
        Hands::Tap(element);
        Frames(3);
    }

    void TurnToAStoryWithQuestions() {
        // Turns the ring so that another story comes to the front, then gives it a second to
        // settle.
        Swipe({Platform::Graphics::Get().ScreenSize().x / 2, 400}, -50);
        Frames(60);
    }
    // The reader comes while the question is open.
    void AskBeforeTheReaderComes() {
        TurnToAStoryWithQuestions();
        // The service must be slow before the story opens, so that the wish to hear it is made
        // while the recording is still on its way. The play image appearing at the end tells that
        // it has come, with the question still open.
        community->Now = CommunityService::Mood::Slow;
        OpenStory();
        Tap("ReadAloudButton");
        Tap("TimelinePrompt");
        const auto& button = Bridge().timeLineAudioButton;
        ASSERT_TRUE(Wait([&] { return button->buttonIcon->Sprite == button->playImage; }));
    }

    // How far they are, in seconds.
    float Reader() const {
        return manager->AudioManager->GetPlaybackTime(Engine::AudioChannelType::BibleReadings, StoryAudioPlayer::AUDIO_ID);
    }
    float Music() const {
        return manager->AudioManager->GetPlaybackTime(Engine::AudioChannelType::Music, Engine::AudioDefines::Music::OlvaneTheme.ToString());
    }
};

TEST_F(Hall, AStoryIsFetchedReadAndBroughtBack) {
    OpenStory();
    EXPECT_EQ(Display().StoryID(), "messages_from_angels_main_text");  // the earliest one
    EXPECT_EQ(Display().CurrentPageNum(), 1);
    Tap("PageOnButton");
    Tap("PageOnButton");  // the first one is still turning
    WaitFor([] { return Display().PercentViewed() > 0 && Bridge().displayScroll->storyDataDisplay->CurrentPageNum() == 2; });
    Frames(90);
    EXPECT_EQ(Display().CurrentPageNum(), 2);
    // The same button has two meanings: with a story open it sends the story back, and with the
    // arm at rest it leaves the hall.
    Tap("backButton");
    WaitFor([] { return ArmRests(); });
    Tap("backButton");
    WaitFor([] { return Platform::Scenes::Get().CurrentName() == "OlvaneMapStateScene"; });
    EXPECT_EQ(manager->AudioManager->Channel(Engine::AudioChannelType::SFX).Volume, 1);
}

TEST_F(Hall, AStoryThatIsClosedInAnyMomentCanBeOpenedAgain) {
    // From a sixth of a second after the tap to seven seconds, so the closing falls into different
    // stretches of the fetching.
    for (const int frames : {10, 100, 150, 200, 250, 300, 360, 420}) {
        SCOPED_TRACE(frames);
        TapFrontStory();
        // Shows that the tap has started the arm; without this a round in which nothing happened
        // would pass. From the second round on, it also proves that the last closing left the hall
        // usable.
        ASSERT_FALSE(ArmRests());
        Frames(frames);
        Tap("backButton");
        WaitFor([] { return ArmRests(); });
        EXPECT_FALSE(IsOpen());
        EXPECT_FALSE(Bridge().displayScroll->Owner().Shown());
        // The fetched scroll must be back on its shelf, and none may be missing there.
        for (const auto& scroll : Bridge().shelfScrolls) EXPECT_TRUE(scroll->Shown()) << scroll->Name;
        Frames(200);  // the camera comes back
    }
}

TEST_F(Hall, APageWhoseEndIsForgottenLeavesTheNextOneAsItWas) {
    OpenStory();
    // Copied before the timings are overwritten, because the next page has to start at this very
    // second although its predecessor no longer knows its end.
    const float end = Display().PageAudioEndTime();
    ASSERT_GT(end, 0);
    Display().UpdateTimings(0);
    EXPECT_EQ(Display().PageAudioEndTime(), 0);
    Tap("PageOnButton");
    EXPECT_EQ(Display().PageAudioStartTime(), end);
}

TEST_F(Hall, APageTurnsWhenItHasBeenReadOut) {
    OpenStory();
    const auto shows = [](const std::shared_ptr<Platform::Sprite>& sign) {
        return Bridge().timeLineAudioButton->buttonIcon->Sprite == sign;
    };
    const TimelineAudioButton& button = *Bridge().timeLineAudioButton;
    ASSERT_TRUE(Wait([&] { return shows(button.playImage); }));
    Tap("ReadAloudButton");
    EXPECT_TRUE(shows(button.pauseImage));
    // A lambda, because the page changes: further down it measures the last page, not the first.
    const auto secondsOfPage = [] { return Display().PageAudioEndTime() - Display().PageAudioStartTime(); };
    constexpr double SLOW = 0.2;  // seconds a frame: less of them counts as played than is heard
    // For a page of 11 seconds this is 50 frames, or 10 seconds, and the page must still stand.
    // The next 15 frames add 3 seconds, which carries the reader past its end.
    Frames(static_cast<int>((secondsOfPage() - 1) / SLOW), SLOW);
    EXPECT_EQ(Display().CurrentPageNum(), 1);
    Frames(15, SLOW);
    EXPECT_EQ(Display().CurrentPageNum(), 2);

    while (Display().CurrentPageNum() < Display().TotalPages()) {
        Tap("PageOnButton");
        // A tap during the turning of a page is lost, so each page gets its time.
        Frames(90);
    }
    // Leafing on has taken the voice along to the last page.
    EXPECT_GT(Reader(), Display().PageAudioStartTime());
    const float silentSince = Music();
    // The window goes away and comes back at once. The music, silent under the voice, must not
    // start again through that.
    for (const bool away : {true, false}) Platform::Loop::Get().Pause(away);
    Frames(30);
    EXPECT_EQ(Music(), silentSince) << "it doesn't drown the voice when the window comes back";
    // As many frames as the whole page lasts, and a second more; some of it has been read already.
    Frames(static_cast<int>(secondsOfPage() * 60) + 60);  // the story is over
    EXPECT_NE(Music(), silentSince) << "the music goes on";
    // The button still stands on pause after the end, so the first tap only turns it back and the
    // second one starts the reading.
    Tap("ReadAloudButton");
    EXPECT_TRUE(shows(button.playImage));
    Tap("ReadAloudButton");  // its last page once more
    Frames(60);
    EXPECT_TRUE(shows(button.pauseImage));
    // One second after the start of the page, with half a second of leeway for the frames in
    // between.
    EXPECT_NEAR(Reader(), Display().PageAudioStartTime() + 1, 0.5);
}

TEST_F(Hall, AQuestionNeverConfusesTheReader) {
    const auto& button = Bridge().timeLineAudioButton;
    TurnToAStoryWithQuestions();
    TapFrontStory();  // it has a question
    // Long enough for the arm to be on its way, too short for the scroll to be open.
    Frames(110);
    Tap("TimelinePrompt");  // before there is anything to read
    WaitFor([] { return IsOpen(); });
    ASSERT_TRUE(Wait([&] { return button->buttonIcon->Sprite == button->playImage; }));
    // The recording is there, but an open question keeps the reader's button locked.
    EXPECT_FALSE(button->button->interactable);
    Tap("CloseButton");
    Frames(120);

    Tap("ReadAloudButton");
    Frames(120);
    // Stops the voice on the first page, so that a forgotten page change would show: the reading
    // would go on from there.
    Tap("ReadAloudButton");
    Tap("PageOnButton");
    Tap("TimelinePrompt");  // while the page turns
    Frames(120);
    Tap("CloseButton");
    Frames(120);
    Tap("ReadAloudButton");
    Frames(60);
    EXPECT_EQ(Display().CurrentPageNum(), 2);
    // The voice has to begin with the second page, although a question came up in the middle of
    // its turning.
    EXPECT_NEAR(Reader(), Display().PageAudioStartTime() + 1, 0.5);
}

TEST_F(Hall, AWishToHearOutlastsAQuestionAndTheMusicOutlastsTheStory) {
    const auto& button = Bridge().timeLineAudioButton;
    AskBeforeTheReaderComes();
    Tap("CloseButton");
    Frames(120);
    // Nobody has tapped the reader's button again; the wish from before the question is carried
    // out once it closes.
    EXPECT_EQ(button->buttonIcon->Sprite, button->pauseImage);

    // The voice is reading now and the music rests. Closing the story from within a question must
    // wake the music all the same.
    const float silentSince = Music();
    Tap("TimelinePrompt");
    Tap("backButton");
    Frames(120);
    EXPECT_NE(Music(), silentSince);
}

TEST_F(Hall, AStoryThatWasClosedIsReadToNobody) {
    AskBeforeTheReaderComes();
    Tap("backButton");
    Frames(120);  // the question has gone
    // Taken only after the question has gone, since its closing is the moment at which a wish left
    // over would start the voice.
    const float before = Reader();
    Frames(60);
    EXPECT_EQ(Reader(), before);
}

TEST_F(Hall, NoButtonOfTheHallLiesOverTheEditorOfAnswers) {
    TurnToAStoryWithQuestions();
    OpenStory();
    Tap("TimelinePrompt");
    Frames(180);
    Tap("RespondButton");
    WaitFor([this] { return !manager->IsLoading() && Hands::Find("PrayerCreationToolCanvas"); });
    // The hall's canvas must have made way; a button still shown here could catch taps meant for
    // the editor.
    EXPECT_FALSE(Hands::Find("ReadAloudButton"));
}

TEST_F(Hall, WithoutAServiceAStoryIsReadInSilence) {
    // Set before the story is opened, because the recording is asked for with it. The pages must
    // turn without any voice.
    community->Now = CommunityService::Mood::Refusing;
    OpenStory();
    ASSERT_TRUE(Wait([] { return Hands::Find("ReadAloudOverlay"); }));
    Tap("PageOnButton");
    Frames(90);
    EXPECT_EQ(Display().CurrentPageNum(), 2);
    EXPECT_FALSE(Bridge().timeLineAudioButton->button->interactable);
    Tap("backButton");
    WaitFor([] { return ArmRests(); });
    // The service recovers between two openings, and the second one has to ask again instead of
    // remembering the refusal.
    community->Now = CommunityService::Mood::Well;
    Frames(200);
    OpenStory();
    EXPECT_TRUE(Wait([] { return Bridge().timeLineAudioButton->button->interactable; }));
    EXPECT_FALSE(Hands::Find("ReadAloudOverlay"));
    TakeFaults();
}

TEST_F(Hall, OpensWithAStoryThatCanBeRead) {
    // Back to the first state for another player, who hasn't got the stories that Enter gives
    // away. No story is named on entering either, so the hall itself must choose one that this
    // player owns.
    manager->SetNextState(manager->first);
    WaitFor([this] { return !manager->IsLoading(); });
    Play();  // somebody new
    manager->Profile().TutorialData.TimelineTutorialComplete = true;
    manager->SetNextState(Engine::GameStateNamed("HallOfMemoryState"));
    WaitFor([] { return Hands::Find("TimelineCanvas") && Platform::Scenes::Get().FindFirst<HallOfMemoryBridge>(); });
    Frames(360);
    OpenStory();
    EXPECT_TRUE(manager->User->Inventory.GetItemByID(Display().StoryID()));
}

// An hour of a child who taps and swipes wherever it likes.
TEST_F(Hall, ThereIsAlwaysAWayOn) {
    auto& random = Platform::Random::Get();
    const auto anywhere = [&] {
        const Platform::Vector2 screen = Platform::Graphics::Get().ScreenSize();
        return Platform::Vector2(random.Range(0.0f, screen.x), random.Range(0.0f, screen.y));
    };
    const auto isAway = [] {  // in the city, or in the community, which has no scene
        return Platform::Scenes::Get().CurrentName() != "HallOfMemory" || Hands::Find("VaZuridIVECanvas");
    };
    int opened = 0, left = 0;
    for (double time = 0; time < 3600;) {
        // Seven waits in ten are short and cut into running movements; the others are long enough
        // for many of them to finish.
        const float wait = random.Range(0.0f, 1.0f) < 0.7f ? random.Range(0.1f, 1.5f) : random.Range(2.0f, 9.0f);
        if (random.Range(0.0f, 1.0f) < 0.25f) {  // a swipe
            const Platform::Vector2 place = anywhere();
            Swipe(place, random.Range(-60.0f, 60.0f));
        } else {
            const char* buttons[] = {"backButton", "PageOnButton", "PageBackButton", "ReadAloudButton", "CloseButton", "TimelinePrompt"};
            const Platform::Object* button = nullptr;
            // The index is drawn anew for each shown element, and the last match wins. Often none
            // matches, and the tap goes to the front story or anywhere.
            if (random.Range(0.0f, 1.0f) < 0.5f)
                for (const Hands::Element& shown : Hands::Shown())
                    if (shown.Node->Name.starts_with(buttons[random.Index(6)])) button = shown.Node;
            Hands::TapAt(button                            ? Hands::Describe(const_cast<Platform::Object&>(*button)).Place.Centre()
                         : random.Range(0.0f, 1.0f) < 0.4f ? Platform::Vector2(700, 470)
                                                           : anywhere());
        }
        // A wait of 0.35 seconds gives 3 + 2 = 5 frames of a tenth, so even the shortest one lets
        // the game answer.
        const int frames = static_cast<int>(wait / 0.1f) + 2;
        Frames(frames, 0.1);
        time += frames * 0.1;
        if (isAway()) {
            ++left;
            Enter();
            // The checks below need the hall's bridge, and Enter has only just brought it back.
            // Its own frames don't count towards the hour.
            continue;
        }
        // Counts the steps that end with an open scroll, not the openings.
        opened += IsOpen();
        const Platform::Vector3 hand = Bridge().scrollRetrievalArm->wrist->Transform.Position();
        // One sum is enough: if any coordinate is infinite or not a number, so is the sum.
        ASSERT_TRUE(std::isfinite(hand.x + hand.y + hand.z));
        ASSERT_TRUE(manager->faults.empty()) << manager->faults.front();
    }
    // Guards against an hour of taps that never reached anything.
    EXPECT_GT(opened, 50);
    EXPECT_GT(left, 3);
    // Wherever that has led, a story can be read now.
    Frames(900);  // also when the last tap has led out, or the arm is on its way
    if (isAway()) Enter();
    for (int i = 0; i < 3 && !ArmRests(); ++i) {
        // An open question is closed first. The back button follows only while the arm isn't at
        // rest, for otherwise it would lead out of the hall.
        if (Hands::Find("CloseButton")) Tap("CloseButton");
        Frames(120);
        if (!ArmRests()) Tap("backButton");
        Frames(900);
    }
    ASSERT_TRUE(ArmRests());
    OpenStory();
}
