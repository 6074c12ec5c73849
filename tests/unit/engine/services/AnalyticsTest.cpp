// What is reported to those who listen, and the stop-watches.
#include "engine/services/analytics/AnalyticsClient.h"
#include "engine/services/analytics/GoogleAnalyticsDispatcher.h"
#include "platform/scene/Object.h"
#include "support/TinyWorld.h"

using namespace Engine;

namespace {

// Keeps the names that get as far as HandleLogEvent. Ignored events are dropped before that, so
// the list shows the effect of the filter.
class Listener : public AnalyticsService {
public:
    std::vector<std::string> Heard;

    TaskPointer InitializeAsync() override { return nullptr; }
    void SetSuperProperty(const AnalyticsParameters&) override {}

protected:
    void HandleLogEvent(const std::string& eventName, const AnalyticsParameters&) override { Heard.push_back(eventName); }
};

class AnalyticsTest : public TinyWorld {
protected:
    AnalyticsTest() { Runtime(); }
    // The client is one shared instance that outlives the test. A listener left in it would go on
    // hearing the events of later tests.
    ~AnalyticsTest() override { client.Services.clear(); }
    AnalyticsClient& client = AnalyticsClient::Instance();
};

}  // namespace

TEST_F(AnalyticsTest, AServiceHearsOnlyWhatItWants) {
    const auto listener = std::make_shared<Listener>();
    client.Services.push_back(listener);
    listener->IgnoreEvents({"noise"});
    for (const char* event : {"one", "noise", "two"}) client.LogEvent(event);
    EXPECT_EQ(listener->Heard, (std::vector<std::string>{"one", "two"}));
}

TEST_F(AnalyticsTest, AKeyStandsForOneThing) {
    EXPECT_EQ(Pairing::CollectionOf({Pairing::Of("a", "1"), Pairing::Of("b", "2")}), (AnalyticsParameters{{"a", "1"}, {"b", "2"}}));
    // A repeated key throws, and neither value silently wins.
    EXPECT_THROW(Pairing::CollectionOf({Pairing::Of("a", "1"), Pairing::Of("a", "2")}), std::invalid_argument);
}

TEST_F(AnalyticsTest, TimersPayOutAndStandWhileTheGameIsInTheBackground) {
    std::vector<double> paid;
    client.BeginTimer("story", [&](double seconds) { paid.push_back(seconds); });
    // 30 frames are about 0.5 s, which is paid out when the game leaves the foreground. Loss of
    // focus and pause together cause just one payment.
    Frames(30);
    client.HandleFocus(false);
    client.HandlePause(true);
    // These ten seconds in the background are in neither payment: the second one holds only the 60
    // frames after the return, about 1 s.
    Frames(600);
    client.HandlePause(false);
    client.HandleFocus(true);
    Frames(60);
    client.EndTimer("story");
    ASSERT_EQ(paid.size(), 2u);
    EXPECT_NEAR(paid[0], 0.5, 0.05);
    EXPECT_NEAR(paid[1], 1, 0.05);
    // The timer has already ended, so ending it again pays nothing.
    client.EndTimer("story");
    EXPECT_EQ(paid.size(), 2u);
}

TEST_F(AnalyticsTest, AListenerGetsUpToThreeValuesOfAnyKind) {
    auto& dispatcher = Platform::Object::Make("Dispatcher").Add<GoogleAnalyticsDispatcher>();
    std::string heard;
    dispatcher.LogOneEvent += [&](const std::string& category, const auto& a) { heard += category + a.Name + a.Value + " "; };
    dispatcher.LogThreeEvents +=
        [&](const std::string&, const auto& a, const auto& b, const auto& c) { heard += a.Value + b.Value + c.Value; };
    dispatcher.LogEventEvent += [&](const std::string&, const std::string& action, const std::string&, std::int64_t value) {
        heard += action + std::to_string(value) + " ";
    };
    // The number and kind of the arguments choose the event. A name with one value raises
    // LogOneEvent, a label followed by a whole number raises LogEventEvent, and three pairs raise
    // LogThreeEvents. Values arrive as text, with true written as "True".
    dispatcher.LogEvent("quiz", "score", 7);
    dispatcher.LogEvent("quiz", "end", "", 12);
    dispatcher.LogEvent("quiz", "right", true, "time", 1.5, "id", "ark");
    EXPECT_EQ(heard, "quizscore7 end12 True1.5ark");
}
