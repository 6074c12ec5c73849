#pragma once

#include "platform/scene/ComponentType.h"

namespace Platform {

// The ear: sounds with a place in the world are heard from its object. Of several, the one shown last counts.
class SoundListener : public Component {
public:
    void OnRunningChanged() override;

    COMPONENT(SoundListener, Component)
};

}  // namespace Platform
