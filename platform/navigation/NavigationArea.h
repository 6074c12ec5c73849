#pragma once

#include <memory>

#include "platform/core/Maths.h"
#include "platform/scene/ComponentType.h"

namespace Platform {

class WalkSurface;

// A box in which agents find their way. When it starts, it looks once at the fixed solid colliders inside: what is built or moved
// later is not known to it.
class NavigationArea : public Component {
public:
    NavigationArea();
    ~NavigationArea() override;

    Vector3 Size = {20, 10, 20};  // along the world's axes; at most 160 high
    Vector3 Centre = {0, 0, 0};   // from the object
    float Radius = 0.3f;          // of the widest agent: how far they keep from walls and edges
    float Height = 1.8f;          // of the tallest one
    float StepHeight = 0.3f;
    float SlopeLimit = 45;  // degrees

    void OnStart() override;
    void OnRunningChanged() override;
    COMPONENT(NavigationArea, Component, Size, Centre, Radius, Height, StepHeight, SlopeLimit)

private:
    friend class Navigation;
    std::unique_ptr<WalkSurface> surface;  // none when there is nothing to walk on
};

}  // namespace Platform
