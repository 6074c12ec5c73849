#pragma once

#include "platform/scene/ComponentType.h"

namespace Platform {

// Keeps a scene to itself: what lies below its object is seen only by the cameras below it, and these see nothing else. So a portrait,
// an editor's canvas and the level can exist at one place without filming each other.
class Stage : public Component {
public:
    void OnRunningChanged() override;
    // The stage that an object stands on, or none.
    static const Object* Of(const Object& object);

    COMPONENT(Stage, Component)
};

}  // namespace Platform
