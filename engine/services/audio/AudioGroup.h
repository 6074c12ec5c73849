#pragma once

#include "platform/scene/ComponentType.h"

namespace Engine {

// The object that all channels hang under. It survives scene changes, and can go along with a camera, so that sounds at places are heard
// from there.
class AudioGroup : public Platform::Component {
public:
    void Reset();  // lets go of what it follows
    void Follow(Platform::Object& target);
    COMPONENT(AudioGroup, Platform::Component)
};

}  // namespace Engine
