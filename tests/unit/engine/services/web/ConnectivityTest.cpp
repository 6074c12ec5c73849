/*
 * Runs the connectivity monitor against a local server that is later destroyed, and checks that
 * IsOnline follows it and that each change is reported once.
 */
#include "engine/services/web/WebConnectivityUtility.h"
#include "support/TinyWorld.h"
#include "support/WebServer.h"

using Engine::WebConnectivityUtility;

TEST_F(TinyWorld, TheServiceIsSeenComingAndGoing) {
    Runtime();
    WebConnectivityUtility monitor;
    int online = 0, offline = 0;
    monitor.ToOnlineHandler += [&] { ++online; };
    monitor.ToOfflineHandler += [&] { ++offline; };
    auto server = std::make_unique<WebServer>();
    monitor.Initialise(server->Address() + "/");
    // Ten of the monitor's seconds, while its pings take their real time.
    const auto goOn = [&] {
        // Jumps ten seconds ahead at once, then gives the requests at least 100 ms of real time to
        // be answered.
        monitor.Update(10);
        for (int i = 0; i < 100; ++i) {
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
            Frames(1);
            monitor.Update(0.001f);
        }
    };
    ASSERT_TRUE(FramesUntil([&] {
        monitor.Update(0.1f);
        return monitor.IsOnline;
    }));
    goOn();
    EXPECT_EQ(online, 1) << "only changes are told";
    server.reset();
    goOn();
    EXPECT_FALSE(monitor.IsOnline);
    EXPECT_EQ(offline, 1);

    // The reserved ending .invalid never resolves, so this covers a failed name lookup.
    monitor.Initialise("no.such.host.invalid");
    goOn();
    EXPECT_FALSE(monitor.IsOnline);
}
