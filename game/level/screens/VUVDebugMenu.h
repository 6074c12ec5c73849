#pragma once

#include "platform/scene/ComponentType.h"

namespace Game {

// Buttons for who tries a level: a VUVManager in debug mode brings them. What a button does is told by its name; any may be missing.
class VUVDebugMenu : public Platform::Component {
public:
    void OnStart() override;

    COMPONENT(VUVDebugMenu, Platform::Component)

private:
    void Wire(const char* button, std::function<void()> action);
};

}  // namespace Game
