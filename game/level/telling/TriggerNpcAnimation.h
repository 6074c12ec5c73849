#pragma once

#include <string>

#include "platform/scene/ComponentType.h"

namespace Game {

class NPCController;

// A place where somebody does something when the player comes by, every time.
class TriggerNpcAnimation : public Platform::Component {
public:
    Platform::Ref<NPCController> npc;
    std::string animationToPlay;  // a trigger of its animator: "Wave"

    void OnTriggerEnter(Platform::Collider& other) override;

    COMPONENT(TriggerNpcAnimation, Platform::Component, npc, animationToPlay)
};

}  // namespace Game
