#pragma once

#include "engine/ui/dialogs/ModalDialogController.h"
#include "game/unopened/square/CommunityHubStates.h"

namespace Game {

// What the player is asked before going on; none: nothing.
struct CommunityModalDialogInfo {
    static std::shared_ptr<Engine::ModalDialogArgs> Of(CommunityFiniteStateMachineCommands command);
};

}  // namespace Game
