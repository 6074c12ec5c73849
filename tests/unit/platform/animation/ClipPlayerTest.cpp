// Clips on things without a skeleton.
#include "platform/animation/ClipPlayer.h"
#include "platform/render/SpriteRenderer.h"
#include "platform/resources/Resources.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/SceneFile.h"
#include "support/TinyWorld.h"

using namespace Platform;

namespace {

// Clip events name methods of this component: Hear keeps each event's text in the order of
// arrival, and OpenAgain starts a new clip from inside an event.
class Listener : public Component {
public:
    std::vector<std::string> heard;
    void Hear(const std::string& text) { heard.push_back(text); }
    void OpenAgain() { Owner().Get<ClipPlayer>()->Play("open"); }
    COMPONENT(Listener, Component, Hear, OpenAgain)
};
REGISTER_COMPONENT(Listener)

class ClipPlayerTest : public TinyWorld {
protected:
    Object& MakeGate() {
        // Each key is a time in seconds with its value. A node's name is the child it moves, and
        // the empty name in "spin" stands for the object that carries the player.
        Write("Gate.clips", R"({
            "open": {"length": 0.5, "nodes": {"Wing": {"rotation": [[0, [0, 0, 0]], [0.5, [0, 90, 0]]]}},
                     "events": [[0.5, "Hear", "open"]]},
            "vanish": {"length": 0.4, "nodes": {"Wing": {"opacity": [[0, 1], [0.4, 0]], "active": [[0, true], [0.4, false]]}},
                       "events": [[0, "Hear", "vanish"], [0.4, "Hear", "gone"]]},
            "again": {"length": 0.1, "events": [[0.1, "OpenAgain"]]},
            "spin": {"length": 2, "loop": true, "nodes": {"": {"rotation": [[0, [0, 0, 0]], [2, [0, 360, 0]]]}}}})");
        Write("GateModel.template", R"({"name": "Gate", "components": [{"type": "ClipPlayer", "clips": "Gate"}, "Listener"],
            "children": [{"name": "Wing", "components": ["SpriteRenderer"]}]})");
        Runtime();
        return Resources::Get().Load<Template>("GateModel")->Instantiate();
    }

    // The order of these members matters: gate builds the world, and the references below it are
    // taken from the finished gate.
    Object& gate = MakeGate();
    Object& wing = *gate.Child("Wing");
    ClipPlayer& player = *gate.Get<ClipPlayer>();
    std::vector<std::string>& heard = gate.Get<Listener>()->heard;
    float Angle() const { return wing.Transform.LocalEuler().y; }
};

using Lines = std::vector<std::string>;

}  // namespace

TEST_F(ClipPlayerTest, QueuedClipsFollowAndLeaveTheLastPose) {
    player.Play("open");
    player.Queue("vanish");
    // Fifteen frames are 0.25 s, half of "open", so half of its 90 degrees.
    Frames(15);
    EXPECT_NEAR(Angle(), 45, 0.1);
    // Now 0.75 s have passed, which is 0.25 s into "vanish", or 0.625 of its length. A straight
    // line would give 0.375; the expected 0.32 fits an eased one, 1 - (3 * 0.625² - 2 * 0.625³) =
    // 0.316.
    Frames(30);
    EXPECT_NEAR(wing.Get<SpriteRenderer>()->color.A, 0.32f, 0.01f);
    Frames(60);
    EXPECT_FALSE(player.Playing());
    EXPECT_EQ(heard, (Lines{"open", "vanish", "gone"}));
    EXPECT_FALSE(wing.Active());
    EXPECT_NEAR(Angle(), 90, 1e-3);
    wing.Transform.SetLocalEuler({0, 10, 0});
    Frames(2);
    EXPECT_NEAR(Angle(), 10, 1e-3) << "what has ended holds nothing";
}

TEST_F(ClipPlayerTest, OneLongFrameLosesNoEvent) {
    player.speed = 20;
    player.Play("open");
    player.Queue("vanish");
    // 0.1 s at speed 20 are 2 s of clip time, more than the 0.9 s of both clips together, so all
    // three events fall into one frame and must still come in order.
    Frames(1, 0.1);
    EXPECT_EQ(heard, (Lines{"open", "vanish", "gone"}));
}

TEST_F(ClipPlayerTest, LoopsTurnEvenlyAndEndWithTheirRound) {
    player.Play("spin");
    for (const float expected : {45.0f, 90.0f, 135.0f, 180.0f}) {
        Frames(15);
        EXPECT_NEAR(gate.Transform.LocalEuler().y, expected, 0.5);
    }
    // One second of the round is over here. After 55 more frames it stands at 1.92 s of 2 s, so
    // "open" still waits; 20 frames later it is 0.25 s old.
    player.Queue("open");
    Frames(55);
    EXPECT_EQ(Angle(), 0);
    Frames(20);
    EXPECT_NEAR(Angle(), 45, 0.2);
}

TEST_F(ClipPlayerTest, CrossFadesMixAndEventsMayPlayOn) {
    player.Play("open");
    Frames(30);
    player.Play("open");
    Frames(15);
    player.CrossFade("vanish", 0.2f);
    // Six frames are 0.1 s, half of the fade of 0.2 s.
    Frames(6);
    EXPECT_LT(Angle(), 70);
    EXPECT_GT(Angle(), 10) << "half of the old clip's pose";
    player.Play("again");
    // "again" ends after six frames and its event starts "open", which has most of its 0.5 s still
    // before it.
    Frames(12);
    EXPECT_TRUE(player.Playing()) << "a clip begun by the last event of another one";
    player.Play("nonsense");
    EXPECT_EQ(TakeFaults().size(), 1u);
}
