#pragma once

#include <string>

#include "game/level/telling/ILocalisable.h"
#include "platform/scene/ComponentType.h"

namespace Game {

class NPCController;

// A place where somebody says a line to the player who comes by, every time.
class TriggerNPCTalk : public Platform::Component, public ILocalisable {
public:
    Platform::Ref<NPCController> npc;
    std::string speech;  // or "locId_…,group"
    float duration = 0;  // seconds; 0: until the next line
    bool lookAtTarget = false;

    void OnStart() override;
    void OnTriggerEnter(Platform::Collider& other) override;

    COMPONENT(TriggerNPCTalk, Platform::Component, npc, speech, duration, lookAtTarget)

protected:
    std::vector<std::string*> Texts() override { return {&speech}; }
};

}  // namespace Game
