/*
 * Turns a place into its translated title, and passes a press of the back button along the
 * handlers until one of them returns true.
 */
#include "game/unopened/square/CommunityHubTitlebarCanvas.h"

#include <algorithm>

#include "engine/services/localisation/Localisation.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(CommunityHubTitlebarCanvasElements)

std::string LocalisedStateNameProvider::GetLocalisedStateDisplayName(CommunityHubStates state) {
    return Engine::Localisation::Get().GetTranslation(boost::describe::enum_to_string(state, ""), GROUP_ID);
}

void CommunityHubTitlebarCanvas::ActivateUI() {
    // Runs over a copy, so a handler may change the list while it is being called.
    AddButtonListener(elements->backButton,
                      [this] { std::ranges::any_of(std::vector(CloseButtonHandlers), [](const auto& goBack) { return goBack(); }); });
}

}  // namespace Game
