#include "game/hub/VaZuridIVEState.h"

#include "engine/services/config/Properties.h"
#include "engine/services/users/AccountTasks.h"
#include "game/data/profile/VornProfile.h"
#include "game/manager/GameManager.h"

namespace Game {

REGISTER_GAME_STATE(VaZuridIVEState)

std::shared_ptr<Engine::TaskChain> VaZuridIVEState::GetInitialisationTasks(Engine::Data initData) {
    auto chain = AbstractGameState::GetInitialisationTasks(initData);
    hubScreenController = &CreateController<VaZuridIVEScreenController>();
    chain->Add(hubScreenController->GetInitialisationTasks(std::move(initData)));
    chain->AddFunctionCallTask([this] { RegisterAsGuest(); });
    if (Engine::Properties::Get().HasWebService() && !AsGameManager(gameManager).Profile().TutorialData.MyHubTutorialComplete) {
        vaZuridIveTutorialController = &CreateController<VaZuridIVETutorialController>();
        chain->Add(vaZuridIveTutorialController->GetInitialisationTasks());
    }
    return chain;
}

std::shared_ptr<Engine::TaskChain> VaZuridIVEState::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractGameState::GetActivationTasks(activationData);
    const auto* args = activationData.TryAs<VaZuridIVEArgs>();
    const bool comesToAnswer = args && args->Destination == StoryHUBDestination::ResponsePrayer;  // the editor says hello then
    chain->Add(hubScreenController->GetActivationTasks(std::move(activationData)));
    bool& welcomed = AsGameManager(gameManager).Profile().TutorialData.MyHubTutorialComplete;
    if (vaZuridIveTutorialController && !comesToAnswer && !std::exchange(welcomed, true))
        chain->Add(vaZuridIveTutorialController->GetActivationTasks());
    return chain;
}

// Others see only who has an account. Nobody waits for it; without an answer the next visit asks again.
void VaZuridIVEState::RegisterAsGuest() const {
    if (gameManager.User->IsOfflineUser()) std::make_shared<Engine::RegisterGuestUserTask>(gameManager.User)->Execute();
}

}  // namespace Game
