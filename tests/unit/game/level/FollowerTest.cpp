// Lambs that were lost, behind the real player; and a door at which one knocks.
#include "game/level/fixtures/gifts/InteractiveScene.h"
#include "game/level/pickups/Follower.h"
#include "platform/resources/Resources.h"
#include "platform/scene/SceneFile.h"
#include "support/PlayedLevel.h"

using namespace Platform;
using namespace Game;

class FollowerTest : public PlayedLevel {
protected:
    static Object& Put(const char* path, Vector3 position) { return Resources::Get().Load<Template>(path)->Root().CloneAt(position); }
    static Follower& PutLamb(float x) { return *Put("VUV/Fixtures/LostLamb", {x, 1, 0}).GetBelow<Follower>(); }
    // This overload would hide the inherited Place, which puts the player somewhere; the using
    // line below keeps both.
    static Vector3 Place(const Follower& lamb) { return lamb.Owner().Transform.Position(); }
    using PlayedLevel::Place;
};

TEST_F(FollowerTest, WhoIsFoundComesAlongOneBehindTheOtherAndWaitsOnlyOnTheGround) {
    // The gap lies between 13 and 15. The first two lambs are passed on the way, while the one at
    // 28 is beyond where the player stops and must stay put.
    Build({"======= ========"});
    const Follower &first = PutLamb(4), &second = PutLamb(8), &far = PutLamb(28);
    Place(0);
    Hold({"Right"});
    bool flew = false;
    ASSERT_TRUE(RunUntil([&] { return At().x > 12.3f; }, 6));
    EXPECT_GT(At().x, Place(first).x + 0.8f);
    EXPECT_GT(Place(first).x, Place(second).x + 0.5f);
    Hold({"Right", "Space"});
    // The comma notes in every frame whether the lamb is in the air, and only the player's
    // position decides when to stop.
    ASSERT_TRUE(RunUntil([&] { return (flew |= Place(first).y > 0.3f), At().x > 17; }, 6));
    Hold({});
    Run(3);
    EXPECT_TRUE(flew) << "it jumps where the player jumped";
    for (const Follower* lamb : {&first, &second}) {
        EXPECT_NEAR(Place(*lamb).y, 0, 0.05f);
        EXPECT_FALSE(Place(*lamb).x > 13.2f && Place(*lamb).x < 14.8f) << "over the gap at " << Place(*lamb).x;
    }
    EXPECT_EQ(Place(far).x, 28);
}

TEST_F(FollowerTest, RunsHomeOnceThePlayerIsNearThat) {
    Build({"================"});
    Follower& lamb = PutLamb(4);
    Object& home = Object::Make("Home");
    home.Transform.SetPosition({18, 0, 3});
    // The home lies off the player's path, at a depth of 3, so the lamb has to leave the player to
    // get there.
    lamb.home = &home;
    Place(0);
    Hold({"Right"});
    ASSERT_TRUE(RunUntil([&] { return At().x > 26; }, 9));
    EXPECT_EQ(Place(lamb), home.Transform.Position());
}

TEST_F(FollowerTest, ADoorOpensForWhoKnocksWhilePlayGoesOn) {
    Build({"======"});
    Object& door = Put("VUV/Fixtures/DoorToKnock", {4, 1, 0});
    const Transform& leaf = door.Child("Leaf")->Transform;
    const Quaternion closed = leaf.Rotation();
    Place(4);
    Run(0.3f);
    EXPECT_EQ(leaf.Rotation(), closed);
    Hold({"Space"});
    Run(0.2f);
    Hold({});
    // The product is the cosine of half the angle between the two rotations, so below 0.5 means
    // turned by more than 120 degrees. The sign is dropped because a quaternion and its negative
    // are the same rotation.
    ASSERT_TRUE(RunUntil([&] { return std::abs(glm::dot(leaf.Rotation(), closed)) < 0.5f; }, 5));
    ASSERT_TRUE(RunUntil([&] { return IsOnFoot(); }, 2));
    EXPECT_NEAR(At().z, 0, 0.05f) << "back on its way";
    Hold({"Right"});
    EXPECT_TRUE(RunUntil([&] { return At().x > 8; }, 3));
}
