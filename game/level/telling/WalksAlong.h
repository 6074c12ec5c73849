#pragma once

#include <vector>

#include "platform/scene/ComponentType.h"

namespace Game {

class NPCController;
class VUVManager;

// The people below it go the same way as the player, on a road behind the player's own. They never turn back: whoever does is waited for.
class WalksAlong : public Platform::Component {
public:
    float beside = 1;   // units to the right of the player
    float until = 100;  // where they stay, in the level
    float hurry = 5;    // units a second, when they have been left behind
    // Of a lamp that the player lights by coming by: until then they wait in the dark. None: they set off at once.
    Platform::Ref<Platform::Object> light;

    void OnCreated() override;
    void OnStart() override;
    void OnFrame() override;

    COMPONENT(WalksAlong, Platform::Component, beside, until, hurry, light)

private:
    void SetOff();
    void HideBehindHills(const VUVManager& level);

    std::vector<Platform::Ref<NPCController>> walkers;
    float speed = 0;
};

}  // namespace Game
