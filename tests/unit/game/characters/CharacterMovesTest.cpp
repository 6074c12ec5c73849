// The people's movements against what the code that moves them counts on.
#include "game/level/player/actions/PlayerActionBracedClimb.h"
#include "game/level/player/actions/PlayerActionFreehangClimb.h"
#include "platform/animation/AnimationClip.h"
#include "platform/animation/Animator.h"
#include "platform/animation/Model.h"
#include "platform/resources/Resources.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"
#include "support/Folders.h"
#include "support/TinyWorld.h"

using namespace Platform;

namespace {

// Stands in for the player: adds up the way, and notes what the clips call.
class MovesListener : public Component {
public:
    Vector3 travelled{0};
    std::string heard;
    void HandleAnimationEvent(const std::string& event) { heard += event + " "; }
    // The way is summed up but not applied, so the avatar stays where it is. The rotation is taken
    // over as it comes, replacing the old one.
    void OnRootMotion(const RootMotion& motion) override {
        travelled += motion.Way;
        Owner().Transform.SetRotation(motion.Rotation);
    }
    COMPONENT(MovesListener, Component, HandleAnimationEvent)
};
REGISTER_COMPONENT(MovesListener)

const char* const GROUND_STATES[] = {"Locomotion.Locomote", "Locomotion.Turn LF", "Falling.Landing",
                                     "Falling.Rolling",     "Step.Step LF",       "Hop.Hop"};

// Runs the real avatar with its clips and its state machine. A test enters a state, sets the
// parameters that the game's code would set, lets some time pass, and then compares the state
// reached, the way travelled and the calls heard.
class CharacterMovesTest : public TinyWorld {
protected:
    CharacterMovesTest() {
        // The folder has to be in the settings before Runtime starts, as the model is loaded from
        // it.
        settings.Assets.emplace_back(TestsFolder() + "/../assets");
        Runtime();
        model = Resources::Get().Load<Model>("Characters/Avatars/Male_Avatar/Body");
        // Stops the test with a clear message before the next line uses the model.
        if (!model) throw std::runtime_error("there is no avatar");
        Object& avatar = model->Instantiate();
        animator = avatar.Get<Animator>();
        listener = &avatar.Add<MovesListener>();
        animator->mode = Animator::Mode::Step;
    }

    // Rounded, not cut: a float such as 0.02f divided by the step length may come out just below a
    // whole number, and a cut would then lose a step.
    void Steps(float seconds) { Loop::Get().Step(static_cast<int>(std::lround(seconds / Loop::STEP))); }
    // Holds only when no fade is under way. While the animator is still leaving the state or
    // entering it, the answer is false.
    bool At(const char* state) const { return animator->CurrentState() == AnimatorHash(state) && animator->NextState() == 0; }
    // The listener is emptied after Play, so what was gathered in the previous round does not
    // count. Parameters are not reset here; that is the task of ClearFlags.
    void Enter(const char* state) {
        animator->Play(state);
        listener->travelled = Vector3(0);
        listener->heard.clear();
    }
    // Brings the listed parameters back to zero so that an action can end and does not leak into
    // the next round. A parameter missing from the list has to be reset by the test that sets it.
    void ClearFlags() {
        for (const char* flag :
             {"IsFloating", "IsGravityIgnored", "JumpBig", "IsTurning", "IsBracing", "IsFreehang", "BeginBounceJump", "BeginZipline",
              "BeginLadderClimb", "LadderClimbUp", "LadderClimbDown", "Hop", "Step", "HandOut", "OperateWinch", "Vault", "EndTutorial"})
            animator->Set(flag, 0);
    }

    std::shared_ptr<Model> model;
    Ref<Animator> animator;
    Ref<MovesListener> listener;
};

}  // namespace

// How long a clip is, and when it calls, is up to who makes it.
TEST_F(CharacterMovesTest, ClipsTravelAsFarAsTheirCodeExpects) {
    using Speeds = Game::PlayerAnimationDefines;
    using Braced = Game::PlayerActionBracedClimb;
    using Freehang = Game::PlayerActionFreehangClimb;
    for (const auto& [name, speed] :
         {std::pair{"Walk", Speeds::WALK_SPEED}, {"Run", Speeds::RUN_SPEED}, {"Sprint", Speeds::SPRINT_SPEED}}) {
        const auto clip = model->Clips()->Find(name);
        // The way forward over the whole clip divided by its length is its average speed. If it
        // differed from the constant in the code, the feet would slide.
        EXPECT_NEAR(clip->TravelBetween(0, 1).Forward / clip->Length, speed, 1e-4) << name;
    }
    const struct {
        const char *Clip, *Since;  // the call from which on the way is stretched; empty: from the start
        float Forward, Up;         // units
    } ways[] = {{"Stand To Freehang", "ClimbJumpBegin", Freehang::STAND_TO_FREEHANG_DISTANCE, Freehang::STAND_TO_FREEHANG_HEIGHT},
                {"Run To Freehang", "ClimbJumpBegin", Freehang::LOCO_TO_FREEHANG_DISTANCE, Freehang::LOCO_TO_FREEHANG_HEIGHT},
                {"Jump To Freehang", "", Freehang::BIG_JUMP_TO_FREEHANG_DISTANCE, Freehang::BIG_JUMP_TO_FREEHANG_HEIGHT},
                {"Jump To Braced", "", Braced::BIG_JUMP_TO_BRACED_DISTANCE, Braced::BIG_JUMP_TO_BRACED_HEIGHT},
                {"Bounce Start", "BounceJumpBegin", 1.7f, -1.1f},
                {"Bounce Run Start", "BounceJumpBeginRun", 2.4f, -0.5f}};
    for (const auto& way : ways) {
        SCOPED_TRACE(way.Clip);
        const auto clip = model->Clips()->Find(way.Clip);
        // For an empty name nothing is found, and the iterator must not be read. The next line
        // therefore tests the name first and then starts from 0.
        const auto since = std::ranges::find(clip->Events, way.Since, &ClipEvent::Text);
        // TravelBetween takes fractions of the clip, so the time of the call is divided by the
        // clip's length.
        const Travel travel = clip->TravelBetween(*way.Since ? since->Time / clip->Length : 0, 1);
        EXPECT_NEAR(travel.Forward, way.Forward, 1e-4);
        EXPECT_NEAR(travel.Up, way.Up, 1e-4);
    }
    EXPECT_NEAR(model->Clips()->Find("Turn Left")->TravelBetween(0, 1).Turn, 180, 1e-3);
}

TEST_F(CharacterMovesTest, ClipsCallInTheOrderThatTheirCodeExpects) {
    // Names and their order are fixed here, not their times. Each name is followed by a space, the
    // last one too, because the loop below joins the calls in that way.
    const std::pair<const char*, const char*> sheet[] = {
        {"Walk", "Footsteps Footsteps "},
        {"Run", "Footsteps Footsteps "},
        {"Sprint", "Footsteps Footsteps "},
        {"Turn Left", "TurnBrake TurningAlmostDone "},
        {"Jump Left", "JumpSmallBegin JumpSmallFloating JumpSmallFalling JumpSmallLanding "},
        {"To Braced", "ClimbJumpBegin BracedGrab ClimbHit "},
        {"Braced Climb", "ClimbGrunt ClimbFraction ClimbGrab ClimbedToTop "},
        {"Jump Big", "ClimbJumpBegin "},
        {"Jump To Braced", "JumpBracedGrab "},
        {"Stand To Freehang", "ClimbJumpBegin FreehangGrab "},
        {"Run To Freehang", "ClimbJumpBegin FreehangGrab "},
        {"Jump To Freehang", "JumpFreehangGrab HandleLandingImpact "},
        {"Freehang Climb", "HangClimbBegin ClimbGrunt ClimbFraction ClimbGrab ClimbedToTop "},
        {"Bounce Start", "BounceJumpBegin "},
        {"Bounce Run Start", "BounceJumpBeginRun "},
        {"Bounce Fly", "BounceJumpBounce TentBounce BounceJumpFalling BounceJumpLanding BigLandGruntAndImpact BounceJumpEnd "},
        {"Zipline Start", "ZiplineSwingBegin ZiplineSwingReorient ZiplineSwingGrab "},
        {"Zipline Land", "ZiplineSwingFalling ZiplineEnd LandGruntAndImpact ZiplineSwingEnd "},
        {"Ladder Up", "LadderClimb LadderClimb "},
        {"Hop", "HopInAirBegin HopGrunt LandImpactWood "},
        {"Winch", "WinchRotateBegin "}};
    // Whole strings are compared, so a call too many fails just as a missing one does.
    for (const auto& [clip, expected] : sheet) {
        std::string calls;
        for (const ClipEvent& event : model->Clips()->Find(clip)->Events) calls += event.Text + " ";
        EXPECT_EQ(calls, expected) << clip;
    }
}

// Fades and the moments at which states may be left must not eat into the way.
TEST_F(CharacterMovesTest, ClimbsEndOnTheLedge) {
    // Rise and Forward are sums of the way up to the ledge and the same last bit over it, 0.13 up
    // and 0.56 forward. The first climb, for example, has to end 2.05 higher and 2.46 further on.
    const struct {
        const char *Flag, *Other;
        float Distance, Rise, Forward;
    } climbs[] = {{"IsBracing", "", 0, 1.92f + 0.13f, 1.9f + 0.56f},
                  {"IsFreehang", "", 1.0f, 1.92f + 0.13f, 0.6f + 0.56f},
                  {"IsFreehang", "", 1.2f, 1.95f + 0.13f, 1.6f + 0.56f},
                  {"IsBracing", "JumpBig", 0, 0.4f + 0.13f, 1.2f + 0.56f},
                  {"IsFreehang", "JumpBig", 0, 0.375f + 0.13f, 1.225f + 0.56f}};
    for (const auto& climb : climbs) {
        SCOPED_TRACE(std::string(climb.Flag) + climb.Other + std::to_string(climb.Distance));
        Enter("Locomotion.Locomote");
        animator->Set(climb.Flag, 1);
        if (*climb.Other) animator->Set(climb.Other, 1);
        // Decides between the two plain freehang climbs: a distance of 1.0 expects 0.6 + 0.56 =
        // 1.16 forward, and 1.2 expects 1.6 + 0.56 = 2.16.
        animator->Set("ClimbTargetDistX", climb.Distance);
        // Raises the trigger anew before each step, so that it is waiting whenever the hanging
        // state is ready for it. The limit of 150 steps, 3 s, keeps a climb that never reaches the
        // top from hanging the test.
        for (int step = 0; step < 150 && listener->heard.find("ClimbedToTop") == std::string::npos; ++step) {
            animator->SetTrigger("TriggerClimbingUp");
            Steps(0.02f);
        }
        // The last trigger may not have been used up, and would then send the next climb upwards
        // too early.
        animator->ResetTrigger("TriggerClimbingUp");
        ClearFlags();
        // Half a second lets the fade back to walking finish, because At accepts no fade. The way
        // travelled during the fade is part of the sums checked below.
        Steps(0.5f);
        EXPECT_TRUE(At("Locomotion.Locomote"));
        EXPECT_NE(listener->heard.find("ClimbJumpBegin"), std::string::npos);
        EXPECT_NEAR(listener->travelled.y, climb.Rise, 1e-3);
        EXPECT_NEAR(listener->travelled.z, climb.Forward, 1e-3);
    }
}

// A state without a way back freezes the player for good.
TEST_F(CharacterMovesTest, EveryActionEndsWhereverItBegins) {
    const char* const actions[] = {"JumpSmall",    "JumpBig",         "IsTurning", "IsBracing",   "IsFreehang",
                                   "Vault",        "BeginBounceJump", "Hop",       "Step",        "HandOut",
                                   "OperateWinch", "ShakeHead",       "Wave",      "EndTutorial", "IsFloating"};
    // Six states and fifteen actions give ninety rounds with one animator, so whatever a round
    // leaves behind reaches the next one.
    for (const char* ground : GROUND_STATES)
        for (const char* action : actions) {
            SCOPED_TRACE(std::string(ground) + ", " + action);
            animator->Set("DirectionX", 1);
            animator->Set("NormalisedSpeed", 0.5f);
            Enter(ground);
            // Set before the state has made a single step, so the action has to start from its
            // very beginning.
            animator->Set(action, 1);
            // The action is held for 1.5 s and then let go. Another 3.5 s must be enough to get
            // back to walking from wherever it has led.
            Steps(1.5f);
            ClearFlags();
            Steps(3.5f);
            EXPECT_TRUE(At("Locomotion.Locomote"));
        }
}

TEST_F(CharacterMovesTest, LongWaysEndWhenTheyAreTold) {
    const struct {
        const char *Begin, *Flag, *Within, *End;
    } ways[] = {{"BeginZipline", "", "Zipline.Zipline Swing Loop", "TriggerZiplineSwingLand"},
                {"BeginLadderClimb", "LadderClimbUp", "Ladder Climb.Climb Up", "EndLadderClimb"},
                {"BeginLadderClimb", "LadderClimbDown", "Ladder Climb.Climb Down", "EndLadderClimb"},
                {"BeginLadderClimb", "LadderClimbUp", "Ladder Climb.Climb Up", "LadderClimbBreak"}};
    for (const auto& way : ways) {
        SCOPED_TRACE(std::string(way.Within) + ", " + way.End);
        Enter("Locomotion.Locomote");
        animator->Set(way.Begin, 1);
        if (*way.Flag) animator->Set(way.Flag, 1);
        Steps(0.7f);
        // The way must go on without the parameter that began it: a second later the state is
        // still the one in the middle.
        animator->Set(way.Begin, 0);
        Steps(1);
        EXPECT_TRUE(At(way.Within));
        ClearFlags();
        animator->Set(way.End, 1);
        Steps(2);
        // ClearFlags does not know these endings, so each is taken back here before the next
        // round.
        animator->Set(way.End, 0);
        EXPECT_TRUE(At("Locomotion.Locomote"));
    }
}

TEST_F(CharacterMovesTest, WhoDropsInIsNotSeenBefore) {
    Object& avatar = model->Instantiate();
    avatar.SetActive(false);
    Frames(3);
    avatar.SetActive(true);
    // Set before the first frame after activation. One frame later the head must already be above
    // 3, so the avatar does not show up standing on the ground first.
    avatar.Get<Animator>()->SetTrigger("DropIn");
    Frames(1, 1.0 / 60);
    EXPECT_GT(avatar.Find("Head")->Transform.Position().y, 3.0f) << "above the picture";
    Frames(60);
    // Sixty frames later the head is back at the height of somebody on the ground.
    EXPECT_LT(avatar.Find("Head")->Transform.Position().y, 1.4f);
}

TEST_F(CharacterMovesTest, AFallEndsAsHardAsItWas) {
    const std::pair<float, const char*> falls[] = {{-1, "Falling.Rolling"}, {6.3f, "Falling.Landing"}, {10.9f, "Falling.Impact"}};
    for (const auto& [speed, landing] : falls) {
        Enter("Locomotion.Locomote");
        animator->Set("IsFloating", 1);
        // Long enough for the fade into falling to be over, which At demands.
        Steps(0.3f);
        EXPECT_TRUE(At("Falling.Falling"));
        // The speed goes in before the floating ends, because it decides which landing is taken at
        // that moment.
        animator->Set("LandingVelocityY", speed);
        animator->Set("IsFloating", 0);
        Steps(0.12f);
        EXPECT_TRUE(At(landing)) << speed;
    }
    // Carries on from the last fall in the list, the hard impact, so the order of the list
    // matters.
    Steps(5);
    EXPECT_TRUE(At("Falling.Impact Idle")) << "only a revival ends it";
    animator->SetTrigger("DrowningTrigger");
    Steps(0.02f);
    // After a single step the animator is still fading, so the state it is heading for is found in
    // NextState and not yet in CurrentState.
    EXPECT_EQ(animator->NextState(), AnimatorHash("Falling.Fall Into Water"));
}
