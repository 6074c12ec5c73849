/*
 * Keeps the yes-or-no questions that belong to certain commands and hands out the one for a given
 * command.
 */
#include "game/unopened/square/CommunityModalDialogInfo.h"

#include <map>

namespace Game {

static std::shared_ptr<Engine::ModalDialogArgs> YesOrNo(const char* topMessage, const char* bottomMessage) {
    using Text = Engine::LocalisationLookupQuery;
    return std::make_shared<Engine::ModalDialogArgs>(Text(topMessage), Text(bottomMessage), Text("interface.GENERIC.YES"),
                                                     Text("interface.GENERIC.NO"));
}

std::shared_ptr<Engine::ModalDialogArgs> CommunityModalDialogInfo::Of(CommunityFiniteStateMachineCommands command) {
    // Built on the first call and kept. Later calls for the same command return the same object,
    // so a change made to it would show up there too.
    static const std::map<CommunityFiniteStateMachineCommands, std::shared_ptr<Engine::ModalDialogArgs>> ARGUMENTS = {
        {CommunityFiniteStateMachineCommands::GotoEasel, YesOrNo("interface.HUB.PUBLIC_POST", "interface.HUB.PUBLIC_DESCRIPTION")},
        {CommunityFiniteStateMachineCommands::GotoBookLeft, YesOrNo("interface.HUB.PRIVATE_POST", "interface.HUB.PRIVATE_DESCRIPTION")},
    };
    // Only two commands have a question; GotoHub, for example, is not found and gives null.
    const auto found = ARGUMENTS.find(command);
    return found == ARGUMENTS.end() ? nullptr : found->second;
}

}  // namespace Game
