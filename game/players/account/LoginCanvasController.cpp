#include "game/players/account/LoginCanvasController.h"

#include "engine/services/analytics/AnalyticEvents.h"
#include "engine/services/analytics/AnalyticsClient.h"
#include "engine/services/users/SyncUserTask.h"
#include "engine/services/web/WebConnectivityUtility.h"
#include "game/players/AuthorizationState.h"

namespace Game {
namespace {

using Engine::HttpAnswer;
using Platform::JsonNode;
namespace Events = Engine::AnalyticEvents;

std::string TextOf(const char* id) {
    return Engine::Localisation::Get().GetTranslation(id);
}

}  // namespace

std::string LoginCanvasController::ParseLoginError(const JsonNode& node) {
    for (const char* key : {"user", "clientVersion"})
        if (const std::string& text = node["errors"][key].Text(); !text.empty()) return text;
    return TextOf("interface.CONNECTION.UNEXPECTED_ERROR");
}

std::string LoginCanvasController::TextOfFault(const Engine::Data& data) {
    if (const auto* node = data.TryAs<JsonNode>()) return ParseLoginError(*node);
    const auto* answer = data.TryAs<HttpAnswer>();
    const auto* text = data.TryAs<std::string>();
    if (!answer && !text) return TextOf("interface.CONNECTION.NO_RESPONSE");
    try {
        return ParseLoginError(JsonNode::Parse(answer ? (*answer)->Bytes : *text));
    } catch (const std::exception&) {
        return answer ? TextOf("interface.CONNECTION.UNEXPECTED_ERROR") : *text;
    }
}

// --- Life ---

void LoginCanvasController::ActivateUI() {
    Engine::AnalyticsHelper::AnalyticEvent(Events::LOGIN_SCREEN_OPENED);
    AddButtonListener(elements->ForogttenUsernameButton, [this] { HandleForgotten(); });
    AddButtonListener(elements->BackButton, [this] { HandleBack(); });
    AddButtonListener(elements->SignInButton, [this] { OnLoginClicked(); });
    elements->DisplayDetails();
    FadeIn();
}

// Nothing that was typed survives leaving the form, and no way out that has begun: it would close the form when it is next opened.
void LoginCanvasController::Deactivate() {
    AbstractCanvasController::Deactivate();
    AbortAnimations();
    if (elements) elements->ClearUsernameAndPassword();
}

void LoginCanvasController::GameUpdate(float dt) {
    AbstractCanvasController::GameUpdate(dt);
    if (!elements->loadingBackground->Shown()) return;
    Platform::Transform& spinner = elements->loadingSpinner->Transform;
    spinner.SetLocalRotation(spinner.LocalRotation() *
                             glm::angleAxis(glm::radians(dt * SPINNER_ROTATION_SPEED), Platform::Vector3(0, 0, -1)));
}

// --- Ways out ---

void LoginCanvasController::HandleForgotten() {
    BubbleEventUp(AuthorizationState::MOVE_TO_RECOVERY);
    Deactivate();
}

void LoginCanvasController::HandleBack() {
    RemoveButtonListener(elements->BackButton.Get());  // one way out is enough
    FadeOut(Platform::Bind(this, [this] {
        BubbleEventUp(AuthorizationState::MOVE_TO_USER_SELECT);
        Deactivate();
    }));
}

// --- Signing in ---

void LoginCanvasController::OnLoginClicked() {
    if (!Engine::WebConnectivityUtility::Instance().IsOnline) {
        elements->loginErrorText->text = TextOf("interface.CONNECTION.NO_CONNECTION");
        return;
    }
    elements->loginErrorText->text.clear();
    elements->SetLoadingActive("interface.LOGIN.SIGNING_IN");
    const auto login = std::make_shared<Engine::SyncUserTask>(elements->Username, elements->Password);
    AddAbortableTask<std::shared_ptr<Engine::User>>(login);
    login->Execute(Platform::Bind<&LoginCanvasController::OnLoggedIn>(this), Platform::Bind<&LoginCanvasController::OnLoginFailed>(this),
                   Platform::Bind(this, [this] { OnLoginFailed({}); }));
}

void LoginCanvasController::CreateUserSession() const {
    std::make_shared<Engine::LoginTask>(gameManager.User)->Execute();
}

void LoginCanvasController::OnLoggedIn() {
    Engine::AnalyticsHelper::AnalyticEvent(Events::USER_LOGIN_SUBMITTED, {{Events::USER_LOGIN_SUBMITTED_SUCCESS, "True"}});
    elements->loadingBackground->SetActive(false);
    BubbleEventUp(AuthorizationState::MOVE_TO_USER_SELECT);
}

void LoginCanvasController::OnLoginFailed(const Engine::Data& data) {
    Engine::AnalyticsHelper::AnalyticEvent(Events::USER_LOGIN_SUBMITTED, {{Events::USER_LOGIN_SUBMITTED_SUCCESS, "False"}});
    elements->loginErrorText->text = TextOfFault(data);
    elements->loadingBackground->SetActive(false);
}

}  // namespace Game
