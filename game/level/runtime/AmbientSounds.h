#pragma once

#include "platform/scene/ComponentType.h"

namespace Game {

// The sounds round a level. While a cutscene plays they come from everywhere alike; else from where things are.
class AmbientSounds : public Platform::Component {
public:
    void Set2D() { Show("2D", "3D"); }
    void Set3D() { Show("3D", "2D"); }
    COMPONENT(AmbientSounds, Platform::Component, Set2D, Set3D)

private:
    void Show(const char* shown, const char* hidden);
};

}  // namespace Game
