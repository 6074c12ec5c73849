// The holders that do nothing but hold.
#include "scene/RegisterComponent.h"
#include "ui/holders/AccountLinkingCanvasElements.h"
#include "ui/holders/HorizontalContentSelectorCanvasElements.h"
#include "ui/holders/RegistrationScreenElements.h"
#include "ui/holders/SelfieElements.h"
#include "ui/holders/TutorialElements.h"

namespace Engine {

REGISTER_COMPONENT(AccountLinkingCanvasElements)
REGISTER_COMPONENT(DisplaySelfieCanvasElements)
REGISTER_COMPONENT(HorizontalContentSelectorCanvasElements)
REGISTER_COMPONENT(RegistrationScreenElements)
REGISTER_COMPONENT(SelfieCanvasElements)
REGISTER_COMPONENT(TutorialElements)

}  // namespace Engine
