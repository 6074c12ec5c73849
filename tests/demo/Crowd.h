#pragma once

#include "platform/animation/Animator.h"
#include "platform/navigation/NavigationAgent.h"
#include "platform/scene/SceneFile.h"

// People who stroll about in a square, rest a while, and go on, each in clothes of their own. Needs a NavigationArea there.
class Crowd : public Platform::Component {
public:
    std::vector<std::shared_ptr<Platform::Template>> people;  // one after the other
    int count = 20;
    Platform::Vector2 size = {10, 10};  // of the square round this object, along x and z

    void OnCreated() override;
    void OnFrame() override;

    COMPONENT(Crowd, Platform::Component, people, count, size)

private:
    struct Walker {
        Platform::NavigationAgent* Agent;
        Platform::Animator* Animator;
        float Rest;  // seconds until it walks on
    };
    Platform::Vector3 AnyPlace() const;

    std::vector<Walker> walkers;
};
