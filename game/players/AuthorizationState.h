#pragma once

#include "engine/framework/game/AbstractGameState.h"
#include "engine/services/users/User.h"

namespace Game {

class AuthorizationCanvasController;
class CharacterCreationController;
class LoginCanvasController;
class ParentPageCanvasController;
class RecoveryCanvasController;
class UserSelectController;

// Where a player is chosen or made, and signed in: the first state of every start, and the one after signing out. Its screens never call
// each other. Each bubbles an event up to here, and the next one is shown.
class AuthorizationState : public Engine::AbstractGameState {
public:
    static constexpr Engine::NamedEvent MOVE_TO_LOGIN{"moveToLogin"};
    static constexpr Engine::NamedEvent MOVE_TO_USER_SELECT{"moveToUserSelect"};
    static constexpr Engine::NamedEvent<std::shared_ptr<Engine::User>> SELECT_USER{"selectUser"};
    static constexpr Engine::NamedEvent MOVE_TO_CREATE_CHARACTER{"moveToCreateCharacter"};
    static constexpr Engine::NamedEvent<std::shared_ptr<Engine::UserDescriptor>> DELETE_USER{"deleteUser"};
    static constexpr Engine::NamedEvent<std::shared_ptr<Engine::User>> CREATED_USER{"createdUser"};
    static constexpr Engine::NamedEvent MOVE_TO_RECOVERY{"moveToRecovery"};
    static constexpr Engine::NamedEvent EXIT_CHARACTER_CREATE{"ExitCharacterCreate"};

    using AbstractGameState::AbstractGameState;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    using UserPointer = std::shared_ptr<Engine::User>;

    void ListenToScreens();
    void HandleActivation();
    void HandleLoginClicked();
    void HandleLoginSuccessful();
    void HandleRecoveryClicked();
    void MoveToCharacterCreation();
    void HandleCreationCancelled();
    void HandlePlay(const UserPointer& user);
    void HandleDeleteUser(const std::shared_ptr<Engine::UserDescriptor>& descriptor);
    void BackToUserSelect();
    void MoveToOlvane(const UserPointer& user);

    Platform::Ref<AuthorizationCanvasController> authorizationCanvasController;
    Platform::Ref<UserSelectController> userSelect;
    Platform::Ref<LoginCanvasController> loginController;
    Platform::Ref<CharacterCreationController> characterCreationController;
    Platform::Ref<RecoveryCanvasController> recoveryController;
    Platform::Ref<ParentPageCanvasController> parentPageCanvasController;
};

}  // namespace Game
