/*
 * Adds two notices and follows them through their places, their fading and the opening of one by a
 * tap.
 */
#include "game/manager/DebugNotifications.h"
#include "platform/screen/Hands.h"
#include "support/TinyGame.h"

namespace Hands = Platform::Hands;

namespace {

class Notices : public TinyGame {
protected:
    Notices() { Start<QuietState>(); }
    static float HeightOf(const char* text) { return Hands::Describe(*Hands::FindText(text)).Place.Centre().y; }
};

}  // namespace

TEST_F(Notices, TheyStackFadeAndMoveDown) {
    Game::DebugNotifications notices(*manager);
    notices.AddNotification("first", "");
    Frames(60);
    notices.AddNotification("second", "All that is known.");
    Frames(60);
    const float low = HeightOf("first"), high = HeightOf("second");
    // One notice lies 0.115 of the screen's 1080 above the other, about 124.
    EXPECT_NEAR(high - low, 1080 * 0.115f, 1);
    Hands::Tap(*Hands::FindText("second"));
    // Long enough for the first to vanish; the opened one stays and sinks to the place that became
    // free.
    Frames(400);
    EXPECT_EQ(Hands::FindText("first"), nullptr);
    EXPECT_NEAR(Hands::Describe(*Hands::Find("PopupNotification")).Place.Centre().y, low, 5) << "it waits for its reader";
    EXPECT_NE(Hands::FindText("All that is known."), nullptr);
    Hands::Tap("Okay");
    Frames(100);
    EXPECT_TRUE(manager->GlobalEntities->CanvasParent->Children().empty());
}
