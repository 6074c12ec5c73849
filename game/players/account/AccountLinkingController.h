#pragma once

#include "engine/framework/game/AbstractCanvasController.h"
#include "engine/services/users/UserDescriptor.h"
#include "game/players/account/AccountLinkingCanvasElements.h"

namespace Game {

// A parent's code, typed here, links the player's account with theirs.
class AccountLinkingController : public Engine::AbstractCanvasController {
public:
    AccountLinkingController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    Platform::Event<> OnBack, OnClose;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    void SetupUI();
    void ShowEmpty();
    void HandleEdit();
    void HandleInputFieldConfirmClicked();
    void HandleSubmit();
    void ShowOutcome(bool linked);

    std::shared_ptr<Engine::UserDescriptor> player;  // who played when this was made
    std::string code;
    Platform::Ref<AccountLinkingCanvasElements> elements;
};

}  // namespace Game
