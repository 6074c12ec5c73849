#include "game/players/account/RegistrationScreenController.h"

#include "engine/framework/utils/NodeUtils.h"
#include "engine/framework/utils/OneTimeEventManager.h"
#include "engine/services/analytics/AnalyticEvents.h"
#include "engine/services/analytics/AnalyticsClient.h"
#include "engine/services/users/AccountTasks.h"
#include "engine/ui/dialogs/GenericPopupController.h"
#include "engine/ui/widgets/LocalisedText.h"
#include "game/data/profile/VornProfile.h"
#include "game/manager/GameManager.h"
#include "game/manager/WaysOut.h"
#include "game/players/account/LoginCanvasController.h"
#include "game/players/account/SwiftsTowerSpeechboxController.h"
#include "platform/core/Utf8.h"

namespace Game {
namespace {

using Content = Platform::InputField::Content;
using Engine::OneTimeEventID;
using Engine::AnalyticsHelper::AnalyticEvent;
namespace Events = Engine::AnalyticEvents;

constexpr int UNAUTHORISED = 401;

std::string Translated(const std::string& id) {
    return Engine::Localisation::Get().GetTranslation(id);
}

// A letter beyond the first 65536 counts twice.
std::size_t Units(const std::string& text) {
    std::size_t units = 0;
    for (std::size_t at = 0; at < text.size();) units += Platform::Utf8::Next(text, at) > 0xFFFF ? 2 : 1;
    return units;
}

// The fonts have alphabets: of a name that is all pictures nothing would be seen.
bool HasLetters(const std::string& text) {
    for (std::size_t at = 0; at < text.size();)
        if (const char32_t letter = Platform::Utf8::Next(text, at); letter > ' ' && letter < 0x2000) return true;
    return false;
}

ValidationResult Wrong(const std::string& id) {
    return {false, Translated("interface.Validation." + id)};
}

ValidationResult CheckLength(const std::optional<std::string>& value, const std::string& field, std::size_t least, std::size_t most) {
    const std::size_t length = Units(value.value_or(""));
    if (length == 0) return Wrong(field + "_empty");
    if (length < least) return Wrong(field + "_too_short");
    if (length > most) return Wrong(field + "_too_long");
    return {true, ""};
}

}  // namespace

// --- What may be typed ---

ValidationResult RegistrationScreenController::UsernameValidator(const std::optional<std::string>& value) {
    const ValidationResult length = CheckLength(value, "username", USERNAME_MIN_LENGTH, USERNAME_MAX_LENGTH);
    return length.Valid && !HasLetters(*value) ? Wrong("username_empty") : length;
}

ValidationResult RegistrationScreenController::PasswordValidator(const std::optional<std::string>& value) {
    return CheckLength(value, "password", PASSWORD_MIN_LENGTH, PASSWORD_MAX_LENGTH);
}

ValidationResult RegistrationScreenController::FriendCodeValidator(const std::optional<std::string>& value) {
    const std::size_t length = Units(value.value_or(""));
    return length == 0 || length == FRIEND_CODE_LENGTH ? ValidationResult{true, ""} : Wrong("code_too_short");
}

// --- Life ---

std::shared_ptr<Engine::TaskChain> RegistrationScreenController::GetInitialisationTasks(Engine::Data initData) {
    auto chain = AbstractAuthorizationScreenController::GetInitialisationTasks(std::move(initData));
    const Engine::GenericPopupInitArgs::Option close = {Translated("interface.INVITE_POPUP.BUTTON"), {0, 1, 0, 1}, {}};
    friendInvitePopupController = &CreateController<Engine::GenericPopupController>();
    chain->Add(friendInvitePopupController->GetInitialisationTasks(std::make_shared<Engine::GenericPopupInitArgs>(
        Translated("interface.INVITE_POPUP.TITLE"), Translated("interface.INVITE_POPUP.CONTENT"), std::vector{close})));
    for (auto* sequence : {&OnboardingSpeechboxController, &InstructionsSpeechboxController}) {
        *sequence = &CreateController<SwiftsTowerSpeechboxController>();
        chain->Add((*sequence)->GetInitialisationTasks());
    }
    return chain;
}

std::shared_ptr<Engine::TaskChain> RegistrationScreenController::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractAuthorizationScreenController::GetActivationTasks(std::move(activationData));
    chain->AddFunctionCallTask([this] { LogScreenLoaded(); });
    if (std::exchange(AsGameManager(gameManager).Profile().TutorialData.CanShowRecruitFriendTutorial, false))
        chain->Add(friendInvitePopupController->GetActivationTasks());
    chain->Add(OnboardingSpeechboxController->GetActivationTasks());
    chain->Add(InstructionsSpeechboxController->GetActivationTasks());
    AnalyticEvent(Events::ACCOUNT_REGISTRATION_STARTED);
    return chain;
}

void RegistrationScreenController::SetupUI() {
    UsernameField = &SetupAuthorizationField("Username", Content::Standard, UsernameValidator);
    PasswordField = &SetupAuthorizationField("Password", Content::Password, PasswordValidator);
    RedeemFriendCode = &SetupAuthorizationField("FriendCode", Content::Standard, FriendCodeValidator);
    if (gameManager.User->IsRegisteredUser()) UsernameField->Value = UsernameField->TextField->text = gameManager.User->Username();
}

void RegistrationScreenController::ActivateUI() {
    SetupOnboardingSpeechboxes();
    AddButtonListener(elements->helpButton, [this] { HandleHelpClicked(); });
    AddButtonListener(elements->registerButton, [this] { HandleRegistrationClicked(); });
    AddButtonListener(elements->exitButton, [this] { HandleExitClicked(); });
    AddButtonListener(elements->noConnectionCloseButton, [this] { elements->noConnectionPopup->SetActive(false); });
    AddEditButtonListener(*UsernameField, Events::ACCOUNT_USER_NAME_ENTERED);
    AddEditButtonListener(*PasswordField, Events::ACCOUNT_PASSWORD_ENTERED);
    AddEditButtonListener(*RedeemFriendCode, Events::REDEEMED_FRIEND_CODE);
}

// --- Typing ---

void RegistrationScreenController::AddEditButtonListener(AuthorizationField& field, const char* reported) {
    AddButtonListener(field.EditButton, [this, &field, reported] { EditField(field, reported); });
}

void RegistrationScreenController::EditField(AuthorizationField& field, const char* reported) {
    elements->editFieldPopup->SetActive(true);
    elements->editFieldNameText->text = field.Title->text;
    elements->inputField->contentType = field.ContentType;
    elements->inputField->SetValue(field.IsPassword() ? "" : field.TextField->text);
    elements->inputField->Click();  // begins the typing
    AddButtonListener(elements->editFieldOkButton, [this, &field, reported] { OnFieldEdited(field, reported); });
}

void RegistrationScreenController::OnFieldEdited(AuthorizationField& field, const char* reported) {
    const std::string typed = elements->inputField->Value();
    field.Value = typed;
    field.TextField->text = field.IsPassword() ? std::string(Units(typed), '*') : typed;
    elements->editFieldPopup->SetActive(false);
    AnalyticEvent(reported);
}

// --- Speech boxes ---

void RegistrationScreenController::SetupOnboardingSpeechboxes() {
    InstructionsSpeechboxController->OnSequenceFinished += Platform::Bind<&RegistrationScreenController::OnPlayerChoiceClicked>(this);
    OnboardingSpeechboxController->OnSequenceFinished += Platform::Bind<&RegistrationScreenController::OnOnboardingFinished>(this);
    if (AsGameManager(gameManager).OneTimeEventManager->HasEventBeenRecorded(OneTimeEventID::RegistrationOnboarding))
        StartInstructions();
    else
        OnboardingSpeechboxController->InitialiseUI(elements->onboardingSpeechbox, false);
}

void RegistrationScreenController::OnOnboardingFinished() {
    OnboardingSpeechboxController->Destroy();
    AsGameManager(gameManager).OneTimeEventManager->RecordEvent(OneTimeEventID::RegistrationOnboarding);
    StartInstructions();
}

void RegistrationScreenController::StartInstructions() {
    InstructionsSpeechboxController->InitialiseUI(elements->openingAccountInstructionsSpeechbox, true);
}

void RegistrationScreenController::OnPlayerChoiceClicked(bool choice) {
    if (choice)
        InstructionsSpeechboxController->Destroy();
    else
        HandleExitClicked();
}

void RegistrationScreenController::HandleHelpClicked() {
    if (InstructionsSpeechboxController) InstructionsSpeechboxController->Destroy();
    InstructionsSpeechboxController = &CreateController<SwiftsTowerSpeechboxController>();
    InstructionsSpeechboxController->OnSequenceFinished += Platform::Bind<&RegistrationScreenController::OnPlayerChoiceClicked>(this);
    InstructionsSpeechboxController->GetInitialiseAndActivateTasks()->Execute(
        Platform::Bind<&RegistrationScreenController::StartInstructions>(this));
}

void RegistrationScreenController::HandleExitClicked() {
    WaysOut::ToOlvane(gameManager);
}

// --- Registering ---

void RegistrationScreenController::HandleRegistrationClicked() {
    if (!Validate()) return;
    SetUIEnabled(false);
    std::make_shared<Engine::RegisterUserTask>(*UsernameField->Value, *PasswordField->Value, gameManager.User,
                                               RedeemFriendCode->Value.value_or(""))
        ->Execute(Platform::Bind<&RegistrationScreenController::OnRegistered>(this),
                  Platform::Bind<&RegistrationScreenController::OnRegistrationFailed>(this));
}

void RegistrationScreenController::OnRegistered() {
    WaysOut::ToOlvane(gameManager);
    AnalyticEvent(Events::REGISTERED, {{Events::REGISTERED, Events::ACCOUNT_REGISTERED}});
    AnalyticEvent(Events::ACCOUNT_REGISTERED);
    if (!RedeemFriendCode->Value.value_or("").empty()) AnalyticEvent(Events::REDEEMED_FRIEND_CODE);
    Engine::AnalyticsHelper::IndentifyAnalytics("username", {{"username", *UsernameField->Value}});
}

void RegistrationScreenController::OnRegistrationFailed(const Engine::Data& data) {
    const auto* answer = data.TryAs<Engine::HttpAnswer>();
    const auto* refusal = data.TryAs<Platform::JsonNode>();
    if (refusal) PasswordField->Error(LoginCanvasController::ParseLoginError(*refusal));
    const bool told = refusal || (answer && (*answer)->Status != UNAUTHORISED && FailedWebServiceValidation((*answer)->Bytes));
    if (!told) {
        const bool isUnheard = data.Is<std::string>();
        Engine::NodeUtils::GetFirstInChildren<Engine::LocalisedText>(*elements->noConnectionPopup)
            ->SetLocalisedTextID(isUnheard ? "interface.REGISTER_USER.NO_CONNECTION" : "interface.REGISTER_USER.FAILED");
        elements->noConnectionPopup->SetActive(true);
    }
    SetUIEnabled(true);
}

// Shows at the fields what the service says of them; false when it says nothing.
bool RegistrationScreenController::FailedWebServiceValidation(const std::string& answer) {
    Platform::JsonNode json;
    try {
        json = Platform::JsonNode::Parse(answer);
    } catch (const std::exception&) {
        return false;  // no answer of the game's own service
    }
    const Platform::JsonNode& refused = json["errors"]["user"];
    const auto show = [&refused](AuthorizationField& field, const char* key, const char* textID) {
        const std::string& text = refused[key].Text();
        if (!text.empty()) field.Error(Translated(textID) + " " + text);
        return !text.empty();
    };
    const bool name = show(*UsernameField, "username", "interface.REGISTER_USER.USERNAME");
    const bool password = show(*PasswordField, "password", "interface.REGISTER_USER.PASSWORD");
    return name || password;
}

void RegistrationScreenController::SetUIEnabled(bool value) {
    elements->registerButton->interactable = value;
    UsernameField->EditButton->interactable = value;
    PasswordField->EditButton->interactable = value;
    if (Platform::Object* working = RootTransform->Owner().Find("Working")) working->SetActive(!value);
}

}  // namespace Game
