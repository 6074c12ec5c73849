// The theatre, with a web service of its own: films are found and seen, and whatever fails on the way, the player can go on.
#include <random>

#include "engine/framework/game/AbstractGameState.h"
#include "engine/services/audio/AudioDefines.h"
#include "engine/services/audio/AudioManager.h"
#include "game/data/profile/VornProfile.h"
#include "game/theatre/PullVideoListTask.h"
#include "game/theatre/TheaterBridge.h"
#include "game/theatre/TheaterController.h"
#include "game/theatre/VideoElements.h"
#include "platform/core/JsonNode.h"
#include "platform/input/Input.h"
#include "platform/resources/Resources.h"
#include "platform/scene/Loop.h"
#include "platform/scene/Scenes.h"
#include "platform/screen/Hands.h"
#include "support/CommunityGame.h"

using namespace Game;
using namespace Game::Theatre;
using Platform::Vector2;
using Mood = CommunityService::Mood;
namespace Hands = Platform::Hands;

// Takes the player through the theatre by taps on named buttons and judges by what can be seen
// there: the position text, the angles of the cartridges on the wheel, and which buttons can be
// used. Time passes in frames, with short real pauses in which the web service can answer. How
// that service behaves is set through community->Now, before entering or while a film is on its
// way. The helpers that look up elements need the theatre's scene, so a test enters first.
class TheatreTest : public CommunityGame {
protected:
    void SetUp() override {
        Start();
        profile = &Play();
        profile->TutorialData.TOTSTutorialComplete = profile->TutorialData.TOTSPlaylistTutorialComplete = true;
    }

    void Enter() {
        manager->SetNextState(Engine::GameStateNamed("VideoSelectorState"));
        // The canvas shows that the scene was built. If it doesn't come, the first fault the
        // manager noted becomes the message.
        ASSERT_TRUE(Wait([] { return Hands::Find("TheaterCanvas"); })) << (manager->faults.empty() ? "" : manager->faults.front());
        Frames(30);
    }
    // And waits until the wheel stands still before the player.
    void EnterToTheWheel() {
        Enter();
        Seconds(14);
    }
    // Counts 60 frames to the second, however fast they really run: 14 seconds are 840 frames with
    // 84 pauses of a millisecond. Without these pauses the game's time could run out before the
    // service's answer arrives.
    void Seconds(float seconds) {
        for (int i = 0; i < seconds * 60; ++i) {
            Frames(1);
            if (i % 10 == 0) std::this_thread::sleep_for(std::chrono::milliseconds(1));  // the service's turn
        }
    }
    void Tap(const std::string& button) {
        Hands::Tap(button);
        Seconds(0.6f);
    }
    static std::string Position() { return Hands::Describe(*Hands::Find("VideoIndexText")).Text; }
    static bool CanUse(const char* button) { return Hands::Find(button)->Get<Platform::Button>()->IsInteractable(); }
    static TheaterBridge& Bridge() { return *Platform::Scenes::Get().FindFirst<TheaterBridge>(); }
    float MusicTime() const {
        return manager->AudioManager->GetPlaybackTime(Engine::AudioChannelType::Music, Engine::AudioDefines::Music::OlvaneTheme.StringID);
    }
    // Of the shown cartridges, seen by the player: 0 is the wheel's right, where the chosen one lies.
    static std::vector<int> Places() {
        std::vector<int> places;
        const Platform::Object& wheel = *Bridge().projectorScrollWheelPivot;
        // The chosen cartridge lies at 204 degrees, which gives 0, and one at 219 gives 15. The
        // 720 keeps the sum positive before the remainder is taken, since % would keep a minus
        // sign: 189 becomes 345, not -15.
        for (const VideoCartridge* cartridge : wheel.GetAllBelow<VideoCartridge>(Platform::Object::Include::Shown))
            places.push_back(static_cast<int>(std::lround(cartridge->Owner().Transform.Euler().z - 204 + 720)) % 360);
        return places;
    }

    // How many the game brings along, of a topic or at all.
    static int Films(const std::string& topic = "") {
        // A file that can't be read counts as an empty object, and so as no films. Topics are
        // compared letter by letter, which is why the tests ask for "lake" though the button is
        // called "Lake".
        const auto all = Platform::JsonNode::Parse(Platform::Resources::Get().ReadBytes("Films/films.json").value_or("{}"));
        return static_cast<int>(std::ranges::count_if(all["films"].Items(), [&](const Platform::JsonNode& film) {
            return topic.empty() || std::ranges::any_of(film["tags"].Items(), [&](const auto& tag) { return tag.Text() == topic; });
        }));
    }
    static std::string Of(int place, int all) { return std::to_string(place) + "/" + std::to_string(all); }

    VornProfile* profile = nullptr;
};

TEST_F(TheatreTest, TheCameraTurnsTheShortWay) {
    struct Case {
        float From, To, End;
    };
    // The answer may leave the range from 0 to 360, so that a plain blend from one angle to the
    // other goes the short way: from 350 to 10 it is 370, 20 degrees on. A full turn is no turn at
    // all, and an exact half turn goes backwards, to -180.
    for (const auto& [from, to, end] : {Case{350, 10, 370}, {10, 350, -10}, {40, 40, 40}, {0, 360, 0}, {0, 180, -180}, {-5, 5, 5}})
        EXPECT_FLOAT_EQ(TheaterController::GetShortRouteAngle(from, to), end) << from << " to " << to;
}

TEST_F(TheatreTest, FilmsAreFoundOnTheWheelByTopicsAndByWords) {
    EnterToTheWheel();
    const int all = Films();
    EXPECT_EQ(Position(), Of(1, all));
    // The first film is chosen and lies at 0, and each further one follows 15 degrees on.
    for (int i = 0; i < all; ++i) EXPECT_EQ(Places().at(i), 15 * i);
    Tap("NextVideoButton");
    EXPECT_EQ(Position(), Of(2, all));
    EXPECT_EQ(Places()[1], 0);
    // From the second film, the first tap leads to the first and the next one wraps round to the
    // last.
    Tap("PreviousVideoButton");
    Tap("PreviousVideoButton");
    EXPECT_EQ(Position(), Of(all, all));
    EXPECT_EQ(Places().back(), 0);

    // The filter opens with no topic chosen, and that means no films. Tapping a topic a second
    // time takes it back. Leaving with nothing chosen must bring all films back instead of an
    // empty wheel.
    Tap("FilterButton");
    Seconds(3);
    EXPECT_EQ(Position(), "0/0");
    EXPECT_TRUE(Places().empty());
    Tap("Lake");
    Seconds(3);
    EXPECT_EQ(Position(), Of(1, Films("lake")));
    EXPECT_EQ(std::ssize(Places()), Films("lake"));
    Tap("Lake");
    Seconds(2);
    EXPECT_EQ(Position(), "0/0");
    Tap("FilterVideoCanvas/DoneButton");
    Seconds(4);
    EXPECT_EQ(Position(), Of(1, all));

    Tap("MainMenuVideoCanvas/SearchButton");
    // Put into the field directly, without typing. Capitals must not matter: "FISH" has to find
    // "Fishermen".
    Hands::Find("SearchField")->Get<Platform::InputField>()->SetValue("FISH");
    Tap("SearchVideoCanvas/SearchButton");
    Seconds(3);
    EXPECT_EQ(Position(), "1/1");
    EXPECT_TRUE(
        Hands::FindText("<b>Jesus and the Fishermen</b>\n\nThe nets are empty. But today something wonderful happens at the lake!"));
}

TEST_F(TheatreTest, AFilmIsSeenOnceAndLeadsBackToTheWheel) {
    EnterToTheWheel();
    int played = 0, ended = 0;
    Bridge().PlayVideo += [&] { ++played; };
    Bridge().VideoEnd += [&] { ++ended; };
    // Tapped without the fixture's Tap, which would add 0.6 seconds to a sequence that is measured
    // from here.
    Hands::Tap("MainMenuVideoCanvas/PlayButton");
    Seconds(3);
    EXPECT_FLOAT_EQ(Bridge().playLever->Transform.LocalEuler().x, 130);
    EXPECT_FALSE(CanUse("MainMenuVideoCanvas/PlayButton"));
    // Coming back to the game must not be taken for the end of a film that hasn't begun yet.
    Platform::Loop::Get().Pause(true);  // somebody looks at another window during the flight
    Platform::Loop::Get().Pause(false);
    Seconds(1);
    EXPECT_EQ(ended, 0);
    // Now 10.5 seconds after the tap: the film was counted once, and its start and its end were
    // each told once.
    Seconds(6.5f);
    EXPECT_EQ(profile->VideosWatched, 1);
    EXPECT_EQ(played, 1);
    EXPECT_EQ(ended, 1);
    const float heard = MusicTime();
    Seconds(6);
    // The music must really play on after the film: its time has to grow by more than 3 in these 6
    // seconds.
    EXPECT_GT(MusicTime(), heard + 3);
    EXPECT_TRUE(CanUse("MainMenuVideoCanvas/PlayButton"));
    EXPECT_EQ(Bridge().playLever->Transform.LocalEuler().x, 0);
    Platform::Loop::Get().Pause(true);
    Platform::Loop::Get().Pause(false);
    EXPECT_EQ(ended, 1);
}

TEST_F(TheatreTest, WithoutAnAnswerTheFlightStillLeadsBack) {
    EnterToTheWheel();
    // Set after the wheel was filled, so the list is there and the refusal meets only what is
    // asked for from now on.
    community->Now = Mood::Refusing;
    Hands::Tap("MainMenuVideoCanvas/PlayButton");
    Seconds(10.5f);
    EXPECT_TRUE(Hands::Find("DisplayMessageCanvas"));
    Seconds(6.5f);
    EXPECT_TRUE(CanUse("MainMenuVideoCanvas/PlayButton"));
}

TEST_F(TheatreTest, WithoutAServiceTheGameHasFilmsOfItsOwn) {
    // Cleared before entering, so the theatre finds no address when it looks for its films. The
    // service itself still runs, and its unchanged count of requests proves that nobody asked it.
    Engine::Properties::Get().WebServiceUrl.clear();
    const int heard = community->Requests;
    EnterToTheWheel();
    EXPECT_TRUE(Position().starts_with("1/")) << Position();
    const auto panels = Platform::Scenes::Get().FindAll<VideoDetailsElements>();
    EXPECT_TRUE(std::ranges::any_of(panels, [](const auto* panel) { return panel->coverImage->color == Platform::Color(1, 1, 1, 1); }));
    Hands::Tap("MainMenuVideoCanvas/PlayButton");
    Seconds(17);
    EXPECT_EQ(profile->VideosWatched, 1);
    EXPECT_TRUE(CanUse("MainMenuVideoCanvas/PlayButton"));
    EXPECT_EQ(community->Requests, heard);
}

TEST_F(TheatreTest, AListThatComesLateFillsTheWheel) {
    for (const Mood mood : {Mood::Absent, Mood::Refusing, Mood::Nonsense}) {
        community->Now = mood;
        EnterToTheWheel();
        EXPECT_TRUE(Hands::Find("noInternetPanel"));
        EXPECT_EQ(Position(), "0/0");
        // With no films there is nothing to turn to, and both buttons must bear being tapped all
        // the same.
        for (const char* button : {"NextVideoButton", "PreviousVideoButton"}) Tap(button);
        // The first try meets the same trouble and must show the panel again. Only the second one,
        // with the service well, fills the wheel, without the theatre being left.
        Tap("resfreshButton");
        ASSERT_TRUE(Wait([] { return Hands::Find("noInternetPanel"); }));
        community->Now = Mood::Well;
        Tap("resfreshButton");
        ASSERT_TRUE(Wait([] { return Position() == Of(1, Films()); }));
        Seconds(3);
        EXPECT_EQ(std::ssize(Places()), Films());
        EXPECT_TRUE(CanUse("MainMenuVideoCanvas/PlayButton"));
        EXPECT_FALSE(Hands::Find("noInternetPanel"));
    }
    TakeFaults();
}

TEST_F(TheatreTest, AsksForTheFilmsOfItsLanguage) {
    auto& texts = Engine::Localisation::Get();
    std::string& path = Engine::Properties::Get().Endpoints.Videos;
    // The middle value is the language in the configured path, the last one the language that must
    // be asked for. Serbian is asked for in English, so "sr" has to be replaced in the path as
    // well as in the locale.
    for (const auto& [language, code, asked] : {std::tuple{Engine::Language::Welsh, "cy", "cy"},
                                                {Engine::Language::Serbian, "sr", "en"},
                                                {Engine::Language::English, "en", "en"}}) {
        texts.SetLanguage(language);
        path = std::string("/api/") + code + "/videos";
        EXPECT_EQ(PullVideoListTask::GetUrl(0), std::string("/api/") + asked + "/videos?after=0&per_page=512&?locale=" + asked);
    }
}

// What a film lacks costs nobody the others, and more than the wheel holds can be chosen all the same.
TEST_F(TheatreTest, ReadsWhateverTheServiceSays) {
    WebServer other;
    // The route holds a reference to this string, so each round only has to assign the next
    // answer.
    std::string answer;
    other.Routes().Get("/api/en/videos",
                       [&](const httplib::Request&, httplib::Response& response) { response.set_content(answer, "application/json"); });
    Engine::Properties::Get().WebServiceUrl = other.Address();
    // Of these 31 entries 30 are films: a missing title, an odd view count or absent tags are put
    // up with, but the 7 is no film. The position counts all 30, while the wheel has room for 360
    // / 15 = 24 cartridges.
    std::string many = R"({"videos": [{"title": "One", "viewCount": "12", "tags": null}, {"viewCount": [1]}, 7)";
    for (int i = 0; i < 28; ++i) many += R"(, {"title": "<b>", "viewCount": 3, "tags": ["", "A", "a"]})";
    struct Case {
        std::string Answer;
        const char* Position;
        std::size_t Cartridges;
    };
    for (const auto& [text, position, cartridges] : {Case{many + "]}", "1/30", 24}, {"[]", "0/0", 0}, {"{}", "0/0", 0}, {"?", "0/0", 0}}) {
        answer = text;
        EnterToTheWheel();
        EXPECT_EQ(Position(), position) << text;
        EXPECT_EQ(Places().size(), cartridges) << text;
        EXPECT_EQ(Hands::Find("noInternetPanel") != nullptr, cartridges == 0) << text;
    }
    TakeFaults();
}

TEST_F(TheatreTest, CanBeLeftInEveryMoment) {
    for (const float moment : {0.0f, 1.0f, 3.5f, 8.5f, 9.1f, 10.0f, 12.0f, 16.0f, 22.0f, 24.0f, 28.0f}) {
        Enter();
        for (float passed = 0; passed < moment; passed += 1) {
            // The steps are whole seconds, so the comparison with 12 is exact. Moments up to 12
            // leave without a film; 16 leaves 4 seconds after the tap on the play button, 28
            // leaves 16 seconds after it.
            if (passed == 12) Hands::Tap("MainMenuVideoCanvas/PlayButton");
            Seconds(std::min(moment - passed, 1.0f));
        }
        Hands::Tap("TheaterCanvas/closeButton");
        ASSERT_TRUE(Wait([] { return Hands::Find("OlvaneMapCanvas"); })) << moment;
        ASSERT_TRUE(manager->faults.empty()) << manager->faults.front();
        // Wherever the visit was cut short, the effects must have their full volume again outside
        // the theatre.
        EXPECT_EQ(manager->AudioManager->Channel(Engine::AudioChannelType::SFX).Volume, 1);
    }
}

// A small child at the screen, for a quarter of an hour, while the service comes and goes.
TEST_F(TheatreTest, SurvivesAllKindsOfTaps) {
    constexpr Mood MOODS[] = {Mood::Well, Mood::Well, Mood::Torn, Mood::Absent, Mood::Refusing, Mood::Nonsense};
    std::mt19937 chance(5);
    const auto any = [&](int count) { return static_cast<int>(chance() % static_cast<unsigned>(count)); };
    Enter();
    for (int i = 0; i < 2500; ++i) {
        const Vector2 point(any(1920), any(1080)), end = point + Vector2(any(500) - 250, any(500) - 250);
        if (any(40) == 0) community->Now = MOODS[any(std::size(MOODS))];
        Platform::Input::Get().FeedTouch(0, Platform::Touch::Phase::Began, point);
        Frames(1 + any(4));
        // One touch in three also reports a move on the way. The others are lifted at the far
        // point too, up to 250 pixels away in each direction.
        if (any(3) == 0) Platform::Input::Get().FeedTouch(0, Platform::Touch::Phase::Moved, end);
        Frames(1 + any(4));
        Platform::Input::Get().FeedTouch(0, Platform::Touch::Phase::Ended, end);
        Seconds(static_cast<float>(any(50)) / 60);
        // The taps may have closed the theatre. While a state is loading the canvas may be missing
        // as well, so the test waits for a later round before it goes in again.
        if (!manager->IsLoading() && !Hands::Find("TheaterCanvas")) Enter();
        // An ASSERT inside Enter leaves only Enter. Without this line the loop would go on tapping
        // with no theatre there.
        if (HasFatalFailure()) return;
    }
    community->Now = Mood::Well;
    Seconds(20);
    EXPECT_TRUE(Hands::Find("TheaterCanvas"));
    EXPECT_TRUE(manager->faults.empty());
    TakeFaults();
}
