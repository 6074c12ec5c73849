#pragma once

#include "game/players/account/AbstractAuthorizationScreenController.h"

namespace Game::UICanvasNames {
inline const Engine::AssetID RegistrationScreen = "Prefabs/UI/Canvas/RegistrationScreenCanvas";
}

namespace Engine {
class GenericPopupController;
}

namespace Game {

class SwiftsTowerSpeechboxController;

// Gives the player a name and a password, to play on another device, too. Diviv and a Vigilor explain it first.
class RegistrationScreenController : public AbstractAuthorizationScreenController {
public:
    // In UTF-16 units, as the web service counts.
    static constexpr std::size_t USERNAME_MIN_LENGTH = 3, USERNAME_MAX_LENGTH = 16;
    static constexpr std::size_t PASSWORD_MIN_LENGTH = 5, PASSWORD_MAX_LENGTH = 32;
    static constexpr std::size_t FRIEND_CODE_LENGTH = 4;

    RegistrationScreenController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : AbstractAuthorizationScreenController(gameManager, parent, UICanvasNames::RegistrationScreen) {}

    static ValidationResult UsernameValidator(const std::optional<std::string>& value);
    static ValidationResult PasswordValidator(const std::optional<std::string>& value);
    static ValidationResult FriendCodeValidator(const std::optional<std::string>& value);  // none is fine

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

protected:
    void SetupUI() override;
    void ActivateUI() override;

private:
    void AddEditButtonListener(AuthorizationField& field, const char* reported);
    void EditField(AuthorizationField& field, const char* reported);
    void OnFieldEdited(AuthorizationField& field, const char* reported);

    void SetupOnboardingSpeechboxes();
    void OnOnboardingFinished();
    void StartInstructions();
    void OnPlayerChoiceClicked(bool choice);
    void HandleHelpClicked();
    void HandleExitClicked();

    void HandleRegistrationClicked();
    void OnRegistered();
    void OnRegistrationFailed(const Engine::Data& data);
    bool FailedWebServiceValidation(const std::string& answer);
    void SetUIEnabled(bool value);

    AuthorizationField *UsernameField = nullptr, *PasswordField = nullptr, *RedeemFriendCode = nullptr;
    Platform::Ref<Engine::GenericPopupController> friendInvitePopupController;
    Platform::Ref<SwiftsTowerSpeechboxController> OnboardingSpeechboxController, InstructionsSpeechboxController;
};

}  // namespace Game
