// The orb counter, driven step by step.
#include "game/level/screens/OrbPickupCanvasController.h"
#include "platform/screen/Hands.h"
#include "platform/screen/OpacityGroup.h"
#include "support/Folders.h"
#include "support/TinyGame.h"

class OrbCounter : public TinyWorld {
protected:
    OrbCounter() {
        settings.Assets.emplace_back(TestsFolder() + "/../assets");
        Runtime();
        counter = std::make_unique<Game::OrbPickupCanvasController>();
        Frames(1);
    }
    void Wait(double seconds) {
        // Steps of 0.02 seconds are fed by hand, so 0.76 makes 38 of them. Rounding keeps a
        // quotient just below a whole number from losing a step.
        for (int step = 0; step < std::lround(seconds / 0.02); ++step) counter->FixedUpdate(0.02f);
    }
    std::string Count() const { return Platform::Hands::Describe(*Platform::Hands::Find("orbCountText")).Text; }
    float Alpha() const { return Platform::Hands::Find("OrbPickupCanvas")->Get<Platform::OpacityGroup>()->alpha; }

    std::unique_ptr<Game::OrbPickupCanvasController> counter;
};

TEST_F(OrbCounter, CountsWhenTheOrbArrivesAndLightsUp) {
    counter->SetNumber(2);
    counter->OrbCollected();
    // The number changes only when the orb arrives, between 0.76 and 0.82 seconds after it was
    // collected. The light is up by 0.88 and back at its resting 0.6 by 1.18.
    Wait(0.76);
    EXPECT_EQ(Count(), "2");
    Wait(0.06);
    EXPECT_EQ(Count(), "3");
    Wait(0.06);
    EXPECT_GT(Alpha(), 0.85f);
    Wait(0.3);
    EXPECT_NEAR(Alpha(), 0.6f, 0.01f);
}

TEST_F(OrbCounter, TwoQuickOrbsKeepItBright) {
    counter->OrbCollected();
    Wait(0.06);
    counter->OrbCollected();
    // This is 0.92 seconds after the first orb and 0.86 after the second, so both have arrived.
    Wait(0.86);
    EXPECT_EQ(Count(), "2");
    EXPECT_GT(Alpha(), 0.95f) << "the second one has put off its end";
}

TEST_F(OrbCounter, HiddenItTakesNothingButWhatFliesAlready) {
    counter->OrbCollected();
    Wait(0.4);
    // The first orb is 0.4 seconds on its way and still counts; the one collected after hiding
    // does not, so the number stays at 1.
    counter->HideCanvas();
    counter->OrbCollected();
    Wait(2);
    EXPECT_EQ(Count(), "1");
    EXPECT_NEAR(Alpha(), 0, 0.01f);
    counter->ShowCanvas();
    Wait(1.1);
    EXPECT_NEAR(Alpha(), 0.6f, 0.01f);
}

TEST_F(OrbCounter, OrbsFlyToAPointOfTheScreen) {
    const Platform::Vector3 target = counter->OrbTarget->Owner().Transform.LocalPosition();
    EXPECT_NEAR(target.x, 116, 1);
    EXPECT_NEAR(target.y, 1080 - 81, 1);
}
