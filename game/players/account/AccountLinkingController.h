#pragma once

#include "engine/framework/game/Screen.h"
#include "engine/services/users/UserDescriptor.h"
#include "game/players/account/AccountLinkingCanvasElements.h"

namespace Game {

// A parent's code, typed here, links the player's account with theirs.
class AccountLinkingController : public Engine::Screen<AccountLinkingCanvasElements> {
public:
    AccountLinkingController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    Platform::Event<> OnBack, OnClose;

private:
    void ActivateUI() override;
    void HandleEdit();
    void HandleInputFieldConfirmClicked();
    void HandleSubmit();
    void ShowOutcome(bool linked);

    std::shared_ptr<Engine::UserDescriptor> player;  // who played when this was made
    std::string code;
};

}  // namespace Game
