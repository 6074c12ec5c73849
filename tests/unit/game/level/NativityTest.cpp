// What belongs to the stories round the birth of Jesus: a lamb that runs home, a ball of wool that runs away, a door at which one knocks.
#include "game/level/pickups/Pickup.h"
#include "game/level/pickups/RollsAway.h"
#include "game/level/telling/Companion.h"
#include "platform/effects/LineRenderer.h"
#include "platform/resources/Resources.h"
#include "platform/scene/SceneFile.h"
#include "support/PlayedLevel.h"

using namespace Platform;
using namespace Game;

class NativityTest : public PlayedLevel {
protected:
    // Clones the root of the template, so a test can change the fixture it gets without touching
    // the loaded template.
    static Object& Put(const char* path, Vector3 position) { return Resources::Get().Load<Template>(path)->Root().CloneAt(position); }
};

TEST_F(NativityTest, WhoIsFoundRunsHomeOnceThePlayerIsNearThat) {
    Build({"================"});
    auto& lamb = *Put("VUV/Fixtures/LostLamb", {4, 1, 0}).GetBelow<Companion>();
    Object& home = Object::Make("Home");
    home.Transform.SetPosition({20, 0, 3});
    // The lamb's home is set by the test, off the way at z = 3, so that following the player alone
    // could never bring it there.
    lamb.home = &home;
    Place(0);
    Hold({"Right"});
    ASSERT_TRUE(RunUntil([&] { return At().x > 12; }, 9));
    EXPECT_NEAR(lamb.Owner().Transform.Position().x, At().x - lamb.apart, 0.8f);
    ASSERT_TRUE(RunUntil([&] { return At().x > 28; }, 9));
    // Compared exactly, not nearly: with the player 8 units past home, the lamb has to have
    // arrived and stopped.
    EXPECT_EQ(lamb.Owner().Transform.Position(), home.Transform.Position());
}

TEST_F(NativityTest, ABallOfWoolRollsAheadOverAllGroundAndIsCaughtAtTheEnd) {
    Build({"      ===     ",  //
           "=== ==### ====", "############  "});
    Object& fixture = Put("VUV/Fixtures/BallOfWool", {4, 3, 0});
    Ref<RollsAway> ball = fixture.GetBelow<RollsAway>();
    ball->end = 24;
    ball->lead = 8;
    const Ref<Pickup> pickup = ball->Owner().Get<Pickup>();
    // A reference to the points of the line itself, so it shows what the thread has gained by the
    // time it is checked.
    const auto& thread = fixture.GetBelow<LineRenderer>()->points;
    Place(0);
    Run(3);
    EXPECT_NEAR(ball->Owner().Transform.Position().x, At().x + ball->lead, 0.1f) << "it waits for the player";
    for (const float x : {4.0f, 10.0f, 16.0f, 20.0f}) {
        Place(x);
        Run(2);
        ASSERT_FALSE(pickup->IsPickedUp()) << x;
        const Vector3 place = ball->Owner().Transform.Position();
        // The ball keeps 8 ahead but stops at 24: for the player at 4, 10, 16 and 20 it lies at
        // 12, 18, 24 and 24.
        EXPECT_NEAR(place.x, std::min(x + ball->lead, ball->end), 0.1f);
    }
    EXPECT_GT(thread.size(), 50u);
    for (const Vector3& point : thread) EXPECT_TRUE(point.y > 1.9f && point.y < 4.2f) << point.x << ", " << point.y;
    Place(24);
    Run(0.3f);
    // The pickup may already be destroyed, and an empty Ref counts as caught.
    EXPECT_TRUE(!pickup || pickup->IsPickedUp());
}

TEST_F(NativityTest, ADoorOpensForWhoKnocksWhilePlayGoesOn) {
    Build({"======"});
    const Transform& leaf = Put("VUV/Fixtures/DoorToKnock", {4, 1, 0}).Child("Leaf")->Transform;
    const Quaternion closed = leaf.Rotation();
    Place(4);
    Run(0.3f);
    EXPECT_EQ(leaf.Rotation(), closed);
    Hold({"Space"});
    Run(0.2f);
    Hold({});
    // The dot product of two rotations is the cosine of half the angle between them, so below 0.5
    // the leaf has turned by more than 120 degrees. The sign is dropped because a quaternion and
    // its negative are the same rotation.
    ASSERT_TRUE(RunUntil([&] { return std::abs(glm::dot(leaf.Rotation(), closed)) < 0.5f; }, 5));
    ASSERT_TRUE(RunUntil([&] { return IsOnFoot(); }, 2));
    EXPECT_NEAR(At().z, 0, 0.05f) << "back on its way";
    Hold({"Right"});
    EXPECT_TRUE(RunUntil([&] { return At().x > 8; }, 3));
}
