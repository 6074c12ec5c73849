#pragma once

#include <vector>

#include "platform/core/Maths.h"
#include "platform/scene/ComponentType.h"

namespace Game {

class NPCController;

// People who wait in the dark until the player comes by and lights their lamp. Then all below this object come along, on a flat street of
// their own behind the way, up to where they want to go.
class Followers : public Platform::Component {
public:
    Platform::Ref<Platform::Object> light;  // shown from then on
    float ahead = 0;                        // units to the right of the player, for who stands at this object's place
    float goal = 0;                         // how far to the right they go; they stand there as they stood here

    void Come();

    void OnCreated() override;
    void OnStart() override;
    void OnFrame() override;

    COMPONENT(Followers, Platform::Component, light, ahead, goal, Come)

private:
    struct Person {
        Platform::Ref<NPCController> who;
        float place = 0;  // in the group
        Platform::Quaternion look;
    };
    void Walk(const Person& person, float to) const;

    std::vector<Person> people;
    bool coming = false;
};

}  // namespace Game
