#pragma once

#include "engine/ui/dialogs/DisplayMessageController.h"
#include "engine/ui/dialogs/ModalDialogController.h"
#include "game/shop/ship/ActivatableObject.h"

namespace Game {

// The chest into which firebugs are given away. Each tap asks first; the chest opens again when the last message is closed.
class FirebugDonationHandler : public Platform::Referable {
public:
    static constexpr int FIREBUG_DONATION_AMOUNT = 100;  // at most, each time

    using Message = Engine::CharacterDisplayMessageCanvasController;

    FirebugDonationHandler(ActivatableObject& chestActivatable, Engine::AbstractGameManager& gameManager,
                           Platform::Callback<void()> onDonationComplete, Engine::ModalDialogController& confirmDialog,
                           Message& messageCanvasController, std::shared_ptr<Message::Args> thankYouMessageArgs,
                           std::shared_ptr<Message::Args> donateFailMessageArgs);

    Platform::Event<> OnFirebugDonationComplete, OnFirebugDonationCancelled, OnFirebugDonationFailed;

private:
    void HandleDonateButtonClicked();
    void DonateFireBugs();
    void Refuse();
    void Say(std::shared_ptr<Message::Args> message);

    Platform::Ref<ActivatableObject> chestActivatable;
    Engine::AbstractGameManager& gameManager;
    Platform::Callback<void()> onDonationComplete;
    Platform::Ref<Engine::ModalDialogController> confirmDialog;
    Platform::Ref<Message> messageCanvasController;
    std::shared_ptr<Message::Args> thankYouMessageArgs, donateFailMessageArgs;
    int firebugAmount = 0;  // that the player was asked for
};

}  // namespace Game
