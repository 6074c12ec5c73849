// The people's movements against what the code that moves them counts on.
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
    void OnRootMotion(const RootMotion& motion) override {
        travelled += motion.Way;
        Owner().Transform.SetRotation(motion.Rotation);
    }
    COMPONENT(MovesListener, Component, HandleAnimationEvent)
};
REGISTER_COMPONENT(MovesListener)

const char* const GROUND_STATES[] = {"Locomotion.Locomote", "Locomotion.Turn LF", "Falling.Landing",
                                     "Falling.Rolling",     "Step.Step LF",       "Hop.Hop"};

class CharacterMovesTest : public TinyWorld {
protected:
    CharacterMovesTest() {
        settings.Assets.emplace_back(TestsFolder() + "/../assets");
        Runtime();
        model = Resources::Get().Load<Model>("Characters/Avatars/Male_Avatar/Body");
        if (!model) throw std::runtime_error("there is no avatar");
        Object& avatar = model->Instantiate();
        animator = avatar.Get<Animator>();
        listener = &avatar.Add<MovesListener>();
        animator->mode = Animator::Mode::Step;
    }

    void Steps(float seconds) { Loop::Get().Step(static_cast<int>(std::lround(seconds / Loop::STEP))); }
    bool At(const char* state) const { return animator->CurrentState() == AnimatorHash(state) && animator->NextState() == 0; }
    void Enter(const char* state) {
        animator->Play(state);
        listener->travelled = Vector3(0);
        listener->heard.clear();
    }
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

TEST_F(CharacterMovesTest, ClipsTravelAndCallAsAgreed) {
    struct Way {
        float Total = 0, From = 0, To = 0;  // units, seconds
    };
    const struct {
        const char* Clip;
        float Length;
        Way Forward, Up;
        std::vector<std::pair<float, const char*>> Events;
    } sheet[] = {
        {"Idle", 4, {}, {}, {}},
        {"Walk", 1, {1.502f, 0, 1}, {}, {{0.49f, "Footsteps"}, {0.99f, "Footsteps"}}},
        {"Run", 0.7f, {3.894f * 0.7f, 0, 0.7f}, {}, {{0.343f, "Footsteps"}, {0.693f, "Footsteps"}}},
        {"Sprint", 0.62f, {4.573f * 0.62f, 0, 0.62f}, {}, {{0.3038f, "Footsteps"}, {0.6138f, "Footsteps"}}},
        {"Turn Left", 0.34f, {}, {}, {{0.06f, "TurnBrake"}, {0.24f, "TurningAlmostDone"}}},
        {"Jump Left",
         0.94f,
         {4 * 0.94f, 0, 0.94f},
         {0, 0.06f, 0.86f},
         {{0.06f, "JumpSmallBegin"}, {0.2f, "JumpSmallFloating"}, {0.46f, "JumpSmallFalling"}, {0.86f, "JumpSmallLanding"}}},
        {"Rolling", 0.6f, {2.2f, 0.06f, 0.54f}, {}, {}},
        {"Fall Into Water", 1.2f, {}, {-1.6f, 0.06f, 1.14f}, {}},
        {"To Braced",
         0.64f,
         {1.9f, 0.1f, 0.4f},
         {1.92f, 0.1f, 0.56f},
         {{0.06f, "ClimbJumpBegin"}, {0.48f, "BracedGrab"}, {0.56f, "ClimbHit"}}},
        {"Braced Climb",
         0.7f,
         {0.56f, 0.2f, 0.52f},
         {0.13f, 0.06f, 0.2f},
         {{0.1f, "ClimbGrunt"}, {0.22f, "ClimbFraction"}, {0.34f, "ClimbGrab"}, {0.58f, "ClimbedToTop"}}},
        {"Jump Big", 0.72f, {}, {}, {{0.06f, "ClimbJumpBegin"}}},
        {"Jump To Braced", 0.44f, {1.2f, 0.06f, 0.36f}, {0.4f, 0.06f, 0.36f}, {{0.34f, "JumpBracedGrab"}}},
        {"Stand To Freehang", 0.54f, {0.6f, 0.1f, 0.4f}, {1.92f, 0.1f, 0.4f}, {{0.06f, "ClimbJumpBegin"}, {0.4f, "FreehangGrab"}}},
        {"Run To Freehang", 0.6f, {1.6f, 0.1f, 0.46f}, {1.95f, 0.1f, 0.46f}, {{0.06f, "ClimbJumpBegin"}, {0.46f, "FreehangGrab"}}},
        {"Jump To Freehang",
         0.44f,
         {1.225f, 0.06f, 0.36f},
         {0.375f, 0.06f, 0.36f},
         {{0.34f, "JumpFreehangGrab"}, {0.36f, "HandleLandingImpact"}}},
        {"Freehang Climb",
         0.7f,
         {0.56f, 0.24f, 0.56f},
         {0.13f, 0.1f, 0.24f},
         {{0.06f, "HangClimbBegin"}, {0.14f, "ClimbGrunt"}, {0.28f, "ClimbFraction"}, {0.38f, "ClimbGrab"}, {0.6f, "ClimbedToTop"}}},
        {"Vault", 0.78f, {2, 0.2f, 0.66f}, {0, 0.2f, 0.66f}, {}},
        {"Bounce Start", 0.84f, {1.7f, 0.14f, 0.74f}, {-1.1f, 0.14f, 0.74f}, {{0.1f, "BounceJumpBegin"}}},
        {"Bounce Run Start", 0.8f, {2.4f, 0.1f, 0.7f}, {-0.5f, 0.1f, 0.7f}, {{0.06f, "BounceJumpBeginRun"}}},
        {"Bounce Fly",
         1.74f,
         {3.4f, 0.12f, 1.16f},
         {1, 0.12f, 0.78f},
         {{0.08f, "BounceJumpBounce"},
          {0.08f, "TentBounce"},
          {0.82f, "BounceJumpFalling"},
          {1.2f, "BounceJumpLanding"},
          {1.6f, "BigLandGruntAndImpact"},
          {1.62f, "BounceJumpEnd"}}},
        {"Zipline Start", 0.92f, {}, {}, {{0.32f, "ZiplineSwingBegin"}, {0.66f, "ZiplineSwingReorient"}, {0.78f, "ZiplineSwingGrab"}}},
        {"Zipline Land",
         0.72f,
         {},
         {},
         {{0.06f, "ZiplineSwingFalling"}, {0.06f, "ZiplineEnd"}, {0.58f, "LandGruntAndImpact"}, {0.6f, "ZiplineSwingEnd"}}},
        {"Ladder Up", 1, {}, {1.5f, 0, 1}, {{0.24f, "LadderClimb"}, {0.74f, "LadderClimb"}}},
        {"Hop", 0.8f, {}, {}, {{0.1f, "HopInAirBegin"}, {0.12f, "HopGrunt"}, {0.62f, "LandImpactWood"}}},
        {"Winch", 1, {}, {}, {{0.1f, "WinchRotateBegin"}}},
    };
    for (const auto& agreed : sheet) {
        SCOPED_TRACE(agreed.Clip);
        const auto clip = model->Clips()->Find(agreed.Clip);
        ASSERT_TRUE(clip);
        EXPECT_FLOAT_EQ(clip->Length, agreed.Length);
        for (const auto& [way, part] : {std::pair{agreed.Forward, &Travel::Forward}, std::pair{agreed.Up, &Travel::Up}}) {
            const auto travel = [&, part = part](float from, float to) {
                return clip->TravelBetween(from / clip->Length, to / clip->Length).*part;
            };
            EXPECT_NEAR(travel(0, clip->Length), way.Total, 1e-4);
            EXPECT_NEAR(travel(0, way.From), 0, 1e-4) << "it stands still before";
            EXPECT_NEAR(travel(way.To, clip->Length), way.To ? 0 : way.Total, 1e-4) << "and after";
        }
        ASSERT_EQ(clip->Events.size(), agreed.Events.size());
        for (std::size_t i = 0; i < agreed.Events.size(); ++i) {
            EXPECT_NEAR(clip->Events[i].Time, agreed.Events[i].first, 1e-4);
            EXPECT_EQ(clip->Events[i].Text, agreed.Events[i].second);
        }
    }
    EXPECT_NEAR(model->Clips()->Find("Jump Left")->TravelBetween(0, 0.46 / 0.94).Up, 0.8f, 1e-3) << "the top of a jump";
    EXPECT_NEAR(model->Clips()->Find("Turn Left")->TravelBetween(0, 1).Turn, 180, 1e-3);
}

// Fades and the moments at which states may be left must not eat into the way.
TEST_F(CharacterMovesTest, ClimbsEndOnTheLedge) {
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
        animator->Set("ClimbTargetDistX", climb.Distance);
        for (int step = 0; step < 150 && listener->heard.find("ClimbedToTop") == std::string::npos; ++step) {
            animator->SetTrigger("TriggerClimbingUp");
            Steps(0.02f);
        }
        animator->ResetTrigger("TriggerClimbingUp");
        ClearFlags();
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
    for (const char* ground : GROUND_STATES)
        for (const char* action : actions) {
            SCOPED_TRACE(std::string(ground) + ", " + action);
            animator->Set("DirectionX", 1);
            animator->Set("NormalisedSpeed", 0.5f);
            Enter(ground);
            animator->Set(action, 1);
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
        animator->Set(way.Begin, 0);
        Steps(1);
        EXPECT_TRUE(At(way.Within));
        ClearFlags();
        animator->Set(way.End, 1);
        Steps(2);
        animator->Set(way.End, 0);
        EXPECT_TRUE(At("Locomotion.Locomote"));
    }
}

TEST_F(CharacterMovesTest, WhoDropsInIsNotSeenBefore) {
    Object& avatar = model->Instantiate();
    avatar.SetActive(false);
    Frames(3);
    avatar.SetActive(true);
    avatar.Get<Animator>()->SetTrigger("DropIn");
    Frames(1, 1.0 / 60);
    EXPECT_GT(avatar.Find("Head")->Transform.Position().y, 3.0f) << "above the picture";
    Frames(60);
    EXPECT_LT(avatar.Find("Head")->Transform.Position().y, 1.4f);
}

TEST_F(CharacterMovesTest, AFallEndsAsHardAsItWas) {
    const std::pair<float, const char*> falls[] = {{-1, "Falling.Rolling"}, {6.3f, "Falling.Landing"}, {10.9f, "Falling.Impact"}};
    for (const auto& [speed, landing] : falls) {
        Enter("Locomotion.Locomote");
        animator->Set("IsFloating", 1);
        Steps(0.3f);
        EXPECT_TRUE(At("Falling.Falling"));
        animator->Set("LandingVelocityY", speed);
        animator->Set("IsFloating", 0);
        Steps(0.12f);
        EXPECT_TRUE(At(landing)) << speed;
    }
    Steps(5);
    EXPECT_TRUE(At("Falling.Impact Idle")) << "only a revival ends it";
    animator->SetTrigger("DrowningTrigger");
    Steps(0.02f);
    EXPECT_EQ(animator->NextState(), AnimatorHash("Falling.Fall Into Water"));
}
