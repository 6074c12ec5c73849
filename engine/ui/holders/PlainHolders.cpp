// The holders that do nothing but hold.
#include "scene/RegisterComponent.h"
#include "ui/holders/AccountLinkingCanvasElements.h"
#include "ui/holders/HorizontalContentSelectorCanvasElements.h"
#include "ui/holders/MapElements.h"
#include "ui/holders/RegistrationScreenElements.h"
#include "ui/holders/RewardElements.h"
#include "ui/holders/RoomElements.h"
#include "ui/holders/SelfieElements.h"
#include "ui/holders/TutorialElements.h"

namespace Engine {

// Registration is what a plain holder needs from a source file; the rest stays in its header, so
// one file serves them together. A new one needs its include above and a line here, in
// alphabetical order. Holders whose controller has a source file can be registered there instead,
// as ModalDialogElements is.
REGISTER_COMPONENT(AccountLinkingCanvasElements)
REGISTER_COMPONENT(ActionElements)
REGISTER_COMPONENT(ActionMenuCanvasElements)
REGISTER_COMPONENT(AttributeDistributionCanvasElements)
REGISTER_COMPONENT(DezodRewardsCanvasElements)
REGISTER_COMPONENT(DisplaySelfieCanvasElements)
REGISTER_COMPONENT(HorizontalContentSelectorCanvasElements)
REGISTER_COMPONENT(QuestCanvasElements)
REGISTER_COMPONENT(RegistrationScreenElements)
REGISTER_COMPONENT(RewardElement)
REGISTER_COMPONENT(SelfieCanvasElements)
REGISTER_COMPONENT(TalentsRoomCanvasElements)
REGISTER_COMPONENT(TrophyRoomCanvasElements)
REGISTER_COMPONENT(TutorialElements)
REGISTER_COMPONENT(VaZuridIVETutorialCanvasElements)
REGISTER_COMPONENT(WardrobeRoomCanvasElements)

}  // namespace Engine
