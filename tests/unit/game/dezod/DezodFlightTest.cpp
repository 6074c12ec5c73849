// What must hold for every shot and every game, whoever plays.
#include <algorithm>
#include <set>

#include "PlayedDezod.h"
#include "game/dezod/launcher/FirebugZones.h"
#include "game/dezod/level/DezodLevelBehaviour.h"
#include "game/dezod/pegs/PegBehaviour.h"
#include "game/dezod/rules/LevelEventListener.h"
#include "platform/render/Graphics.h"
#include "platform/scene/RegisterComponent.h"

using namespace Game::Dezod;
namespace Hands = Platform::Hands;
using Platform::Vector2;
using Platform::Vector3;

namespace {

constexpr float RADIUS = 0.25f;  // of a firebug

// Where the middle of the firebug was at each bounce.
class BounceRecorder : public Platform::Component {
public:
    struct Bounced {
        Vector2 Place, Normal;
    };
    std::vector<Bounced> bounces;
    // A collision tells the point of touch on the surface, so the middle lies one radius along the
    // normal. On a floor touched at (3, 0) with the normal (0, 1) it is (3, 0.25). The normal has
    // to point towards the firebug for this.
    void OnCollisionEnter2D(const Platform::Collision2D& collision) override {
        bounces.push_back({collision.Point + collision.Normal * RADIUS, collision.Normal});
    }
    COMPONENT(BounceRecorder, Platform::Component)
};
REGISTER_COMPONENT(BounceRecorder)

}  // namespace

// --- The line and the way ---

class DezodAim : public PlayedDezod, public testing::WithParamInterface<int> {};

TEST_P(DezodAim, TheFirebugFliesWhereTheLineShowsAndBouncesAsLightDoes) {
    // The length of a frame, from 1/30 to 1/144 of a second. The way of a firebug must not depend
    // on it.
    frameTime = 1.0 / GetParam();
    Open("dezod_level_08");
    int seconds = 0;
    // Seven angles at most: -24, -17, -10, -3, 4, 11 and 18. The next would be 25, which ends the
    // loop.
    for (float degrees = -24; degrees < 25 && !Over(); degrees += 7) {
        // A round that was cut short by continue may have left its firebug flying, so this comes
        // before the next aim.
        Watch();
        Aim(degrees);
        // Looked up before the shot, because it is the forecast that the flight is measured
        // against.
        const auto first = Look(Angle());
        if (!first->HasCollided()) continue;
        // Added while the firebug still waits in the launcher, so the first bounce cannot be
        // missed. The Ref turns false once the firebug is destroyed, and the waits below rely on
        // that.
        Platform::Ref<BounceRecorder> recorder = &Platform::Scenes::Get().FindFirst<FirebugBehaviour>()->Owner().Add<BounceRecorder>();
        Shoot();
        // The wait ends with a bounce or with the end of the firebug. The second condition insists
        // on the bounce, for bounces[0] is read next.
        ASSERT_TRUE(Until([&] { return !recorder || !recorder->bounces.empty(); }) && recorder) << degrees;
        const auto [place, normal] = recorder->bounces[0];
        EXPECT_LT(glm::distance(place, Vector2(first->BallPosition())), RADIUS) << degrees;

        // The same look from there on.
        if (recorder->bounces.size() > 1) continue;
        // Starts from the recorded place and normal and not from the forecast, so the error of the
        // first look is not carried into the second. The direction is mirrored at the normal: (1,
        // -1) on a floor with the normal (0, 1) becomes (1, 1).
        Bounce second(RADIUS, Vector3(place, 0), glm::normalize(Platform::Maths::Reflect(first->Data().Direction, Vector3(normal, 0))));
        second.CheckCollision();
        Until([&] { return !recorder || recorder->bounces.size() > 1; });
        if (!recorder) continue;
        EXPECT_LT(glm::distance(recorder->bounces[1].Place, Vector2(second.BallPosition())), RADIUS) << degrees;
        ++seconds;
    }
    // Rounds may be skipped for several reasons, and without this a run that skipped them all
    // would pass. At least two second bounces must have been compared.
    EXPECT_GT(seconds, 1);
}
INSTANTIATE_TEST_SUITE_P(FramesASecond, DezodAim, testing::Values(30, 60, 144));

// --- Anybody ---

class DezodChance : public PlayedDezod {
protected:
    int Caches() const { return profile->RankData.AmountRewardCacheAvailable; }
};

// Minutes of it in each run; hours with DEZOD_HOURS=10.
TEST_F(DezodChance, AimlessShotsEndAndEveryGameIsWonOrLostAndPaidOnce) {
    constexpr float LONGEST_SHOT = 20;  // seconds
    const char* hours = std::getenv("DEZOD_HOURS");
    // Six minutes unless the variable is set; 10 gives 36000 seconds. atof reads a text without a
    // number as 0, and then no game is played.
    const double end = Platform::Time::Now() + (hours ? std::atof(hours) * 3600 : 360);
    Platform::Random& chance = Platform::Random::Get();
    std::vector<std::string> levels;
    for (const auto& level : manager->GameDefinitions->DezodLevels) levels.push_back(level->ID);
    for (int i = 1; i <= 7; ++i) levels.push_back("dezod_tutorial_0" + std::to_string(i));
    int wins = 0;
    for (std::size_t game = 0; Platform::Time::Now() < end && !HasFailure(); ++game) {
        // The remainder goes through the list in turn and begins again after the last level, so a
        // long run plays each of them many times.
        SCOPED_TRACE(levels[game % levels.size()]);
        Open(levels[game % levels.size()]);
        for (int shots = 0; !Over() && !HasFailure(); ++shots) {
            // Turns a game that would go on for ever into a failure.
            ASSERT_LT(shots, 300) << "the game has no end";
            // About one shot in five is fired without aiming anew, from wherever the launcher was
            // left.
            if (chance.Value() < 0.8f) Aim(chance.Range(-50, 50));
            Shoot();
            EXPECT_LT(Watch(), LONGEST_SHOT);
        }
        // The game is over here, so whatever is not won counts as lost. This is read before the
        // button is pressed, because the press leaves the screen.
        const bool won = Shows(WON);
        wins += won;
        Press(won ? "continueButton" : "CancelButton");
        ASSERT_TRUE(Until([this] { return State() == "OlvaneMapState" && !manager->IsLoading(); }));
        // Checked after lost games too: a win adds exactly one cache and a loss none.
        EXPECT_EQ(Caches(), wins);
    }
}

TEST_F(DezodChance, AWaveRunsFromLeftToRightAndMeetsEachPegOnce) {
    Open("dezod_level_08");
    const DezodLevelPegActiveToggler::Pegs pegs = Platform::Scenes::Get().FindAll<PegBehaviour>();
    ASSERT_GT(pegs.size(), 2u);
    auto wave = pegs;
    // One peg twice and one null are added to the list. From a, b, c, a, null must come a, b, c
    // again, in the same order.
    wave.push_back(pegs.front());
    wave.push_back(nullptr);
    wave = DezodLevelPegActiveToggler::SanitizePegs(wave);
    EXPECT_EQ(wave, pegs);
    const auto place = [](const PegBehaviour* peg) { return peg->Owner().Transform.LocalPosition().x; };
    // Only the horizontal place counts, and pegs that stand one above the other may come in either
    // order.
    EXPECT_TRUE(std::ranges::is_sorted(DezodLevelPegActiveToggler::SortMexicanWave(wave), {}, place));
}

// --- Back into the horn ---

TEST_F(DezodChance, TheHornShowsItsPullToAFirebugThatComesBackAndCatchesIt) {
    Open("dezod_level_01");
    const Platform::Object& pull = *Platform::Scenes::Get().FindFirst<FirebugSuctionZone>()->suctionEffect;
    const auto horn = [] { return TheLauncher().launchPoint->Transform.Position(); };
    Platform::Ref<FirebugBehaviour> firebug = Platform::Scenes::Get().FindFirst<FirebugBehaviour>();
    const auto away = [&] { return glm::distance(firebug->Owner().Transform.Position(), horn()); };
    Shoot();
    ASSERT_TRUE(Until([&] { return away() > 2.2f; }, 2));
    // The firebug has just come out of the horn, so being near it is not enough to show the pull:
    // the direction matters.
    EXPECT_FALSE(pull.Active()) << "it leaves";
    // Turned round by hand, straight at the horn, since no bounce could be relied on to send it
    // there.
    firebug->ChangeDirection(glm::normalize(horn() - firebug->Owner().Transform.Position()));
    ASSERT_TRUE(Until([&] { return pull.Active(); }, 2));
    EXPECT_GT(away(), 0.8f) << "seen before the catch";
    ASSERT_TRUE(Until([] { return TheLauncher().ReadyToFire(); }, 2));
    // The Ref still being true shows that this very firebug was kept, and not destroyed and
    // replaced by another.
    EXPECT_TRUE(firebug && away() < 0.1f);
    EXPECT_EQ(pull.Get<Platform::ParticleSystem>()->Count(), DezodSuctionParticles::ROW_PARTICLES * DezodSuctionParticles::NUMBER_SECTIONS);
}

// Nobody touches the screen, but the lamps go round.
TEST_F(DezodChance, TheLineFollowsPegsThatMove) {
    Open("dezod_level_02");
    Aim(7);  // at a wheel
    const LauncherAimAssist& line = *TheLauncher().aimAssist;
    // Distances in quarters of a unit: 1.3 gives 5 and 1.6 gives 6. Different numbers show that
    // something really moved in front of the line.
    std::set<int> lengths;
    int framesBehind = 0;
    for (int frame = 0; frame < 300; ++frame) {
        Frames(1, frameTime);
        const auto now = Look(Angle());
        if (!now->HasCollided()) continue;
        const Vector3 shown = line.contactPointView->Owner().Transform.Position();
        // Counts the frames in a row in which the line shows an old place. Three are allowed and
        // the fourth fails; a single frame within 0.3 sets the count back to 0.
        framesBehind = glm::distance(shown, now->BallPosition()) < 0.3f ? 0 : framesBehind + 1;
        ASSERT_LT(framesBehind, 4) << frame;
        lengths.insert(static_cast<int>(now->BallDistance() * 4));
    }
    EXPECT_GT(lengths.size(), 1u) << "nothing has moved";
}

// --- Leaving, at any moment ---

TEST_F(DezodChance, APauseLeadsOnOrOutAtEveryMomentOfAFlight) {
    // Moment 0 pauses before any shot, the others 0.08 seconds further into the flight each time,
    // up to 0.88. Even moments resume and odd ones quit.
    for (int moment = 0; moment < 12; ++moment) {
        SCOPED_TRACE(moment);
        Open("dezod_level_01");
        Aim(5);
        const int before = std::stoi(Hands::Describe(*Hands::Find("fireubgsText")).Text);
        if (moment > 0) Shoot();
        Wait(0.08f * static_cast<float>(moment));
        // The shot may have ended the game already, and then there is no flight left to pause.
        if (Over()) continue;
        Hands::Tap("restartButton");
        Frames(10);
        ASSERT_TRUE(Shows("DezodPauseCanvas"));
        EXPECT_EQ(Platform::Loop::Get().TimeScale(), 0);
        const bool quits = moment % 2;
        Hands::Tap(quits ? "QuitButton" : "ResumeButton");
        if (quits) Hands::Tap("QuitButton");  // in a hurry
        Frames(10);
        // Holds for both ways out: time stood still during the pause and has to run again, in the
        // city as well.
        EXPECT_EQ(Platform::Loop::Get().TimeScale(), 1);
        if (!quits) {
            EXPECT_FALSE(Shows("DezodPauseCanvas"));
            // 0 or 1. A tap on the pause or resume button that also fired would make the number on
            // the screen fall further than this.
            const int shots = moment > 0;  // no tap on a button was one
            EXPECT_LE(before - std::stoi(Hands::Describe(*Hands::Find("fireubgsText")).Text), shots);
            Watch();
            continue;
        }
        EXPECT_TRUE(Until([this] { return State() == "OlvaneMapState" && !manager->IsLoading(); }));
        EXPECT_EQ(Caches(), 0);
    }
}

TEST_F(DezodChance, WhoQuitsWhileTheLastFirebugFliesHasNotLost) {
    Open("dezod_level_01");
    Aim(50);
    // Goes by the number on the screen and waits for each shot to end, until a single firebug is
    // left.
    while (std::stoi(Hands::Describe(*Hands::Find("fireubgsText")).Text) > 1) {
        Shoot();
        Watch();
    }
    auto& last = *Platform::Scenes::Get().FindFirst<FirebugBehaviour>();
    Shoot();
    Hands::Tap("restartButton");
    Frames(10);
    // The order is the point here: quit first, then the end of the last firebug, with no frame
    // between. The game then runs out of firebugs while it is being left, and must not call that a
    // loss.
    Hands::Find("QuitButton")->Get<Platform::Button>()->Click();
    last.SelfDestruct();  // while the city is still to come
    EXPECT_FALSE(Shows(FAILED));
    EXPECT_TRUE(Until([this] { return State() == "OlvaneMapState" && !manager->IsLoading(); }));
}

TEST_F(DezodChance, ASecondTapOnResumeIsNoShot) {
    Open("dezod_level_01");
    Hands::Tap("restartButton");
    Frames(10);
    Hands::Tap("ResumeButton");
    Wait(0.1f);
    // A tenth of a second after resuming, a tap is still taken for a second one on the button.
    // After another half second the same tap has to shoot.
    Shoot();
    EXPECT_TRUE(TheLauncher().ReadyToFire());
    Wait(0.5f);
    Shoot();
    EXPECT_FALSE(TheLauncher().ReadyToFire());
}

TEST_F(DezodChance, AFingerThatLiesStillShootsHoweverLongAndOneThatAimsDoesNot) {
    Open("dezod_level_01");
    // Moving the finger to aim ends with the launcher still loaded. Only the finger that stays in
    // its place, here for 0.8 seconds, fires.
    Aim(10);
    EXPECT_TRUE(TheLauncher().ReadyToFire());
    Shoot(0.8f);
    EXPECT_FALSE(TheLauncher().ReadyToFire());
}

TEST_F(DezodChance, EventsAreCountedUpToWhatWasAskedFor) {
    auto& listener = Engine::AbstractController::CreateController<LevelEventListener>(*manager, nullptr);
    std::vector<std::string> completed;
    listener.OnEventCompleted += Platform::Bind(&listener, [&](const std::string& id) { completed.push_back(id); });
    const auto asked = std::make_shared<LevelEventListenerArgs>();
    // "fall" asks for nothing, so it is complete without any event and comes first. "hit" is
    // complete with the second of its three events, the third must not report it again, and
    // "other" was never asked for.
    asked->Events = {{"hit", 2}, {"fall", 0}};
    listener.GetActivationTasks(asked)->Execute();
    Frames(2);
    for (const char* event : {"other", "hit", "hit", "hit"}) listener.HandleEvent(event);
    EXPECT_EQ(completed, (std::vector<std::string>{"fall", "hit"}));
    // The test made the listener and has to end it. Its handler refers to the local list above, so
    // it must not outlive the test.
    listener.Destroy();
}

TEST_F(DezodChance, EverythingKeepsItsPlaceInAWindowOfAnotherShape) {
    Open("dezod_level_01");
    // The view is 5 units high on either side of the middle, so half its width is 5 times the
    // shape of the window: about 8.89 at 16:9 and 6.67 at 4:3. The launcher belongs at the left
    // edge, the level at the right.
    const auto expectAtTheEdges = [](float halfWidth) {
        const auto x = [](const Platform::Component& part) { return part.Owner().Transform.Position().x; };
        EXPECT_NEAR(x(TheLauncher()), -halfWidth, 0.01f);
        EXPECT_NEAR(x(*Platform::Scenes::Get().FindFirst<DezodLevelBehaviour>()), halfWidth, 0.01f);
    };
    expectAtTheEdges(5.0f * 16 / 9);
    Platform::Graphics::Get().SetPictureSize({1440, 1080});
    Frames(2);
    expectAtTheEdges(5.0f * 4 / 3);
    // Play must go on after the change, so a shot is fired and followed to its end.
    Shoot();
    Watch();
}

TEST_F(DezodChance, ADoubleTapNeitherSkipsALevelNorPaysTwice) {
    profile->DezodTutorialData.Restart();
    Open("dezod_tutorial_01");
    // Plays until the game is won: a lost one is tried again, and the loop goes on because the new
    // game is not over. Then it taps twice, one frame apart, so the second tap falls while the
    // first is still at work.
    const auto win = [this] {
        while (!Over()) {
            Aim(Platform::Random::Get().Range(-30, 30));
            Shoot();
            Watch();
            if (!Shows(FAILED)) continue;
            Press("RetryButton");
            Begin();
        }
        ASSERT_TRUE(Until([] { return Ready("continueButton"); }));
        Wait(0.3f);
        for (int taps = 0; taps < 2; ++taps) {
            Hands::Tap("continueButton");
            Frames(1);
        }
    };
    win();
    Begin();
    // If both taps had counted, this would be the third level.
    EXPECT_EQ(DezodState::LevelName, "dezod_tutorial_02");
    SkipTutorial();
    Open("dezod_level_08");
    win();
    EXPECT_TRUE(Until([this] { return State() == "OlvaneMapState"; }));
    // The same two taps after an ordinary level, where the second could pay again instead of
    // skipping.
    EXPECT_EQ(Caches(), 1);
}
