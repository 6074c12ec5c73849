/*
 * Checks the small helpers of the engine: state machine, timers, containers, text and number
 * functions, searches through the object tree and easing curves. Most cases stand alone and pin
 * down behaviour at the edges, such as empty containers, duplicate keys, unreadable text or ranges
 * of zero width. A described enum and a described struct serve as sample data for the helpers that
 * look up names at run time. Where a callback is expected to fail, the test takes the recorded
 * faults and counts them.
 */
#include <gtest/gtest.h>

#include "engine/framework/fsm/FiniteStateMachine.h"
#include "engine/framework/game/Scope.h"
#include "engine/framework/utils/Blender.h"
#include "engine/framework/utils/ColorUtils.h"
#include "engine/framework/utils/EngineUtils.h"
#include "engine/framework/utils/JsonUtils.h"
#include "engine/framework/utils/MathUtils.h"
#include "engine/framework/utils/NodeUtils.h"
#include "engine/framework/utils/PooledList.h"
#include "engine/framework/utils/Randomizer.h"
#include "engine/framework/utils/SerializableDictionary.h"
#include "engine/framework/utils/StringUtils.h"
#include "engine/framework/utils/TimerManager.h"
#include "engine/framework/utils/UITextUtils.h"
#include "engine/ui/tween/Ease.h"
#include "engine/ui/tween/Easing.h"
#include "platform/render/Camera.h"
#include "platform/scene/RectTransform.h"
#include "support/TinyWorld.h"

using namespace Engine;

namespace {

enum class Place { Sea, Shore, Hill };
// The state machine's FromEnum, ParseEnum and the text formatter work with these names, so a new
// value has to be listed here too.
BOOST_DESCRIBE_ENUM(Place, Sea, Shore, Hill)

struct Boat {
    std::string Name = "Ark";
    int Length = 300;
    float Height = 13.5f;
    bool Closed = true;
    Place Where = Place::Hill;
    std::optional<std::string> Owner;
};
// Patterns find fields by the names listed here; a field left out could not be used in a pattern.
BOOST_DESCRIBE_STRUCT(Boat, (), (Name, Length, Height, Closed, Where, Owner))

struct SlowTransition : QUEX::FSM::Transition<Place> {
    SlowTransition(Place from, Place to) : Transition(from, to) {}
    void Begin() override {}
    using Transition::Complete;
};

class Utilities : public TinyWorld {};
using Lines = std::vector<std::string>;

}  // namespace

TEST_F(Utilities, AStateMachineRaisesItsEventsInOrder) {
    const auto machine = QUEX::FSM::FiniteStateMachine<Place>::FromEnum();
    Lines order;
    machine->AddTransition(Place::Sea, Place::Shore, "land");
    machine->AddTransition(Place::Shore, Place::Hill, "climb");
    machine->OnExit(Place::Sea, [&] { order.push_back("exit"); });
    machine->OnTransitionBegin += [&](Place, Place) { order.push_back("begin"); };
    machine->OnChange([&](Place, Place) { order.push_back("change"); });
    machine->OnEnter(Place::Shore, [&] {
        order.push_back("enter");
        // Climb would be valid from Shore, but the machine is still inside the change that led
        // there, so the command is refused and the state stays Shore.
        machine->IssueCommand("climb");
    });
    // No transition named climb leaves Sea, so this command raises no event.
    machine->Begin(Place::Sea).IssueCommand("climb");
    EXPECT_TRUE(order.empty());
    machine->IssueCommand("land");
    EXPECT_EQ(order, (Lines{"exit", "begin", "change", "enter"}));
    EXPECT_EQ(machine->CurrentState(), Place::Shore) << "commands from enter handlers are refused";
    EXPECT_EQ(TakeFaults().size(), 1u);
}

TEST_F(Utilities, ASlowTransitionBlocksCommandsUntilItIsDone) {
    QUEX::FSM::FiniteStateMachine<Place> machine({Place::Sea, Place::Shore});
    const auto slow = std::make_shared<SlowTransition>(Place::Sea, Place::Shore);
    machine.AddTransition(Place::Sea, Place::Shore, "land", slow);
    machine.Begin(Place::Sea).IssueCommand("land");
    EXPECT_TRUE(machine.IsTransitioning());
    // The state changes only when the transition completes, not when it begins. A second Complete
    // is harmless.
    EXPECT_EQ(machine.CurrentState(), Place::Sea);
    slow->Complete();
    slow->Complete();
    EXPECT_EQ(machine.CurrentState(), Place::Shore);
    // Hill was not among the states given to the constructor. An empty command name and an empty
    // list of states are refused in the same way.
    EXPECT_THROW(machine.AddTransition(Place::Hill, Place::Sea, "x"), std::invalid_argument);
    EXPECT_THROW(machine.AddTransition(Place::Sea, Place::Sea, ""), std::invalid_argument);
    EXPECT_THROW(QUEX::FSM::FiniteStateMachine<Place>({}), std::invalid_argument);
}

TEST_F(Utilities, AListenerThatFailsLeavesTheMachineRunning) {
    QUEX::FSM::FiniteStateMachine<Place> machine({Place::Sea, Place::Shore});
    machine.AddTransition(Place::Sea, Place::Shore, "land").AddTransition(Place::Shore, Place::Sea, "sail");
    machine.OnEnter(Place::Shore, [] { throw std::runtime_error("no anchor"); });
    machine.Begin(Place::Sea).IssueCommand("land");
    // The enter handler threw, but the move to Shore had already been made, so the machine accepts
    // the next command from there.
    machine.IssueCommand("sail");
    EXPECT_EQ(machine.CurrentState(), Place::Sea);
    EXPECT_EQ(TakeFaults().size(), 1u);
}

TEST_F(Utilities, TimersCompleteOnceInOrder) {
    TimerManager timers;
    std::vector<int> rang;
    const auto first = timers.RequestTimer(1, [&] {
        rang.push_back(1);
        // A timer requested while others are ringing waits for the next update, even with a
        // duration of zero. That is why 3 is missing after the second update and comes with an
        // update of no time at all.
        timers.RequestTimer(0, [&] { rang.push_back(3); });
    });
    const auto second = timers.RequestTimer(1, [&] { rang.push_back(2); });
    const auto paused = timers.RequestTimer(1, [&] { rang.push_back(9); });
    paused->Pause();
    timers.Update(0.5f);
    EXPECT_TRUE(rang.empty());
    timers.Update(0.5f);
    EXPECT_EQ(rang, (std::vector{1, 2}));
    timers.Update(0);
    EXPECT_EQ(rang, (std::vector{1, 2, 3}));
    paused->Play();
    // The paused timer has not advanced. Cancelling it right after Play must keep it silent,
    // though the next update exceeds its duration.
    timers.CancelTimer(paused);
    timers.Update(5);
    EXPECT_EQ(rang.size(), 3u);
}

TEST_F(Utilities, Numbers) {
    Runtime();
    using namespace MathUtils;
    EXPECT_FLOAT_EQ(AngleWrap(360), 0);
    // A negative full turn gives 360 and not 0, so callers can't rely on the result being below
    // 360.
    EXPECT_FLOAT_EQ(AngleWrap(-360), 360);
    EXPECT_FLOAT_EQ(AngleWrap(-90), 270);
    EXPECT_FLOAT_EQ(AngleWrap(725), 5);
    // The input range runs from 5 to 5. The first output value is returned, where a plain
    // interpolation would divide by zero.
    EXPECT_FLOAT_EQ(Interp(3, 9, 7, 5, 5), 3);
    EXPECT_FLOAT_EQ(Interpclamp(0, 1, 20, 0, 10), 1);
    // The input range may run downwards: from 10 to 0, the value -3 lies past the end and is
    // clamped to 1.
    EXPECT_FLOAT_EQ(Interpclamp(0, 1, -3, 10, 0), 1);
    // Channels are rounded: 0.5 * 255 = 127.5 becomes 128, which is 0x80. Below, the top byte 0x12
    // is dropped on the way through a colour.
    EXPECT_EQ(ColorUtils::ColourToInt({1, 0.5f, 0}), 0xFF8000);
    EXPECT_EQ(ColorUtils::ColourToInt(ColorUtils::IntToColour(0x12345678)), 0x345678);
    std::vector<int> counts(5);
    for (int i = 0; i < 8000; ++i) ++counts.at(GetRandInt(4));
    // The upper bound is included, and both ends come up half as often as the numbers between: of
    // 8000 draws about 1000 each for 0 and 4, about 2000 for 2.
    EXPECT_NEAR(counts[0], 1000, 200);
    EXPECT_NEAR(counts[2], 2000, 200);
    EXPECT_NEAR(counts[4], 1000, 200);
}

TEST_F(Utilities, ContainersKeepTheirRules) {
    Runtime();
    PooledList<std::string> pool;
    std::string& first = pool.CreateObj();
    pool.CreateObj();
    pool.DestroyObj(first);
    // The pool hands out the destroyed object again, so a reference kept after DestroyObj may come
    // to show another user's data.
    EXPECT_EQ(&pool.CreateObj(), &first);
    pool.Clear();
    EXPECT_EQ(pool.Count(), 0);

    Randomizer<std::string> randomizer;
    EXPECT_EQ(randomizer.Randomize(), "");
    randomizer.Add("never", -5);
    randomizer.Add("always", 1000000);
    randomizer.Add("always", 0);
    EXPECT_EQ(randomizer.Randomize(), "always");
    randomizer.Remove([](const std::string& value) { return value == "always"; });
    // An entry with a negative weight is not lost: it is returned once the heavy one is out of the
    // way.
    EXPECT_EQ(randomizer.Randomize(), "never");

    ActionRandomizer actions;
    int done = 0;
    // With no actions added this does nothing.
    actions.Randomize();
    actions.Add([&] { ++done; }, 1);
    actions.Randomize();
    EXPECT_EQ(done, 1);

    const SerializableDictionary<std::string, int> table{{"a", "b", "a"}, {1, 2, 3}};
    // Keys and values are paired by position. For a key given twice the first value wins, so "a"
    // is 1 and not 3.
    EXPECT_EQ(table["a"], 1);
    EXPECT_THROW(table["c"], std::out_of_range);

    Scope scope;
    scope.Set("edge", 3);
    float edge = 5;
    // No conversion is made between number types. A failed read also overwrites the target: edge
    // drops from 5 to 0, so a default can't be set beforehand.
    EXPECT_FALSE(scope.GetAs("edge", edge)) << "a whole number is no float";
    EXPECT_EQ(edge, 0);
    Platform::Object& door = Platform::Object::Make("door");
    scope.Set("door", &door);
    Platform::Object* found = nullptr;
    EXPECT_TRUE(scope.GetAs("door", found));
    EXPECT_EQ(found, &door);
    scope.Set("none", {});
    // A name set to an empty value still exists.
    EXPECT_TRUE(scope.Exists("none"));
}

TEST_F(Utilities, PatternsAreFilledWithTheNamedProperties) {
    // Doubled braces stand for single ones, so three around a name give the value inside braces.
    // An empty optional becomes empty text, and an opening brace that is never closed is kept as
    // it is.
    const std::pair<const char*, const char*> all[] = {{"The {Name} is {Length} long", "The Ark is 300 long"},
                                                       {"{Height}, {Closed}, {Where}, '{Owner}'", "13.5, True, Hill, ''"},
                                                       {"{{Name}} and {{{Name}}}", "{Name} and {Ark}"},
                                                       {"nothing { here", "nothing { here"}};
    for (const auto& [pattern, text] : all) EXPECT_EQ(StringUtils::Format(pattern, Boat()), text);
    // The doubled brace is taken as a literal, which leaves the closing one without a partner.
    EXPECT_THROW(StringUtils::Format("{{Name}", Boat()), std::logic_error);
    EXPECT_THROW(StringUtils::Format("{Sail}", Boat()), std::invalid_argument);
    EXPECT_EQ(JsonUtils::Vector2(JsonUtils::Vector2(Platform::Vector2(1, -2.5f))), Platform::Vector2(1, -2.5f));
}

TEST_F(Utilities, WordsAreReadAndMeasured) {
    Runtime();
    Place place = Place::Shore;
    EXPECT_FALSE(EngineUtils::ParseEnum("hill", place));
    // Case matters in names, and a failed parse leaves the target alone, unlike a failed read from
    // a Scope.
    EXPECT_EQ(place, Place::Shore);
    EXPECT_TRUE(EngineUtils::ParseEnum("Hill", place));
    EXPECT_EQ(place, Place::Hill);
    using Platform::DateTime;
    EXPECT_EQ(JsonUtils::FormatDateTimeFromString("12/31/2020 11:59:58"), DateTime(2020, 12, 31, 11, 59, 58));
    EXPECT_EQ(JsonUtils::FormatDateTimeFromString("2020-12-31"), DateTime(2020, 12, 31));
    // Unreadable text gives roughly the current time and no error; the 60 allows for time passing
    // during the test.
    EXPECT_GE(JsonUtils::FormatDateTimeFromString("soon") + 60, DateTime::Now());
    const std::string words = "two of every kind went into the ark";
    const float line = UITextUtils::CalcHeight(words, nullptr, 20, false, 100);
    // The fourth argument turns on wrapping at a width of 100, which must spread these words over
    // more than two lines.
    EXPECT_GT(UITextUtils::CalcHeight(words, nullptr, 20, true, 100), 2 * line);
    EXPECT_THROW(NodeUtils::ToRectTransform(Platform::Object::Make("stone")), std::bad_cast);
}

TEST_F(Utilities, AnElementInTheWorldIsFoundOnTheScreen) {
    Runtime();
    Platform::Object& sign = Platform::Object::MakeElement("sign", nullptr);
    sign.Rect()->SetSizeDelta({4, 2});
    sign.Transform.SetPosition({10, 0, 5});
    auto& camera = Platform::Object::Make("camera").Add<Platform::Camera>();
    // Without perspective the sign's width on screen depends only on its turn, which the limits
    // below rely on.
    camera.orthographic = true;
    for (const float turn : {0.0f, 45.0f}) {
        sign.Transform.SetRotation(glm::angleAxis(glm::radians(turn), Platform::Vector3(0, 1, 0)));
        const auto isIn = [&](float x) {
            const Platform::Vector2 point = camera.WorldToScreen(Platform::Vector3(x, 0.5f, 5));
            return NodeUtils::ContainsPoint(*sign.Rect(), point, camera);
        };
        // The sign is 4 wide and centred on x = 10, so it reaches to 12. Turned by 45 degrees its
        // half width is 2 * 0.707 = 1.41 and it ends near 11.41: 11.3 is inside both times, 11.8
        // only when unturned, 12.1 never.
        EXPECT_TRUE(isIn(11.3f));
        EXPECT_EQ(isIn(11.8f), turn == 0) << "seen from the side it is narrower";
        EXPECT_FALSE(isIn(12.1f));
    }
    const Platform::Vector2 point = camera.WorldToScreen(Platform::Vector3(10, 0.5f, 5));
    // The sign covers y from -1 to 1, so 0.5 lies at (0.5 + 1) / 2 = 0.75 of its height. The turn
    // about the vertical axis doesn't alter that.
    EXPECT_NEAR(NodeUtils::FractionWithin(*sign.Rect(), point, camera).y, 0.75f, 1e-3);
}

TEST_F(Utilities, SearchesBeginAtAComponentOrBelowAnObject) {
    Runtime();
    Platform::Object &mast = Platform::Object::Make("mast"), &yard = Platform::Object::Make("yard", &mast);
    auto &first = mast.Add<Platform::Camera>(), &second = mast.Add<Platform::Camera>(), &third = yard.Add<Platform::Camera>();
    yard.Add<Platform::Camera>();
    using Cameras = std::vector<Platform::Camera*>;
    // Given a component, the search takes in all matches on its own object; given an object, it
    // starts with the children. Below the start only the first match on each object counts, so the
    // yard's second camera is not in the list.
    EXPECT_EQ(NodeUtils::GetAllComponentsInChildren<Platform::Camera>(second), (Cameras{&first, &second, &third}));
    EXPECT_EQ(NodeUtils::GetAllComponentsInChildren<Platform::Camera>(mast), Cameras{&third});
    EXPECT_EQ(NodeUtils::GetFirstInChildren<Platform::Camera>(second), &first);
    EXPECT_EQ(NodeUtils::GetFirstInChildren<Platform::Camera>(mast), &third);
}

TEST_F(Utilities, EasingsStartAtZeroAndEndAtOne) {
    const std::pair<const char*, EasingFunction> all[] = {
        {"Linear", Ease::Linear},       {"SineIn", Ease::SineIn},       {"SineOut", Ease::SineOut},         {"SineInOut", Ease::SineInOut},
        {"In3", Ease::GetPowerIn(3)},   {"Out2", Ease::GetPowerOut(2)}, {"InOut4", Ease::GetPowerInOut(4)}, {"BoingTo", Ease::BoingTo},
        {"BoingFrom", Ease::BoingFrom}, {"BackOut", Ease::BackOut}};
    for (const auto& [name, ease] : all) {
        EXPECT_NEAR(ease(0), 0, 1e-5) << name;
        EXPECT_NEAR(ease(1), 1, 1e-5) << name;
    }
    // Curves may leave the range from 0 to 1 on the way; only their two ends are fixed.
    EXPECT_NEAR(Ease::BoingTo(0.5f), 1.5, 1e-5);
    EXPECT_NEAR(Ease::GetPowerOut(2)(0.5f), 0.75, 1e-5);
    EXPECT_NEAR(Ease::GetPowerOut(3)(0.5f), 0.875, 1e-5);
    // The second argument blends between linear and curved. For 0.5 the ease-in value 0.09 is
    // mixed half and half with 0.3, giving 0.195; a negative amount uses the ease-out value 0.51
    // instead, giving 0.405.
    EXPECT_NEAR(Easing::Ease(0.3, 0.5, EasingType::Quadratic), 0.195, 1e-5);
    EXPECT_NEAR(Easing::Ease(0.3, -0.5, EasingType::Quadratic), 0.405, 1e-5);
    // 0.7 lies in the second half, so only the quadratic part applies: (0.7 - 0.5) * 2 = 0.4 eases
    // out to 1 - 0.36 = 0.64, and 0.5 + 0.64 / 2 = 0.82.
    EXPECT_NEAR(Easing::EaseInOut(0.7, EasingType::Step, EasingType::Quadratic), 0.82, 1e-5);
    EXPECT_THROW(Easing::EaseIn(0.5, static_cast<EasingType>(9)), std::invalid_argument);
}
