// Time, steps, routines and events.
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"
#include "support/TinyWorld.h"

using namespace Platform;

namespace {

// Writes down what the loop does to it: steps are counted, frame times kept, and the routines
// leave a line in the log each time they go on.
class Worker : public Component {
public:
    int steps = 0;
    std::vector<float> frameTimes;
    std::vector<std::string> log;
    void OnStep() override { ++steps; }
    void OnFrame() override { frameTimes.push_back(Time::Delta()); }

    Routine Count(int times) {
        for (int i = 1; i <= times; ++i) {
            log.push_back(std::to_string(i));
            co_await NextFrame();
        }
        log.push_back("end");
    }
    Routine WaitSeconds(float seconds) {
        co_await Seconds(seconds);
        log.push_back("woke");
    }
    Routine EndsOfFrame() {
        while (true) {
            co_await EndOfFrame();
            log.push_back("end of frame");
        }
    }
    // Destroy() does not cut the running code short: the routine goes on to its next wait, so
    // "still here" is logged.
    Routine DestroysItself() {
        Destroy();
        log.push_back("still here");
        co_await NextFrame();
        log.push_back("never");
    }
    COMPONENT(Worker, Component)
};
REGISTER_COMPONENT(Worker)

class LoopTest : public TinyWorld {
protected:
    LoopTest() { Runtime(); }
    // Members are initialised before the constructor's body runs, so Runtime() has to be called
    // here already, ahead of the first Object::Make.
    Worker& worker = (Runtime(), Object::Make("worker").Add<Worker>());
};

using Lines = std::vector<std::string>;

}  // namespace

TEST_F(LoopTest, StepsKeepUpWithTimeAtAnyFrameRate) {
    for (const double rate : {30.0, 60.0, 144.0}) {
        worker.steps = 0;
        // Two seconds at each rate. 100 steps in that time make 0.02 s per step; one more or less
        // may fall on the border.
        Frames(static_cast<int>(rate * 2), 1 / rate);
        EXPECT_NEAR(worker.steps, 100, 1) << rate;
    }
    worker.steps = 0;
    Frames(1, 5);
    // Five seconds would be 250 steps. The 0.1 s that count give 5, and what was left over from
    // earlier frames may add one.
    EXPECT_LE(worker.steps, 6) << "a long frame counts 0.1 s";
}

TEST_F(LoopTest, TimeScaleCountsFromTheNextFrameAndZeroAtOnce) {
    Loop::Get().SetTimeScale(20);
    Frames(1);
    // 17 steps of 0.02 s are 0.34 s of scaled time. That is more than 0.1 s, so the limit for long
    // frames applies before the scale does.
    EXPECT_NEAR(worker.steps, 17, 1);
    Loop::Get().SetTimeScale(0);
    worker.steps = 0;
    Frames(10);
    EXPECT_EQ(worker.steps, 0);
    EXPECT_EQ(worker.frameTimes.back(), 0);
    // One frame at scale 20 and ten at scale 0: OnFrame is still called while time stands, with a
    // delta of 0.
    EXPECT_EQ(worker.frameTimes.size(), 11u) << "frames go on";
}

TEST_F(LoopTest, RoutinesGoOnOverFrames) {
    worker.StartRoutine([&] { return worker.Count(2); });
    EXPECT_EQ(worker.log, (Lines{"1"})) << "the first part runs inside the start";
    Frames(1);
    EXPECT_EQ(worker.log, (Lines{"1", "2"}));
    // The first of these frames logs "end"; the second shows that a finished routine adds nothing.
    Frames(2);
    EXPECT_EQ(worker.log, (Lines{"1", "2", "end"}));
}

TEST_F(LoopTest, WaitsCountScaledTimeAndNeverEndInTheSameFrame) {
    worker.StartRoutine([&] { return worker.WaitSeconds(0); });
    EXPECT_TRUE(worker.log.empty());
    Frames(1);
    EXPECT_EQ(worker.log.size(), 1u);
    Loop::Get().SetTimeScale(0.5f);
    // A frame of no length lets the new scale take effect before the wait begins.
    Frames(1, 0);
    worker.StartRoutine([&] { return worker.WaitSeconds(0.5f); });
    // Half a scaled second at scale 0.5 is a whole real one. 58 frames fall just short of it, and
    // four more go past.
    Frames(58);
    EXPECT_EQ(worker.log.size(), 1u);
    Frames(4);
    EXPECT_EQ(worker.log.size(), 2u);
}

TEST_F(LoopTest, EndOfFrameComesOncePerFrameAlsoWhenTimeStands) {
    Loop::Get().SetTimeScale(0);
    worker.StartRoutine([&] { return worker.EndsOfFrame(); });
    Frames(3);
    EXPECT_EQ(worker.log.size(), 3u);
}

// "1" is logged by the start and "2" by the frame after disabling. Showing the object again does
// not bring back a routine that hiding has ended.
TEST_F(LoopTest, RoutinesEndWithTheirOwner) {
    worker.StartRoutine([&] { return worker.Count(100); });
    worker.SetEnabled(false);
    Frames(1);
    EXPECT_EQ(worker.log.size(), 2u) << "disabling does not end it";
    worker.Owner().SetActive(false);
    worker.Owner().SetActive(true);
    Frames(2);
    EXPECT_EQ(worker.log.size(), 2u) << "hiding does, for good";

    worker.log.clear();
    worker.StartRoutine([&] { return worker.DestroysItself(); });
    EXPECT_EQ(worker.log, (Lines{"still here"}));
    Frames(2);
}

TEST_F(LoopTest, AHiddenObjectStartsNoRoutine) {
    worker.Owner().SetActive(false);
    // The caller gets a routine that is already done, the body never logs its "1", and one fault
    // is told.
    EXPECT_TRUE(worker.StartRoutine([&] { return worker.Count(1); }).Done());
    EXPECT_TRUE(worker.log.empty());
    EXPECT_EQ(TakeFaults().size(), 1u);
}

TEST_F(LoopTest, EventsSkipRemovedListenersButClicksDoNot) {
    Event<int> event;
    std::vector<int> heard;
    struct Listener : Referable {
        std::function<void(int)> Do;
        void Hear(int value) { Do(value); }
    } first, second;
    auto third = std::make_unique<Listener>();
    // While the event is being raised, the first listener removes the second, deletes the third
    // and adds itself once more. Only the 1 may be heard: the removed and the deleted one are
    // skipped, and the new entry has to wait for the next raise, or this would never end.
    first.Do = [&](int value) {
        heard.push_back(value);
        event -= Bind<&Listener::Hear>(&second);
        third.reset();
        event += Bind<&Listener::Hear>(&first);
    };
    second.Do = [&](int value) { heard.push_back(-value); };
    third->Do = second.Do;
    for (Listener* listener : {&first, &second, third.get()}) event += Bind<&Listener::Hear>(listener);
    event.Raise(1);
    EXPECT_EQ(heard, std::vector{1});

    heard.clear();
    event.Clear();
    // Clearing the event from inside RaiseToAll does not keep the second listener from its turn,
    // so -2 follows 2. Afterwards the event is empty all the same.
    first.Do = [&](int value) {
        heard.push_back(value);
        event.Clear();
    };
    event += Bind<&Listener::Hear>(&first);
    event += Bind<&Listener::Hear>(&second);
    event.RaiseToAll(2);
    EXPECT_EQ(heard, (std::vector{2, -2}));
    EXPECT_TRUE(event.Empty());
}
