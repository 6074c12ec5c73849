/*
 * Leads a donation from the tap on the chest, through a question, to a message of thanks or
 * refusal. The constructor ties the chest and both dialogs together by events, and the amount
 * fixed at the tap is the one taken on confirmation. Each ending raises its own event.
 */
#include "game/shop/FirebugDonationHandler.h"

#include "engine/framework/game/AbstractGameManager.h"

namespace Game {

using Platform::Bind;

FirebugDonationHandler::FirebugDonationHandler(ActivatableObject& chestActivatable, Engine::AbstractGameManager& gameManager,
                                               Platform::Callback<void()> onDonationComplete, Engine::ModalDialogController& confirmDialog,
                                               Message& messageCanvasController, std::shared_ptr<Message::Args> thankYouMessageArgs,
                                               std::shared_ptr<Message::Args> donateFailMessageArgs)
    : chestActivatable(&chestActivatable),
      gameManager(gameManager),
      onDonationComplete(std::move(onDonationComplete)),
      confirmDialog(&confirmDialog),
      messageCanvasController(&messageCanvasController),
      thankYouMessageArgs(std::move(thankYouMessageArgs)),
      donateFailMessageArgs(std::move(donateFailMessageArgs)) {
    chestActivatable.OnActivation += Bind<&FirebugDonationHandler::HandleDonateButtonClicked>(this);
    confirmDialog.OnConfirmButtonClicked += Bind<&FirebugDonationHandler::DonateFireBugs>(this);
    // A cancelled question shows no message, so the chest is unlocked here; after thanks or a
    // refusal, closing the message does it.
    confirmDialog.OnCancelButtonClicked += Bind<&ActivatableObject::Unlock>(&chestActivatable);
    confirmDialog.OnCancelButtonClicked += Bind(this, [this] { OnFirebugDonationCancelled.Raise(); });
    messageCanvasController.OnClose += Bind<&ActivatableObject::Unlock>(&chestActivatable);
}

void FirebugDonationHandler::HandleDonateButtonClicked() {
    // A purse of 250 offers 100 and a purse of 30 offers 30. With nothing in it, the player is
    // refused without being asked.
    firebugAmount = std::min(gameManager.User->Wallet.Currency(), FIREBUG_DONATION_AMOUNT);
    if (firebugAmount <= 0) return Refuse();
    confirmDialog->Activate(Bind(this, [this] { confirmDialog->ReplaceToken("<n>", std::to_string(firebugAmount)); }));
}

void FirebugDonationHandler::DonateFireBugs() {
    // The wallet has the last word, since its contents may have changed while the question was
    // open.
    if (!gameManager.User->Wallet.AttemptTransaction(firebugAmount)) return Refuse();
    gameManager.Save();
    Say(thankYouMessageArgs);
    onDonationComplete();
    OnFirebugDonationComplete.Raise();
}

void FirebugDonationHandler::Refuse() {
    Say(donateFailMessageArgs);
    // The callback runs after a refusal as well, so the events are what tell the outcomes apart.
    onDonationComplete();
    OnFirebugDonationFailed.Raise();
}

void FirebugDonationHandler::Say(std::shared_ptr<Message::Args> message) {
    messageCanvasController->ChangeMessage(std::move(message));
    messageCanvasController->Activate();
}

}  // namespace Game
