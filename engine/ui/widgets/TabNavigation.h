#pragma once

#include "platform/scene/ComponentType.h"

namespace Engine {

// The Tab key goes on to the next field below, with Shift to the one above.
class TabNavigation : public Platform::Component {
public:
    void OnFrame() override;
    COMPONENT(TabNavigation, Platform::Component)
};

}  // namespace Engine
