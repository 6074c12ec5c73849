/*
 * Registers the component that holds a text page's elements.
 */
#include "engine/ui/pages/TutorialElements.h"

#include "platform/scene/RegisterComponent.h"

namespace Engine {

REGISTER_COMPONENT(TutorialElements)

}  // namespace Engine
