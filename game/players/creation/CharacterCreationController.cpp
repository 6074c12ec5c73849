/*
 * Runs the avatar screen as a child controller and turns its result into a user. The child's tasks
 * are chained behind this controller's own, both at initialisation and at activation. A chosen
 * avatar arrives as an event, goes through CreateUserTask, and the finished user bubbles up to
 * whoever listens above.
 */
#include "game/players/creation/CharacterCreationController.h"

#include "game/players/AuthorizationState.h"
#include "game/players/SignInTasks.h"
#include "game/players/creation/CreateAvatarCanvasController.h"

namespace Game {

std::shared_ptr<Engine::TaskChain> CharacterCreationController::GetInitialisationTasks(Engine::Data initData) {
    auto chain = AbstractController::GetInitialisationTasks(std::move(initData));
    // Made here because GetActivationTasks uses it without a check.
    createAvatarCanvasController = &CreateController<CreateAvatarCanvasController>();
    chain->Add(createAvatarCanvasController->GetInitialisationTasks());
    AddEventListener(CreateAvatarCanvasController::AVATAR_SELECTED_EVENT,
                     Platform::Bind<&CharacterCreationController::HandleAvatarSelected>(this));
    AddEventListener(CreateAvatarCanvasController::PARENTS_CLICKED_EVENT, Platform::Bind(this, [this] { ShowParentPage.Raise(); }));
    return chain;
}

std::shared_ptr<Engine::TaskChain> CharacterCreationController::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractController::GetActivationTasks(std::move(activationData));
    chain->Add(createAvatarCanvasController->GetActivationTasks());
    return chain;
}

void CharacterCreationController::HandleAvatarSelected(const AvatarSelection& selection) {
    // The screen goes before the task starts, so that a second avatar can't be sent while the user
    // is being made.
    createAvatarCanvasController->Deactivate();
    std::make_shared<CreateUserTask>(selection)->Execute(
        [this](const std::shared_ptr<Engine::User>& user) { BubbleEventUp(AuthorizationState::CREATED_USER, user); });
}

}  // namespace Game
