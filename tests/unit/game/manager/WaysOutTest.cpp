// Ways to rooms that may not be there.
#include "game/manager/WaysOut.h"
#include "platform/screen/Hands.h"
#include "support/PlayedGame.h"

using namespace Game;
namespace Hands = Platform::Hands;

// Starts from a played game, so there is a state to leave and a screen to show messages on.
class WaysOutOfTheMap : public PlayedGame {
protected:
    WaysOutOfTheMap() {
        Start();
        Play();
    }
};

TEST_F(WaysOutOfTheMap, ARoomThatIsNotOpenSaysSoAndThePlayerStays) {
    // The state is compared by address: even a fresh state of the same kind would count as having
    // left.
    const Engine::AbstractGameState* before = manager->CurrentGameState.Get();
    EXPECT_FALSE(WaysOut::To(*manager, "TreeHouseState"));
    ASSERT_TRUE(FramesUntil([] { return Hands::FindText("This place isn't open yet. Come back soon!"); }));
    Frames(30);
    Hands::Tap("closeButton");
    EXPECT_TRUE(FramesUntil([] { return !Hands::Find("DisplayMessageCanvas"); }));
    EXPECT_EQ(manager->CurrentGameState.Get(), before);
}

TEST_F(WaysOutOfTheMap, AnUnknownKindOfContentLeadsNowhere) {
    for (const char* type : {"", "vuv", "Dezod"}) EXPECT_FALSE(ContentDefines::HandleMoveToContentType(*manager, type)) << type;
    // Gives a message time to appear, so that its absence means something.
    Frames(30);
    EXPECT_EQ(Hands::Find("DisplayMessageCanvas"), nullptr);
}
