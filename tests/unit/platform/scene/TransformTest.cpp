/*
 * Checks where objects end up in the world: how angles turn them, how a pose carries over from
 * parent to child, how rectangles follow their anchors, and where something that moves in steps is
 * drawn. Poses are set through the Transform or the RectTransform and read back as world values,
 * which the fixture compares with a small tolerance. The last test also needs the loop, since a
 * step moves the object and the draw phase of the same frame looks at it.
 */
#include "platform/scene/Loop.h"
#include "platform/scene/Object.h"
#include "platform/scene/RectTransform.h"
#include "platform/scene/StepPoses.h"
#include "support/TinyWorld.h"

using namespace Platform;

namespace {

class TransformTest : public TinyWorld {
protected:
    TransformTest() { Runtime(); }
    // One distance stands for all three coordinates; the values are printed because the distance
    // alone would not tell which one is off.
    void ExpectNear(Vector3 actual, Vector3 expected) {
        EXPECT_NEAR(glm::distance(actual, expected), 0, 1e-3) << actual.x << " " << actual.y << " " << actual.z;
    }
    void ExpectRect(const Object& object, Vector2 min, Vector2 max) {
        const Rect rect = object.Rect()->WorldRect();
        ExpectNear({rect.Min, 0}, {min, 0});
        ExpectNear({rect.Max, 0}, {max, 0});
    }
};

}  // namespace

TEST_F(TransformTest, TurnsAreLeftHanded) {
    Object& object = Object::Make("object");
    object.Transform.SetEuler({0, 90, 0});
    ExpectNear(object.Transform.Forward(), {1, 0, 0});
    object.Transform.SetEuler({30, 0, 0});
    EXPECT_LT(object.Transform.Forward().y, 0) << "positive pitch looks down";
    object.Transform.SetEuler({0, 0, 90});
    ExpectNear(object.Transform.Right(), {0, 1, 0});
    object.Transform.SetEuler({0, 270, 0});
    EXPECT_EQ(object.Transform.Euler().y, 270) << "kept as set";
    for (const Vector3& angles : {Vector3(20, 130, 300), Vector3(340, 10, 5), Vector3(90, 40, 0)}) {
        const Quaternion turn = Maths::FromEuler(angles);
        // Compares the turns and not the angles, as different angles can mean the same turn, above
        // all at a pitch of 90. A quaternion and its negative are also the same turn, hence the
        // absolute value.
        EXPECT_NEAR(std::abs(glm::dot(Maths::FromEuler(Maths::ToEuler(turn)), turn)), 1, 1e-4);
    }
    object.Transform.LookAt({-5, 0, 0});
    ExpectNear(object.Transform.Forward(), {-1, 0, 0});
}

// The parent is moved, turned and scaled, yet the child keeps its place and size in the world when
// it is hung below it. After that it follows: the parent goes 1 along x, and so does the child.
TEST_F(TransformTest, WorldPoseSurvivesANewParent) {
    Object& parent = Object::Make("parent");
    parent.Transform.SetPosition({10, 0, 0});
    parent.Transform.SetEuler({0, 90, 0});
    parent.Transform.SetLocalScale({2, 2, 2});
    Object& child = Object::Make("child");
    child.Transform.SetPosition({1, 2, 3});
    child.SetParent(&parent);
    ExpectNear(child.Transform.Position(), {1, 2, 3});
    ExpectNear(child.Transform.Scale(), {1, 1, 1});
    const auto version = child.Transform.Version();
    parent.Transform.SetPosition({11, 0, 0});
    ExpectNear(child.Transform.Position(), {2, 2, 3});
    // The version changes although only the parent was touched, and merely asking for it does not
    // change it.
    EXPECT_NE(child.Transform.Version(), version);
    EXPECT_EQ(child.Transform.Version(), child.Transform.Version());
}

TEST_F(TransformTest, RectanglesHangOnTheirAnchors) {
    Object& canvas = Object::MakeElement("canvas");
    canvas.Rect()->SetScreen({1920, 1080});
    Object& corner = Object::MakeElement("corner", &canvas);
    corner.Rect()->SetAnchors({0, 1}, {0, 1});
    corner.Rect()->SetAnchoredPosition({70, -70});
    // The anchor is the upper left corner, (0, 1080), so the centre lies at (70, 1010), with 50 to
    // each side.
    ExpectRect(corner, {20, 960}, {120, 1060});
    Object& stretched = Object::MakeElement("stretched", &canvas);
    stretched.Rect()->SetAnchors({0, 0}, {1, 0.5f});
    stretched.Rect()->SetOffsets({10, 20}, {-30, -40});
    // The anchors span 0 to 1920 and 0 to 540. The offsets are added to the lower and the upper
    // corner: 1920 - 30 = 1890 and 540 - 40 = 500.
    ExpectRect(stretched, {10, 20}, {1890, 500});
    stretched.Rect()->SetPivot({0, 0});
    stretched.Rect()->SetInset(Edge::Right, -50, 200);
    // An inset of -50 puts the right edge at 1970, beyond the screen, and the width of 200 gives
    // the left one. The y values are taken from the rectangle itself, as only x is checked here.
    ExpectRect(stretched, {1770, stretched.Rect()->WorldRect().Min.y}, {1970, stretched.Rect()->WorldRect().Max.y});
    Object& fitted = Object::MakeElement("fitted", &canvas);
    fitted.Rect()->SetAspectRatio(1);
    // The largest square that fits is 1080 wide, and (1920 - 1080) / 2 = 420 remain on either
    // side.
    ExpectRect(fitted, {420, 0}, {1500, 1080});
    corner.Transform.SetPosition({500, 600, 0});
    ExpectRect(corner, {450, 550}, {550, 650});
}

TEST_F(TransformTest, WhatStepsMoveIsDrawnBetweenThem) {
    Object& object = Object::Make("object");
    StepPoses& poses = StepPoses::Get();
    float x = 0, drawn = 0;
    Loop::Get().At(Phase::StepAnimation, [&] { object.Transform.SetPosition({x += 0.1f, 0, 0}); });
    Loop::Get().At(Phase::Draw, [&] {
        // Three steps lead to 0.3, the last one from 0.2, so half of the way is drawn at 0.25.
        // Restore() puts the true pose back; without it the object would stay at 0.25 after the
        // frame.
        poses.Apply(0.5f);
        drawn = object.Transform.Position().x;
        poses.Restore();
    });
    Frames(3, 0.02);
    EXPECT_NEAR(drawn, 0.25, 1e-4);
    EXPECT_NEAR(object.Transform.Position().x, 0.3, 1e-4);
    // The step adds its 0.1 to this and lands on 50.1. Halfway from 0.3 would be 25.2, but so long
    // a way is drawn at its end at once.
    x = 50;
    Frames(1, 0.02);
    EXPECT_NEAR(drawn, 50.1, 1e-3) << "a jump is not smoothed";
}
