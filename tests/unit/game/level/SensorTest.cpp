#include "game/level/player/PlayerController.h"
#include "game/level/sensors/ActiveInHierachyTrigger.h"
#include "game/level/sensors/DynamicSensor.h"
#include "platform/physics/Body.h"
#include "support/SolidWorld.h"

using namespace Platform;
using namespace Game;

class SensorTest : public SolidWorld {
protected:
    SensorTest() {
        Object& area = Box({-1, -1, -1}, {1, 1, 1}, true).Owner();
        sensor = &area.Add<StaticSensor>();
        sensor->OnPlayerEnterEvent += [this] { told += "in "; };
        sensor->OnPlayerExitEvent += [this] { told += "out "; };
        sensor->OnTriggerEnterEvent += [this](Collider&) { listedAtEnter = static_cast<int>(sensor->ContactList.size()); };
        sensor->OnTriggerExitEvent += [this](Collider&) { listedAtExit = static_cast<int>(sensor->ContactList.size()); };
    }

    // A part of something that moves.
    DynamicSensor& Carried(int id) {
        Object& carrier = Object::Make("Carrier");
        carrier.Transform.SetPosition({5, 0, 0});
        carrier.Add<Body>().IsKinematic = true;
        Object& part = Object::Make("Part", &carrier);
        part.Transform.SetLocalPosition({0, 0, 0});
        part.Add<BoxCollider>().IsTrigger = true;
        auto& made = part.Add<DynamicSensor>();
        made.SensorID = id;
        return made;
    }
    void Bring(DynamicSensor& part, float x) {
        part.Owner().Parent()->Transform.SetPosition({x, 0, 0});
        Steps(2);
    }

    Ref<StaticSensor> sensor;
    std::string told;
    int listedAtEnter = -1, listedAtExit = -1;
};

TEST_F(SensorTest, KnowsThePlayerByItsFeet) {
    DynamicSensor& feet = Carried(PlayerController::BOTTOM_SENSOR_ID);
    DynamicSensor& hands = Carried(0);
    Bring(hands, 0);
    EXPECT_EQ(told, "");
    EXPECT_TRUE(sensor->HasContacts());
    EXPECT_TRUE(hands.HasContacts()) << "both notice";
    Bring(feet, 0);
    EXPECT_EQ(told, "in ");
    EXPECT_EQ(listedAtEnter, 2) << "it is listed before anyone hears of it";
    Bring(feet, 5);
    EXPECT_EQ(told, "in out ");
    EXPECT_EQ(listedAtExit, 1);
    hands.Owner().Parent()->Destroy();
    Steps(2);
    EXPECT_FALSE(sensor->HasContacts()) << "what is gone touches nothing";
}

TEST_F(SensorTest, WatchesForACollider) {
    DynamicSensor& part = Carried(0);
    std::string watched;
    part.OnWatchedColliderEnter = [&] { watched += "in "; };
    part.OnWatchedColliderExit = [&] { watched += "out "; };
    Bring(part, 0);
    Bring(part, 5);
    EXPECT_EQ(watched, "");
    part.WatchingList.push_back(sensor->Owner().Get<Collider>());
    Bring(part, 0);
    Bring(part, 5);
    EXPECT_EQ(watched, "in out ");
}

TEST_F(SensorTest, ObjectsFollowTheWayThatThePlayerLeaves) {
    Object& player = Object::Make("Player");
    player.SetActive(false);                  // nothing but its place counts
    player.Transform.SetPosition({1, 0, 0});  // to the right of the triggers, whatever way it faces by now
    player.Add<PlayerController>();
    auto& body = player.Add<BoxCollider>();
    for (const auto direction : {ActiveInHierachyTrigger::Direction::Left, ActiveInHierachyTrigger::Direction::Right}) {
        Object &on = Object::Make("On"), &off = Object::Make("Off");
        auto& trigger = Object::Make("Trigger").Add<ActiveInHierachyTrigger>();
        trigger.direction = direction;
        trigger.dataObjects = {{&on, true}, {&off, false}};
        trigger.OnTriggerEnter(*sensor->Owner().Get<Collider>());
        trigger.OnTriggerExit(*sensor->Owner().Get<Collider>());
        EXPECT_TRUE(on.Active() && off.Active()) << "that was nobody";
        trigger.OnTriggerEnter(body);
        trigger.OnTriggerExit(body);
        const bool asGiven = direction == ActiveInHierachyTrigger::Direction::Right;
        EXPECT_EQ(on.Active(), asGiven);
        EXPECT_EQ(off.Active(), !asGiven);
    }
}
