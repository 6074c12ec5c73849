#pragma once

#include "platform/scene/ComponentType.h"

namespace Game {

class PlayerController;

// Switches objects when the player leaves its trigger volume: as given when he leaves to the given side, the other way round on the other.
class ActiveInHierachyTrigger : public Platform::Component {
public:
    enum class Direction { Left = 0, Right = 1 };
    BOOST_DESCRIBE_NESTED_ENUM(Direction, Left, Right)

    struct ActiveInHierachyData {
        Platform::Ref<Platform::Object> sceneObject;
        bool active = false;
        BOOST_DESCRIBE_CLASS(ActiveInHierachyData, (), (sceneObject, active), (), ())
    };

    Direction direction = Direction::Left;
    std::vector<ActiveInHierachyData> dataObjects;

    void ProcessData(bool reverse);

    void OnTriggerEnter(Platform::Collider& other) override;
    void OnTriggerExit(Platform::Collider& other) override;

    COMPONENT(ActiveInHierachyTrigger, Platform::Component, direction, dataObjects)

private:
    Platform::Ref<PlayerController> player;  // inside; none: nobody
};

}  // namespace Game
