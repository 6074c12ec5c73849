// States, travel, events and poses of animators.
#include "platform/animation/Animator.h"
#include "platform/resources/Resources.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"
#include "support/TinyWorld.h"

using namespace Platform;

namespace {

// Follows the animation like a character does, and notes what it calls.
class Walker : public Component {
public:
    // The way is only added up here and the object stays where it is, so a test can read the whole
    // distance, whatever the position.
    Vector3 travelled{0};
    std::vector<std::string> heard;
    // Clip events call this by name, with the text from the clip as its argument. The order in
    // heard is the order of the calls.
    void Hear(const std::string& text) { heard.push_back(text); }
    void Leave() { Owner().Destroy(); }
    void OnRootMotion(const RootMotion& motion) override {
        travelled += motion.Way;
        // The turn, unlike the way, is really applied, and the next step's way follows from it.
        Owner().Transform.SetRotation(motion.Rotation);
    }
    // Hear and Leave are listed so that the clips' events can reach them by name.
    COMPONENT(Walker, Component, Hear, Leave)
};
REGISTER_COMPONENT(Walker)

constexpr const char* CLIPS = R"({
    "Idle": {"length": 2, "nodes": {"Arm": {"position": [[0, [0, 0, 0]]]}}},
    "Walk": {"length": 1, "root": {"forward": [[0, 0], [1, 1.5]]}, "nodes": {"Arm": {"position": [[0, [1, 0, 0]]]}},
             "events": [[0.49, "Hear", "left"], [0.99, "Hear", "right"]]},
    "Run": {"length": 0.7, "root": {"forward": [[0, 0], [0.7, 2.8]]}, "events": [[0.343, "Hear", "left"], [0.693, "Hear", "right"]]},
    "Jump": {"length": 0.94, "root": {"forward": [[0.06, 0], [0.86, 3.2]], "up": [[0.06, 0], [0.46, 0.8], [0.86, 0]]},
             "events": [[0, "Hear", "start"], [0.06, "Hear", "off"], [0.86, "Hear", "down"], [0.94, "Hear", "end"]]},
    "Farewell": {"length": 1, "events": [[0.1, "Hear", "farewell"], [0.1, "Leave"], [0.1, "Hear", "too late"], [0.1, "NobodyHasThis"]]},
    "Turn": {"length": 0.34, "root": {"turn": [[0.06, 0], [0.24, 180]]}},
    "Talk": {"length": 1, "nodes": {"Head": {"rotation": [[0, [0, 90, 0]]]}}}})";

// Locomote stands first and is where the base layer begins. Its blend places, 1.5 and 4, are the
// clips' own speeds: Walk makes 1.5 in 1 s, Run 2.8 in 0.7 s. SpeedX is therefore a real speed.
// Transitions without "when" lead on from a clip that has played out. Turn stands before Jump and
// wins when both are set.
constexpr const char* ANIMATOR = R"({
    "parameters": {"SpeedX": 0.0, "Jump": "trigger", "Turn": false, "Fall": false, "Talk": "trigger"},
    "layers": [{"name": "Base Layer"}, {"name": "Talk", "weight": 0}],
    "states": [
        {"name": "Move.Locomote", "blend": "SpeedX", "clips": [["Idle", 0], ["Walk", 1.5], ["Run", 4]], "loop": true},
        {"name": "Move.Turn", "clip": "Turn"},
        {"name": "Jump", "clip": "Jump"},
        {"name": "Falling", "clip": "Idle", "loop": true},
        {"name": "Farewell", "clip": "Farewell", "stays": true},
        {"name": "Talk.Quiet", "layer": "Talk", "loop": true},
        {"name": "Talk.Talk", "layer": "Talk", "clip": "Talk"}],
    "transitions": [
        {"from": "Move.Locomote", "to": "Move.Turn", "when": ["Turn"]},
        {"from": "Move.Locomote", "to": "Jump", "when": ["Jump"]},
        {"from": ["Move.Turn", "Jump"], "to": "Move.Locomote"},
        {"from": "Falling", "to": "Move.Locomote", "when": ["!Fall"]},
        {"from": "any", "except": "Jump", "to": "Falling", "when": ["Fall"]},
        {"from": "Talk.Quiet", "to": "Talk.Talk", "when": ["Talk"]},
        {"from": "Talk.Talk", "to": "Talk.Quiet"}]})";

// A name that has a dot is used as it is; one without gets its layer's name in front, as in "Base
// Layer.Jump". These are compile-time numbers, to be compared with CurrentState and NextState,
// where 0 means that no transition runs.
constexpr int LOCOMOTE = AnimatorHash("Move.Locomote"), TURN = AnimatorHash("Move.Turn"), JUMP = AnimatorHash("Base Layer.Jump"),
              FALLING = AnimatorHash("Base Layer.Falling");

class AnimatorTest : public TinyWorld {
protected:
    AnimatorTest() {
        // Both files share the name Person, under which Make loads the graph. In a clip, keys are
        // pairs of time and value, and an event is a time, a method and perhaps its text.
        Write("Person.clips", CLIPS);
        Write("Person.animator", ANIMATOR);
        Runtime();
    }

    // Every call makes another person, so several can run side by side. Arm and Head bear the
    // names the clips' nodes use, and WalkerOf relies on the Walker added here.
    Animator& Make(Animator::Mode mode) {
        Object& person = Object::Make("person");
        Object::Make("Arm", &person);
        Object::Make("Head", &person);
        person.Add<Walker>();
        Animator& animator = person.Add<Animator>();
        animator.mode = mode;
        animator.SetGraph(Resources::Get().Load<AnimatorGraph>("Person"));
        return animator;
    }
    static Walker& WalkerOf(Animator& animator) { return *animator.Owner().Get<Walker>(); }
    // Runs fixed steps of 0.02 s without drawing a frame, while Frames goes through whole frames.
    static void Steps(int count) { Loop::Get().Step(count); }
};

using Lines = std::vector<std::string>;

}  // namespace

TEST_F(AnimatorTest, TravelAndEventsAreTheSameAtAnyFrameRate) {
    // Ten runs: both modes at five rates. At 11 frames a second one frame spans several fixed
    // steps, which is the hardest case for events close together.
    for (const auto mode : {Animator::Mode::Step, Animator::Mode::Frame})
        for (const double rate : {24.0, 30.0, 60.0, 144.0, 11.0}) {
            SCOPED_TRACE(rate);
            Animator& animator = Make(mode);
            Walker& walker = WalkerOf(animator);
            // Run weighs (2.4 - 1.5) / 2.5 = 0.36 and Walk 0.64, so a round lasts 0.64 * 1 + 0.36
            // * 0.7 = 0.892 s. Speeds are blended, not distances: 0.64 * 1.5 + 0.36 * 4 = 2.4.
            // Blending the distances would give 1.968 in 0.892 s, only 2.2.
            animator.Set("SpeedX", 2.4f);  // between walk and run: clips of two lengths
            const auto run = [&](double seconds) { Frames(static_cast<int>(std::lround(seconds * rate)), 1 / rate); };
            run(3);
            EXPECT_NEAR(walker.travelled.z, 3 * 2.4f, 2.5f * Loop::STEP) << "the parameter is the speed really made";
            // Three whole rounds give six events. The fourth has come to about 0.36 and its first
            // event waits at 0.49. Run's events lie at the same shares of its length and would
            // double them if both clips were heard.
            EXPECT_EQ(walker.heard, (Lines{"left", "right", "left", "right", "left", "right"}))
                << "3.4 rounds of 0.892 s, only the heavier clip's";

            // Back to Idle, which neither moves nor calls anything, so all that follows comes from
            // the jump.
            animator.Set("SpeedX", 0);
            walker.travelled = Vector3(0);
            walker.heard.clear();
            animator.SetTrigger("Jump");
            run(2);
            // The full 3.2 of the clip arrives although the jump fades in and out, and what went
            // up comes down again.
            EXPECT_NEAR(walker.travelled.z, 3.2f, 1e-3f);
            EXPECT_NEAR(walker.travelled.y, 0, 1e-4f);
            EXPECT_EQ(walker.heard, (Lines{"start", "off", "down", "end"})) << "each once, those at both ends, too";
            animator.Owner().Destroy();
        }
}

TEST_F(AnimatorTest, TheWayFollowsTheModelsPresentTurn) {
    Animator& animator = Make(Animator::Mode::Step);
    Walker& walker = WalkerOf(animator);
    animator.Set("SpeedX", 1.5f);
    // 50 steps are one second, so each half of this test covers 1.5: first along z, then, turned
    // by 90 degrees, along x. The way is thus given in the world's directions.
    Steps(50);
    animator.Owner().Transform.SetEuler({0, 90, 0});
    Steps(50);
    EXPECT_NEAR(walker.travelled.x, 1.5f, 1e-3f);
    EXPECT_NEAR(walker.travelled.z, 1.5f, 1e-3f);

    animator.Set("SpeedX", 0);
    animator.Set("Turn", true);
    Steps(3);
    // Taken back once the turn has begun. Left set, it would start another turn as soon as
    // Locomote is reached again.
    animator.Set("Turn", false);
    Steps(30);
    // 90 from before and 180 from the clip.
    EXPECT_NEAR(animator.Owner().Transform.Euler().y, 270, 0.01) << "the clip's own turn on top";
}

TEST_F(AnimatorTest, AFadeIsSeenByThreeLooksAndIsAlone) {
    Animator& animator = Make(Animator::Mode::Step);
    // Lets the animator settle in Locomote before both wishes come at once.
    Steps(1);
    animator.Set("Turn", true);
    animator.SetTrigger("Jump");
    std::vector<std::pair<int, int>> seen;
    for (int i = 0; i < 5; ++i) {
        Steps(1);
        seen.emplace_back(animator.CurrentState(), animator.NextState());
        if (i == 0) animator.Set("Fall", true);  // waits for the fade's end, then goes before all others
    }
    // Each fade lasts three steps, and the old state stays the current one until it is over. Fall
    // is set after the first look but shows up only in the fourth. It also goes before Turn's own
    // way back to Locomote.
    EXPECT_EQ(seen,
              (std::vector<std::pair<int, int>>{{LOCOMOTE, TURN}, {LOCOMOTE, TURN}, {LOCOMOTE, TURN}, {TURN, FALLING}, {TURN, FALLING}}));
    EXPECT_EQ(animator.Get("Jump"), 1) << "a trigger that no transition took stays set";
    // Fall is still set, but "any" does not lead Falling into itself, or it would start afresh
    // again and again.
    Steps(100);
    EXPECT_EQ(animator.CurrentState(), FALLING) << "never into the state that runs";
    animator.Set("Fall", false);
    // Cleared together with Fall, since Turn would otherwise be taken before the waiting Jump.
    animator.Set("Turn", false);
    Steps(5);
    // Within five steps the fade to Locomote has ended and the trigger kept from the beginning
    // starts the jump. Being taken is what resets it to 0.
    EXPECT_EQ(animator.NextState(), JUMP);
    EXPECT_EQ(animator.Get("Jump"), 0);
    animator.Set("Fall", true);
    // 30 steps are 0.6 s, less than the jump's 0.94 s, so it is still jumping and not yet on its
    // way back.
    Steps(30);
    EXPECT_EQ(animator.CurrentState(), JUMP) << "an exception from \"any\"";
}

TEST_F(AnimatorTest, HiddenItStandsStillAndShownAgainItStartsAnew) {
    Animator& animator = Make(Animator::Mode::Frame);
    animator.SetTrigger("Jump");
    Frames(20);
    EXPECT_EQ(animator.CurrentState(), JUMP);
    animator.SetEnabled(false);
    // A whole second, longer than the jump lasts. Had it run on, it would have left the state by
    // now.
    Frames(60);
    animator.SetEnabled(true);
    EXPECT_EQ(animator.CurrentState(), JUMP) << "disabling only holds it";
    // Hiding the object does more than disabling the animator: the states begin again at Locomote,
    // while the parameters are kept.
    animator.Owner().SetActive(false);
    animator.SetTrigger("Jump");
    const auto heard = WalkerOf(animator).heard.size();
    Frames(60);
    EXPECT_EQ(WalkerOf(animator).heard.size(), heard);
    animator.Owner().SetActive(true);
    // Holds at once, before any frame has passed.
    EXPECT_EQ(animator.CurrentState(), LOCOMOTE);
    Frames(3);
    EXPECT_EQ(animator.NextState(), JUMP) << "a trigger set while hidden is kept";
}

TEST_F(AnimatorTest, SpeedZeroFreezesAndCutsStartAnew) {
    Animator& animator = Make(Animator::Mode::Frame);
    Walker& walker = WalkerOf(animator);
    animator.Set("SpeedX", 4);
    // With speed 0 neither the way nor the events go on, although the blend would run at 4.
    animator.speed = 0;
    Frames(60);
    EXPECT_EQ(walker.travelled, Vector3(0));
    EXPECT_TRUE(walker.heard.empty());
    animator.speed = 2;
    Frames(60);
    // The animator's speed multiplies that of the blend: 2 * 4 for one second.
    EXPECT_NEAR(walker.travelled.z, 8, 0.2);
    // Play cuts straight into the state. No fade runs, so there is no next state.
    animator.Play("Base Layer.Jump");
    EXPECT_EQ(animator.CurrentState(), JUMP);
    EXPECT_EQ(animator.NextState(), 0);
    animator.Play("Nonsense");
    animator.Set("Nonsense", 1);
    EXPECT_EQ(TakeFaults().size(), 1u) << "an unknown state is told, an unknown parameter does nothing";
}

TEST_F(AnimatorTest, UnscaledAnimatorsMoveWhileTimeStands) {
    Animator& scaled = Make(Animator::Mode::Frame);
    Animator& unscaled = Make(Animator::Mode::Unscaled);
    Loop::Get().SetTimeScale(0);
    Frames(60);
    EXPECT_EQ(scaled.NormalisedTime(), 0);
    // One second of real time in Idle, which lasts 2 s, is half a round. The other animator has
    // not moved at all.
    EXPECT_NEAR(unscaled.NormalisedTime(), 0.5, 0.02);
}

TEST_F(AnimatorTest, ThePoseIsWrittenAfreshInEveryFrame) {
    Animator& animator = Make(Animator::Mode::Step);
    Object &arm = *animator.Owner().Child("Arm"), &head = *animator.Owner().Child("Head");
    // Half of Walk's 1.5, so Idle and Walk weigh the same. The arm stands at 0 in one and at 1 in
    // the other, which gives 0.5.
    animator.Set("SpeedX", 0.75f);
    Frames(2);
    // No time passes and no fixed steps run, yet the pose must be written in each frame.
    Loop::Get().SetTimeScale(0);
    for (int i = 0; i < 3; ++i) {
        arm.Transform.SetLocalPosition({9, 9, 9});  // what late hooks do on top of the pose must not add up
        head.Transform.SetLocalEuler({0, 30, 0});
        Frames(1);
        EXPECT_NEAR(arm.Transform.LocalPosition().x, 0.5, 1e-4) << "half idle, half walk";
        EXPECT_NEAR(head.Transform.LocalEuler().y, 0, 1e-3) << "what no playing clip moves returns to rest";
    }

    Loop::Get().SetTimeScale(1);
    const int talk = animator.LayerIndex("Talk");
    EXPECT_EQ(animator.LayerIndex("Wave"), -1);
    animator.SetTrigger("Talk");
    // A quarter of a second into a clip that lasts one. The layer plays on unseen, so its weight
    // can show it in the very next frame.
    Frames(15);
    EXPECT_NEAR(head.Transform.LocalEuler().y, 0, 1e-3) << "a layer of weight 0 is not seen";
    animator.SetLayerWeight(talk, 0.5f);
    Frames(1);
    // Half the weight of a clip that turns the head by 90 degrees.
    EXPECT_NEAR(head.Transform.LocalEuler().y, 45, 1e-2);
    EXPECT_NEAR(arm.Transform.LocalPosition().x, 0.5, 1e-4) << "and moves only what its clip moves";
}

TEST_F(AnimatorTest, AnEventMayEndTheModel) {
    Animator& animator = Make(Animator::Mode::Step);
    const Walker& walker = WalkerOf(animator);  // its memory stays until the next frame
    // All four events lie at 0.1 s and are called in the order of the file. The second destroys
    // the model, so the third is not heard and the fourth does not even look for its method.
    animator.Play("Base Layer.Farewell");
    // Fixed steps only: a frame would free the walker that is read below.
    Steps(10);
    EXPECT_TRUE(walker.IsGone());
    EXPECT_EQ(walker.heard, (Lines{"farewell"}));
}

TEST_F(AnimatorTest, AFilesFaultsAreToldInOneMessage) {
    // Walk is in order, but one bad clip is enough for the whole file to be refused.
    Write("Broken.clips", R"({"Walk": {"length": 1}, "Bow": {"length": 0.5, "events": [[0.7, "Hear"]]}})");
    EXPECT_FALSE(Resources::Get().LoadAny("Broken"));
    EXPECT_NE(TakeFaults().at(0).find("Bow: the event Hear lies outside of the clip"), std::string::npos);

    Write("States.clips", R"({"Walk": {"length": 1}})");
    // One fault of each kind. Lie can be entered, but it neither loops nor stays and nothing leads
    // out, so an animator would be stuck there. Sleep also has no way out, but its "stays" allows
    // that.
    Write("States.animator", R"({
        "parameters": {"Speed": 0.0},
        "states": [{"name": "Walk", "clip": "Walk", "loop": true}, {"name": "Fly", "clip": "Fly"}, {"name": "Lie", "clip": "Walk"},
                   {"name": "Sleep", "clip": "Walk", "stays": true}, {"name": "Spin", "blend": "Angle", "clips": [["Walk", 0]]}],
        "transitions": [{"from": "Walk", "to": "Swim"}, {"from": "Walk", "to": "Fly", "when": ["Sped > 1"]},
                        {"from": "any", "to": "Sleep", "when": ["Speed > fast"]}, {"from": "any", "to": "Lie"}, {"from": "Fly", "to": "Walk"}]})");
    EXPECT_FALSE(Resources::Get().LoadAny("States"));
    // All faults stand in the first message, so one look shows everything there is to mend in the
    // file.
    const std::string told = TakeFaults().at(0);
    for (const char* fault :
         {"state Fly: there is no clip Fly", "state Spin: there is no parameter Angle", "transition to Swim: there is no such state",
          "there is no parameter Sped", "expected a number", "nothing leads out of Base Layer.Lie"})
        EXPECT_NE(told.find(fault), std::string::npos) << fault << "\nin " << told;
    // The counterpart: states that are in order must not be named among those without a way out.
    for (const char* fine : {"Base Layer.Sleep", "out of Base Layer.Walk"}) EXPECT_EQ(told.find(fine), std::string::npos) << told;
}
